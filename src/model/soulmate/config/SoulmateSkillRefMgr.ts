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
  /** The skill's levels are the data rows of `SoulmateSkillLevelRef` that have the same `effectRefId`. */
  effectRefId: number;
  /** Country of the talents (staff members) who get the bonus; 0 if all talents get it. */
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
