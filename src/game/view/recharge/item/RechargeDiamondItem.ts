/** List entry for a product on the top-up screen (充值): its name, extra items and price. */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import type { Image, Label, Node } from '../../../../engine';
import { RechargeDiamondItemUI } from '../../../../gen/ui/ui/recharge/item/RechargeDiamondItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { RechargeVO } from '../../../../model/recharge/RechargeVO';
import { GameConfig } from '../../../../runtime/boot/GameConfig';
import { CmdPayType } from '../../../../runtime/net/protocol/enums';

const { Diamond, DoubleDiamond, soulJadePay } = CmdPayType;
const EXTRA_WIDTH = 80;
/**
 * Distance of the price from the bottom edge, in layout pixels. `raised` leaves room for the price before the discount,
 * which is then shown below.
 */
const BOTTOM = { alone: 28, raised: 40 };

export class RechargeDiamondItem extends RechargeDiamondItemUI {
  override $varName = 'RechargeDiamondItem';

  setData(product: RechargeVO, [bringsExp = true]: readonly unknown[] = []) {
    const { payType, payTimes, payConfig } = product;
    const { title = '', icon, vipExp = 0, extraReward, desc, price } = payConfig;
    const priceText = `${Lang.local_money_signal}${price}`;
    this.lbTitle.text = title;
    this.imgIcon.skin = `ui/recharge/${icon}.png`;
    this.lbVip.text = `${Lang.z2}${vipExp}`;
    this.isImgVip(!!bringsExp);
    this.imgDouble.visible = payType === DoubleDiamond;
    this.lbPrice.text = desc || priceText;
    this.showExtra(payType === soulJadePay && payTimes > 0 ? '' : extraReward);

    const isReduced =
      [Diamond, DoubleDiamond, soulJadePay].includes(payType) &&
      GameConfig.gameConfig().channelJsonConfigs?.quDaoDiscount === '1';
    this.imgDiscount.visible = this.boxListPrice.visible = isReduced;
    this.lbPrice.bottom = isReduced ? BOTTOM.raised : BOTTOM.alone;
    if (!isReduced) return;
    this.lbListPrice.text = `${Lang.local_money_signal}${Math.round(price * 100)}`;
    this.lbPrice.text = priceText;
  }

  private showExtra(reward: string | undefined) {
    const items = ItemUtils.design2itemList(reward);
    const { boxExtra, listExtra } = this;
    boxExtra.visible = items.length > 0;
    listExtra.width = items.length * EXTRA_WIDTH;
    listExtra.renderHandler = (cell: Node, index: number) => {
      (cell.getChildByName('imgItem') as Image).skin = items[index].getItemIcon();
      (cell.getChildByName('lbCount') as Label).text = MathUtil.brief(items[index].count);
    };
    listExtra.array = items;
  }

  /** Shows or hides the VIP experience that the purchase gives. */
  isImgVip(isShown: boolean) {
    this.boxVip.visible = isShown;
  }

  /** Does nothing, because products have no selected state. */
  select() {}
}
