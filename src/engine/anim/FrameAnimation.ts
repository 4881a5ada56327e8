/** Plays the frames that an ".ani" file names; who waits for its end also hears when the file can't be had. */
import type { Texture } from 'pixi.js';
import { loader } from '../assets/Loader';
import { type Callback, runCallback } from '../Handler';
import { NodeEvent } from '../NodeEvent';
import { timer } from '../Timer';
import { FrameStrip } from './FrameStrip';

/** What an ".ani" file says. */
export interface FrameAnimationData {
  frames: string[];
  /** Milliseconds for each frame. */
  interval?: number;
  loop?: boolean;
  /** The point of the frames that stands at the node's position; by default their top left corner. */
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

  /** The file it plays. */
  get source() {
    return this.file;
  }

  set source(path: string) {
    if (path !== this.file) this.load(path);
  }

  /** Takes another file; its atlas may be named where the atlas configuration doesn't tell it. */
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
    const pictures = loader.loadAsync(frames, { type: 'image' });
    await loader.soon(pictures);
    // One that is kept away doesn't hold up the others.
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
    // It stands where it would have ended.
    if (isOver) this.index = this.total - 1;
    this.event(NodeEvent.Loaded, this);
    runCallback(loaded, this);
    if (textures.length < frames.length) await this.complete(path, frames, pictures);
  }

  /** Frames that were late join the others. */
  private async complete(path: string, frames: readonly string[], pictures: Promise<unknown>) {
    await pictures;
    if (this.destroyed || path !== this.file) return;
    const hasEnded = !this.isPlaying && !this.loop && this.index === this.total - 1;
    this.setFrames(texturesOf(frames));
    if (hasEnded) this.index = this.total - 1;
  }

  /** Plays from a frame on, as soon as the file is in; `ended` runs after the last one. */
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

  /** Its end is waited for, and comes though the files don't. */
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
