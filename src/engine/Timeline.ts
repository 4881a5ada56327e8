/** A replayable row of tween steps over one or several targets. */
import { type Callback, Handler, runCallback } from './Handler';
import { timer } from './Timer';
import { Tween, type TweenOptions } from './Tween';

interface Step {
  at: number;
  ms: number;
  target: object | null;
  props: Record<string, number>;
  options: TweenOptions;
}

export class Timeline {
  /** Starts over at the end. */
  loop = false;
  private readonly steps: Step[] = [];
  private length = 0;
  private tweens: Tween[] = [];

  constructor(private readonly complete?: Callback) {}

  /** Adds a step after all before it, moved by `offset` ms (negative overlaps). */
  to(target: object, props: Record<string, number>, ms: number, options: TweenOptions = {}, offset = 0): this {
    const at = Math.max(0, this.length + offset);
    this.steps.push({ at, ms, target, props, options });
    this.length = Math.max(this.length, at + ms + (options.delay ?? 0));
    return this;
  }

  /** Holds everything for a while. */
  hold(ms: number): this {
    this.length += ms;
    return this;
  }

  play(): this {
    this.stop();
    for (const step of this.steps) timer.once(step.at, this, this.start, [step], false);
    timer.once(this.length, this, this.end);
    return this;
  }

  /** Stops where it stands; the end callback does not run, and other tweens of its targets go on. */
  stop() {
    timer.clearAll(this);
    for (const tween of this.tweens) tween.clear();
    this.tweens = [];
  }

  private start(step: Step) {
    if (!step.target) return;
    this.tweens.push(Tween.to(step.target as Record<string, number>, step.props, step.ms, step.options));
  }

  private end() {
    // Steps that end in this very frame finish first.
    timer.frameOnce(1, this, this.finish);
  }

  private finish() {
    if (this.loop) this.play();
    else if (this.complete instanceof Handler) this.complete.run();
    else runCallback(this.complete);
  }
}
