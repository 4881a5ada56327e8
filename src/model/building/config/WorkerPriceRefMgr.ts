/** What further workers cost: each a little more than the one before. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import { workerPrice } from '../workerPrice';

export interface WorkerPriceRef {
  industryRefId: number;
  itemRefId: number;
  /** The first one's price, when so many are there. */
  price: number;
  startNum: number;
  /** In ten-thousandths of the one before. */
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

  /** Nothing once the shop can't take so many. */
  getCost(industryRefId: number, workerNum: number, count: number) {
    const row = this.getRef(industryRefId);
    if (!row || workerNum + count > row.maxNum) return null;
    return { itemRefId: row.itemRefId, count: workerPrice(row, workerNum, count) };
  }
}
