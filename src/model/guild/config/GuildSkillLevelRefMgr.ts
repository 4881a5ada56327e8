/** Data table of the levels of each skill in the guild workshop (百工坊): effects and prices. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildSkillLevelRef {
  /** Id of the skill. */
  refId: number;
  level: number;
  /** Effect in ten-thousandths. For skills that strengthen talents (staff members), a list of bonuses as JSON. */
  effectDesc: string;
  /** Price of the next level, as an item string: "1_100002_50" means 50 pieces of item 100002. */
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
