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
  /** Position of the pool's page on the wish tree screen, where players draw clothes. 0 if the pool has no page. */
  sort: number;
  poolName: string;
  /** When the prize pool closes. Pools with a closing time aren't shown on the wish tree screen. */
  poolTimeEnd?: string;
  oncePrice: string;
  tenPrice: string;
  /** Id of the ticket that players can use instead of paying for a draw. Empty if there is none. */
  callVoucher: string;
  /**
   * Maximum number of draws per day that a player can pay for with diamonds or other items instead of tickets. 0 means
   * no limit.
   */
  maxNum: number;
  /** VIP level from which ten draws at once are cheaper. */
  vipNeed: number;
  /**
   * Price of ten draws for players with VIP level `vipNeed` or higher, in ten-thousandths of the normal price: 9000
   * means 10 % off. 0 for no discount.
   */
  vipWishTreeCostSubExt: number;
  /** Minutes between two free draws, `NEVER_FREE` if no draw is free. */
  freeDuration: number;
  /** Reward for each draw in addition to the prize, as an item string: "1_100002_5" means 5 diamonds. */
  point: string;
  /** Ids of items. The pool's page shows how many of each the player owns. */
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
