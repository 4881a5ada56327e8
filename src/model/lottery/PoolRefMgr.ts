/** The classes of a pool's rewards. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface PoolRef {
  /** The class's own id. */
  refId: number;
  poolRefId: number;
  classRefId: number;
  star: number;
  /** After so many draws without it the next one is sure to give this class; 0 for never. */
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
