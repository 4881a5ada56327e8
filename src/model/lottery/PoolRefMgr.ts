/** Data table of prize groups. The prizes of a pool are divided into groups, for example by quality. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface PoolRef {
  refId: number;
  poolRefId: number;
  /** Id of this group, as in `PoolItemRef.classRefId`. */
  classRefId: number;
  star: number;
  /** After this number of draws without a prize of this group, the next draw gives one. 0 for no such guarantee. */
  specialTimes: number;
}

export class PoolRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PoolRef>('PoolRef');

  getAllRefs() {
    return this.rows.values();
  }

  getPoolRefById(refId: number) {
    return this.rows.get(refId);
  }

  getPoolRefByStar(poolRefId: number, star: number) {
    return this.getAllRefs().find((row) => row.poolRefId === poolRefId && row.star === star);
  }
}
