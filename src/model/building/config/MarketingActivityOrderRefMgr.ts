/** What fireworks may bring, by the player's VIP level. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface MarketingActivityOrderRef {
  refId: number;
  /** The lowest VIP level that may get it. */
  targetVipLevel: number;
  /** In minutes of income. */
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
