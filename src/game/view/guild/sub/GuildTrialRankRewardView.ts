/**
 * Tab page with the rewards that members get on Monday for their ranks in the guild trial (试炼塔), in which they fight
 * bosses.
 */
import { GameUtil } from '../../../../core/util/GameUtil';
import { GuildTrialRankRewardViewUI } from '../../../../gen/ui/ui/guild/GuildTrialRankRewardViewUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { GuildTrialRankRewardViewShowVO } from '../../../../model/guild/GuildTrialRankRewardViewShowVO';
import { countWeek } from '../countWeek';
import { GuildTrialRankRewardItem } from '../item/GuildTrialRankRewardItem';

export class GuildTrialRankRewardView extends BaseSubMediator<GuildTrialRankRewardViewUI> {
  static override readonly NAME = 'GuildTrialRankRewardView';
  override readonly layout = GuildTrialRankRewardViewUI;

  override onInitUI() {
    const tiers = new GuildTrialRankRewardViewShowVO();
    tiers.setGuildLevel(GuildProxy.re.guildInfoData?.baseInfo?.level ?? 0);
    GameUtil.setList(this.view.listReward, tiers.getList(), GuildTrialRankRewardItem);
    countWeek(this.view.lbTime);
  }
}
