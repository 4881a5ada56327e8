/** Data table of income goals (赚钱目标): players get a reward each time their shops reach a certain income. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface DollarRewardRef {
  /** Number of the goal, from 1 on. Players reach the goals in this order. */
  refId: number;
  title: string;
  desc: string;
  /** Despite its name, describes the required income (`need`), for example in coins per day. */
  rewardDesc: string;
  /** Income that the player has to reach, in coins per minute. */
  need: number;
  /** Item string, such as "1_100002_50" for 50 diamonds. */
  reward: string;
}

export class DollarRewardRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<DollarRewardRef>(
    'DollarRewardRef',
    undefined,
    (a, b) => a.refId - b.refId,
  );

  getAllRefs(): readonly DollarRewardRef[] {
    return this.rows.values();
  }

  getDollarRewardRefById(refId: number) {
    return this.rows.get(refId);
  }
}
