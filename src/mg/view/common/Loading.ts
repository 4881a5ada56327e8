/**
 * Turning wheel that is shown while the client waits for the server. It appears after a short delay, so that it doesn't
 * flash before quick answers.
 */
import { Node, Shape, Tween, timer } from '../../../engine';

const SPOKES = 8;

export class Loading extends Node {
  private waiting = 0;
  private readonly wheel = newWheel();

  constructor(
    blocksInput: boolean,
    private readonly delay: number,
  ) {
    super();
    this.left = this.right = this.top = this.bottom = 0;
    this.mouseEnabled = blocksInput;
    this.stopsPressesOnly = true;
    this.visible = false;
    this.addChild(this.wheel);
  }

  /**
   * Call this with true when waiting begins, and with false when it ends. The wheel is hidden when all waiting has
   * ended.
   */
  show(shown: boolean) {
    this.waiting = Math.max(0, this.waiting + (shown ? 1 : -1));
    if (!this.waiting) return this.clear();
    if (this.visible) return;
    this.visible = true;
    this.wheel.visible = false;
    timer.once(this.delay, this, this.showWheel);
  }

  /** Hides the wheel, even if the client is still waiting for something. */
  clear() {
    this.waiting = 0;
    this.visible = false;
    timer.clear(this, this.showWheel);
    Tween.clearAll(this.wheel);
  }

  private showWheel() {
    this.wheel.visible = true;
    this.wheel.rotation = 0;
    Tween.to(this.wheel, { rotation: 360 }, 1100, { repeat: true });
  }
}

function newWheel() {
  const wheel = new Shape().drawCircle(0, 0, 54, { fill: 0x1b1410, alpha: 0.72 });
  for (let i = 0; i < SPOKES; i++) {
    const angle = (i * 2 * Math.PI) / SPOKES;
    wheel.drawCircle(Math.cos(angle) * 32, Math.sin(angle) * 32, 3 + i * 0.7, {
      fill: 0xe3b866,
      alpha: 0.25 + i * 0.1,
    });
  }
  wheel.size(0, 0);
  wheel.centerX = wheel.centerY = 0;
  return wheel;
}
