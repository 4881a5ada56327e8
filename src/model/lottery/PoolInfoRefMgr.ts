/** The pools that players draw from: what a draw costs. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface PoolInfoRef {
  refId: number;
  /** One of `WishType`. */
  type: number;
  /** Its place among the wish tree's pools, 0 for none. */
  sort: number;
  poolName: string;
  /** One with an end isn't listed among the wish tree's pages. */
  poolTimeEnd?: string;
  oncePrice: string;
  tenPrice: string;
  /** The item that pays one draw instead; empty for none. */
  callVoucher: string;
  /** So many draws a day may be paid with the price. */
  maxNum: number;
  /** From this VIP level on ten draws cost so many ten-thousandths of their price. */
  vipNeed: number;
  vipWishTreeCostSubExt: number;
  /** Minutes between two free draws; `NEVER_FREE` for none. */
  freeDuration: number;
  /** What every draw brings on top, as an item string. */
  point: string;
  /** The items that the pool's page counts. */
  consumeResources?: number[];
}

export class PoolInfoRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PoolInfoRef>('PoolInfoRef');

  getAllRefs() {
    return this.rows.values();
  }

  getPoolInfoRefById(refId: number) {
    return this.rows.get(refId);
  }
}
