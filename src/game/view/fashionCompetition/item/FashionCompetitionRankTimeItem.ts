/** A round of the boards: this one, the last, the one before. */
import { FashionCompetitionRankTimeItemUI } from '../../../../gen/ui/ui/fashionCompetition/item/FashionCompetitionRankTimeItemUI';

export class FashionCompetitionRankTimeItem extends FashionCompetitionRankTimeItemUI {
  override $varName = 'FashionCompetitionRankTimeItem';

  /** The table has its line breaks as two characters. */
  setData(name: string) {
    this.btnTab.label = name.replace('\\n', '\n');
  }

  select(selected: boolean) {
    this.btnTab.selected = selected;
  }
}
