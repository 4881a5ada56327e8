/** A tab of the war's boards: those of guilds, or of merchants. */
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
