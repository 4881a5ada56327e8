/**
 * Data table of the guild trial (试炼塔), where members fight bosses: weekly rewards by guild level and by the member's
 * rank on the leaderboard.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface GuildBossRankRewardRef {
  refId: number;
  guildLevel: number;
  /** First rank that gets this reward. */
  rank: number;
  /** Last rank that gets this reward. */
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
