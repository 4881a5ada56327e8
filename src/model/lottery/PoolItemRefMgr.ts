/** What the classes of pools may give. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface PoolItemRef {
  refId: number;
  classRefId: number;
  /** An item string; its first entry is the reward. */
  itemRefId: string;
  /** The weekdays on which it may be wished for, Sunday is 7; empty for all. */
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
