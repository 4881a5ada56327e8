/**
 * Data table of prices that rise with each purchase, such as the price of extra attempts. The rows of each `type` begin
 * with the price of the first purchase.
 */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ActivityCopyPriceRef {
  refId: number;
  /** Kind of purchase, one of `eActivityCopyPrice`. */
  type: number;
  /** Number of the first purchase that has this price, counted from 1. */
  time: number;
  /** Price, such as "1_100002_50" for 50 diamonds. */
  cost: string;
}

export class ActivityCopyPriceRefMgr {
  static get it() {
    return single(this);
  }

  readonly activityCopyPriceRefDict = RefLoader.it.gainDict<ActivityCopyPriceRef>(
    'ActivityCopyPriceRef',
    undefined,
    (a, b) => a.time - b.time,
  );

  getActivityCopyPriceRefList() {
    return this.activityCopyPriceRefDict.values();
  }
}
