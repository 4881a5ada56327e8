/** The clothes of companions. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { Ranges } from '../../soulmate/soulmateStrength';

export interface SoulmateClothingRef extends Ranges {
  refId: number;
  soulmateRefId: number;
  name: string;
  /** Which way he looks in it: 1 as drawn, -1 mirrored. */
  faceDirection: number;
}

export class SoulmateClothingRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SoulmateClothingRef>('SoulmateClothingRef');

  getSoulmateClothingRefById(refId: number) {
    return this.rows.get(refId);
  }

  getAllRefs() {
    return this.rows.values();
  }

  /** What a companion wears as long as nothing else is known. */
  getFirstOf(soulmateRefId: number) {
    return this.rows.values().find((row) => row.soulmateRefId === soulmateRefId);
  }
}
