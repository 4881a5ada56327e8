/** List entry for a task of the payment puzzle: pay enough on one day, then claim the reward. */
import { eGetWay } from '../../../../core/defs/eGetWay';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { PayPuzzleItemUI } from '../../../../gen/ui/ui/payPuzzle/item/PayPuzzleItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { PayPuzzleProxy } from '../../../../model/payPuzzle/PayPuzzleProxy';
import type { PayPuzzleTabRef, PayPuzzleTaskRef } from '../../../../model/payPuzzle/PayPuzzleState';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { showReward } from '../../activity/claimRow';

/**
 * Draws one task of a tab and sends the claim for its reward. The screen passes the row to
 * setData, and the getters combine it with the current record in PayPuzzleProxy. The amount paid
 * and the state in that record decide which button, text and seal are visible. A claim only sends
 * the request; the entry changes when setData is called again.
 */
const VIP_EXP = 1;
const [ENOUGH, TOO_LITTLE, UNKNOWN] = ['#22a74a', '#f04b4b', '#8a6a4a'];

export interface PuzzleTask {
  tab: PayPuzzleTabRef;
  task: PayPuzzleTaskRef;
  /** How many of the tab's tasks the player has completed. Each task uncovers one piece of the tab's picture. */
  done: number;
}

export class PayPuzzleItem extends PayPuzzleItemUI {
  override $varName = 'PayPuzzleItem';
  /**
   * Set by setData, not by the constructor. The getters below read it, so they can't be used
   * before the first setData.
   */
  private row!: PuzzleTask;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.claim);
    this.btnGo.on(NodeEvent.Tap, this, (click: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfId(eGetWay.RECHARGE_DIAMOND, 'PayPuzzleMain', click),
    );
  }

  /**
   * Undefined while the proxy has no entry for the task. setData treats this as a case of its own,
   * different from an entry with nothing paid.
   */
  private get record() {
    const { tab, task } = this.row;
    return PayPuzzleProxy.re.getTabInfo(tab.refId, task.refId);
  }

  private get countsVipExp() {
    return PayPuzzleProxy.re.getPayPuzzleConfigRef()?.type === VIP_EXP;
  }

  /**
   * The activity's config decides which of the two counters is used. A missing record or counter
   * gives 0.
   */
  private get progress() {
    return Number((this.countsVipExp ? this.record?.progress : this.record?.rechargeCount) ?? 0);
  }

  /**
   * Needs a record as well as the amount, so a task without one isn't reached even if payAmount
   * were 0.
   */
  private get isReached() {
    return !!this.record && this.progress >= this.row.tab.payAmount;
  }

  setData(row: PuzzleTask) {
    this.row = row;
    const { tab, task, done } = row;
    const { record, isReached, countsVipExp } = this;
    const isClaimed = record?.state === TaskState.Finished;
    const isUnderWay = !!record && !isReached;
    showReward(this, task.desc, task.reward);
    // `done` belongs to the whole tab and is the same in each of its rows; only payDays comes from
    // this task.
    this.lbVip.text = `(${done}/${task.payDays})`;
    this.lbVip.color = isReached ? ENOUGH : record ? TOO_LITTLE : UNKNOWN;
    this.imgBg.skin = isReached && !isClaimed ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.imgDone.skin = 'ui/common/seal_got.png';
    this.imgDone.visible = isClaimed;
    this.btnGo.visible = this.lbPaid.visible = isUnderWay;
    this.lbPaid.text = StringUtil.format(countsVipExp ? Lang.w196 : Lang.w275, this.progress, tab.payAmount);
    // With a payAmount of 60, a record at 20 shows btnGo and the amount, and a record at 60 shows
    // btnTake ready to use. A task without a record also shows btnTake, but grey and with another
    // label. A claimed one shows neither button.
    this.btnTake.visible = !isUnderWay && !isClaimed;
    this.btnTake.gray = !isReached;
    this.btnTake.label = isReached ? Lang.t9 : Lang.t6;
    RPMgr.setIcon(isReached && !isClaimed, this.btnTake);
  }

  private claim() {
    // The grey button of a task without a record still handles taps, and ends here with a tip.
    if (!this.isReached) return UIHelper.showTips(Lang.w199);
    const { tab, task } = this.row;
    PayPuzzleProxy.re.sendPayPuzzleTaskReward(tab.refId, task.refId);
  }
}
