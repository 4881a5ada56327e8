/** The backgrounds that players choose for their figure. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingBackgroundRef {
  refId: number;
  name: string;
  /** The picture's name in `ui/bg/`. */
  path: string;
}

export class ClothingBackgroundRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ClothingBackgroundRef>('ClothingBackgroundRef');

  getClothingBackgroundRefById(refId: number) {
    return this.rows.get(refId);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
