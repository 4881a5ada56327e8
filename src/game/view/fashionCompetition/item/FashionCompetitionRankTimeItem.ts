/** A round of the boards: this one, the last, the one before. */
import { FashionCompetitionRankTimeItemUI } from '../../../../gen/ui/ui/fashionCompetition/item/FashionCompetitionRankTimeItemUI';

export class FashionCompetitionRankTimeItem extends FashionCompetitionRankTimeItemUI {
  override $varName = 'FashionCompetitionRankTimeItem';

  /** The table has its line breaks as two characters. */
  setData(name: string) {
    this.lbName.text = name.replace('\\n', '\n');
  }

  select(selected: boolean) {
    this.imgBg.skin = `ui/common/row${selected ? '_on' : ''}.png`;
  }
}
