/** State of a soulmate's skill, which strengthens the player's talents (staff members). */
import { SoulmateRefMgr } from './config/SoulmateRefMgr';
import { SoulmateSkillLevelRefMgr } from './config/SoulmateSkillLevelRefMgr';
import type { SoulmateSkillRef } from './config/SoulmateSkillRefMgr';

export class SoulmateSkillInfoVO {
  locked = true;
  level = 0;
  soulmateRefId: number;

  constructor(readonly skillRef: SoulmateSkillRef) {
    this.soulmateRefId = skillRef.soulmateRefId;
  }

  get skillRefId() {
    return this.skillRef.refId;
  }

  get soulmateRef() {
    return SoulmateRefMgr.it.getSoulmateRefById(this.soulmateRefId);
  }

  /** Data row of the skill's current level. */
  get soulmateSkillLevelRef() {
    return SoulmateSkillLevelRefMgr.it.getSoulmateSkillLevelRefById(this.skillRef.effectRefId, this.level);
  }
}
