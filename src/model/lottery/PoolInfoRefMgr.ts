/**
 * Data table of the pools from which players draw clothes, talents (staff members) and pet eggs, with the prices of the
 * draws.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface PoolInfoRef {
  refId: number;
  /** Type of the prize pool, from `WishType`. */
  type: number;
  /** Position of the pool among the tab pages of the wish tree, 0 if it has no page there. */
  sort: number;
  poolName: string;
  /** When the prize pool closes. The wish tree shows only pools that never close. */
  poolTimeEnd?: string;
  oncePrice: string;
  tenPrice: string;
  /** Id of the ticket that players can use instead of paying for a draw. Empty if there is none. */
  callVoucher: string;
  /** How many draws a day players can pay for without tickets, 0 for no limit. */
  maxNum: number;
  /** VIP level from which ten draws at once are cheaper. */
  vipNeed: number;
  /**
   * Price of ten draws from VIP level `vipNeed` on, in ten-thousandths of the normal price: 9000 means 10 % off. 0 for
   * no discount.
   */
  vipWishTreeCostSubExt: number;
  /** Minutes between two free draws, `NEVER_FREE` if no draw is free. */
  freeDuration: number;
  /** Item string with what players get for every draw, in addition to the prize. */
  point: string;
  /** Ids of the items whose number is shown on the pool's page. */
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
