/** Data table of guild levels: the experience that each requires, and how many members and leaders it allows. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildLevelRef {
  /** Level of the guild. */
  refId: number;
  /** Total experience that a guild needs for this level. */
  guildExp: number;
  memberLimit: number;
  vicePresidentLimit: number;
  eliteLimit: number;
  /** How many members can donate per day. */
  dailyGuildPeopleLimit: number;
}

export class GuildLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GuildLevelRef>('GuildLevelRef');

  getGuildLevelRefById(level: number) {
    return this.rows.get(level);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
