/** What a competition or a parade is about, over the dress-up screen. */
import { FashionCompetitionTargetViewUI } from '../../../../gen/ui/ui/fashionCompetition/item/FashionCompetitionTargetViewUI';
import { showTaste } from '../../dress/item/tags';

export class FashionCompetitionTargetView extends FashionCompetitionTargetViewUI {
  override $varName = 'FashionCompetitionTargetView';

  /** With the wishes of a stage, where there is one. */
  setData(title: string, stageId = 0) {
    this.lbTitle.text = title;
    showTaste(this.boxTag, stageId);
  }
}
