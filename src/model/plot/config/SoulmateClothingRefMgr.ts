/** Data table of the clothes that soulmates (知己) can wear. Soulmates are characters whose affection the player wins. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { Ranges } from '../../soulmate/soulmateStrength';

export interface SoulmateClothingRef extends Ranges {
  refId: number;
  soulmateRefId: number;
  name: string;
  /** 1 if the character is shown mirrored, -1 if it is shown as drawn. */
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

  /** Returns the default clothes of a soulmate. */
  getFirstOf(soulmateRefId: number) {
    return this.rows.values().find((row) => row.soulmateRefId === soulmateRefId);
  }
}
