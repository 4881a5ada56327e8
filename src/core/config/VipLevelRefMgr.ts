/** Data tables of VIP levels: their benefits, and the packs that each level allows the player to buy. */
import { single } from '../../framework/single';
import { FunctionOpenRefMgr } from './FunctionOpenRefMgr';
import { RefLoader } from './RefLoader';

export interface VipLevelRef {
  /** VIP level, from 0 on. */
  refId: number;
  name: string;
  /** VIP experience that the player needs for this level. */
  vipScore: number;
  /** Highest VIP level whose benefits are shown to players of this level. */
  maxShowLevel: number;
  /** Price of this level's pack, such as "1_100002_50" for 50 diamonds. */
  price: string;
  /** Former price of the pack as an item string, shown beside the current price. */
  priceShow: string;
  /** Items in the pack, such as "1_100002_50" for 50 diamonds. */
  rewardBuy: string;
  /** Benefits as markup, joined by "<br>". */
  dec: string;
  /** How many of the benefits are new at this level. `dec` lists the new benefits first. */
  new: number;
  /** 1 if the list of VIP levels marks this level as recommended. */
  recommend: number;
  vehicleCapacity: number;
  soulmateRandomDialogCountLimit: number;
  arenaPointCanRewardMaxMinutes: number;
  fashionShowCanRewardMaxMinutes: number;
  fashionCompetitionLikeLimit: number;
  globalTalentBuyLimit: number;
  /** How many slots this VIP level adds to the player's battle team of talents (staff members). */
  maxTalentNum: number;
}

/** Pack that players can buy with real money once they have reached a certain VIP level. */
export interface VipLimitGiftRef {
  refId: number;
  vipLevel: number;
  /** Id of the product in the price list. */
  productId: number;
  /** Items in the pack, such as "1_100002_50" for 50 diamonds. */
  reward: string;
  /** Former price of the pack in yuan, shown beside the current price. */
  oldPrice: number;
}

export class VipLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<VipLevelRef>('VipLevelRef');
  private readonly gifts = RefLoader.it.gain<VipLimitGiftRef>('VipLimitGiftRef') ?? [];

  getVipLevelRefById(level: number) {
    return this.rows.get(level);
  }

  getAllRefs() {
    return this.rows.values();
  }

  getVipLimitGiftRefs(): readonly VipLimitGiftRef[] {
    return this.gifts;
  }

  getVipLimitGiftSize() {
    return this.gifts.length;
  }

  getVipLimitGiftRef(level: number) {
    return this.gifts.find(({ vipLevel }) => vipLevel === level) ?? null;
  }

  /** Returns the VIP level that unlocks a feature, or 0 if the feature has another condition. */
  getFuncUnlockVip(fnId: number) {
    const condition = FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)?.openCondition;
    return condition?.type === 'vipLevel' ? condition.target : 0;
  }
}
