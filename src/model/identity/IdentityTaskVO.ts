/** Task that the player does for the next merchant rank, with its progress. */
import type { CmdTaskVO } from '../../gen/proto/task_pb';
import { TaskState } from '../../runtime/net/protocol/enums';
import { ItemUtils } from '../item/ItemUtils';
import type { IdentityTaskRef } from './PlayerIdentityRefTaskMgr';

type ServerRecord = Pick<CmdTaskVO, 'state' | 'progress'>;

export class IdentityTaskVO {
  private record: ServerRecord | null = null;

  constructor(private readonly row: IdentityTaskRef) {}

  getTaskId() {
    return this.row.id;
  }

  getSort() {
    return this.row.id;
  }

  setData(record: ServerRecord) {
    this.record = record;
  }

  finish() {
    this.record = { state: TaskState.Finished, progress: BigInt(this.row.count) };
  }

  /** Returns the task's state. The server sends no state for tasks of later merchant ranks. */
  getTaskState(): TaskState {
    return this.record?.state ?? TaskState.UnAccepted;
  }

  getTaskProgress() {
    return Number(this.record?.progress ?? 0);
  }

  getTaskRef() {
    return this.row;
  }

  getReward() {
    return ItemUtils.design2itemList(this.row.reward);
  }
}
