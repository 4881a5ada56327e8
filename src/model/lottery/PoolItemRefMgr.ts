/** Data table of the prizes that players can draw. Each belongs to a group, which `PoolRef` assigns to a prize pool. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface PoolItemRef {
  refId: number;
  classRefId: number;
  /**
   * Prize as an item string: "1_100002_50" means 50 diamonds. If the string contains several items, screens that list
   * the possible prizes show only the first one.
   */
  itemRefId: string;
  /**
   * Weekdays on which players can put this prize on their wish list, from 1 (Monday) to 7 (Sunday). Empty for every
   * day.
   */
  option: number[];
}

export class PoolItemRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PoolItemRef>('PoolItemRef');

  getAllRefs() {
    return this.rows.values();
  }
}
