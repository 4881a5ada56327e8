/** What a wardrobe can grow to: tasks that each bring a whole suit. */
import { single } from '../../framework/single';
import { CmdTaskType } from '../../runtime/net/protocol/enums';
import { TargetMgr } from '../task/TargetMgr';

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

export class ClothesTargetMgr extends TargetMgr<ClothesTargetRef> {
  static get it() {
    return single(this);
  }

  constructor() {
    super(CmdTaskType.clothesTarget, 'ClothesTargetRef');
  }
}
