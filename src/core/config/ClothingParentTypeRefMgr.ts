/** Data table of the wardrobe's tabs, such as hair or shoes. Each tab contains several types of clothing. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingParentTypeRef {
  refId: number;
  name: string;
}

export class ClothingParentTypeRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ClothingParentTypeRef>('ClothingParentTypeRef');

  getClothingParentTypeRefById(refId: number) {
    return this.rows.get(refId);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
