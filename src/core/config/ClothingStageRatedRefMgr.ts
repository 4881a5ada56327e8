/** Data table of comments on the result of an outfit contest, from praise to comfort. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingStageRatedRef {
  refId: number;
  /** Number of stars in the outfit contest, from 0 to 3, for which this text is shown. */
  level: number;
  /** Chance that this text is chosen, relative to the other texts for the same number of stars. */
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
