/** What a competition or a parade is about, over the dress-up screen. */
import { ClothingStageRefMgr } from '../../../../core/config/ClothingStageRefMgr';
import { FashionCompetitionTargetViewUI } from '../../../../gen/ui/ui/fashionCompetition/item/FashionCompetitionTargetViewUI';
import { DressUtil } from '../../../../model/dress/DressUtil';
import { showTags } from '../../dress/item/tags';

export class FashionCompetitionTargetView extends FashionCompetitionTargetViewUI {
  override $varName = 'FashionCompetitionTargetView';

  /** With the wishes of a stage, where there is one. */
  setData(title: string, stageId = 0) {
    const stage = ClothingStageRefMgr.it.getClothingStageRefById(stageId);
    this.lbTitle.text = title;
    const { suggestStyleRefIds: styles = '', suggestLabelRefIds: labels = '' } = stage ?? {};
    showTags(this.boxTag, DressUtil.getStyleRefById(styles), DressUtil.getLabelRefById(labels));
  }
}
