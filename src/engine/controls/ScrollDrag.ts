/**
 * A finger that drags lists or panels. Decides which list or panel under the finger scrolls, and whether the touch
 * still counts as a tap.
 */
import { NodeEvent } from '../NodeEvent';
import { cancelTap, type PointerEvent, stagePoint } from '../Pointer';
import { stage } from '../Stage';
import { timer } from '../Timer';
import type { ScrollBar } from './ScrollBar';

export interface Spot {
  x: number;
  y: number;
}

/**
 * If several lists are under the finger, its direction decides which of them scrolls. The finger has to move this many
 * layout pixels before its direction counts.
 */
const clearWay = 8;

const drags = new Map<number, ScrollDrag>();
/** The pointer that moved last, and its position on the stage. */
const pointer = { id: 1, x: 0, y: 0 };

export class ScrollDrag {
  readonly from: Spot;
  at: Spot;
  private bars: ScrollBar[] = [];

  private constructor(
    private readonly pointerId: number,
    at: Spot,
  ) {
    this.from = this.at = { x: at.x, y: at.y };
    drags.set(pointerId, this);
    timer.frameLoop(1, this, this.step);
  }

  /**
   * Lets the finger of this event scroll the content that belongs to `bar`. If one list lies inside another, call this
   * for the inner list first.
   */
  static press(bar: ScrollBar, event: PointerEvent) {
    const drag = drags.get(event.pointerId) ?? new ScrollDrag(event.pointerId, stagePoint(event));
    drag.bars.push(bar);
    return drag;
  }

  /** Starts to drag from the pointer's current position. An earlier drag by the same pointer ends. */
  static force(bar: ScrollBar) {
    drags.get(pointer.id)?.end();
    const drag = new ScrollDrag(pointer.id, pointer);
    drag.bars.push(bar);
    return drag;
  }

  static moved(event: PointerEvent) {
    const { x, y } = stagePoint(event);
    Object.assign(pointer, { id: event.pointerId, x, y });
    const drag = drags.get(event.pointerId);
    if (drag) drag.at = { x, y };
  }

  static lifted(event: PointerEvent) {
    const drag = drags.get(event.pointerId);
    if (!drag) return;
    drag.at = stagePoint(event);
    drag.step();
    if (drag.bars.some((bar) => bar.farFrom(drag))) cancelTap(event.pointerId);
    drag.end();
  }

  /** Stops dragging this scroll bar. If it was the only one, the whole drag ends. */
  leave(bar: ScrollBar) {
    this.bars = this.bars.filter((other) => other !== bar);
    if (!this.bars.length) this.end();
  }

  private end() {
    if (drags.get(this.pointerId) === this) drags.delete(this.pointerId);
    timer.clear(this, this.step);
    const bars = this.bars;
    this.bars = [];
    for (const bar of bars) bar.letGo();
  }

  private step() {
    if (this.isContested && !this.choose()) return;
    for (const bar of [...this.bars]) bar.drag(this);
  }

  /** True if several lists or panels are under the finger. */
  private get isContested() {
    return this.bars.some((bar) => bar.host !== this.bars[0].host);
  }

  /**
   * Decides which list under the finger scrolls: the innermost one that can scroll in the finger's direction. Returns
   * false while that direction isn't clear yet.
   */
  private choose(): boolean {
    const x = Math.abs(this.at.x - this.from.x);
    const y = Math.abs(this.at.y - this.from.y);
    if (Math.max(x, y) < clearWay) return false;
    const chosen = this.bars.find((bar) => bar.isVertical === y > x);
    if (!chosen) return false;
    const others = this.bars.filter((bar) => bar.host !== chosen.host);
    this.bars = this.bars.filter((bar) => bar.host === chosen.host);
    for (const bar of others) bar.letGo();
    return true;
  }
}

stage.hooks.on(NodeEvent.Down, ScrollDrag, ScrollDrag.moved);
stage.hooks.on(NodeEvent.Move, ScrollDrag, ScrollDrag.moved);
stage.hooks.on(NodeEvent.Up, ScrollDrag, ScrollDrag.lifted);
stage.hooks.on('leave', ScrollDrag, ScrollDrag.lifted);
