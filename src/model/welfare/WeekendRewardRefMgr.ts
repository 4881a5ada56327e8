/** What logging in at weekends brings. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface WeekendRewardRef {
  refId: number;
  /** 1 for Saturday, 2 for Sunday, 3 for Monday. */
  sort: number;
  /** As an item string. */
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
