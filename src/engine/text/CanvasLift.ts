/**
 * Moves the canvas up while a phone's keyboard covers the lower part of the web page. Otherwise players couldn't see
 * what they type.
 */
import { NodeEvent } from '../NodeEvent';
import { stage } from '../Stage';
import { timer } from '../Timer';

class CanvasLift {
  private height = 0;
  private isPressed = false;

  constructor() {
    const hear = (name: string, isPressed: boolean) =>
      stage.hooks.on(name, this, () => {
        this.isPressed = isPressed;
      });
    hear(NodeEvent.Down, true);
    hear(NodeEvent.Up, false);
    hear('leave', false);
  }

  /** Keeps the upper `depth` CSS pixels of the canvas visible above the keyboard. Call this in every frame. */
  keep(canvas: HTMLCanvasElement, depth: number) {
    timer.clearAll(this);
    this.move(canvas, this.hidden(canvas, depth));
  }

  /**
   * Moves the canvas down again while the keyboard closes. Waits while a finger is on the screen, because a button
   * would move away under the finger, and the tap would hit another one.
   */
  end(canvas: HTMLCanvasElement) {
    if (this.height) timer.frameLoop(1, this, this.sink, [canvas]);
  }

  private sink(canvas: HTMLCanvasElement) {
    if (!this.isPressed) this.move(canvas, Math.min(this.height, this.hidden(canvas)));
    if (!this.height) timer.clearAll(this);
  }

  /**
   * Returns how many CSS pixels the canvas has to move up so that its upper `depth` pixels are visible above the
   * keyboard. Returns 0 if the browser has already scrolled the web page far enough.
   */
  private hidden(canvas: HTMLCanvasElement, depth = Number.POSITIVE_INFINITY) {
    const { visualViewport: seen } = window;
    if (!seen) return 0;
    const { top, height } = canvas.getBoundingClientRect();
    // Multiply by the zoom factor: if the player has zoomed in, the visible part is smaller even without a keyboard.
    const end = seen.offsetTop + seen.height * seen.scale;
    return Math.max(0, Math.floor(top + this.height + Math.min(depth, height) - end));
  }

  private move(canvas: HTMLCanvasElement, height: number) {
    if (height === this.height) return;
    this.height = height;
    canvas.style.transform = height ? `translateY(${-height}px)` : '';
  }
}

export const canvasLift = new CanvasLift();
