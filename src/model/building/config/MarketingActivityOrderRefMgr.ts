/** Data table of the shop celebration (庆典活动), where players set off fireworks to earn coins. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface MarketingActivityOrderRef {
  refId: number;
  /** Lowest VIP level at which players can get this reward. */
  targetVipLevel: number;
  /** Reward, as minutes of the shops' income. */
  rewardMinute: number;
}

export class MarketingActivityOrderRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<MarketingActivityOrderRef>('MarketingActivityOrderRef');

  getAllRefs() {
    return this.rows.values();
  }
}
