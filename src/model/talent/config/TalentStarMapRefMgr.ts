/** Data table of the star maps on which players unlock the potential (潜能) of talents (staff members). */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface TalentStarMapRef {
  refId: number;
  name: string;
  /** Star rating that the talent needs before the player can unlock stars on this map. */
  unlockStar: number;
  /** File name of the picture in "ui/talent/potential/". */
  icon: string;
  previewName: string;
  /** Text in the preview of this star map. For talents of red or better quality, the preview shows `desc2` instead. */
  desc: string;
  desc2: string;
}

export class TalentStarMapRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<TalentStarMapRef>('TalentStarMapRef');

  getTalentStarMapRefById(refId: number) {
    return this.rows.get(refId);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
