/** Prices that rise with every purchase: one row a step, in the order of the steps. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ActivityCopyPriceRef {
  refId: number;
  /** What is bought, one of `eActivityCopyPrice`. */
  type: number;
  /** The number of the purchase from which the price holds. */
  time: number;
  /** As an item string. */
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
