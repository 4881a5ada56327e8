/** Data table of chests that players open with points from daily tasks or achievements. */
import { RefLoader } from '../../core/config/RefLoader';
import { GameUtil } from '../../core/util/GameUtil';
import { single } from '../../framework/single';
import type { CmdTaskType } from '../../runtime/net/protocol/enums';

export interface ActiveRewardRef {
  activeRewardRefId: number;
  /** Type of the tasks whose points open this chest. */
  type: CmdTaskType;
  /** Points that the player needs, as an item string such as "1_100002_50": 50 of the item 100002. */
  needActive: string;
  /** Items in the chest, as an item string. */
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
