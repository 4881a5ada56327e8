/** Data table of clothing types, such as skirt or shoes. A character wears one garment of each type. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ClothingTypeRef {
  refId: number;
  name: string;
  /** Tab of the wardrobe that contains the type: a row of `ClothingParentTypeRef`. */
  parentTypeRefId: number;
  /** Factor for the scores of garments of this type in outfit contests, in ten-thousandths. */
  weight: number;
  /** Types that are taken off when the character puts on a garment of this type. */
  incompatibleType: number[];
  /** 1 for backgrounds and foregrounds, which are left out when only the clothes are shown. */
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
