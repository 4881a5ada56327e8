/** Sequence of tweens for one or more objects. It can be played several times. */
import { type Callback, runCallback } from './Handler';
import { timer } from './Timer';
import { Tween, type TweenOptions } from './Tween';

type Values = Record<string, number>;

interface Step {
  target: Values;
  props: Values;
  ms: number;
  options: TweenOptions;
}

export class Timeline {
  /**
   * True if the timeline repeats. Each repetition starts with the values that the targets had when `play` was called.
   */
  loop = false;
  private readonly steps: Step[] = [];
  private length = 0;
  private tweens: Tween[] = [];
  private before: { target: Values; values: Values }[] = [];

  constructor(private readonly complete?: Callback) {}

  /**
   * Adds a tween that starts when all earlier tweens have ended. `offset` delays this start by some milliseconds; a
   * negative `offset` makes it earlier.
   */
  to(target: object, props: Values, ms: number, options: TweenOptions = {}, offset = 0): this {
    const delay = Math.max(0, this.length + offset) + (options.delay ?? 0);
    this.steps.push({ target: target as Values, props, ms, options: { ...options, delay } });
    this.length = Math.max(this.length, delay + ms);
    return this;
  }

  /** Adds a pause before the next tween. */
  hold(ms: number): this {
    this.length += ms;
    return this;
  }

  play(): this {
    this.before = this.steps.map(({ target, props }) => ({
      target,
      values: Object.fromEntries(Object.keys(props).map((key) => [key, target[key]])),
    }));
    return this.start();
  }

  private start(): this {
    this.stop();
    // All tweens can be created together, because each reads the current values of its target only when it starts.
    this.tweens = this.steps.map(({ target, props, ms, options }) => Tween.to(target, props, ms, options));
    timer.once(this.length, this, this.end);
    return this;
  }

  /**
   * Stops the timeline at the current values, without calling `complete`. Other tweens of the same targets continue.
   */
  stop() {
    timer.clearAll(this);
    for (const tween of this.tweens) tween.clear();
    this.tweens = [];
  }

  private end() {
    // Wait one frame, so that tweens that end in the current frame can finish first.
    timer.frameOnce(1, this, this.finish);
  }

  private finish() {
    // If all targets were destroyed, don't repeat the timeline or call `complete`.
    if (this.steps.length && this.steps.every(({ target }) => isGone(target))) return;
    if (!this.loop) return runCallback(this.complete);
    for (const { target, values } of this.before) Object.assign(target, values);
    return this.start();
  }
}

function isGone(target: object) {
  return !!(target as { destroyed?: boolean }).destroyed;
}
