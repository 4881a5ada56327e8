/** Data table of the weekend rewards (周末有礼), which players get for logging in. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface WeekendRewardRef {
  refId: number;
  /** 1 for Saturday, 2 for Sunday, 3 for Monday. */
  sort: number;
  /** Item string, such as "1_100002_50" for 50 diamonds. */
  reward: string;
}

export class WeekendRewardRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<WeekendRewardRef>('WeekendRewardRef');

  getAllRefs() {
    return this.rows.values().sort((a, b) => a.sort - b.sort);
  }
}
