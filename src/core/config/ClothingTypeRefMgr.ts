/** The kinds of clothing: each fills a slot of the figure. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingTypeRef {
  refId: number;
  name: string;
  /** The wardrobe's tab, a row of `ClothingParentTypeRef`. */
  parentTypeRefId: number;
  /** What it counts for in a contest, in ten-thousandths. */
  weight: number;
  /** Types that come off when this one is put on. */
  incompatibleType: number[];
  /** 1 for what is left out where only the clothes themselves are shown. */
  hide: number;
}

export class ClothingTypeRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ClothingTypeRef>('ClothingTypeRef');

  getClothingTypeRefById(refId: number) {
    return this.rows.get(refId);
  }

  getAllRefs() {
    return this.rows.values();
  }

  getClothesHideType() {
    return this.getAllRefs().flatMap(({ refId, hide }) => (hide ? refId : []));
  }
}
