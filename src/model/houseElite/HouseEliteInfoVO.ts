/** What the player has paid for the house elite, and how far she is with its tasks. */
import { BaseVO } from '../../framework/BaseVO';
import type { CmdHouseEliteTask } from '../../gen/proto/houseElite_pb';
import { TaskState } from '../../runtime/net/protocol/enums';

export class HouseEliteInfoVO extends BaseVO {
  /** In hundredths. */
  declare readonly dailyProgress: number;
  declare readonly totalProgress: number;
  readonly taskDict = new Map<number, CmdHouseEliteTask>();

  set tasks(tasks: readonly CmdHouseEliteTask[]) {
    for (const task of tasks) this.taskDict.set(task.refId, task);
  }

  /** One that the server doesn't name is locked. */
  stateOf(refId: number): TaskState {
    return this.taskDict.get(refId)?.state ?? TaskState.UnAccepted;
  }
}
