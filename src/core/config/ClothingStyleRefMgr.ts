/** Data table of the twelve clothing styles, such as "simple" and "splendid". Each style has an opposite. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingStyleRef {
  refId: number;
  name: string;
  oppositeRefId: number;
}

export class ClothingStyleRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ClothingStyleRef>('ClothingStyleRef');

  getClothingStyleRefById(refId: number) {
    return this.rows.get(refId);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
