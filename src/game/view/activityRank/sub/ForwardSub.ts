/** The base of the forward rank's pages: each tells how long it goes on. */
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
      // The next one has begun.
      this.shown = info;
      this.draw();
    }
    const left = info.endTime - TimerUtils.serverTime;
    this.view.lblTime.text = left > 0 ? Lang.y173 + TimerUtils.leftTime1(left) : Lang.p181;
  }

  /** Between two rounds what stands stays: there is nothing to draw it from. */
  private get hasRound() {
    return !!ActivityRankProxy.re.getCurConfigRef();
  }

  protected redraw() {
    if (this.hasRound) this.draw();
  }
}
