/** The skills of a guild's workshop, which each member raises for herself. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

/** What a skill helps with. */
export enum eGuildSkill {
  /** What a donation brings the donor. */
  Construction = 1,
  /** What workers of a shop cost. */
  Building = 2,
  /** The talents of a country. */
  Country = 3,
}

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
