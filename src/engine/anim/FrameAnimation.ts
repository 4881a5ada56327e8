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
  private state: 'loading' | 'ready' | 'failed' = 'loading';
  private atEnd: Callback | null = null;
  private loopAsked = false;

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
    void this.fetch(path, atlas, loaded);
    return this;
  }

  private async fetch(path: string, atlas: string, loaded?: Callback) {
    const [data] = await Promise.all([
      loader.read<FrameAnimationData>(path, { type: 'json' }),
      atlas && loader.loadAsync(atlas, { type: 'atlas' }),
    ]);
    const frames = data?.frames ?? [];
    await loader.loadAsync(frames, { type: 'image' });
    if (this.destroyed || path !== this.file) return;
    const textures = frames.map((frame) => loader.getTexture(frame)).filter((texture): texture is Texture => !!texture);
    if (!data || !textures.length) {
      this.state = 'failed';
      if (this.isPlaying) this.fail();
      return;
    }
    this.state = 'ready';
    if (data.interval) this.interval = data.interval;
    if (data.origin) this.pivot.set(...data.origin);
    if (!this.loopAsked) this.loop = data.loop ?? true;
    this.setFrames(textures);
    this.event(NodeEvent.Loaded, this);
    runCallback(loaded, this);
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
    return this;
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
