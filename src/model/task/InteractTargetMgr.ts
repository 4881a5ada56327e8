/** What she can do with others in the town: tasks in stages, each with a prize. */
import { single } from '../../framework/single';
import { CmdTaskType } from '../../runtime/net/protocol/enums';
import { TargetMgr } from './TargetMgr';

export interface InteractTargetRef {
  id: number;
  /** The stage: its targets show together. */
  group: number;
  sort: number;
  name: string;
  desc: string;
  count: number;
  /** As an item string; the first entry is the prize. */
  reward: string;
  /** Where it is done, one of `eGetWay`. */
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
