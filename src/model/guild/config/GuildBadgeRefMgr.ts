/** Data table of guild emblems (徽章). */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildBadgeRef {
  refId: number;
  /** File name of the emblem's picture, without ".png". */
  resources: string;
  /** Level that a guild needs to use this emblem. */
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
