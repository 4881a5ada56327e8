/** Data table of the highest skill levels in the guild workshop (百工坊), by guild level. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildSkillLevelLimitRef {
  guildLevel: number;
  /** Id of the skill. */
  refId: number;
  maxLevel: number;
}

export class GuildSkillLevelLimitRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GuildSkillLevelLimitRef>(
    'GuildSkillLevelLimitRef',
    '${guildLevel}_${refId}',
  );

  getGuildSkillLevelLimitRefById(guildLevel: number, refId: number) {
    return this.rows.get(`${guildLevel}_${refId}`);
  }
}
