/** The VIP levels, what each one brings and sells, and the gifts that are sold for money at some of them. */
import { single } from '../../framework/single';
import { FunctionOpenRefMgr } from './FunctionOpenRefMgr';
import { RefLoader } from './RefLoader';

export interface VipLevelRef {
  /** The level, from 0. */
  refId: number;
  name: string;
  /** The VIP experience that leads to it. */
  vipScore: number;
  /** The highest level that a player of this one is shown. */
  maxShowLevel: number;
  /** Of the level's pack, as item strings: what it costs, what it cost once, what is in it. */
  price: string;
  priceShow: string;
  rewardBuy: string;
  /** The privileges, as markup: lines separated by "<br>". */
  dec: string;
  /** So many of the first privileges are new at this level. */
  new: number;
  /** 1 marks the level as recommended. */
  recommend: number;
  vehicleCapacity: number;
  soulmateRandomDialogCountLimit: number;
  arenaPointCanRewardMaxMinutes: number;
  fashionShowCanRewardMaxMinutes: number;
  fashionCompetitionLikeLimit: number;
  globalTalentBuyLimit: number;
  /** Battle slots that come on top. */
  maxTalentNum: number;
}

export interface VipLimitGiftRef {
  refId: number;
  vipLevel: number;
  /** The product that pays for it. */
  productId: number;
  /** As an item string. */
  reward: string;
  /** In units of the currency. */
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

  /** The VIP level that a function asks for, 0 where it asks for something else. */
  getFuncUnlockVip(fnId: number) {
    const condition = FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)?.openCondition;
    return condition?.type === 'vipLevel' ? condition.target : 0;
  }
}
