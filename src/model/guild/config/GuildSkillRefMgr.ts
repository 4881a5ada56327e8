/** Data table of the skills that each guild member can learn in the guild workshop (百工坊). */
import { RefLoader } from '../../../core/config/RefLoader';
import type { eGuildSkill } from '../../../core/defs/eGuildSkill';
import { single } from '../../../framework/single';

export interface GuildSkillRef {
  refId: number;
  name: string;
  icon: string;
  /** Description of the skill. {0} is replaced by its effect. */
  desc: string;
  type: eGuildSkill;
  /** Id of the shop that the skill improves, or of the country whose talents (staff members) it improves. */
  effectTarget: number;
}

export class GuildSkillRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GuildSkillRef>('GuildSkillRef');

  getGuildSkillList() {
    return this.rows.values();
  }

  getGuildSkillRefById(refId: number) {
    return this.rows.get(refId);
  }
}
