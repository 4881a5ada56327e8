/** Base class for dialogs of the story that can close by themselves after a countdown. */
import { Lang } from '../../../core/text/Lang';
import { type Button, type Callback, type Label, type Node, NodeEvent, runCallback, timer } from '../../../engine';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UserLocalStore } from '../../../model/player/UserLocalStore';

const TICK = 300;

export abstract class MainlineCountdownView<View extends Node & { btnOK?: Button }> extends BaseMediator<View> {
  protected readonly interval = TICK;
  /** Seconds left, 0 if no countdown is running. */
  protected time = 0;
  protected btnTxt = '';
  private closed: Callback | null = null;

  override onInitUI() {
    const button = this.getBtnOK();
    this.btnTxt = button?.label ?? '';
    button?.on(NodeEvent.Tap, this, this.onClickOK);
  }

  /** Label for the countdown. If it is undefined, the button shows the countdown. */
  protected getTxt(): Label | undefined {
    return undefined;
  }

  protected getBtnOK(): Button | undefined {
    return this.view.btnOK;
  }

  protected onTimesUp() {
    this.destroy();
  }

  protected onClickOK() {
    this.destroy();
  }

  /** Starts the countdown. The higher the player's walking speed on the map, the shorter it is. */
  setCloseTime(seconds = 2) {
    this.time = seconds / (UserLocalStore.getMainlineWalkSpeedIndex() + 1);
    timer.loop(this.interval, this, this.tick);
    this.showTime();
  }

  protected stopCountdown() {
    timer.clear(this, this.tick);
    this.time = 0;
    this.showTime();
  }

  setCloseCallback(closed: Callback | null) {
    this.closed = closed;
  }

  private tick() {
    this.time = Math.max(0, this.time - this.interval / 1000);
    if (this.time > 1e-6) return this.showTime();
    this.stopCountdown();
    this.onTimesUp();
  }

  protected showTime() {
    const label = this.getTxt();
    const button = this.getBtnOK();
    const left = Math.ceil(this.time);
    if (label) label.text = left ? `${left}${Lang.p555}` : '';
    else if (button) button.label = left ? `${this.btnTxt}(${left})` : this.btnTxt;
  }

  override finalClose() {
    const { closed } = this;
    this.closed = null;
    runCallback(closed);
  }
}
