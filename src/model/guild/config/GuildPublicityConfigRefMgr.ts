/** How members praise their guild: free runs, paid ones and invitations. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildPublicityConfigRef {
  refId: number;
  /** Seconds between two invitations. */
  inviteCD: number;
  freeCount: number;
  /** What a paid run uses up, beside its cost. */
  costItemId: number;
  /** Up to so many come back by themselves. */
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
