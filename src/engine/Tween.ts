/** Changes numeric properties of an object gradually, for example to move a node. */
import { clock } from './Clock';
import { Ease, type EaseFunction, type EaseName } from './Ease';
import { reportLater } from './EventDispatcher';
import { type Callback, runCallback } from './Handler';
import { FrameStep, stage } from './Stage';

export interface TweenOptions {
  /** Easing function or its name; linear by default. */
  ease?: EaseName | EaseFunction;
  /** Milliseconds before the tween starts. */
  delay?: number;
  /** Called each time the tween has changed the properties of its object. */
  update?: Callback;
  /** Called at the end, but not if the tween is cleared. */
  complete?: Callback;
  /** How many times the tween is repeated after the first time; true for endless repetition. */
  repeat?: number | boolean;
  /** True if a repeated tween alternates between forwards and backwards. */
  yoyo?: boolean;
}

type Values = Record<string, number>;

const running = new Map<object, Tween[]>();

export class Tween {
  /** Values at the start. They are read when the tween starts; properties without a value start at 0. */
  private from: Values | undefined;
  private startAt: number;
  /** How many times the tween has run to its end. */
  private round = 0;
  private ended = false;

  private constructor(
    readonly target: object,
    private to: Values,
    private readonly ms: number,
    private readonly options: TweenOptions,
    from?: Values,
  ) {
    this.startAt = clock.now() + (options.delay ?? 0);
    this.from = from;
    if (from) Object.assign(target, from);
    const others = running.get(target);
    if (others) others.push(this);
    else running.set(target, [this]);
  }

  /**
   * Changes properties from their current values to the given ones. Even with 0 ms, the tween ends only in the next
   * frame.
   */
  static to<T extends object>(
    target: T,
    props: Partial<Record<keyof T, number>>,
    ms: number,
    options: TweenOptions = {},
  ) {
    return new Tween(target, { ...(props as Values) }, ms, options);
  }

  /**
   * Sets properties to the given values immediately, then gradually changes them back to the values that they had
   * before.
   */
  static from<T extends object>(
    target: T,
    props: Partial<Record<keyof T, number>>,
    ms: number,
    options: TweenOptions = {},
  ) {
    return new Tween(target, read(target, Object.keys(props)), ms, options, { ...(props as Values) });
  }

  /** Stops all tweens of an object at the current values, without calling `complete`. */
  static clearAll(target: object) {
    for (const tween of running.get(target) ?? []) tween.ended = true;
    running.delete(target);
  }

  static isTweening(target: object) {
    return running.has(target);
  }

  /** Number of running tweens, to find those that were never cleared. */
  static get count() {
    let count = 0;
    for (const tweens of running.values()) count += tweens.length;
    return count;
  }

  /** Stops this tween at the current values, without calling the `complete` callback. */
  clear() {
    this.ended = true;
    forgetEnded(this.target);
  }

  /** Jumps to the end of the tween, and calls the `complete` callback. */
  complete() {
    if (this.ended) return;
    this.clear();
    Object.assign(this.target, this.to);
    runCallback(this.options.update);
    runCallback(this.options.complete);
  }

  /** Updates all tweens. Called once in each frame. */
  static update() {
    const now = clock.now();
    for (const [target, tweens] of [...running]) {
      if ((target as { destroyed?: boolean }).destroyed) {
        Tween.clearAll(target);
        continue;
      }
      for (const tween of [...tweens]) if (!tween.ended) tween.step(now);
    }
  }

  private step(now: number) {
    if (now < this.startAt) return;
    this.from ??= read(this.target, Object.keys(this.to));
    const progress = this.ms > 0 ? Math.min(1, (now - this.startAt) / this.ms) : 1;
    this.apply(progress);
    try {
      runCallback(this.options.update);
      if (progress === 1 && !this.ended) this.endRound();
    } catch (error) {
      reportLater(error);
    }
  }

  private apply(progress: number) {
    const { ease = 'linear', yoyo } = this.options;
    const curve = typeof ease === 'function' ? ease : Ease[ease];
    const backwards = yoyo && this.round % 2 === 1;
    const at = curve(backwards ? 1 - progress : progress);
    const target = this.target as Values;
    const from = this.from as Values;
    for (const key in this.to) target[key] = at === 1 ? this.to[key] : from[key] + (this.to[key] - from[key]) * at;
  }

  private endRound() {
    const { repeat = false, complete } = this.options;
    this.round++;
    if (repeat === true || this.round <= Number(repeat)) {
      this.startAt = clock.now();
      return;
    }
    this.clear();
    runCallback(complete);
  }
}

function read(target: object, keys: string[]): Values {
  const values: Values = {};
  for (const key of keys) values[key] = Number((target as Record<string, unknown>)[key] ?? 0);
  return values;
}

function forgetEnded(target: object) {
  const rest = running.get(target)?.filter((tween) => !(tween as unknown as { ended: boolean }).ended);
  if (rest?.length) running.set(target, rest);
  else running.delete(target);
}

stage.addStep(FrameStep.Tweens, Tween.update);
