/** Panel on the dress-up screen that shows the current outfit's score for a contest, and a perfect score. */
import { ClothingStageRefMgr } from '../../../core/config/ClothingStageRefMgr';
import { DressScoreViewUI } from '../../../gen/ui/ui/dress/DressScoreViewUI';
import { totalOf, type Wishes } from '../../../model/dress/judge';
import { OutfitJudge } from '../../../model/dress/outfits';

/** X positions of the current score's caption and value, for contests that show no perfect score beside it. */
const MIDDLE = [76, 130] as const;

export class DressScoreView extends DressScoreViewUI {
  override $varName = 'DressScoreView';
  private wishes: Wishes | null = null;

  setPrefectScore(stageId: number) {
    const stage = ClothingStageRefMgr.it.getClothingStageRefById(stageId);
    if (!stage) return;
    this.wishes = stage;
    this.lbPerfectScore.text = (stage.targetScoreRanges.split('#').at(-1) ?? '').split('_')[0];
  }

  /** Shows only the current score, for outfits that aren't compared with a perfect score. */
  curScoreMiddle(wishes: Wishes) {
    this.wishes = wishes;
    this.lbPerfectCaption.visible = this.lbPerfectScore.visible = false;
    [this.lbCurCaption.x, this.lbCurScore.x] = MIDDLE;
    this.lbCurCaption.centerY = this.lbCurScore.centerY = 0;
  }

  setCurScore(look: readonly number[]) {
    if (this.wishes) this.lbCurScore.text = String(totalOf(OutfitJudge.it.judge(look, this.wishes)));
  }
}
