/** Data table with settings for promoting a guild in the streets (长街宣传). It has only one data row. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildPublicityConfigRef {
  refId: number;
  /** Seconds that a player must wait between two invitations to promote the guild in a street together. */
  inviteCD: number;
  /** How many times a day a player can promote the guild for free. */
  freeCount: number;
  /** Id of the item that the player spends to promote the guild after the day's free attempts. */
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
