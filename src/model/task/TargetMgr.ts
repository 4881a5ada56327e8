/**
 * Base class for features that consist of one type of task, such as social tasks. Holds their data rows, and checks
 * whether the player can claim a reward.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { type CmdTaskType, TaskState } from '../../runtime/net/protocol/enums';
import { TaskProxy } from './TaskProxy';

export abstract class TargetMgr<Row extends { id: number }> {
  private readonly rows;

  constructor(
    private readonly type: CmdTaskType,
    table: string,
  ) {
    this.rows = RefLoader.it.gainDict<Row>(table, '${id}');
  }

  get refArr(): readonly Row[] {
    return this.rows.values();
  }

  getRefById(id: number) {
    return this.rows.get(id);
  }

  private get tasks() {
    return TaskProxy.re.getTaskInfos(this.type);
  }

  /** True until the player has claimed all rewards. */
  get isShowIcon() {
    return this.tasks.some(({ state }) => state !== TaskState.Finished);
  }

  get hasReward() {
    return this.tasks.some(({ state }) => state === TaskState.Achieved);
  }
}
