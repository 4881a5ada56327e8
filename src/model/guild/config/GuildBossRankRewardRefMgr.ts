/** What the week's damage brings at its end, by the guild's level. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildBossRankRewardRef {
  refId: number;
  guildLevel: number;
  /** The first and the last place. */
  rank: number;
  rank2: number;
  reward: string;
}

export class GuildBossRankRewardRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<GuildBossRankRewardRef>('GuildBossRankRewardRef');

  getGuildBossRankRewardRefList() {
    return this.rows.values();
  }
}
