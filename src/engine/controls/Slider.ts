/** Slider with a thumb on a track. The player drags the thumb, or taps the track to move it there. */
import { type Callback, runCallback } from '../Handler';
import { Image } from '../Image';
import { NodeEvent } from '../NodeEvent';
import type { PointerEvent } from '../Pointer';
import { stage } from '../Stage';
import { partOf } from './parts';

export class Slider extends Image {
  /** Runs with the new value whenever the player or code changes it. */
  changeHandler: Callback | null = null;
  /** Smallest step by which the value can change. */
  tick = 1;
  /** Picture of the thumb. */
  readonly bar = new Image();

  private at = 0;
  private least = 0;
  private most = 100;
  private vertical = false;
  private pointerId: number | undefined;

  constructor(skin = '') {
    super();
    this.addChild(this.bar);
    this.bar.on(NodeEvent.Loaded, this, this.onResize);
    this.on(NodeEvent.Down, this, this.onDown);
    if (skin) this.skin = skin;
  }

  override get skin() {
    return super.skin;
  }

  override set skin(skin: string) {
    super.skin = skin;
    this.bar.skin = partOf(super.skin, 'bar');
  }

  get isVertical() {
    return this.vertical;
  }

  set isVertical(value: boolean) {
    this.vertical = !!value;
    this.onResize();
  }

  get min() {
    return this.least;
  }

  set min(value: number) {
    this.least = Number(value) || 0;
    this.value = this.at;
    this.onResize();
  }

  get max() {
    return this.most;
  }

  set max(value: number) {
    this.most = Number(value) || 0;
    this.value = this.at;
    this.onResize();
  }

  get value() {
    return this.at;
  }

  set value(value: number) {
    const { least, most, tick } = this;
    const steps = Math.round(((Number(value) || 0) - least) / tick);
    // Removes rounding errors: with steps of 0.1, the third value would be 0.30000000000000004.
    const next = Math.max(least, Math.min(Number((least + steps * tick).toPrecision(12)), most));
    if (next === this.at || this.destroyed) return;
    this.at = next;
    this.onResize();
    this.event(NodeEvent.Change, next);
    runCallback(this.changeHandler, next);
  }

  /** How far the thumb can move along the track, in layout pixels. */
  private get way() {
    return this.vertical ? this.height - this.bar.height : this.width - this.bar.width;
  }

  protected override onResize() {
    const { bar } = this;
    const along = (this.way * (this.at - this.least)) / (this.most - this.least || 1);
    if (this.vertical) bar.pos((this.width - bar.width) / 2, along);
    else bar.pos(along, (this.height - bar.height) / 2);
  }

  // ---- dragging

  private onDown(event: PointerEvent) {
    // Otherwise a list or panel behind the slider would scroll while the thumb is dragged.
    event.stopPropagation();
    this.pointerId = event.pointerId;
    stage.hooks.on(NodeEvent.Move, this, this.follow);
    stage.hooks.on(NodeEvent.Up, this, this.letGo);
    stage.hooks.on('leave', this, this.letGo);
    this.follow(event);
  }

  private follow(event: PointerEvent) {
    if (event.pointerId !== this.pointerId) return;
    const point = this.toLocal(event.global);
    const along = this.vertical ? point.y - this.bar.height / 2 : point.x - this.bar.width / 2;
    if (this.way > 0) this.value = this.least + (along / this.way) * (this.most - this.least);
  }

  private letGo(event: PointerEvent) {
    if (event.pointerId === this.pointerId) this.release();
  }

  private release() {
    this.pointerId = undefined;
    stage.hooks.offAllCaller(this);
  }

  protected override onStaged(staged: boolean) {
    if (!staged) this.release();
  }
}
