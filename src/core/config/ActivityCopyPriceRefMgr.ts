/** Data table of prices that rise with each purchase. Prices of one kind are listed from the first purchase on. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ActivityCopyPriceRef {
  refId: number;
  /** Kind of purchase, one of `eActivityCopyPrice`. */
  type: number;
  /** Number of the purchase from which this price holds; the first purchase is 1. */
  time: number;
  /** Price as an item string. */
  cost: string;
}

export class ActivityCopyPriceRefMgr {
  static get it() {
    return single(this);
  }

  readonly activityCopyPriceRefDict = RefLoader.it.gainDict<ActivityCopyPriceRef>('ActivityCopyPriceRef');

  getActivityCopyPriceRefList() {
    return this.activityCopyPriceRefDict.values();
  }
}
