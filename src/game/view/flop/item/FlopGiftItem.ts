/** List entry for a pack in the card flip activity: free, for sale, or a reward for today's payments. */
import { ColorConsts } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { FlopGiftItemUI } from '../../../../gen/ui/ui/flop/item/FlopGiftItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { DayGiftType } from '../../../../model/activity/dayTaskTables';
import { FlopProxy } from '../../../../model/flop/FlopProxy';
import type { FlopGiftRef } from '../../../../model/flop/flopTables';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { GlobalData } from '../../../../model/player/GlobalData';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';
import { CmdPayType } from '../../../../runtime/net/protocol/enums';
import { listGoods } from '../../item/item/listGoods';

/** Maximum number of packs that the player can buy at once if the pack has no purchase limit. */
const MOST = 99;

/**
 * The pack's type selects one of three layouts. `setData` hides the optional parts, and the
 * matching show method then turns on what it needs. `btnTake` claims a pack or buys it for items,
 * while `btnGo` starts a payment or opens the recharge screen.
 */
export class FlopGiftItem extends FlopGiftItemUI {
  override $varName = 'FlopGiftItem';
  /**
   * Unset until the first `setData`. The getters and the tap handlers read it, so none of them may
   * run before that.
   */
  private row!: FlopGiftRef;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.take);
    this.btnGo.on(NodeEvent.Tap, this, this.go);
  }

  private get bought() {
    return FlopProxy.re.getGiftBuyCount(this.row.giftId);
  }

  /**
   * A limit of 0 means unlimited, so such a pack is never used up. With a limit of 3, the third
   * purchase makes this true.
   */
  private get isUsedUp() {
    return this.row.buyLimit > 0 && this.bought >= this.row.buyLimit;
  }

  /**
   * Null for a pack without a product id; `go` then opens the recharge screen instead of paying
   * for a product.
   */
  private get product() {
    return this.row.productId > 0 ? RechargeProxy.re.getRechargeVOByProductId(this.row.productId) : null;
  }

  setData(row: FlopGiftRef) {
    this.row = row;
    this.lbName.text = row.desc;
    listGoods(this.listReward, row.reward);
    // An entry can be filled again with another row or a new state, and the show methods mostly
    // turn parts on. Without this reset, parts of the earlier state would stay visible.
    for (const part of [this.lbVip, this.boxPrice, this.lbGauge, this.imgDone, this.btnTake, this.btnGo]) {
      part.visible = false;
    }
    // `showPriced` doesn't touch these flags, so a button left disabled by a claimed pack would
    // stay disabled for one that is on sale.
    this.btnTake.disabled = this.btnTake.gray = false;
    RPMgr.setIcon(false, this.btnTake);
    if (row.type === DayGiftType.Priced) this.showPriced();
    else if (row.type === DayGiftType.Recharge) this.showRecharge();
    else this.showFree(this.bought >= row.buyLimit);
  }

  private showFree(isTaken: boolean) {
    this.btnTake.visible = true;
    this.btnTake.disabled = this.btnTake.gray = isTaken;
    this.btnTake.label = isTaken ? Lang.p201 : Lang.p343;
    RPMgr.setIcon(!isTaken, this.btnTake);
  }

  private showPriced() {
    const { buyLimit, productId, cost, desc } = this.row;
    // Shows how many are left: with a limit of 5 and 2 bought, "(3/5)" follows the name. The lower
    // bound keeps the number from going below 0.
    if (buyLimit > 0) this.lbName.text = `${desc}(${Math.max(0, buyLimit - this.bought)}/${buyLimit})`;
    this.imgDone.visible = this.isUsedUp;
    if (this.isUsedUp) return;
    if (productId > 0) {
      // The product's price may not be known yet. The button then has a general label and the VIP
      // line is hidden, until the `ProductInfo` message makes `FlopGiftView` refresh its list.
      const config = this.product?.payConfig;
      this.btnGo.visible = true;
      this.btnGo.label = config ? Lang.local_money_signal + config.price : Lang.p202;
      this.lbVip.visible = !!config;
      this.lbVip.text = StringUtil.format(Lang.xf71, config?.vipExp ?? 0);
      return;
    }
    const [price] = ItemUtils.design2itemList(cost);
    this.boxPrice.visible = this.btnTake.visible = true;
    this.imgPrice.skin = price.getItemIcon();
    this.lbPrice.text = String(price.count);
    this.btnTake.label = Lang.p298;
  }

  private showRecharge() {
    const paid = longToNumber(GlobalData.player.cumulativeChargeDaily);
    const { chargeVipExp } = this.row;
    const isReached = paid >= chargeVipExp;
    this.lbGauge.visible = true;
    this.lbGauge.text = `${paid}/${chargeVipExp}`;
    this.lbGauge.color = isReached ? ColorConsts.GREEN : ColorConsts.RED;
    // Once enough is paid, the pack behaves like a free one. At 10 of 30 the gauge is red and
    // `btnGo` is shown; at 30 of 30 it is green and the reward can be claimed. A used-up pack also
    // goes this way, so that it shows as claimed.
    if (isReached || this.isUsedUp) return this.showFree(this.isUsedUp);
    this.btnGo.visible = true;
    this.btnGo.label = Lang.p202;
  }

  private take() {
    const { giftId, type, cost, buyLimit } = this.row;
    // Takes the count as a parameter because it also serves as the callback of the purchase dialog
    // below.
    const send = (count: number) => FlopProxy.re.sendFlopTakeGiftReward(giftId, count);
    if (type !== DayGiftType.Priced) return send(1);
    if (!ItemUtils.checkAndShowConsumeEnough(cost)) return;
    const [price] = ItemUtils.design2itemList(cost);
    // The dialog may offer no more than what is left: a limit of 5 with 2 bought gives 3.
    const most = buyLimit > 0 ? buyLimit - this.bought : MOST;
    ViewMgr.it.pushByName('CommonBuyConfirmDialog2', [null, price, send, null, most]);
  }

  private go() {
    const { product } = this;
    // Also covers packs for today's payments that have no product of their own: any recharge can
    // count towards them.
    if (!product) return UIHelper.showRechargeDiamondView();
    RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.flopType);
  }
}
