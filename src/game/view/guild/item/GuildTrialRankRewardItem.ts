/** List entry with the rewards for a range of ranks in the guild trial (试炼塔), in which members fight bosses. */
import { GuildTrialRankRewardItemUI } from '../../../../gen/ui/ui/guild/item/GuildTrialRankRewardItemUI';
import type { GuildTrialRankRewardItemShowVO } from '../../../../model/guild/GuildTrialRankRewardItemShowVO';
import { showRank } from '../../common/showRank';
import { listGoods } from '../../item/item/listGoods';

export class GuildTrialRankRewardItem extends GuildTrialRankRewardItemUI {
  override $varName = 'GuildTrialRankRewardItem';

  setData(tier: GuildTrialRankRewardItemShowVO) {
    showRank(this.imgRank, this.lbRank, tier.getRank(), { guildMedals: true, name: tier.getRankDesc() });
    listGoods(this.listItem, tier.getItemVo());
  }
}
