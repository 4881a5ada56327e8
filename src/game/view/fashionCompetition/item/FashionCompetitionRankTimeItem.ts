/** Tab for a leaderboard of the fashion competition: this week, last week, or the week before. */
import { FashionCompetitionRankTimeItemUI } from '../../../../gen/ui/ui/fashionCompetition/item/FashionCompetitionRankTimeItemUI';

export class FashionCompetitionRankTimeItem extends FashionCompetitionRankTimeItemUI {
  override $varName = 'FashionCompetitionRankTimeItem';

  /** Shows the name of the tab. Its line break is stored as a backslash and an "n", so it is converted here. */
  setData(name: string) {
    this.btnTab.label = name.replace('\\n', '\n');
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
  }
}
