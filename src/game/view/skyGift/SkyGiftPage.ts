/** The base of the sky gift's pages: each shows its part of one activity, and closes when that is over. */
import { Second } from '../../../core/defs/Constants';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Label, type Node, timer } from '../../../engine';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { SkyGiftActivityVO } from '../../../model/skyGift/SkyGiftActivityVO';
import { SkyGiftProxy } from '../../../model/skyGift/SkyGiftProxy';

export abstract class SkyGiftPage<View extends Node & { lbTime: Label }> extends BaseMediator<View> {
  protected get activityId() {
    return this.getArgs<string>();
  }

  /** Taken anew each time: an answer may have replaced it. */
  protected get state() {
    return SkyGiftProxy.re.getSkyGiftActivityVO(this.activityId);
  }

  protected build(_state: SkyGiftActivityVO) {}

  protected abstract show(state: SkyGiftActivityVO): void;

  override onInitUI() {
    const { state } = this;
    this.view.visible = !!state?.info;
    if (!state?.info) return;
    this.build(state);
    this.show(state);
    timer.loop(Second, this, this.showTime);
    this.showTime();
  }

  override handleNotification() {
    const { state } = this;
    if (state?.info) this.show(state);
  }

  private showTime() {
    const left = (this.state?.info?.endTime ?? 0) - TimerUtils.serverTime;
    if (left < 0) this.onBtnClose();
    else this.view.lbTime.text = TimerUtils.leftTime1(left);
  }
}
