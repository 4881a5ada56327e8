/** What a wardrobe can grow to: tasks that each bring a whole suit. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { CmdTaskType, TaskState } from '../../runtime/net/protocol/enums';
import { TaskProxy } from '../task/TaskProxy';

export interface ClothesTargetRef {
  id: number;
  sort: number;
  name: string;
  desc: string;
  /** Of the suit that it brings. */
  icon: string;
  count: number;
  /** As an item string; the first entry is the suit. */
  reward: string;
  /** Where it is done, one of `eGetWay`. */
  targetLocation: string;
}

export class ClothesTargetMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ClothesTargetRef>('ClothesTargetRef', '${id}');

  getRefById(id: number) {
    return this.rows.get(id);
  }

  private get tasks() {
    return TaskProxy.re.getTaskInfos(CmdTaskType.clothesTarget);
  }

  get isShowIcon() {
    return this.tasks.some(({ state }) => state !== TaskState.Finished);
  }

  get hasReward() {
    return this.tasks.some(({ state }) => state === TaskState.Achieved);
  }
}
