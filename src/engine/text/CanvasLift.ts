/** Lifts the canvas where a phone only lays its keyboard over the page: what is typed would stay behind it. */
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

  /** Keeps in sight what lies so far below the canvas's upper edge; to be run in each frame. */
  keep(canvas: HTMLCanvasElement, depth: number) {
    timer.clearAll(this);
    this.move(canvas, this.hidden(canvas, depth));
  }

  /** The canvas comes down as the keyboard does, but not under a finger: the tap would miss what it was meant for. */
  end(canvas: HTMLCanvasElement) {
    if (this.height) timer.frameLoop(1, this, this.sink, [canvas]);
  }

  private sink(canvas: HTMLCanvasElement) {
    if (!this.isPressed) this.move(canvas, Math.min(this.height, this.hidden(canvas)));
    if (!this.height) timer.clearAll(this);
  }

  /** How much of the canvas, down to a depth, would lie behind the keyboard without the lift: nothing where the browser itself has moved the page. */
  private hidden(canvas: HTMLCanvasElement, depth = Number.POSITIVE_INFINITY) {
    const { visualViewport: seen } = window;
    if (!seen) return 0;
    const { top, height } = canvas.getBoundingClientRect();
    // Without its scale, a page enlarged with two fingers would look like one with a keyboard.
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
