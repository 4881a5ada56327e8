/** Panel on the result screen of an outfit contest: the outfit's score in each style, and the total. */
import { ClothingStyleRefMgr } from '../../../core/config/ClothingStyleRefMgr';
import { type Callback, type Label, runCallback, Tween } from '../../../engine';
import type { CmdClothingBattleInfo } from '../../../gen/proto/clothing_pb';
import { DressScoreDetailViewUI } from '../../../gen/ui/ui/dress/DressScoreDetailViewUI';

const FAR = 200;
const STEP = 300;
const LARGE = 3;

export class DressScoreDetailView extends DressScoreDetailViewUI {
  override $varName = 'DressScoreDetailView';

  private readonly lines: Label[] = [0, 1, 2, 3, 4, 5].map(
    (index) => this.findByName<Label>(`txtScore${index}`) as Label,
  );
  private readonly places = this.lines.map(({ x }) => x);
  private isSet = false;
  private isSkipped = false;
  private ended: Callback | null = null;

  /**
   * Does nothing after the first call, because the result screen calls this again if the player skips the animations.
   */
  setData({ star, scoreInfo }: CmdClothingBattleInfo, ended: Callback) {
    if (this.isSet) return;
    this.isSet = true;
    this.ended = ended;
    this.img.skin = `ui/dress/suit/fontui_suit_img_score_0${4 - star}.png`;
    this.gray = star === 0;
    for (const [index, line] of this.lines.entries()) {
      const entry = scoreInfo[index];
      const style = entry && ClothingStyleRefMgr.it.getClothingStyleRefById(entry.styleRefId);
      line.visible = false;
      line.text = entry ? `${style?.name ?? ''}:${entry.score}` : '';
    }
    this.txtTotalScore.text = String(scoreInfo.reduce((sum, { score }) => sum + Number(score), 0));
    this.boxTotalScore.visible = false;
  }

  /** Lets the lines with the scores slide in one after another, then shows the total. */
  showScoreAnimation(index = 0) {
    if (this.isSkipped) return;
    const line = this.lines[index];
    if (!line?.text) return this.stampTotal();
    line.visible = true;
    line.alpha = 0;
    line.x = this.places[index] - FAR;
    const complete = () => this.showScoreAnimation(index + 1);
    Tween.to(line, { x: this.places[index], alpha: 1 }, STEP, { ease: 'cubicOut', complete });
  }

  private stampTotal() {
    const { boxTotalScore } = this;
    boxTotalScore.visible = true;
    boxTotalScore.alpha = 0;
    boxTotalScore.scale.set(LARGE);
    const complete = () => this.end();
    Tween.to(boxTotalScore, { scaleX: 1, scaleY: 1, alpha: 1 }, STEP, { ease: 'backOut', complete });
  }

  showAllScore() {
    this.isSkipped = true;
    for (const [index, line] of this.lines.entries()) {
      Tween.clearAll(line);
      line.x = this.places[index];
      line.alpha = 1;
      line.visible = true;
    }
    Tween.clearAll(this.boxTotalScore);
    this.boxTotalScore.visible = true;
    this.boxTotalScore.alpha = 1;
    this.boxTotalScore.scale.set(1);
    this.end();
  }

  /**
   * Runs the callback. If the player skips the last animation, this is called twice, but the callback runs only once.
   */
  private end() {
    const { ended } = this;
    this.ended = null;
    runCallback(ended);
  }

  protected override onDestroy() {
    this.ended = null;
    super.onDestroy();
  }
}
