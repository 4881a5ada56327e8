/** Single rules of the guilds; all stand in the first row. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildConfigRef {
  refId: number;
  /** A president who has been away for so many seconds may be replaced. */
  dhLeaderTime: number;
  /** What that costs, as an item string. */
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
