/** The experts' packs. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface ExpertPurchaseRef {
  /** Also names its pictures. */
  refId: number;
  name: string;
  /** Up to four items. */
  reward: string;
  productId: number;
  /** A `ResetType`, or 0. */
  resetType: number;
}

export class ExpertPurchaseRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ExpertPurchaseRef>('ExpertPurchaseRef');

  getRefs() {
    return [...this.rows.values()];
  }
}
