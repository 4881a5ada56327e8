/** List entry for a task that gives tickets for the lucky draw (鸿运大抽奖). */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { LuckyDrawTaskItemUI } from '../../../../gen/ui/ui/luckyDraw/item/LuckyDrawTaskItemUI';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import type { LuckyDrawTaskRef } from '../../../../model/luckyDraw/LuckyDrawActivityVO';
import { LuckyDrawProxy } from '../../../../model/luckyDraw/LuckyDrawProxy';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { showProgress, showReward, showState, stillCounts, targetOf } from '../../activity/claimRow';

/**
 * The list can reuse an entry for another task, so the handlers are attached once and `setData`
 * swaps what they work on.
 */
export class LuckyDrawTaskItem extends LuckyDrawTaskItemUI {
  override $varName = 'ZhouTianItem';
  /**
   * Null until the first `setData`. The handlers then fall back to the id 0.
   */
  private row: LuckyDrawTaskRef | null = null;
  private activityId = '';

  constructor() {
    super();
    // Reads `row` at the moment of the tap, so the button leads to the task that the entry shows
    // now.
    this.btnGo.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(this.row?.targetLocation ?? 0, event),
    );
    this.btnTake.on(NodeEvent.Tap, this, () =>
      LuckyDrawProxy.re.sendLuckyDrawTaskReward(this.activityId, this.row?.refId ?? 0),
    );
  }

  /**
   * Fills the entry from the task's config and the player's state. If the activity isn't found,
   * the progress is 0 and the state `UnAccepted`.
   */
  setData(row: LuckyDrawTaskRef, activityId: string) {
    this.row = row;
    this.activityId = activityId;
    const state = LuckyDrawProxy.re.getLuckyDrawActivityVO(activityId);
    showReward(this, row.taskdesc, row.reward);
    showProgress(this, state?.getLuckyDrawProgress(row.refId) ?? 0, targetOf(row.finshConditior));
    const taskState = state?.getLuckyDrawState(row.refId) ?? TaskState.UnAccepted;
    // `stillCounts` is asked on each fill, because the buttons depend on the activity as well as
    // on the task's state.
    showState(this, taskState, stillCounts(activityId), { waits: Lang.p905 });
    this.btnGo.label = Lang.p342;
  }
}
