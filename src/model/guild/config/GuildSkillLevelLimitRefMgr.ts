/** How far a guild's level lets its skills count. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildSkillLevelLimitRef {
  guildLevel: number;
  /** The skill. */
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
