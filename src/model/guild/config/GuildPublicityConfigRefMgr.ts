/** Data table with settings of the guild promotion (长街宣传). It has only one data row. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildPublicityConfigRef {
  refId: number;
  /** Seconds that a player must wait between two invitations. */
  inviteCD: number;
  /** How many free attempts a player has per day. */
  freeCount: number;
  /** Item that each further attempt uses up, in addition to its price. */
  costItemId: number;
  /** The player gets new ones of this item with time, until they have this many. */
  costCount: number;
  singleDesc: string;
  coopDesc: string;
}

export class GuildPublicityConfigRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GuildPublicityConfigRef>('GuildPublicityConfigRef');

  getGuildPublicityConfig(): GuildPublicityConfigRef | undefined {
    return this.rows.values()[0];
  }
}
