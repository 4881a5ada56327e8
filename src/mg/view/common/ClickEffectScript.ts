/** Shrinks its node for a moment when the node is pressed. Add this script to a node in the layout. */
import { Component, NodeEvent, Timeline, timer } from '../../../engine';

const SCALE = 0.8;
const STEP = 80;
const PAUSE = 200;

export class ClickEffectScript extends Component {
  /** True if the node ignores further taps for a moment after each tap. */
  delayClick = false;
  private rest = { scaleX: 1, scaleY: 1 };
  private motion: Timeline | null = null;

  override onEnable() {
    const { scaleX, scaleY } = this.owner;
    this.rest = { scaleX, scaleY };
    this.owner.on(NodeEvent.Down, this, this.onDown);
    this.owner.on(NodeEvent.Tap, this, this.onTap);
  }

  override onDisable() {
    this.motion?.stop();
    this.motion = null;
    Object.assign(this.owner, this.rest);
    this.owner.offAllCaller(this);
    if (timer.has(this, this.wake)) this.wake();
  }

  private onDown() {
    const { scaleX, scaleY } = this.rest;
    this.motion?.stop();
    this.motion = new Timeline()
      .to(this.owner, { scaleX: scaleX * SCALE, scaleY: scaleY * SCALE }, STEP)
      .to(this.owner, this.rest, STEP)
      .play();
  }

  private onTap() {
    if (!this.delayClick) return;
    this.owner.mouseEnabled = false;
    timer.once(PAUSE, this, this.wake);
  }

  private wake() {
    timer.clear(this, this.wake);
    this.owner.mouseEnabled = true;
  }
}
