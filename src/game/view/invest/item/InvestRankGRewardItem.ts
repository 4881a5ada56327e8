/** What guilds on these places get: the leader, and each member. */
import { EInvestRankType } from '../../../../core/defs/EInvestRankType';
import { GameUtil } from '../../../../core/util/GameUtil';
import { InvestRankGRewardItemUI } from '../../../../gen/ui/ui/invest/item/InvestRankGRewardItemUI';
import type { InvestGuildRankRef } from '../../../../model/invest/InvestTables';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemBox } from '../../item/item/ItemBox';
import { showTier } from './showTier';

export class InvestRankGRewardItem extends InvestRankGRewardItemUI {
  override $varName = 'InvestRankGRewardItem';

  setData(tier: InvestGuildRankRef) {
    const holder = showTier(this, tier, EInvestRankType.InvestGuild);
    this.lblName.text = holder?.name ?? '';
    this.lblMaster.text = holder?.master?.playerName ?? '';
    GameUtil.setList(this.listLeader, ItemUtils.design2itemList(tier.leaderReward), ItemBox);
    GameUtil.setList(this.listCommon, ItemUtils.design2itemList(tier.commonReward), ItemBox);
  }
}
