/** Tasks and opened point chests by kind of task: the player's own, or those of one activity. */
import { Dictionary } from '../../framework/Dictionary';
import type { CmdTaskActiveRewardVO, CmdTaskVO } from '../../gen/proto/task_pb';
import { type CmdTaskType, TaskState } from '../../runtime/net/protocol/enums';

type OpenedChests = Pick<CmdTaskActiveRewardVO, 'type' | 'activeRewardRefId'>;

export class TaskRecords {
  private readonly taskInfo = Dictionary.create<CmdTaskVO[]>();
  private readonly phaseRewardInfo = Dictionary.create<number[]>();

  /** The live list: whoever holds it sees it change. */
  list(type: CmdTaskType): CmdTaskVO[] {
    const known = this.taskInfo.get(type);
    if (known) return known;
    const list: CmdTaskVO[] = [];
    this.taskInfo.set(type, list);
    return list;
  }

  find(type: CmdTaskType, refId: number) {
    return this.list(type).find((task) => task.taskRefId === refId);
  }

  /** Each takes the place of the record before it, or stands last. */
  put(tasks: readonly CmdTaskVO[]) {
    for (const task of tasks) {
      const list = this.list(task.type);
      const index = list.findIndex(({ taskRefId }) => taskRefId === task.taskRefId);
      list.splice(index < 0 ? list.length : index, 1, task);
    }
  }

  finish(type: CmdTaskType, refIds: readonly number[]) {
    for (const refId of refIds) {
      const task = this.find(type, refId);
      if (task) task.state = TaskState.Finished;
    }
  }

  isTaken(type: CmdTaskType, chestId: number) {
    return !!this.phaseRewardInfo.get(type)?.includes(chestId);
  }

  /** Each word on a kind's opened chests names all of them. */
  setTaken(chests: readonly (OpenedChests | undefined)[]) {
    for (const opened of chests) if (opened) this.phaseRewardInfo.set(opened.type, opened.activeRewardRefId);
  }

  /** Forgets a kind's tasks and hands them out. */
  empty(type: CmdTaskType): CmdTaskVO[] {
    const tasks = this.list(type);
    this.taskInfo.remove(type);
    return tasks;
  }

  clear() {
    this.taskInfo.clear();
    this.phaseRewardInfo.clear();
  }
}
