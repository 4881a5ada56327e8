/** How far a list or a panel is scrolled along one axis, and how a finger moves it: drag, momentum, elastic ends. */
import { clock } from '../Clock';
import { type Callback, runCallback } from '../Handler';
import { Node } from '../Node';
import { NodeEvent } from '../NodeEvent';
import { type PointerEvent, tapTolerance } from '../Pointer';
import { stage } from '../Stage';
import { timer } from '../Timer';
import { Tween } from '../Tween';
import { ScrollDrag, type Spot } from './ScrollDrag';
import { ScrollFace } from './ScrollFace';

/** What a bar scrolls. */
export interface Scrolled extends Node {
  readonly content: Node;
  /** The furthest value that the content gives by itself. */
  reach(bar: ScrollBar): number;
  /** The value changed: the content moves. */
  scrolled(bar: ScrollBar): void;
}

/** Momentum halves about every 225 ms; beyond an end it is soon spent and the content springs back. */
const glide = { free: 325, beyond: 30, spring: 90, maxSpeed: 6, still: 0.02 };
/** The finger's speed is that of its last moments. */
const speedWindow = 100;

export class ScrollBar extends Node {
  /** Runs with the value at every change. */
  changeHandler: Callback | null = null;
  /** While on, a finger does not scroll. */
  disableDrag = false;
  /** Asked at a press, with its event: false keeps it from dragging. */
  isLockedFun: Callback | null = null;
  /** How far a finger may pull past an end; 0 holds the content at its ends. */
  elasticDistance = 200;
  /** While rows are still being drawn, a finger waits. */
  busy = false;

  private face: ScrollFace | undefined;
  private at = 0;
  private least = 0;
  private most = 0;
  private natural = 0;
  private finger: ScrollDrag | null = null;
  private last = 0;
  private clickOnly = true;
  private elastic: boolean | undefined;
  private trail: { at: number; time: number }[] = [];
  private speed = 0;
  private rolledAt = 0;

  constructor(
    readonly host: Scrolled,
    public isVertical = true,
  ) {
    super();
  }

  /** The picture of the track, with its thumb in a file beside it; without one the bar is not to be seen. */
  get skin(): string {
    return this.face?.skin ?? '';
  }

  set skin(skin: string) {
    // Layouts have a blank where a bar shall stay as it is.
    if (skin === ' ' || skin === this.skin || this.destroyed) return;
    this.face ??= this.addChild(new ScrollFace());
    this.face.skin = skin;
    this.showPlace();
  }

  /** Fits the visible bar to the window and to what is in sight. */
  showPlace() {
    if (!this.face) return;
    const range = this.most - this.least;
    const window = this.isVertical ? this.host.height : this.host.width;
    this.face.fit(this.host, this.isVertical, window / (window + range), (this.at - this.least) / (range || 1));
  }

  /** Its pictures came in. */
  override childResized(child: Node) {
    super.childResized(child);
    this.showPlace();
  }

  // ---- range and value

  get min(): number {
    return this.least;
  }

  set min(value: number) {
    this.least = value;
    this.keepInRange();
  }

  /** Follows the content; what code sets holds until the content takes another size. */
  get max(): number {
    this.follow();
    return this.most;
  }

  set max(value: number) {
    this.follow();
    this.most = value;
    this.keepInRange();
  }

  /** In points; what code sets is kept within the range, and ends the momentum. */
  get value(): number {
    this.follow();
    return this.at;
  }

  set value(value: number) {
    this.follow();
    this.rest();
    this.moveTo(this.inRange(Number(value) || 0));
  }

  /** The content itself has moved: a finger or its momentum goes on from there. */
  shift(by: number) {
    this.moveTo(this.inRange(this.at + by));
  }

  /** Whether there is anything to scroll. */
  get scrolls() {
    return this.max > this.least;
  }

  /** Takes the content's size as it is now. */
  follow() {
    if (this.destroyed) return;
    const natural = this.host.reach(this);
    if (natural === this.natural) return;
    this.natural = this.most = natural;
    this.keepInRange();
  }

  private keepInRange() {
    if (!this.finger && !this.isRolling) this.moveTo(this.inRange(this.at));
  }

  private inRange(value: number) {
    return Math.max(this.least, Math.min(value, this.most));
  }

  /** How far the content stands past its nearer end; 0 within the range. */
  private get beyond() {
    return this.at - this.inRange(this.at);
  }

  private moveTo(value: number) {
    if (this.at === value || this.destroyed) return;
    const before = this.at;
    this.at = value;
    this.host.scrolled(this);
    this.showPlace();
    this.event(NodeEvent.Change, value);
    runCallback(this.changeHandler, value);
    this.host.event(NodeEvent.Scroll, this);
    if (before < this.most && this.at >= this.most) this.host.event(NodeEvent.ReachEnd, this);
  }

  /** Ends drag, momentum and glides where they stand. */
  stop() {
    Tween.clearAll(this);
    this.rest();
    this.leaveFinger();
    this.moveTo(this.inRange(this.at));
  }

  // ---- drag

  /** A finger came down on the content. */
  press(event: PointerEvent) {
    if (!this.scrolls || this.finger) return;
    if (this.isLockedFun && runCallback(this.isLockedFun, event) === false) return;
    this.event(NodeEvent.ScrollEnd, this);
    this.take(ScrollDrag.press(this, event));
  }

  /** Drags from where the pointer stands now, without a press. */
  startDragForce() {
    this.take(ScrollDrag.force(this));
  }

  private take(finger: ScrollDrag) {
    this.finger = finger;
    this.last = this.along(finger.from);
    this.clickOnly = true;
    this.elastic = undefined;
    this.trail = [{ at: this.last, time: clock.now() }];
    this.rest();
    Tween.clearAll(this);
  }

  private leaveFinger() {
    const finger = this.finger;
    if (!finger) return;
    this.finger = null;
    finger.leave(this);
    this.host.content.interactiveChildren = true;
  }

  private along(spot: Spot) {
    return this.isVertical ? spot.y : spot.x;
  }

  /** Whether the finger went too far along this bar to still tap. */
  farFrom(finger: ScrollDrag) {
    return !this.disableDrag && Math.abs(this.along(finger.at) - this.along(finger.from)) >= tapTolerance;
  }

  /** One frame under a finger. */
  drag(finger: ScrollDrag) {
    if (this.disableDrag || this.busy || this.destroyed) return;
    const at = this.along(finger.at);
    const offset = at - this.last;
    this.host.content.interactiveChildren = !this.farFrom(finger);
    if (this.clickOnly) {
      if (Math.abs(offset * (this.isVertical ? stage.scaleY : stage.scaleX)) <= 1) return;
      this.clickOnly = false;
      this.event(NodeEvent.ScrollStart, this);
    }
    this.trail.push({ at, time: clock.now() });
    this.last = at;
    if (offset) this.pull(offset);
  }

  /** Past an end the content follows the finger less and less; a drag that began within the range stops there. */
  private pull(offset: number) {
    this.elastic ??=
      this.elasticDistance > 0 && ((offset > 0 && this.at <= this.least) || (offset < 0 && this.at >= this.most));
    if (!this.elastic) {
      this.moveTo(this.inRange(this.at - offset));
      return;
    }
    const { beyond } = this;
    const outwards = beyond ? beyond * offset < 0 : true;
    const share = outwards ? Math.max(0, 1 - Math.abs(beyond) / this.elasticDistance) : 0.5;
    this.moveTo(this.at - offset * share);
    if (!this.beyond) this.elastic = false;
  }

  /** The finger is gone: what speed it had goes on. */
  letGo() {
    this.finger = null;
    if (this.destroyed) return;
    this.host.content.interactiveChildren = true;
    this.speed = this.clickOnly ? 0 : this.fingerSpeed();
    if (!this.speed && !this.beyond) {
      if (!this.clickOnly) this.event(NodeEvent.ScrollEnd, this);
      return;
    }
    this.rolledAt = clock.now();
    timer.frameLoop(1, this, this.roll);
  }

  private fingerSpeed() {
    const now = clock.now();
    // Where frames are slow, the last two must do.
    const first = this.trail.slice(0, -2).find(({ time }) => now - time <= speedWindow) ?? this.trail.at(-2);
    if (!first || now === first.time) return 0;
    const speed = (first.at - this.last) / (now - first.time);
    return Math.max(-glide.maxSpeed, Math.min(speed, glide.maxSpeed));
  }

  // ---- momentum

  private get isRolling() {
    return timer.has(this, this.roll);
  }

  private rest() {
    timer.clear(this, this.roll);
  }

  private roll() {
    const now = clock.now();
    const ms = Math.min(now - this.rolledAt, speedWindow);
    this.rolledAt = now;
    const { beyond } = this;
    this.speed *= Math.exp(-ms / (beyond ? glide.beyond : glide.free));
    let next = this.at + this.speed * ms - beyond * (1 - Math.exp(-ms / glide.spring));
    if (!this.elasticDistance) next = this.inRange(next);
    const past = next - this.inRange(next);
    const isOver = Math.abs(this.speed) < glide.still && Math.abs(past) < 0.5;
    this.moveTo(isOver ? this.inRange(next) : next);
    if (!isOver || !this.isRolling) return;
    this.rest();
    this.event(NodeEvent.ScrollEnd, this);
  }

  protected override onDestroy() {
    this.leaveFinger();
    Tween.clearAll(this);
  }
}
