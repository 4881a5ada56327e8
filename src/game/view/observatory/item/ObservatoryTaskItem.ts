/** List entry for a task in the observatory (观星), a timed activity where players collect stars. */
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { ObservatoryTaskItemUI } from '../../../../gen/ui/ui/observatory/item/ObservatoryTaskItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { DynamicActivityProxy } from '../../../../model/activity/DynamicActivityProxy';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { ObservatoryProxy } from '../../../../model/observatory/ObservatoryProxy';
import type { ObservatoryTaskRef } from '../../../../model/observatory/observatoryTables';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { showProgress, showReward, showState, stillCounts, targetOf } from '../../activity/claimRow';

/**
 * Joins the table row of a task with the activity it belongs to, since the player's progress is
 * stored per activity. `setData` keeps the pair and draws from both sources: text, target and
 * reward from the row, progress and state from the activity. The tap handlers use the stored pair
 * later, so `setData` has to run before the first tap.
 */
interface Task {
  row: ObservatoryTaskRef;
  activityId: string;
}

export class ObservatoryTaskItem extends ObservatoryTaskItemUI {
  override $varName = 'ObservatoryTaskItem';
  private task!: Task;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.take);
    // Reads `this.task` at the time of the tap, so the button follows the latest `setData`.
    this.btnGo.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(this.task.row.targetLocation, event),
    );
  }

  setData(task: Task) {
    this.task = task;
    const { refId, desc, condition, targetLocation, reward } = task.row;
    const info = ObservatoryProxy.re.getObservatoryVO(task.activityId)?.getTask(refId);
    showReward(this, desc, reward);
    showProgress(this, longToNumber(info?.progress), targetOf(condition));
    // A `targetLocation` of 0 means that there is no place to send the player to.
    const canGo = targetLocation > 0 && stillCounts(task.activityId);
    // A task without a record is treated as accepted but not finished.
    showState(this, info?.state ?? TaskState.Accepted, canGo, { waits: Lang.p905 });
  }

  /**
   * The server sends the reward, and this method changes nothing on screen itself. A new state
   * becomes visible with the next `setData`.
   */
  private take() {
    const { row, activityId } = this.task;
    // `isAction` is still true for some time after the activity's end, so that players can claim their rewards.
    if (!DynamicActivityProxy.re.getActivityVOById(activityId)?.isAction) return UIHelper.showTips(Lang.p510);
    ObservatoryProxy.re.sendObservatoryTaskReward(activityId, row.refId);
  }
}
