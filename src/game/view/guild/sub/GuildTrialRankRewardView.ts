/** What the places of this week bring on Monday. */
import { Second } from '../../../../core/defs/Constants';
import { GameUtil } from '../../../../core/util/GameUtil';
import { timer } from '../../../../engine';
import { GuildTrialRankRewardViewUI } from '../../../../gen/ui/ui/guild/GuildTrialRankRewardViewUI';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { GuildProxy } from '../../../../model/guild/GuildProxy';
import { GuildTrialRankRewardViewShowVO } from '../../../../model/guild/GuildTrialRankRewardViewShowVO';
import { GuildTrialRankRewardItem } from '../item/GuildTrialRankRewardItem';
import { weekLeft } from '../weekLeft';

export class GuildTrialRankRewardView extends BaseSubMediator<GuildTrialRankRewardViewUI> {
  static override readonly NAME = 'GuildTrialRankRewardView';
  override readonly layout = GuildTrialRankRewardViewUI;

  override onInitUI() {
    const tiers = new GuildTrialRankRewardViewShowVO();
    tiers.setGuildLevel(GuildProxy.re.guildInfoData?.baseInfo?.level ?? 0);
    GameUtil.setList(this.view.listReward, tiers.getList(), GuildTrialRankRewardItem);
    this.tick();
    timer.loop(Second, this, this.tick);
  }

  private tick() {
    this.view.lbTime.text = weekLeft();
  }
}
