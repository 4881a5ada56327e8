/** Data table of the expert packs (行家甄选), which players buy with real money. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface ExpertPurchaseRef {
  /** ID of the pack. The file names of its pictures contain this number, too. */
  refId: number;
  name: string;
  /** Up to four items that the player gets, such as "1_100002_50" for 50 diamonds. */
  reward: string;
  productId: number;
  /** How often the pack can be bought: daily or weekly (see `ResetType`), or only once if this is 0. */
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
