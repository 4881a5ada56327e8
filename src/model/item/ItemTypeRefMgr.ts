/** Data table with the names of item types. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface ItemTypeRef {
  /** One of `eITEM_TYPE`. */
  refId: number;
  name: string;
}

export class ItemTypeRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ItemTypeRef>('ItemTypeRef');

  getItemTypeRefList() {
    return this.rows.values();
  }

  getItemTypeRefById(refId: number) {
    return this.rows.get(refId);
  }
}
