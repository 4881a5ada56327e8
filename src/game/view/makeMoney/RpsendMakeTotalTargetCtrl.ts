/** Badge for goals such as recruiting ten talents (总目标), shown while the player can claim the reward for a goal. */
import { eFnId } from '../../../core/defs/eFnId';
import { TargetTaskRefMgr } from '../../../model/task/TargetTaskRefMgr';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { type Follows, taskNews } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdTaskType, TaskState } from '../../../runtime/net/protocol/enums';

/**
 * Turns the badge of each target task on while the task is in the state `Achieved`, and off in any
 * other state, so a badge goes away at the check after its reward is claimed. The controller below
 * ties this check to `taskNews`.
 */
class TotalTargetFn extends RPBaseFn<TotalTargetCtrl> {
  protected override onCheck() {
    for (const { refId, targetType } of TargetTaskRefMgr.it.getTargetTaskRefs()) {
      // A task without info gives `undefined` here, so it counts as not due.
      const isDue = TaskProxy.re.getTaskInfo(CmdTaskType.targetTask, refId)?.state === TaskState.Achieved;
      this.toggle(isDue, RPPathMgr.p3(this.prePath(), targetType, refId));
    }
    return true;
  }
}

class TotalTargetCtrl extends RPFnCtrl {
  override readonly follows: Follows<TotalTargetCtrl> = { throttle: taskNews };
  protected readonly fn = new TotalTargetFn(this, eFnId.MakeTotalTarge);
}

/**
 * Must come after both classes, since a class can't be instantiated before its declaration has
 * run.
 */
export const RpsendMakeTotalTargetCtrl = new TotalTargetCtrl();
