/**
 * Dialog for the quick clear of an outfit contest in a soulmate's story: the player gets the rewards of a passed
 * contest again without playing it, and chooses how many attempts to use.
 */
import { eItem } from '../../../core/defs/eItem';
import { NodeEvent, type PointerEvent, Tween } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import type { CmdSoulmateQuickBattleVO } from '../../../gen/proto/soulmate_pb';
import { SoulmateHoneyFastPassUI } from '../../../gen/ui/ui/soulmate/SoulmateHoneyFastPassUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { growWith } from '../common/component/growWith';
import { checkTipsPlay, ENOUGH, stamina, TOO_FEW } from './club/stamina';
import { SoulmateHoneyFastPassItem } from './item/SoulmateHoneyFastPassItem';

/**
 * Lets the player pick a number of attempts for one contest and asks the server to clear them in
 * one go. The screen argument identifies the stage, both for looking up today's remaining attempts
 * and for the request. The chosen number lives in `count`, and `show` is the one place that
 * changes it and redraws the labels. The server's reply starts the choice afresh and slides the
 * results in row by row.
 */
declare global {
  interface ScreenArgs {
    SoulmateHoneyFastPass: number;
  }
}

/**
 * Duration of one row's slide, and the delay added for each further row. The row at index 3 starts
 * at 300, just when the first row arrives.
 */
const SLIDE = 300;
const BETWEEN = 100;

export class SoulmateHoneyFastPass extends BaseMediator<SoulmateHoneyFastPassUI> {
  static override readonly NAME = 'SoulmateHoneyFastPass';
  override readonly layout = SoulmateHoneyFastPassUI;

  private count = 1;

  /** How many attempts at this outfit contest the player has left today. */
  private get total() {
    return SoulmateProxy.re.getSoulmateInfoStageList(this.getArgs<'SoulmateHoneyFastPass'>())?.surplusDailyCount ?? 0;
  }

  override onInitUI() {
    const { view } = this;
    growWith(view, view.boxParts);
    view.btnMinus.on(NodeEvent.Tap, this, () => this.show(Math.max(1, this.count - 1)));
    // With no attempts left, `Math.min` gives 0, and `|| 1` turns that into 1.
    view.btnPlus.on(NodeEvent.Tap, this, () => this.show(Math.min(this.total, this.count + 1) || 1));
    view.btnMax.on(NodeEvent.Tap, this, () => this.show(this.total));
    view.btnStart.on(NodeEvent.Tap, this, this.onStart);
    this.begin();
  }

  override onClose() {
    this.stopSlides();
  }

  private begin() {
    // Proposes as many attempts as both the daily limit and the stamina allow: 5 attempts left
    // with stamina for 3 gives 3. If either is 0, it proposes 1.
    this.show(Math.min(this.total, stamina()) || 1);
  }

  private show(count: number) {
    this.count = count;
    this.view.lbCount.text = `${count}/${this.total}`;
    this.showCost();
  }

  /**
   * Each attempt costs one unit of stamina, so the count is also the price.
   */
  private showCost() {
    this.view.lbCost.text = String(this.count);
    this.view.lbCost.color = stamina() >= this.count ? ENOUGH : TOO_FEW;
  }

  private onStart(event: PointerEvent) {
    if (!checkTipsPlay(this.total, this.count, event)) return;
    SoulmateProxy.re.sendSoulmateStageQuickBattle(this.getArgs<'SoulmateHoneyFastPass'>(), this.count);
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.SoulmateStageQuickBattle]: (plays) => {
      this.begin();
      this.showPlays(plays);
    },
    [CmdCode.SoulmateStageList]: () => this.begin(),
    [CmdCode.ItemBc]: (changed) => {
      // Redraws the cost alone, so that a change in stamina doesn't reset the number the player
      // has chosen.
      if (changed.includes(eItem.PHYSICAL)) this.showCost();
    },
  };

  private showPlays(plays: readonly CmdSoulmateQuickBattleVO[]) {
    const { listResult, lbEmpty, boxResult } = this.view;
    // Ends the slides of an earlier reply first, so that two tweens don't move the same row.
    this.stopSlides();
    boxResult.visible = plays.length > 0;
    lbEmpty.visible = !plays.length;
    listResult.itemRender = SoulmateHoneyFastPassItem;
    listResult.renderHandler = (row: SoulmateHoneyFastPassItem, index: number) => row.setPlay(plays[index], index);
    listResult.array = [...plays];
    for (const index of plays.keys()) {
      const row = listResult.getCell(index);
      // Each row starts at the list's right edge and moves to its own place. An entry without a
      // cell is skipped.
      if (row) Tween.from(row, { x: listResult.width }, SLIDE, { delay: index * BETWEEN });
    }
  }

  private stopSlides() {
    for (const row of this.view.listResult.cells) Tween.clearAll(row);
  }
}
