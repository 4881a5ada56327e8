/** What a guild's levels ask for and allow. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildLevelRef {
  /** The level. */
  refId: number;
  /** The experience that reaches it. */
  guildExp: number;
  memberLimit: number;
  vicePresidentLimit: number;
  eliteLimit: number;
  /** So many members may donate on a day. */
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
