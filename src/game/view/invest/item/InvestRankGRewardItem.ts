/** List entry for a range of guild ranks in the guild war (商会争锋), with the rewards for the leader and the members. */
import { EInvestRankType } from '../../../../core/defs/EInvestRankType';
import { InvestRankGRewardItemUI } from '../../../../gen/ui/ui/invest/item/InvestRankGRewardItemUI';
import type { InvestGuildRankRef } from '../../../../model/invest/InvestTables';
import { listGoods } from '../../item/item/listGoods';
import { showTier } from './showTier';

export class InvestRankGRewardItem extends InvestRankGRewardItemUI {
  override $varName = 'InvestRankGRewardItem';

  setData(tier: InvestGuildRankRef) {
    const holder = showTier(this, tier, EInvestRankType.InvestGuild);
    this.lblName.text = holder?.name ?? '';
    this.lblMaster.text = holder?.master?.playerName ?? '';
    listGoods(this.listLeader, tier.leaderReward);
    listGoods(this.listCommon, tier.commonReward);
  }
}
