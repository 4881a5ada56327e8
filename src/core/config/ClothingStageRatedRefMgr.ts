/** Data table of comments on the result of an outfit contest, from praise to comfort. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingStageRatedRef {
  refId: number;
  /** Number of stars for which this comment is shown, 0 to 3. */
  level: number;
  /** Chance that this comment is chosen, relative to the others for the same number of stars. */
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
