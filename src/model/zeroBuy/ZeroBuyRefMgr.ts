/** Data table of refunded packs (零元购): players buy a pack, and get its price back after some days. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface ZeroBuyRef {
  refId: number;
  name: string;
  reward: string;
  img: string;
  title: string;
  /** Id of the product if the pack is sold for real money. Otherwise 0, and `cost` is the price. */
  productId: number;
  cost: string;
  /** Refund, as an item string such as "1_100002_50" for 50 diamonds. */
  returnReward: string;
  /** Day on which the player can claim the refund. The day of the purchase is day 1. */
  days: number;
  /** Level that the player needs to buy the pack. */
  limit: number;
  /** VIP level that the player needs to buy the pack. */
  vipLevel: number;
  /** Additional reward for each day until the refund, such as "1_100002_50" for 50 diamonds. Empty for none. */
  dailyReward: string;
}

export class ZeroBuyRefMgr {
  static get it() {
    return single(this);
  }

  readonly zeroBuyRefDict = RefLoader.it.gainDict<ZeroBuyRef>('ZeroBuyRef');

  getZeroBuyRefById(refId: number) {
    return this.zeroBuyRefDict.get(refId);
  }

  getZeroBuyRefs() {
    return [...this.zeroBuyRefDict.values()];
  }

  getFirstRef() {
    return this.getZeroBuyRefs().at(0);
  }
}
