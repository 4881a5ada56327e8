/**
 * Data table of limits for items that refill with time, such as stamina. Each limit depends on the player's VIP level.
 */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface VipModuleChallengeCountRef {
  vipLevel: number;
  itemRefId: number;
  /** How many times a day the player can buy the item. */
  canBuyLimit: number;
  /** Id of the price list, in which the price rises with each purchase: one of `eActivityCopyPrice`. */
  priceType: number;
  /** Items that the player gets for one purchase, such as "1_100002_50" for 50 diamonds. */
  reward: string;
  /** The player gets more of the item over time, up to this number. */
  restoreLimit: number;
}

export class VipModuleChallengeCountRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<VipModuleChallengeCountRef>(
    'VipModuleChallengeCountRef',
    '${vipLevel}_${itemRefId}',
  );

  getVipModuleChallengeCountRefById(vipLevel: number, itemRefId: number) {
    return this.rows.get(`${vipLevel}_${itemRefId}`);
  }
}
