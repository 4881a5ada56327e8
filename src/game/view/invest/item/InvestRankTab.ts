/** Tab that opens the leaderboard of guilds or of players in the guild war (商会争锋). */
import { EInvestRankType } from '../../../../core/defs/EInvestRankType';
import { Lang } from '../../../../core/text/Lang';
import { InvestRankTabUI } from '../../../../gen/ui/ui/invest/item/InvestRankTabUI';

export class InvestRankTab extends InvestRankTabUI {
  override $varName = 'InvestRankTab';

  setData({ type }: { type: EInvestRankType }) {
    this.btnTab.label = Lang.rankNames[EInvestRankType[type] as keyof typeof Lang.rankNames] ?? '';
  }

  set isSelect(isSelected: boolean) {
    this.btnTab.selected = isSelected;
  }
}
