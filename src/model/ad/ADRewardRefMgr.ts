/** The advertisements that bring one more use of something: which are offered, and how often. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface ADRewardRef {
  refId: number;
  /** 1 offers it. */
  open: number;
  /** Rewarded ones a day. */
  countLimit: number;
  /** In seconds, after a rewarded one. */
  rewardCd: number;
  /** What she is told then; may be empty. */
  test: string;
}

export class ADRewardRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ADRewardRef>('ADRewardRef');

  getADRewardRefById(refId: number) {
    return this.rows.get(refId);
  }
}
