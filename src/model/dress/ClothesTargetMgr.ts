/** Data table of wardrobe goals (衣饰目标): tasks that each give a whole suit as their reward. */
import { single } from '../../framework/single';
import { CmdTaskType } from '../../runtime/net/protocol/enums';
import { TargetMgr } from '../task/TargetMgr';

export interface ClothesTargetRef {
  id: number;
  sort: number;
  name: string;
  desc: string;
  /** Picture of the suit that the player gets. */
  icon: string;
  count: number;
  /** Items that the player gets: "1_100002_50" means 50 diamonds. The first item is the suit. */
  reward: string;
  /** Link to the screen where the player can reach this goal (`eGetWay`). */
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
