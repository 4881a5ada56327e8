/** What each soulmate can do for the talents. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateSkillRef {
  refId: number;
  soulmateRefId: number;
  name: string;
  desc: string;
  icon: string;
  /** What unlocks it, as a text and as a figure. */
  targetIntimacyDesc: string;
  targetIntimacy: number;
  /** Its rows in the table of levels. */
  effectRefId: number;
  /** Whose talents it helps, 0 for everybody's. */
  country: number;
}

export class SoulmateSkillRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SoulmateSkillRef>('SoulmateSkillRef');

  getAllRefs() {
    return this.rows.values();
  }
}
