/** Data table of the expert packs (行家甄选), which players buy with real money. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface ExpertPurchaseRef {
  /** ID of the pack. The file names of its pictures contain this number, too. */
  refId: number;
  name: string;
  /** Item string with up to four items. */
  reward: string;
  productId: number;
  /** When the pack can be bought again, as a `ResetType`. 0 if it can be bought only once. */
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
