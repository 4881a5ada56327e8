/** Shows a pack's items and its price in a list entry. A pack is free, or costs items or real money. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import type { ShopPackageItemUI } from '../../../gen/ui/ui/shop/item/ShopPackageItemUI';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { LwLog } from '../../../runtime/log/loggers';
import { showStack } from '../common/component/showStack';
import { listGoods } from '../item/item/listGoods';

/** How many items of a pack are visible at once. The player scrolls to see the others. */
const IN_SIGHT = 3;

const TAKE = 'ui/noCompress/common/com_btn_buy_01.png';
const BUY = 'ui/noCompress/common/com_btn_buy_03.png';

const ON_RED = '#fff3d6';
const ON_GOLD = '#5a2a12';

export class ShopPackageItemUtils {
  static showFree(row: ShopPackageItemUI) {
    row.boxCost.visible = false;
    row.lbFree.visible = true;
    row.lbFree.text = '免费';
    row.lbBuy.text = Lang.BtnText.Receive;
    row.btnBuy.skin = TAKE;
    row.lbBuy.color = ON_RED;
    row.currency.setImgZh(false);
  }

  /** `cost` is text such as "1_100002_50", which means 50 diamonds. If it is missing, no price is shown. */
  static showExchange(row: ShopPackageItemUI, cost = '') {
    const [price] = ItemUtils.design2itemList(cost);
    row.lbFree.visible = row.boxPur.visible = false;
    row.boxCost.visible = !!price;
    row.lbBuy.text = Lang.p298;
    row.btnBuy.skin = BUY;
    row.lbBuy.color = ON_GOLD;
    row.currency.setImgZh(false);
    if (!price) return;
    showStack(row.imgIcon, row.txtPrice, price);
  }

  static showRecharge(row: ShopPackageItemUI, productId: number) {
    ShopPackageItemUtils.showExchange(row);
    const product = RechargeProxy.re.getRechargeVOByProductId(productId);
    if (!product) {
      LwLog.error(`礼包计费点=${productId}未配置！`);
      return;
    }
    row.lbBuy.text = Lang.local_money_signal + product.payConfig.price;
    row.lbFree.visible = true;
    row.lbFree.text = StringUtil.format(Lang.m76, product.payConfig.vipExp ?? 0);
    row.currency.setImgZh(true);
  }

  static showReward(row: ShopPackageItemUI, reward = '') {
    const items = ItemUtils.design2itemList(reward);
    listGoods(row.list, items);
    GameUtil.setListItemMiddle(row.list, items.length, IN_SIGHT);
    row.currency.setImgZh(false);
  }
}
