/** Base class of the token contest's tab pages. Each page shows how much time is left until the contest ends. */
import { Second } from '../../../../core/defs/Constants';
import { Lang } from '../../../../core/text/Lang';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import { type Label, type Node, timer } from '../../../../engine';
import { BaseSubMediator } from '../../../../mg/view/common/BaseSubMediator';
import { ActivityRankProxy } from '../../../../model/forwardRank/ActivityRankProxy';

export abstract class ForwardSub<View extends Node & { lblTime: Label }> extends BaseSubMediator<View> {
  protected abstract draw(): void;
  private shown = ActivityRankProxy.re.info;

  override onInitUI() {
    timer.loop(Second, this, this.count);
    this.count();
  }

  override byTabChanged() {
    this.draw();
  }

  private count() {
    const { info } = ActivityRankProxy.re;
    if (!info) return;
    if (info !== this.shown && this.hasRound) {
      // The next contest has begun.
      this.shown = info;
      this.draw();
    }
    const left = info.endTime - TimerUtils.serverTime;
    this.view.lblTime.text = left > 0 ? Lang.y173 + TimerUtils.leftTime1(left) : Lang.p181;
  }

  /** False between two contests. There is no data to draw then, so the page stays as it is. */
  private get hasRound() {
    return !!ActivityRankProxy.re.getCurConfigRef();
  }

  protected redraw() {
    if (this.hasRound) this.draw();
  }
}
