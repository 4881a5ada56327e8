/** List entry for a pack in the glazed pagoda activity: free, paid for with items, or a reward for today's payments. */
import { ColorConsts } from '../../../../core/defs/Colors';
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { GlazedPagodaGiftItemUI } from '../../../../gen/ui/ui/glazedPagoda/item/GlazedPagodaGiftItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { type DayGiftRef, DayGiftType } from '../../../../model/activity/dayTaskTables';
import { GlazedPagodaProxy } from '../../../../model/glazedPagoda/GlazedPagodaProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { GlobalData } from '../../../../model/player/GlobalData';
import { showReward } from '../../activity/claimRow';

/**
 * Draws one pack in one of three states: sold out, waiting for the player to pay more today, or
 * ready to take. The go button belongs to the waiting state and opens the recharge screen; the
 * take button belongs to the ready state. Taking a free pack sends the request at once, while a
 * pack with a cost goes through a dialog first.
 */
export class GlazedPagodaGiftItem extends GlazedPagodaGiftItemUI {
  override $varName = 'GlazedPagodaGiftItem';
  private row: DayGiftRef | null = null;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.take);
    this.btnGo.on(NodeEvent.Tap, this, () => UIHelper.showRechargeDiamondView(eFnId.diamondsRecharge));
  }

  /**
   * Purchases left: a limit of 3 with 1 bought gives 2. It is never negative, and it is 0 before
   * `setData` has supplied a row.
   */
  private get stock() {
    const { giftId = 0, buyLimit = 0 } = this.row ?? {};
    return Math.max(0, buyLimit - GlazedPagodaProxy.re.getGiftBuyCount(giftId));
  }

  setData(row: DayGiftRef) {
    this.row = row;
    this.update();
  }

  update() {
    const { row, stock: left } = this;
    if (!row) return;
    // Only the first item of the cost is shown. `price` is undefined if the cost lists no items,
    // and the button then gets the label for a pack without a price.
    const [price] = ItemUtils.design2itemList(row.cost);
    const paid = longToNumber(GlobalData.player.cumulativeChargeDaily);
    // With 30 paid of 100, the label reads 30/100 in red and the go button shows. Once 100 is
    // reached, the label changes to the purchases left, such as 1/1 in green, and the take button
    // replaces the go button.
    const isWaiting = row.type === DayGiftType.Recharge && paid < row.chargeVipExp;
    const canTake = GlazedPagodaProxy.re.canTakeGift(row);
    showReward(this, row.desc, row.reward);
    this.lbVip.text = isWaiting ? `${paid}/${row.chargeVipExp}` : `${left}/${row.buyLimit}`;
    this.lbVip.color = left && !isWaiting ? ColorConsts.GREEN1 : ColorConsts.QUALITY_RED;
    this.imgDone.visible = !left;
    this.btnGo.visible = left > 0 && isWaiting;
    this.btnGo.label = Lang.p202;
    this.btnTake.visible = left > 0 && !isWaiting;
    this.btnTake.label = price ? Lang.p118 : Lang.p343;
    this.boxPrice.visible = !!price && left > 0;
    this.imgPrice.skin = price?.getItemIcon() ?? '';
    this.lbPrice.text = String(price?.count ?? '');
    RPMgr.setIcon(canTake, this.btnTake);
  }

  private take() {
    const { row, stock: left } = this;
    if (!row) return;
    // Also handed to the dialog as a callback, so for a pack with a cost this entry sends nothing
    // itself.
    const send = (count: number) => GlazedPagodaProxy.re.sendBuyGift(row.giftId, count);
    if (!row.cost) return send(1);
    if (!ItemUtils.checkAndShowConsumeEnough(row.cost)) return;
    const [price] = ItemUtils.design2itemList(row.cost);
    ViewMgr.it.pushByName('CommonBuyConfirmDialog2', [null, price, send, null, left]);
  }
}
