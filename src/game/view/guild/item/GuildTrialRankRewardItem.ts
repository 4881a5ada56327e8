/** What a range of places brings. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { GuildTrialRankRewardItemUI } from '../../../../gen/ui/ui/guild/item/GuildTrialRankRewardItemUI';
import type { GuildTrialRankRewardItemShowVO } from '../../../../model/guild/GuildTrialRankRewardItemShowVO';
import { showRank } from '../../common/showRank';
import { ItemBox } from '../../item/item/ItemBox';

export class GuildTrialRankRewardItem extends GuildTrialRankRewardItemUI {
  override $varName = 'GuildTrialRankRewardItem';

  setData(tier: GuildTrialRankRewardItemShowVO) {
    showRank(this.imgRank, this.lbRank, tier.getRank(), { guildMedals: true, name: tier.getRankDesc() });
    GameUtil.setList(this.listItem, tier.getItemVo(), ItemBox);
  }
}
