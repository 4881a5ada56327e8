/** Data table of suit types. Each type is a tab of the suit list. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingSuitTypeRef {
  refId: number;
  name: string;
}

export class ClothingSuitTypeRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ClothingSuitTypeRef>('ClothingSuitTypeRef');

  getClothingSuitTypeRefById(refId: number) {
    return this.rows.get(refId);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
