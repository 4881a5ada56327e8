/** Data table of the soulmates' skills, which strengthen the player's talents (staff members). */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateSkillRef {
  refId: number;
  soulmateRefId: number;
  name: string;
  desc: string;
  icon: string;
  /** Text that says how much intimacy unlocks the skill. */
  targetIntimacyDesc: string;
  /** Intimacy that unlocks the skill. */
  targetIntimacy: number;
  /** Identifies the skill's levels, whose data rows in `SoulmateSkillLevelRef` have the same number. */
  effectRefId: number;
  /** Country whose talents get the bonus; 0 for the talents of all countries. */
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
