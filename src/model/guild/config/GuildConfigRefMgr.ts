/**
 * Data table with the rules for taking over the post of a guild's president who has long been offline. It has only one
 * data row.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildConfigRef {
  refId: number;
  /** Seconds that a president must have been offline before another member can take over the post. */
  dhLeaderTime: number;
  /** Price for becoming president in place of the old one, as an item string such as "1_100002_50". */
  dhLeaderItem: string;
}

export class GuildConfigRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GuildConfigRef>('GuildConfigRef');

  getGuildConfigRefById(refId: number) {
    return this.rows.get(refId);
  }
}
