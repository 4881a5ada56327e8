/** Counted resources, such as stamina, by VIP level: up to how many they refill, and how many more can be bought a day. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface VipModuleChallengeCountRef {
  vipLevel: number;
  itemRefId: number;
  /** How many can be bought a day. */
  canBuyLimit: number;
  /** The list of its rising prices, one of `eActivityCopyPrice`. */
  priceType: number;
  /** What one purchase gives, as an item string. */
  reward: string;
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
