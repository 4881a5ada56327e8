/** Data table of limits for items that refill with time, such as stamina. They depend on the VIP level. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface VipModuleChallengeCountRef {
  vipLevel: number;
  itemRefId: number;
  /** How many times a day the player can buy the item. */
  canBuyLimit: number;
  /** List of prices, which rise with each purchase: one of `eActivityCopyPrice`. */
  priceType: number;
  /** Items that the player gets for one purchase, as an item string. */
  reward: string;
  /** The item refills with time up to this number. */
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
