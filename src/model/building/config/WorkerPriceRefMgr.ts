/** Data table of the prices for workers in the player's shops. Each worker costs a little more than the last. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import { workerPrice } from '../workerPrice';

export interface WorkerPriceRef {
  /** Id of the shop's kind of business. */
  industryRefId: number;
  itemRefId: number;
  /** Price of the next worker in a shop that has `startNum` workers. */
  price: number;
  startNum: number;
  /** Increase of the price for each further worker, in ten-thousandths. */
  rise: number;
  maxNum: number;
}

export class WorkerPriceRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<WorkerPriceRef>('WorkerPriceRef', '${industryRefId}');

  getRef(industryRefId: number) {
    return this.rows.get(industryRefId);
  }

  workNumIsMax(industryRefId: number, workerNum: number) {
    return workerNum >= (this.getRef(industryRefId)?.maxNum ?? 0);
  }

  /** Returns the price of `count` more workers, or null if the shop can't take that many. */
  getCost(industryRefId: number, workerNum: number, count: number) {
    const row = this.getRef(industryRefId);
    if (!row || workerNum + count > row.maxNum) return null;
    return { itemRefId: row.itemRefId, count: workerPrice(row, workerNum, count) };
  }
}
