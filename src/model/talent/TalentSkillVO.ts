/** Skill of a talent (staff member), with its level. */
import type { CmdTalentSkillType } from '../../runtime/net/protocol/enums';
import { SkillConfigRefMgr } from './config/SkillConfigRefMgr';

export class TalentSkillVO {
  constructor(
    readonly skillId: number,
    readonly typeSkill: CmdTalentSkillType,
    readonly level: number,
  ) {}

  getTalentSkillVORef() {
    return SkillConfigRefMgr.it.getSkillConfigRefById(this.skillId, this.level);
  }
}
