/** List entry for a task of the seven-day festival. Its buttons open the screen for the task, and claim the reward. */
import { ColorConsts } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import type { CmdTaskVO } from '../../../../gen/proto/task_pb';
import { SevenDayActivityTaskItemUI } from '../../../../gen/ui/ui/sevenDayActivity/item/SevenDayActivityTaskItemUI';
import { GetWayMgr } from '../../../../model/jump/GetWayMgr';
import { SevenDayActivityDyProxy } from '../../../../model/sevenDayActivity/SevenDayActivityDyProxy';
import type { SevenDayGoalTaskRef } from '../../../../model/sevenDayActivity/sevenDayTables';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { showReward, showState, stillCounts, targetOf } from '../../activity/claimRow';

/**
 * Task and its data row. The list keeps both because it is filled over several frames, and `SevenDayVO` may drop the
 * task meanwhile.
 */
export interface SevenDayTaskRow {
  ref: SevenDayGoalTaskRef;
  task: CmdTaskVO;
}

/**
 * The state of the stored task decides what the entry offers: an accepted task can lead to another
 * screen, an achieved one can be claimed, and a finished one does neither. Both tap handlers stay
 * registered for every row, so they check the state themselves.
 */
export class SevenDayActivityTaskItem extends SevenDayActivityTaskItemUI {
  override $varName = 'SevenDayActivityTaskItem';
  private row!: SevenDayTaskRow;

  constructor() {
    super();
    this.btnTake.on(NodeEvent.Tap, this, this.claim);
    this.btnGo.on(NodeEvent.Tap, this, this.go);
  }

  setData(row: SevenDayTaskRow) {
    this.row = row;
    const { ref, task } = row;
    const state = SevenDayActivityDyProxy.re.getSevenDayVO();
    const { reward, score } = state.getRewardExceptScore(ref.reward);
    this.lbVip.text = StringUtil.format(Lang.p656, score);
    this.lbProgress.text = this.progress;
    // Red is just for tasks still in progress; achieved and finished ones are both green.
    this.lbProgress.color = task.state === TaskState.Accepted ? ColorConsts.QUALITY_RED : ColorConsts.GREEN1;
    showReward(this, ref.desc, reward);
    // The third argument tells whether progress still counts in this activity. It affects the
    // button that leads to other screens, which is gone once the tasks have stopped counting.
    showState(this, task.state, stillCounts(state.getActivityId()), { claim: Lang.p655, waits: Lang.p905 });
  }

  /**
   * Numbers appear just while the task is neither achieved nor finished. The progress is converted
   * to a plain number first, and both sides are shortened in the same way.
   */
  private get progress() {
    const { ref, task } = this.row;
    if (task.state === TaskState.Finished) return `(${Lang.p201})`;
    if (task.state === TaskState.Achieved) return `(${Lang.p478})`;
    return `(${MathUtil.brief(longToNumber(task.progress))}/${MathUtil.brief(targetOf(ref.finishCondition))})`;
  }

  private go(event: PointerEvent) {
    const { ref, task } = this.row;
    if (task.state !== TaskState.Accepted) return;
    // The table holds the target as text, so it is parsed as a decimal id.
    GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number.parseInt(ref.targetLocation, 10), event);
  }

  private claim() {
    const { task } = this.row;
    // A task that is still in progress or already claimed sends no request.
    if (task.state !== TaskState.Achieved) return;
    const { re } = SevenDayActivityDyProxy;
    // Nothing is changed locally here; the entry shows the claimed state when `setData` runs again
    // with the updated task.
    re.sendCmdSevenDayActivityTaskRewardReqMsg(re.getSevenDayVO().getActivityId(), task.taskRefId);
  }
}
