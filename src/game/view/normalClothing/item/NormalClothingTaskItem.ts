/** List entry for a task of a clothing activity (节气华裳), where players do tasks to win a suit. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { NormalClothingTaskItemUI } from '../../../../gen/ui/ui/normalClothing/item/NormalClothingTaskItemUI';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import type { ClothingTask } from '../../../../model/normalClothing/NormalClothingActivityVO';
import { NormalClothingProxy } from '../../../../model/normalClothing/NormalClothingProxy';
import { showProgress, showReward, showState, stillCounts } from '../../activity/claimRow';

/**
 * Shows a task's reward, progress and state through the helpers shared with other activities, and
 * offers a button to claim or to go to the task. `setData` stores the task that both buttons act
 * on. A claim changes nothing here: `NormalClothingTaskDialog` draws its list again when the reply
 * arrives.
 */
export class NormalClothingTaskItem extends NormalClothingTaskItemUI {
  override $varName = 'NormalClothingTaskItem';
  private task!: ClothingTask;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.claim);
    this.btnGo.on(NodeEvent.Tap, this, (event: PointerEvent) =>
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number(this.task.targetLocation), event),
    );
  }

  setData(task: ClothingTask) {
    this.task = task;
    showReward(this, task.desc, task.reward);
    showProgress(this, task.progress, task.targetValue);
    // A task without a target has nowhere to go, and once the activity no longer counts, the way
    // there is closed as well.
    const canGo = !!task.targetLocation && stillCounts(task.activityId);
    showState(this, task.state, canGo, { claim: Lang.p655, waits: Lang.p905 });
  }

  private claim() {
    const { activityId, ref } = this.task;
    void NormalClothingProxy.re.requestNormalClothingTakeTaskReward(activityId, ref.refId);
  }
}
