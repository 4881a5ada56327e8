/**
 * Plays the pictures that an ".ani" file lists, one after another. If the pictures can't be loaded, the animation ends
 * immediately, because callers may wait for its end.
 */
import type { Texture } from 'pixi.js';
import { loader } from '../assets/Loader';
import { type Callback, runCallback } from '../Handler';
import { engineHooks } from '../hooks';
import { NodeEvent } from '../NodeEvent';
import { timer } from '../Timer';
import { FrameStrip } from './FrameStrip';

/** Content of an ".ani" file. */
export interface FrameAnimationData {
  /** Paths of the pictures. */
  frames: string[];
  /** Milliseconds per frame. */
  interval?: number;
  loop?: boolean;
  /**
   * Point in the pictures, as [x, y], that is placed at the node's position. By default, this is the top left corner.
   */
  origin?: [number, number];
}

export class FrameAnimation extends FrameStrip {
  private file = '';
  private state: 'loading' | 'late' | 'ready' | 'failed' = 'loading';
  private atEnd: Callback | null = null;
  private loopAsked = false;
  private arrival: Promise<void> | undefined;

  constructor(source = '', atlas = '') {
    super();
    if (source) this.load(source, atlas);
  }

  /** Path of the ".ani" file. Setting another path loads that file. */
  get source() {
    return this.file;
  }

  set source(path: string) {
    if (path !== this.file) this.load(path);
  }

  /**
   * Loads another ".ani" file. `atlas` is the path of the atlas that contains the animation's pictures. It isn't needed
   * if `loader.atlasConfig` lists these pictures.
   */
  load(path: string, atlas = '', loaded?: Callback): this {
    if (this.destroyed) return this;
    this.file = path;
    this.state = 'loading';
    this.setFrames([]);
    this.arrival = this.fetch(path, atlas, loaded);
    if (this.isPlaying && !this.loop) void this.endWithout(this.arrival);
    return this;
  }

  private async fetch(path: string, atlas: string, loaded?: Callback) {
    const [data] = await Promise.all([
      loader.read<FrameAnimationData>(path, { type: 'json' }),
      atlas && loader.loadAsync(atlas, { type: 'atlas' }),
    ]);
    const frames = data?.frames ?? [];
    for (const frame of frames) if (!loader.atlasOf(frame)) engineHooks.imageSet?.(frame, this);
    const pictures = loader.loadAsync(frames, { type: 'image' });
    await loader.soon(pictures);
    // Start without the pictures that haven't loaded yet. If none has loaded, wait for them.
    if (!frames.some((frame) => loader.getTexture(frame))) await pictures;
    if (this.destroyed || path !== this.file) return;
    const textures = texturesOf(frames);
    if (!data || !textures.length) {
      this.state = 'failed';
      if (this.isPlaying) this.fail();
      return;
    }
    const isOver = this.state === 'late' && !this.isPlaying;
    this.state = 'ready';
    if (data.interval) this.interval = data.interval;
    if (data.origin) this.pivot.set(...data.origin);
    if (!this.loopAsked) this.loop = data.loop ?? true;
    this.setFrames(textures);
    // The pictures arrived too late: the end of the animation was already reported. So show the last frame.
    if (isOver) this.index = this.total - 1;
    this.event(NodeEvent.Loaded, this);
    runCallback(loaded, this);
    if (textures.length < frames.length) await this.complete(path, frames, pictures);
  }

  /** Adds the frames that hadn't loaded when the animation started. */
  private async complete(path: string, frames: readonly string[], pictures: Promise<unknown>) {
    await pictures;
    if (this.destroyed || path !== this.file) return;
    const hasEnded = !this.isPlaying && !this.loop && this.index === this.total - 1;
    this.setFrames(texturesOf(frames));
    if (hasEnded) this.index = this.total - 1;
  }

  /**
   * Plays from the frame `from` as soon as the file has loaded. `ended` runs after the last frame, or if loading fails.
   */
  play(from = 0, loop = true, ended: Callback | null = null): this {
    if (this.destroyed) return this;
    this.loop = loop;
    this.loopAsked = true;
    this.atEnd = ended;
    this.index = from;
    this.resume();
    if (this.state === 'failed') timer.callLater(this, this.fail);
    if (this.isComing && this.arrival && !loop) void this.endWithout(this.arrival);
    return this;
  }

  /**
   * Reports the end of the animation early if the connection is down while the file loads, because callers may wait for
   * the end.
   */
  private async endWithout(arrival: Promise<void>) {
    await loader.soon(arrival);
    if (this.destroyed || arrival !== this.arrival || !this.isComing || !this.isPlaying) return;
    this.state = 'late';
    this.fail();
  }

  private get isComing() {
    return this.state === 'loading' || this.state === 'late';
  }

  playOnce(ended: Callback | null = null): this {
    return this.play(0, false, ended);
  }

  private fail() {
    this.stop();
    this.ended();
  }

  protected override ended() {
    const atEnd = this.atEnd;
    this.atEnd = null;
    super.ended();
    runCallback(atEnd, this);
  }
}

const texturesOf = (frames: readonly string[]) =>
  frames.map((frame) => loader.getTexture(frame)).filter((texture): texture is Texture => !!texture);
