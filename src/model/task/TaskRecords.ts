/**
 * Stores tasks and opened reward chests, grouped by the type of task. Each timed activity has its own `TaskRecords`.
 */
import { Dictionary } from '../../framework/Dictionary';
import type { CmdTaskActiveRewardVO, CmdTaskVO } from '../../gen/proto/task_pb';
import { type CmdTaskType, TaskState } from '../../runtime/net/protocol/enums';

type OpenedChests = Pick<CmdTaskActiveRewardVO, 'type' | 'activeRewardRefId'>;

export class TaskRecords {
  private readonly taskInfo = Dictionary.create<CmdTaskVO[]>();
  private readonly phaseRewardInfo = Dictionary.create<number[]>();

  /** Returns the list itself, not a copy, so that screens always see the latest tasks in it. */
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

  /** Adds tasks to the lists. If a task is in its list already, the new data replaces the old. */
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

  /** Stores which chests the player has opened. The server always sends all opened chests of a type. */
  setTaken(chests: readonly (OpenedChests | undefined)[]) {
    for (const opened of chests) if (opened) this.phaseRewardInfo.set(opened.type, opened.activeRewardRefId);
  }

  /** Removes all tasks of a type, and returns them. */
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
