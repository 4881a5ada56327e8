/** A replayable row of tween steps over one or several targets. */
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
  /** Starts over at the end, from where its targets stood at first. */
  loop = false;
  private readonly steps: Step[] = [];
  private length = 0;
  private tweens: Tween[] = [];
  private before: { target: Values; values: Values }[] = [];

  constructor(private readonly complete?: Callback) {}

  /** Adds a step after all before it, moved by `offset` ms (negative overlaps). */
  to(target: object, props: Values, ms: number, options: TweenOptions = {}, offset = 0): this {
    const delay = Math.max(0, this.length + offset) + (options.delay ?? 0);
    this.steps.push({ target: target as Values, props, ms, options: { ...options, delay } });
    this.length = Math.max(this.length, delay + ms);
    return this;
  }

  /** Holds everything for a while. */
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
    // Each reads where its target stands only when its turn comes.
    this.tweens = this.steps.map(({ target, props, ms, options }) => Tween.to(target, props, ms, options));
    timer.once(this.length, this, this.end);
    return this;
  }

  /** Stops where it stands; the end callback does not run, and other tweens of its targets go on. */
  stop() {
    timer.clearAll(this);
    for (const tween of this.tweens) tween.clear();
    this.tweens = [];
  }

  private end() {
    // Steps that end in this very frame finish first.
    timer.frameOnce(1, this, this.finish);
  }

  private finish() {
    // Without a target left there is nothing to end or to begin again.
    if (this.steps.length && this.steps.every(({ target }) => isGone(target))) return;
    if (!this.loop) return runCallback(this.complete);
    for (const { target, values } of this.before) Object.assign(target, values);
    return this.start();
  }
}

function isGone(target: object) {
  return !!(target as { destroyed?: boolean }).destroyed;
}
