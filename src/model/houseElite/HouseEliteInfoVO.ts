/** The player's progress in the club for paying players (贵客雅集): payments so far, and the state of each reward. */
import { BaseVO } from '../../framework/BaseVO';
import type { CmdHouseEliteTask } from '../../gen/proto/houseElite_pb';
import { TaskState } from '../../runtime/net/protocol/enums';

export class HouseEliteInfoVO extends BaseVO {
  /** Payments of today, in hundredths of a yuan. */
  declare readonly dailyProgress: number;
  /** Payments during the whole activity, in hundredths of a yuan. */
  declare readonly totalProgress: number;
  readonly taskDict = new Map<number, CmdHouseEliteTask>();

  set tasks(tasks: readonly CmdHouseEliteTask[]) {
    for (const task of tasks) this.taskDict.set(task.refId, task);
  }

  /** Returns the state of a reward. A reward is locked if the server hasn't sent its state. */
  stateOf(refId: number): TaskState {
    return this.taskDict.get(refId)?.state ?? TaskState.UnAccepted;
  }
}
