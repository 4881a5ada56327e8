/** Data table of chests that players open with points from daily tasks or achievements. */
import { RefLoader } from '../../core/config/RefLoader';
import { GameUtil } from '../../core/util/GameUtil';
import { single } from '../../framework/single';
import type { CmdTaskType } from '../../runtime/net/protocol/enums';

export interface ActiveRewardRef {
  activeRewardRefId: number;
  /** Type of the tasks whose points open this chest. */
  type: CmdTaskType;
  /**
   * Points that the player needs to open the chest, as an item string: "1_100010_20" means 20 points from daily tasks.
   */
  needActive: string;
  /** Items in the chest, such as "1_100002_50" for 50 diamonds. */
  reward: string;
}

export class ActiveRewardRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = GameUtil.sortList(
    RefLoader.it.gain<ActiveRewardRef>('ActiveRewardRef') ?? [],
    'activeRewardRefId',
    false,
  );

  getAllRefs(): readonly ActiveRewardRef[] {
    return this.rows;
  }
}
