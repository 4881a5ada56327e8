/** Packs whose price comes back after some days. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface ZeroBuyRef {
  refId: number;
  name: string;
  reward: string;
  img: string;
  title: string;
  /** Above 0 it is sold for money, else for `cost`. */
  productId: number;
  cost: string;
  /** Its first item is the refund. */
  returnReward: string;
  /** The refund is due on this day, counted from the purchase, which is on day 1. */
  days: number;
  /** The level that it asks for, and the VIP level. */
  limit: number;
  vipLevel: number;
  /** What comes every day until then; empty for nothing. */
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
