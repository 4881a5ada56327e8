/** Data table of the presents with which players win the affection of soulmates (知己). */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateGiftRef {
  /** Item ID of the present. */
  refId: number;
  /** IDs of the soulmates that like this present best. */
  soulmateIds: number[];
  /**
   * Intimacy that the player gains with this present. The server multiplies it if the present is the soulmate's
   * favourite.
   */
  intimacy: number;
}

export class SoulmateGiftRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SoulmateGiftRef>('SoulmateGiftRef');

  getSoulmateGiftRefById(itemRefId: number) {
    return this.rows.get(itemRefId);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
