/** Data table with settings of the guild promotion (长街宣传). It has only one data row. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildPublicityConfigRef {
  refId: number;
  /** Seconds that a player must wait between two invitations. */
  inviteCD: number;
  /** How many times a day a player can promote the guild for free. */
  freeCount: number;
  /** Item that the player spends on each promotion after the free ones, in addition to its price. */
  costItemId: number;
  /** Players get new pieces of the item `costItemId` over time, until they own this many. */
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
