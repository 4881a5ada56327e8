/**
 * Panel on the dress-up screen with the theme for the player's outfit: in the fashion competition, or for a night tour
 * with the guild.
 */
import { FashionCompetitionTargetViewUI } from '../../../../gen/ui/ui/fashionCompetition/item/FashionCompetitionTargetViewUI';
import { showTaste } from '../../dress/item/tags';

export class FashionCompetitionTargetView extends FashionCompetitionTargetViewUI {
  override $varName = 'FashionCompetitionTargetView';

  /** `stageId` is the outfit contest whose recommended styles and labels are shown. 0 shows none. */
  setData(title: string, stageId = 0) {
    this.lbTitle.text = title;
    showTaste(this.boxTag, stageId);
  }
}
