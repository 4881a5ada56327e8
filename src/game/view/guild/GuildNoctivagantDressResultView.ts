/**
 * Screen with the score of the player's outfit: first for each style, then in total. The player wears the outfit on the
 * night tour (夜游), where guild members show their clothes.
 */
import { ClothingStyleRefMgr } from '../../../core/config/ClothingStyleRefMgr';
import { NotifyName } from '../../../core/defs/NotifyName';
import { longToNumber } from '../../../core/util/longToNumber';
import { type Label, loader, type Node, NodeEvent, Tween, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdGuildNoctivagantClothingBattleRspMsg } from '../../../gen/proto/guildNoctivagant_pb';
import { GuildNoctivagantDressResultViewUI } from '../../../gen/ui/ui/guild/GuildNoctivagantDressResultViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { controlOf } from '../../../mg/view/common/controlOf';
import { DressHelper } from '../../../model/dress/DressHelper';
import { GuildNoctivagantRefMgr } from '../../../model/guild/config/GuildNoctivagantRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import type { DressResultScoreItem } from '../dress/item/DressResultScoreItem';
import { ResultEffects } from '../dress/ResultEffects';

/**
 * Plays the result of one outfit as a timed sequence. `play` pops up a card for each score,
 * `showScores` swaps the cards for labels that slide in, and `showTotal` adds the sum and the
 * grade. Each step starts the next with a timer whose delay is computed from the same constants as
 * the tweens, so changing a constant moves both. The result comes in through the screen's
 * arguments and isn't changed. The tap that leads on becomes available in the last step.
 */
declare global {
  interface ScreenArgs {
    GuildNoctivagantDressResultView: readonly [result: CmdGuildNoctivagantClothingBattleRspMsg];
  }
}

const GATHERING = 'ani/dress/score/juqi1.ani';
const SUM = 'ani/dress/score/juqi2.ani';
/**
 * Number of score cards and labels in the layout, named with the endings 0 to 5. Further scores
 * are left out of the cards, the labels and the total alike.
 */
const STYLES = 6;
/**
 * Times for the cards: how long one takes to pop up, the gap between two starts, and the pause
 * around the change to the labels.
 */
const [POP_IN, APART, GO] = [200, 200, 500];
/**
 * Time for one label to slide in, and the distance it travels.
 */
const [SLIDE, FROM] = [300, 200];
/** Position of the glow on a score card. The glow is 20 layout pixels wider and higher than the card. */
const MIDDLE = { x: -10, y: -10, adds: true };

export class GuildNoctivagantDressResultView extends BaseMediator<GuildNoctivagantDressResultViewUI> {
  static override readonly NAME = 'GuildNoctivagantDressResultView';
  override readonly layout = GuildNoctivagantDressResultViewUI;

  private readonly effects = new ResultEffects();

  protected override readonly reactions: Reactions = { [CmdCode.GuildExit]: () => this.destroy() };

  /** The outfit, and its score for each style. */
  private result!: ScreenArgs['GuildNoctivagantDressResultView'][0];

  /**
   * Finds a numbered control, so `part('itemScore', 3)` looks up `itemScore3`. The caller picks
   * the type `T`, and nothing here checks it against the layout.
   */
  private part<T>(name: string, index: number) {
    return controlOf<T>(this.view, `${name}${index}`);
  }

  override onInitUI() {
    [this.result] = this.getArgs<'GuildNoctivagantDressResultView'>();
    const { boxUI, boxAvatar, boxScore, boxTotal } = this.view;
    // Each box stays hidden until its step. `boxUI` takes the tap that closes the screen, so it
    // waits for `showTotal`.
    boxUI.visible = boxScore.visible = boxTotal.visible = false;
    for (let index = 0; index < STYLES; index++) this.part<Node>('itemScore', index).visible = false;
    boxUI.on(NodeEvent.Tap, this, this.goOn);
    const { clothingRefId } = this.result;
    // Passes the current index of `boxEffect` among the children, so the call still fits if the
    // layout gains nodes before it.
    this.setFemaleBg(clothingRefId, this.view.getChildIndex(this.view.boxEffect));
    DressHelper.putModelWithClothes(boxAvatar, clothingRefId, null, true);
    this.play();
  }

  /** Shows the scores one after another, with a glow on each. Leaves out the glow if its files can't be loaded. */
  private async play() {
    // A failed load becomes false and the sequence goes on, because the scores matter more than
    // the glow.
    const hasEffects = await loader.soon(this.effects.fetch([GATHERING, SUM])).catch(() => false);
    // The screen may have been closed during the wait. Going on would start tweens and a timer on
    // it.
    if (this._isClose) return;
    const scores = this.result.scoreInfo.slice(0, STYLES);
    for (const [index, score] of scores.entries()) {
      const item = this.part<DressResultScoreItem>('itemScore', index);
      item.setData(score);
      if (hasEffects) this.effects.flash(GATHERING, item, MIDDLE);
      Object.assign(item, { visible: true, alpha: 0 });
      item.scale.set(0);
      // Card 0 starts at 50, card 1 at 250 and card 5 at 1050, which ends at 1250.
      Tween.to(item, { alpha: 1, scaleX: 1, scaleY: 1 }, POP_IN, { delay: 50 + APART * index });
    }
    // With six scores the labels follow at 100 + 1200 + 500 = 1800, well after the last card has
    // finished. Without scores there is nothing to wait for.
    timer.once(scores.length ? 100 + APART * scores.length + GO : 0, this, this.showScores);
  }

  private showScores() {
    const { boxScore } = this.view;
    for (let index = 0; index < STYLES; index++) {
      this.part<Node>('itemScore', index).visible = false;
      const entry = this.result.scoreInfo[index];
      // `entry` is undefined if the result has fewer than six scores. The label then shows "0"
      // without a style name.
      const style = entry && ClothingStyleRefMgr.it.getClothingStyleRefById(entry.styleRefId)?.name;
      const label = this.part<Label>('txtScore', index);
      label.text = entry ? `${style}:${entry.score}` : '0';
      // Keeps the place from the layout before the label is moved. The label starts 200 to the
      // left of it and slides back.
      const { x } = label;
      Object.assign(label, { alpha: 0, x: x - FROM });
      // The first label starts at 500, when the box around it has faded in. The others follow one
      // by one, each starting as the one before it arrives.
      Tween.to(label, { alpha: 1, x }, SLIDE, { delay: GO + SLIDE * index });
    }
    Object.assign(boxScore, { visible: true, alpha: 0 });
    Tween.to(boxScore, { alpha: 1 }, GO);
    // 500 + 300 × 6 = 2300, the moment when the last label, started at 2000, comes to rest.
    timer.once(GO + SLIDE * STYLES, this, this.showTotal);
  }

  private showTotal() {
    const { boxTotal, boxUI, lbTotal, imgGrade } = this.view;
    // Scores are converted to plain numbers before they are added. The sum starts at 0, so an
    // empty result gives a total of 0.
    const total = this.result.scoreInfo.slice(0, STYLES).reduce((sum, { score }) => sum + longToNumber(score), 0);
    const grades = GuildNoctivagantRefMgr.it;
    lbTotal.text = String(total);
    // The grade depends on the total alone, not on single styles.
    imgGrade.skin = grades.gradeSkin(grades.gradeOf(total));
    Object.assign(boxTotal, { visible: true, alpha: 0 });
    Tween.to(boxTotal, { alpha: 1 }, SLIDE);
    // From here on the player can tap to leave.
    boxUI.visible = true;
  }

  override get waysOut() {
    return [this.view.boxUI];
  }

  private goOn() {
    this.destroy();
    this.sendNotification(NotifyName.Noctivagant_Play_Left_To_Right);
  }

  override onClose() {
    // Releases the effects that `play` fetched, however far the sequence has come.
    this.effects.release();
  }
}
