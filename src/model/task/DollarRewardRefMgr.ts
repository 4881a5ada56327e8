/** The make-money targets: incomes to reach, one after another. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface DollarRewardRef {
  /** From 1 on, in the order of the table. */
  refId: number;
  title: string;
  desc: string;
  /** What that income means. */
  rewardDesc: string;
  /** The income to reach, in coins a minute. */
  need: number;
  /** An item string. */
  reward: string;
}

export class DollarRewardRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<DollarRewardRef>('DollarRewardRef');

  getAllRefs(): readonly DollarRewardRef[] {
    return this.rows.values();
  }

  getDollarRewardRefById(refId: number) {
    return this.rows.get(refId);
  }
}
