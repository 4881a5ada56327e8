/** Words of praise, or comfort, for the grades of a contest. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingStageRatedRef {
  refId: number;
  /** The grade, 0 to 3. */
  level: number;
  /** How often it is chosen. */
  weight: number;
  word: string;
}

export class ClothingStageRatedRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ClothingStageRatedRef>('ClothingStageRatedRef');

  getClothingStageRatedRefList() {
    return this.rows.values();
  }
}
