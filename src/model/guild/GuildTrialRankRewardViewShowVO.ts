/**
 * List of the weekly rewards that guild members get for their ranks in the guild trial (试炼塔), where they fight bosses.
 * The rewards depend on the guild's level.
 */
import { GuildBossRankRewardRefMgr } from './config/GuildBossRankRewardRefMgr';
import { GuildTrialRankRewardItemShowVO } from './GuildTrialRankRewardItemShowVO';

export class GuildTrialRankRewardViewShowVO {
  private list: GuildTrialRankRewardItemShowVO[] = [];

  setGuildLevel(level: number) {
    this.list = GuildBossRankRewardRefMgr.it
      .getGuildBossRankRewardRefList()
      .filter(({ guildLevel }) => guildLevel === level)
      .map((ref) => new GuildTrialRankRewardItemShowVO().setRef(ref));
  }

  getList() {
    return this.list;
  }
}
