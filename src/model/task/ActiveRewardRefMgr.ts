/** The chests that open for the points of daily tasks and achievements. */
import { RefLoader } from '../../core/config/RefLoader';
import { GameUtil } from '../../core/util/GameUtil';
import { single } from '../../framework/single';
import type { CmdTaskType } from '../../runtime/net/protocol/enums';

export interface ActiveRewardRef {
  activeRewardRefId: number;
  /** Whose points open it. */
  type: CmdTaskType;
  /** An item string: the points and how many of them. */
  needActive: string;
  /** An item string. */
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
