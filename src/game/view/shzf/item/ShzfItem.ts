/**
 * List entry of the fortune festival (四海招福): a task, an item to exchange or buy, or a reward for making payments on
 * several days.
 */
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { ShzfItemUI } from '../../../../gen/ui/ui/shzf/item/ShzfItemUI';
import { ShzfProxy } from '../../../../model/shzf/ShzfProxy';
import {
  type ShzfExchangeRef,
  ShzfPrice,
  type ShzfRechargeCountRef,
  type ShzfTaskRef,
} from '../../../../model/shzf/shzfTables';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { showProgress, showReward, showState, targetOf } from '../../activity/claimRow';
import { buyOffer, hidePrice, showOffer } from '../../activity/offerRow';

/**
 * One cell class draws all three kinds of rows on the same controls. Each setter fills the texts
 * and the state, and stores in `act` what the button does for this row. Calling another setter on
 * the same cell replaces both, so every setter has to set `act`, and the two without a price have
 * to hide it.
 */
export class ShzfItem extends ShzfItemUI {
  override $varName = 'ShzfItem';
  /**
   * Null until the first setter has run. A tap before that does nothing.
   */
  private act: ((event: PointerEvent) => unknown) | null = null;

  constructor() {
    super();
    // Added once and looks up `act` at the tap, so drawing the cell again doesn't add listeners.
    this.btnTake.on(NodeEvent.Tap, this, (event: PointerEvent) => this.act?.(event));
  }

  setTaskData({ refId, taskdesc, finshConditior, reward }: ShzfTaskRef, activityId: string) {
    const state = ShzfProxy.re.getShzfActivityVO(activityId);
    hidePrice(this);
    showReward(this, taskdesc, reward);
    showProgress(this, state?.getShzfTaskInfoProgress(refId) ?? 0, targetOf(finshConditior));
    showState(this, state?.getShzfTaskInfoState(refId) ?? TaskState.UnAccepted);
    this.act = () => ShzfProxy.re.sendShzfTaskReward(activityId, refId);
  }

  setRechargeCountData(row: ShzfRechargeCountRef, activityId: string) {
    const state = ShzfProxy.re.getShzfActivityVO(activityId);
    // Progress is counted for the whole kind, not for the milestone. The milestone only sets the
    // target, `row.day`.
    const kind = state?.getShzfRechargeTypeRef(row.refId);
    hidePrice(this);
    showReward(this, row.title, row.reward);
    showProgress(this, state?.getRechargeCountTaskInfoProgress(kind?.refId ?? 0) ?? 0, row.day);
    showState(this, state?.getRechargeCountState(row) ?? TaskState.UnAccepted);
    this.act = () => ShzfProxy.re.sendShzfRechargeCount(activityId, row.refId);
  }

  setExchangeData(row: ShzfExchangeRef, activityId: string) {
    const { refId, type } = row;
    // A copy that keeps just the price field matching the row's type, while the table row stays
    // unchanged. The same copy is used for drawing and for buying, so both work with the same
    // price.
    const offer = {
      ...row,
      productId: type === ShzfPrice.Money ? row.productId : 0,
      diamond: type === ShzfPrice.Items ? row.diamond : '',
    };
    showOffer(this, offer, ShzfProxy.re.getShzfActivityVO(activityId)?.getExchangePurchaseCount(refId) ?? 0);
    this.act = (event) => buyOffer(event, offer, () => ShzfProxy.re.sendShzfBuy(activityId, refId));
  }
}
