/** What each level of a guild skill does, and what the next one costs. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildSkillLevelRef {
  /** The skill. */
  refId: number;
  level: number;
  /** Ten-thousandths, or the attributes of a country's talents as JSON. */
  effectDesc: string;
  /** From this level to the next, as an item string. */
  cost: string;
}

export class GuildSkillLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GuildSkillLevelRef>('GuildSkillLevelRef', '${refId}_${level}');

  getGuildSkillLevelRefById(refId: number, level: number) {
    return this.rows.get(`${refId}_${level}`);
  }
}
