/**
 * Dialog where the player buys a lucky cat for a shop. It previews the rewards and the income that the cat gives after
 * the player has spent all their bells on it.
 */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { LuckyCatUnlockUI } from '../../../gen/ui/ui/luckyCat/LuckyCatUnlockUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { LuckyCatRefMgr } from '../../../model/building/config/LuckyCatRefMgr';
import { LuckyCatProxy } from '../../../model/building/LuckyCatProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { showItems } from './showItems';

/**
 * Shows what a cat would bring to one shop and starts its purchase. The screen's argument is the
 * shop's `buildingRefId`. The preview is calculated once, when the dialog opens, while the price
 * is drawn again whenever product data arrives. Buying only requests an order, and the dialog
 * closes when the server announces an activated cat.
 */
declare global {
  interface ScreenArgs {
    LuckyCatUnlock: number;
  }
}

export class LuckyCatUnlock extends BaseMediator<LuckyCatUnlockUI> {
  static override readonly NAME = 'LuckyCatUnlock';
  override readonly layout = LuckyCatUnlockUI;

  private get buildingRefId() {
    return this.getArgs<'LuckyCatUnlock'>();
  }

  override onInitUI() {
    const { view, buildingRefId } = this;
    const row = LuckyCatRefMgr.it.getBuildingCatRef(buildingRefId);
    // Counts the bells that the player owns at this moment. If the shop has no row in the table,
    // item 0 is looked up instead.
    const { items, speed } = withBells(ItemUtils.getResItemNum(row?.levelItemId ?? 0));
    view.imgName.skin = `single/industry/zcm_10_0${buildingRefId}.png`;
    showItems(view.listBuy, items);
    showItems(view.listAcc, ItemUtils.design2itemList(row?.accReward ?? ''));
    // An income of 0 leaves the label empty instead of promising nothing.
    view.lblEff.text = speed ? StringUtil.format(Lang.m90, speed) : '';
    view.boxPur.visible = false;
    view.btnBuy.on(NodeEvent.Tap, this, this.buy);
    this.showPrice();
  }

  /**
   * The product may be unknown when the dialog opens. The button and the price then keep their
   * earlier texts, and the `ProductInfo` reaction calls this method again to fill them in.
   */
  private showPrice() {
    const { view, buildingRefId } = this;
    const product = LuckyCatProxy.re.productOf(buildingRefId);
    view.lblVipExp.visible = !!product?.payConfig.vipExp;
    if (product) {
      view.btnBuy.label = LuckyCatProxy.re.unlockText(buildingRefId);
      view.lblVipExp.text = StringUtil.format(Lang.m76, product.payConfig.vipExp ?? 0);
      view.lbPur.text = String(product.payConfig.price);
    }
  }

  protected override readonly reactions: Reactions = {
    // The order request in `buy` doesn't close the dialog, so a payment that the player breaks off
    // leaves it open.
    [CmdCode.BuildingCatActiveBc]: () => this.destroy(),
    [CmdCode.ProductInfo]: () => this.showPrice(),
  };

  private buy() {
    // Looks the product up again at the tap, because it can arrive after the dialog opened.
    // Without a product there is nothing to order, and the player gets a tip.
    const product = LuckyCatProxy.re.productOf(this.buildingRefId);
    if (!product) return UIHelper.showTips(Lang.p356);
    RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.buildingCat);
  }
}

/** Returns the rewards and the income of a new cat after the player has spent this number of bells on it. */
function withBells(bells: number) {
  // The first level comes with the purchase, so its rewards and income count even with 0 bells.
  // The table must have at least one level, because `first` is read without a check.
  const [first, ...further] = LuckyCatRefMgr.it.getCatLevelRefs();
  const items = ItemUtils.design2itemList(first.reward);
  let speed = first.makeMoneySpeed;
  for (const { costCount, reward, makeMoneySpeed } of further) {
    bells -= costCount;
    if (bells <= 0) break;
    ItemUtils.addItem(items, ItemUtils.design2itemList(reward));
    // Rewards are gathered over the levels, but the income isn't a sum: incomes of 10 and then 15
    // give 15, not 25.
    speed = makeMoneySpeed;
  }
  return { items, speed };
}
