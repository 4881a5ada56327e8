/** Animation that is defined in a layout. It changes properties of several nodes over time. */
import { clock } from '../Clock';
import { Ease, type EaseName } from '../Ease';
import { EventDispatcher } from '../EventDispatcher';
import { NodeEvent } from '../NodeEvent';
import { timer } from '../Timer';
import type { SceneAnimationData } from './SceneTree';

export class SceneAnimation extends EventDispatcher {
  private startedAt = 0;
  private loops = false;
  isPlaying = false;
  readonly duration: number;

  constructor(
    private readonly view: Record<string, any>,
    private readonly data: SceneAnimationData,
  ) {
    super();
    this.duration = Math.max(0, ...data.tracks.flatMap(({ keys }) => keys.map(([at]) => at)));
  }

  /**
   * Plays the animation from the given time in milliseconds. Sends "stopped" at the end, unless the animation loops.
   */
  play(from = 0, loop = this.data.loop ?? false) {
    this.startedAt = clock.now() - from;
    this.loops = loop;
    this.isPlaying = true;
    this.show(from);
    timer.frameLoop(1, this, this.step);
  }

  /** Stops the animation. The nodes keep their current values. */
  stop() {
    this.isPlaying = false;
    timer.clear(this, this.step);
  }

  private step() {
    if (this.view.destroyed) return this.stop();
    const at = clock.now() - this.startedAt;
    if (at < this.duration) return this.show(at);
    this.show(this.duration);
    if (this.loops && this.duration > 0) {
      this.startedAt += Math.floor(at / this.duration) * this.duration;
      return;
    }
    this.stop();
    this.event(NodeEvent.Stopped);
  }

  private show(at: number) {
    for (const { target, prop, keys } of this.data.tracks) {
      const node = target ? this.view[target] : this.view;
      if (node && !node.destroyed) node[prop] = valueAt(keys, at);
    }
  }
}

function valueAt(keys: SceneAnimationData['tracks'][number]['keys'], at: number): number {
  const next = keys.findIndex(([time]) => time > at);
  if (next === -1) return keys[keys.length - 1][1];
  if (next === 0) return keys[0][1];
  const [fromTime, from] = keys[next - 1];
  const [toTime, to, ease] = keys[next];
  const curve = Ease[ease as EaseName] ?? Ease.linear;
  return from + (to - from) * curve((at - fromTime) / (toTime - fromTime));
}
