/** What the places of a week of trials bring at a level of the guild. */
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
