/** Screen where the player chooses a direction and a time to read the stars for a guest of the observatory. */
import { type Button, type Node, NodeEvent, Tween } from '../../../engine';
import { AstrologySelectUI } from '../../../gen/ui/ui/observatory/AstrologySelectUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ObservatoryProxy } from '../../../model/observatory/ObservatoryProxy';
import { ObservatoryUtils } from '../../../model/observatory/ObservatoryUtils';
import type { ObservatoryAstrologyRef } from '../../../model/observatory/observatoryTables';

declare global {
  interface ScreenArgs {
    AstrologySelect: readonly [guest: ObservatoryAstrologyRef, activityId: string];
  }
}

const FADE = 300;

export class AstrologySelect extends BaseMediator<AstrologySelectUI> {
  static override readonly NAME = 'AstrologySelect';
  override readonly layout = AstrologySelectUI;

  /** Direction that the player has chosen: 1 for east, 2 for south, 3 for west. It is 0 until they choose. */
  private direction = 0;
  /** Time of day that the player has chosen: 1 for dawn, 2 for night. It is 0 until they choose. */
  private time = 0;

  override onInitUI() {
    const { view } = this;
    const [guest, activityId] = this.getArgs<'AstrologySelect'>();
    const theme = ObservatoryProxy.re.getRefMgr(activityId)?.getConfigRef()?.type;
    if (theme) for (const image of [view.imgBg, view.imgAsk]) ObservatoryUtils.setViewSkin(theme, image);
    if (theme) ObservatoryUtils.setLabelColor11(theme, view.lbQuestion);
    view.lbQuestion.text = guest.question;
    view.boxTime.visible = false;
    const hear = (buttons: readonly Button[], choose: (index: number) => void) => {
      for (const [index, button] of buttons.entries()) button.on(NodeEvent.Tap, this, () => choose(index + 1));
    };
    hear([view.btnEast, view.btnSouth, view.btnWest], (index) => this.chooseDirection(index));
    hear([view.btnDawn, view.btnNight], (index) => this.chooseTime(index));
  }

  /** Unlocks taps if the screen closes while one choice fades into the next. */
  override onClose() {
    const { boxDirection, boxTime } = this.view;
    for (const box of [boxDirection, boxTime]) Tween.clearAll(box);
    if (this.isFading) this.lock(false);
  }

  private isFading = false;

  private lock(on: boolean) {
    this.isFading = on;
    this.enableLock(on);
  }

  private chooseDirection(index: number) {
    if (this.direction) return;
    this.direction = index;
    const { boxDirection, boxTime } = this.view;
    this.lock(true);
    fadeOut(boxDirection, () => {
      boxTime.visible = true;
      boxTime.alpha = 0;
      Tween.to(boxTime, { alpha: 1 }, FADE, { complete: () => this.lock(false) });
    });
  }

  private chooseTime(index: number) {
    if (this.time) return;
    this.time = index;
    const [{ refId }, activityId] = this.getArgs<'AstrologySelect'>();
    const choice = [refId, this.direction, index].join('#');
    ObservatoryProxy.re.sendObservatoryAstrology(activityId, choice);
    this.lock(true);
    fadeOut(this.view.boxTime, () => {
      this.lock(false);
      ViewMgr.it.pushByName('AstrologyAni', choice);
      this.destroy();
    });
  }
}

function fadeOut(box: Node, then: () => void) {
  const complete = () => {
    box.visible = false;
    then();
  };
  Tween.to(box, { alpha: 0 }, FADE, { complete });
}
