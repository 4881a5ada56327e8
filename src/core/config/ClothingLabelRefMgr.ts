/**
 * Data table of labels for clothes, such as "wedding" or "winter". Clothes with the right labels score higher in an
 * outfit contest.
 */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingLabelRef {
  refId: number;
  name: string;
}

export class ClothingLabelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ClothingLabelRef>('ClothingLabelRef');

  getClothingLabelRefById(refId: number) {
    return this.rows.get(refId);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
