/** Data table of the backgrounds that players can choose for their character. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingBackgroundRef {
  refId: number;
  name: string;
  /** File name of the picture in `ui/bg/`. */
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
