/** What a range of places brings. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { GuildTrialRankRewardItemUI } from '../../../../gen/ui/ui/guild/item/GuildTrialRankRewardItemUI';
import type { GuildTrialRankRewardItemShowVO } from '../../../../model/guild/GuildTrialRankRewardItemShowVO';
import { ItemBox } from '../../item/item/ItemBox';

const MEDALS = 3;

export class GuildTrialRankRewardItem extends GuildTrialRankRewardItemUI {
  override $varName = 'GuildTrialRankRewardItem';

  setData(tier: GuildTrialRankRewardItemShowVO) {
    const isMedal = tier.getRank() <= MEDALS;
    this.imgRank.skin = isMedal ? `ui/guild/sh_1_${tier.getRank()}.png` : '';
    this.lbRank.text = isMedal ? '' : tier.getRankDesc();
    GameUtil.setList(this.listItem, tier.getItemVo(), ItemBox);
  }
}
