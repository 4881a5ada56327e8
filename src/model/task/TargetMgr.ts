/** The base of targets that are tasks of a kind of their own: their rows, and whether there is news of them. */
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

  /** Until all are claimed. */
  get isShowIcon() {
    return this.tasks.some(({ state }) => state !== TaskState.Finished);
  }

  get hasReward() {
    return this.tasks.some(({ state }) => state === TaskState.Achieved);
  }
}
