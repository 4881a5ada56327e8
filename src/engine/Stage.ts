/** The root of the one display tree, and the frame loop that moves it: timers, then tweens, then what was put off, then the redraw. */
import { EventDispatcher } from './EventDispatcher';
import { Node } from './Node';
import { timer } from './Timer';

/** What runs in every frame, in this order. */
export const FrameStep = { Tweens: 0, Animations: 1, Layout: 2 } as const;

export class Stage extends Node {
  /** What concerns the whole stage: every finger's "down", "move", "up" and "leave", "release" with the tapped node, "resize". */
  readonly hooks = new EventDispatcher();
  /** What the stage is drawn on; there is none without a page. */
  canvas?: HTMLCanvasElement;
  private readonly steps: { order: number; run: () => void }[] = [];
  private redraw: (() => void) | undefined;

  constructor() {
    super();
    this.name = 'stage';
    this.size(750, 1334);
    this.setStaged(true);
    this.mouseThrough = true;
  }

  /** Adds something that runs in every frame before the redraw. */
  addStep(order: number, run: () => void) {
    this.steps.push({ order, run });
    this.steps.sort((a, b) => a.order - b.order);
  }

  /** Names what paints the tree, and returns what did before; without it the stage lives unseen, as in tests. */
  setRenderer(redraw: (() => void) | undefined) {
    const before = this.redraw;
    this.redraw = redraw;
    return before;
  }

  /** One frame. */
  step() {
    timer.update();
    for (const step of this.steps) step.run();
    timer.runLater();
    this.redraw?.();
  }
}

export const stage = new Stage();
