/** Scroll position of a list or panel in one direction. Also handles dragging by finger, momentum and elastic ends. */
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

/** List or panel that a scroll bar moves. */
export interface Scrolled extends Node {
  readonly content: Node;
  /** Returns the highest scroll position, which depends on the size of the content. */
  reach(bar: ScrollBar): number;
  /** Moves the content after the scroll position has changed. */
  scrolled(bar: ScrollBar): void;
}

/**
 * How the content moves after a drag. Time constants in milliseconds: `free` to slow down, `beyond` to slow down past
 * an end, `spring` to spring back. Pixels per millisecond: `maxSpeed`, and `still`, at which the content stops.
 */
const glide = { free: 325, beyond: 30, spring: 90, maxSpeed: 6, still: 0.02 };
/** When the finger is lifted, its speed is measured over this many milliseconds. */
const speedWindow = 100;

export class ScrollBar extends Node {
  /** Runs with the new scroll position whenever it changes. */
  changeHandler: Callback | null = null;
  /** True if the player can't scroll by finger. */
  disableDrag = false;
  /** Runs with the event of each press. If it returns false, the finger doesn't scroll. */
  isLockedFun: Callback | null = null;
  /** Layout pixels by which a finger can pull the content beyond its ends. If 0, the content stops at its ends. */
  elasticDistance = 200;
  /** True while rows are still being drawn. During that time, a finger can't scroll. */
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

  /**
   * Picture of the scroll bar's track. The thumb has a file of its own, see `partOf`. Without a skin, the scroll bar is
   * invisible.
   */
  get skin(): string {
    return this.face?.skin ?? '';
  }

  set skin(skin: string) {
    // In layouts, a single space as the skin means that the skin doesn't change.
    if (skin === ' ' || skin === this.skin || this.destroyed) return;
    this.face ??= this.addChild(new ScrollFace());
    this.face.skin = skin;
    this.showPlace();
  }

  /** Updates the size and position of the visible scroll bar. */
  showPlace() {
    if (!this.face) return;
    const range = this.most - this.least;
    const window = this.isVertical ? this.host.height : this.host.width;
    this.face.fit(this.host, this.isVertical, window / (window + range), (this.at - this.least) / (range || 1));
  }

  /** Runs when the pictures of the scroll bar have loaded. */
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

  /** Highest scroll position. If code sets this value, it is kept until the content changes its size. */
  get max(): number {
    this.follow();
    return this.most;
  }

  set max(value: number) {
    this.follow();
    this.most = value;
    this.keepInRange();
  }

  /** Scroll position in layout pixels. Setting it stops the momentum. Values beyond an end are changed to that end. */
  get value(): number {
    this.follow();
    return this.at;
  }

  set value(value: number) {
    this.follow();
    this.rest();
    this.moveTo(this.inRange(Number(value) || 0));
  }

  /** Adjusts the scroll position after the content has moved. Dragging and momentum continue. */
  shift(by: number) {
    this.moveTo(this.inRange(this.at + by));
  }

  /** True if the content is larger than the visible area. */
  get scrolls() {
    return this.max > this.least;
  }

  /** Updates the scroll range to the content's current size. */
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

  /** Layout pixels by which the content is scrolled past its start (negative) or its end (positive); otherwise 0. */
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

  /** Immediately stops dragging, momentum and animated scrolling. */
  stop() {
    Tween.clearAll(this);
    this.rest();
    this.leaveFinger();
    this.moveTo(this.inRange(this.at));
  }

  // ---- dragging

  /** Starts to drag when a finger presses the content. */
  press(event: PointerEvent) {
    if (!this.scrolls || this.finger) return;
    if (this.isLockedFun && runCallback(this.isLockedFun, event) === false) return;
    this.event(NodeEvent.ScrollEnd, this);
    this.take(ScrollDrag.press(this, event));
  }

  /** Starts to drag at the pointer's current position, without a press. */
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

  /** Returns true if the finger has moved too far in this scroll bar's direction to count as a tap. */
  farFrom(finger: ScrollDrag) {
    return !this.disableDrag && Math.abs(this.along(finger.at) - this.along(finger.from)) >= tapTolerance;
  }

  /** Moves the content with the finger. Runs in each frame. */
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

  /**
   * Moves the content by `offset`. Only a drag that begins at an end can pull the content beyond that end. The further
   * the content is pulled, the more slowly it follows the finger.
   */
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

  /** Ends the drag when the finger is lifted. The content continues to move at the speed that the finger had. */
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
    // At low frame rates, measure the speed between the last two positions.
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
