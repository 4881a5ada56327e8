/**
 * Node that shows one of several pictures, or all of them in turn as an animation. The animation pauses while the node
 * isn't on the stage.
 */
import type { Texture } from 'pixi.js';
import { Image } from '../Image';
import { NodeEvent } from '../NodeEvent';
import { startPlaying, stopPlaying } from './play';

/** Default speed of animations that don't set their own `interval`, in milliseconds per frame. */
export const frameAnimations = { interval: 50 };

export class FrameStrip extends Image {
  /** Milliseconds per frame. */
  interval = frameAnimations.interval;
  /** True if the animation starts again after the last frame. */
  loop = true;

  protected frames: Texture[] = [];
  private current = 0;
  private plays = false;
  private passed = 0;

  /** Number of frames. */
  get total() {
    return this.frames.length;
  }

  get index(): number {
    return this.current;
  }

  set index(value: number) {
    this.current = Math.max(0, Number(value) || 0);
    this.passed = 0;
    this.showFrame();
  }

  get isPlaying() {
    return this.plays;
  }

  /** True while the animation plays. Setting it starts or stops the animation at the current frame. */
  get autoPlay() {
    return this.plays;
  }

  set autoPlay(value: boolean) {
    if (value) this.resume();
    else this.stop();
  }

  /** Continues from the current frame. */
  resume() {
    if (this.destroyed) return;
    this.plays = true;
    this.passed = 0;
    if (this.onStage) startPlaying(this);
  }

  stop() {
    this.plays = false;
    stopPlaying(this);
  }

  advance(ms: number) {
    const { total, interval } = this;
    if (!total) return;
    this.passed += ms;
    const steps = Math.floor(this.passed / Math.max(1, interval));
    if (!steps) return;
    this.passed -= steps * Math.max(1, interval);
    const next = this.current + steps;
    if (this.loop || next < total) {
      this.current = next % total;
      this.showFrame();
      return;
    }
    this.current = total - 1;
    this.showFrame();
    this.stop();
    this.ended();
  }

  protected ended() {
    this.event(NodeEvent.Stopped, this);
  }

  protected setFrames(frames: Texture[]) {
    this.frames = frames;
    this.showFrame();
  }

  private showFrame() {
    super.show(this.frames[Math.min(this.current, this.frames.length - 1)] ?? null);
  }

  protected override onStaged(staged: boolean) {
    if (staged && this.plays) startPlaying(this);
    else stopPlaying(this);
  }

  protected override onDestroy() {
    this.stop();
    super.onDestroy();
  }
}
