/** The star maps of potential. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface TalentStarMapRef {
  refId: number;
  name: string;
  /** The stars that a talent needs for it. */
  unlockStar: number;
  /** The picture's name below "ui/talent/potential/". */
  icon: string;
  previewName: string;
  /** What it promises to talents up to orange, and to those above. */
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
