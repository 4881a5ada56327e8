/** Data table of the advertisements that players watch for one more attempt, for example at developing a product. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface ADRewardRef {
  refId: number;
  /** 1 if players can watch this advertisement. */
  open: number;
  /** How often players can get the reward per day. */
  countLimit: number;
  /** Seconds after a reward until players can watch the advertisement again. */
  rewardCd: number;
  /** Text that tells the player what they have got. Can be empty. */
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
