/**
 * Root of all nodes on the screen. Its `step` runs one frame: timers, tweens, animations, layout, delayed calls and
 * redraw.
 */
import { EventDispatcher } from './EventDispatcher';
import { Node } from './Node';
import { timer } from './Timer';
import { endTask } from './tapTime';

/** Order of the functions that `addStep` adds to each frame. Functions with a lower number run first. */
export const FrameStep = { Tweens: 0, Animations: 1, Layout: 2 } as const;

export class Stage extends Node {
  /**
   * Sends events of the whole stage: all pointer events, "tapping" before each tap, "release" when a press ends,
   * "leave" when the pointer leaves the canvas, and "resize".
   */
  readonly hooks = new EventDispatcher();
  /** Canvas on which the stage is drawn. Undefined if there is no renderer, as in most tests. */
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

  /** Adds a function that runs in each frame before the redraw. */
  addStep(order: number, run: () => void) {
    this.steps.push({ order, run });
    this.steps.sort((a, b) => a.order - b.order);
  }

  /**
   * Sets the function that draws the stage, and returns the previous one. If undefined, nothing is drawn, as in tests.
   */
  setRenderer(redraw: (() => void) | undefined) {
    const before = this.redraw;
    this.redraw = redraw;
    return before;
  }

  /** Runs one frame. */
  step() {
    endTask();
    timer.update();
    for (const step of this.steps) step.run();
    timer.runLater();
    this.redraw?.();
  }
}

export const stage = new Stage();
