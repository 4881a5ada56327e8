/**
 * Data table of the weekly rewards for fighting bosses in the guild trial (试炼塔), by guild level and the member's rank.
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
