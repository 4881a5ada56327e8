/** Data table of social tasks (互动目标), for example making friends or visiting others. */
import { single } from '../../framework/single';
import { CmdTaskType } from '../../runtime/net/protocol/enums';
import { TargetMgr } from './TargetMgr';

export interface InteractTargetRef {
  id: number;
  /** Number of the group. The screen shows one group of tasks at a time. */
  group: number;
  sort: number;
  name: string;
  desc: string;
  count: number;
  /** Item string, such as "1_100002_50" for 50 diamonds. The screen shows only its first item. */
  reward: string;
  /** Id of the link (`eGetWay`) to the screen where the player does the task. */
  targetLocation: string;
}

export class InteractTargetMgr extends TargetMgr<InteractTargetRef> {
  static get it() {
    return single(this);
  }

  constructor() {
    super(CmdTaskType.interactTarget, 'InteractTargetRef');
  }
}
