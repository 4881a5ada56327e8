/** The badges that guilds choose from. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildBadgeRef {
  refId: number;
  /** The icon's name. */
  resources: string;
  /** The guild's level that unlocks it. */
  guildLevel: number;
}

export class GuildBadgeRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GuildBadgeRef>('GuildBadgeRef');

  getGuildBadgeRefById(refId: number) {
    return this.rows.get(refId);
  }

  getGuildBadgeRefList() {
    return this.rows.values();
  }
}
