/** The skills of a guild's workshop, which each member raises for herself. */
import { RefLoader } from '../../../core/config/RefLoader';
import type { eGuildSkill } from '../../../core/defs/eGuildSkill';
import { single } from '../../../framework/single';

export interface GuildSkillRef {
  refId: number;
  name: string;
  icon: string;
  /** With {0} for the effect. */
  desc: string;
  type: eGuildSkill;
  /** The shop's or the country's id. */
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
