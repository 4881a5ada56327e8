/** Weekly rewards of the guild trial (试炼塔) for each rank in guilds of a given level. */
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
