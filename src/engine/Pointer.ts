/**
 * Finds the node under the pointer, and sends pointer events to it. A tap is a press and a release on the same node.
 */
import { type Container, EventBoundary, type FederatedEvent, type FederatedPointerEvent, Point } from 'pixi.js';
import type { Node } from './Node';
import { NodeEvent } from './NodeEvent';
import { pointerPlace } from './pointerPlace';
import { stage } from './Stage';

/** Event of the mouse or a finger, as listeners receive it. `global` is the position on the canvas in CSS pixels. */
export type PointerEvent = FederatedPointerEvent & { target: Node; currentTarget: Node };

const tapTypes: readonly string[] = [NodeEvent.Tap, 'click', 'tap'];
const local = new Point();
/**
 * Ids of pointers (fingers or the mouse) whose press became something else, such as a scroll. Their release doesn't
 * count as a tap.
 */
const untapped = new Set<number>();
/** Distance in layout pixels. If a finger moves less than this, it counts as not moved. */
export const tapTolerance = 20;

interface Press {
  target: Node | undefined;
  at: Point;
  /** True if the finger pressed the node itself, not a badge that extends beyond the node. */
  isWithin: boolean;
}

export class StageBoundary extends EventBoundary {
  private readonly pressed = new Map<number, Press>();
  private released: unknown;
  private isRelease = false;
  /** While the player lifts a finger or releases the mouse button: the press that ends. Otherwise undefined. */
  private press: Press | undefined;

  constructor() {
    super(stage as unknown as Container);
    this.hitTestFn = this.hitsNode;
    this.hitPruneFn = this.outsideNode;
    // Replace the method of PixiJS that calls the listeners, because it stops when one of them throws an error.
    Object.assign(this, { _notifyListeners: tellNode });
  }

  override dispatchEvent(event: FederatedPointerEvent, type?: string) {
    const name = type ?? event.type;
    if (name === NodeEvent.Down) {
      const target = event.target as unknown as Node | undefined;
      const at = event.global.clone();
      this.pressed.set(event.pointerId, { target, at, isWithin: !!target && liesAt(target, at) });
      untapped.delete(event.pointerId);
    }
    if (name === NodeEvent.Up) {
      this.released = event.target;
      stage.hooks.event('release', [event.target]);
    }
    const taps = tapTypes.includes(name);
    if (taps && !this.taps(event.pointerId)) return;
    if (name === NodeEvent.Tap) stage.hooks.event('tapping', [event]);
    try {
      comesOfTap(taps ? (event.target as unknown as Node) : null, () => super.dispatchEvent(event, type));
    } finally {
      // Tell `stage.hooks` even if a listener has failed: otherwise a dragged node would stay attached to the finger.
      stage.hooks.event(name, [event]);
    }
  }

  private taps(pointerId: number) {
    return this.pressed.get(pointerId)?.target === this.released && !untapped.has(pointerId);
  }

  /**
   * Handles a pointer event. Also sends "leave" to `stage.hooks` if the pointer left the canvas or was released outside
   * it.
   */
  override mapEvent(event: FederatedEvent) {
    if ('global' in event) pointerPlace.copyFrom(event.global as Point);
    this.isRelease = event.type === NodeEvent.Up;
    this.press = this.isRelease ? this.pressed.get((event as FederatedPointerEvent).pointerId) : undefined;
    super.mapEvent(event);
    if (event.type === NodeEvent.UpOutside || event.type === 'pointerleave') stage.hooks.event('leave', [event]);
    if (event.type === NodeEvent.Out) this.forget(event as FederatedPointerEvent);
  }

  /**
   * Deletes what is stored about a finger after it was lifted. Each touch gets a new id, so the touched nodes would
   * otherwise stay in memory forever.
   */
  private forget({ pointerId, pointerType }: FederatedPointerEvent) {
    if (pointerType !== 'touch') return;
    this.pressed.delete(pointerId);
    untapped.delete(pointerId);
    delete this.mappingState.trackingData[pointerId];
  }

  /**
   * Returns the node at a position. If the pressed button has moved away while the finger stayed in place, returns that
   * button.
   */
  override hitTest(x: number, y: number) {
    const { target, at, isWithin } = this.press ?? {};
    const isStill = at && isWithin && distance(at, new Point(x, y)) < tapTolerance;
    const isTaken = isStill && takesInput(target) && !liesAt(target, at);
    return isTaken ? (target as unknown as Container) : super.hitTest(x, y);
  }

  // Returns true if the pointer hits the node. Uses the node's current position, not that of the last redraw.
  private readonly hitsNode = (node: Container, at: Point): boolean => {
    if (this.isRelease && (node as Node).stopsPressesOnly) return false;
    if (node.hitArea) return true;
    const point = (node as Node).toLocal(at, undefined, local);
    return (node as Node).containsPoint?.(point) ?? false;
  };

  // Returns true if the pointer can hit neither the node nor anything in it.
  private readonly outsideNode = (node: Container, at: Point): boolean => {
    if (this.isRelease && (node as Node).stopsPressesOnly && !holds(node, this.press?.target)) return true;
    if (node.hitArea) {
      const point = node.toLocal(at, undefined, local);
      if (!node.hitArea.contains(point.x, point.y)) return true;
    }
    return (node.effects ?? []).some((effect) => effect.containsPoint?.(at as Point, this.hitTestFn) === false);
  };
}

function liesAt(node: Node, at: Point) {
  return node.containsPoint(node.toLocal(at, undefined, local));
}

/** Returns true if the target is the node itself, or is anywhere inside the node. */
function holds(node: Container, target: Node | undefined) {
  for (let at: Container | null = target ?? null; at; at = at.parent) if (at === node) return true;
  return false;
}

/** Returns true if this node is on the stage, visible and accepts input, even if another node covers it. */
function takesInput(node: Node | undefined): node is Node {
  let at = node ?? null;
  while (at && at !== stage && at.visible && at.eventMode !== 'none' && (at === node || at.interactiveChildren))
    at = at.parent;
  return at === stage;
}

function tellNode(event: FederatedEvent, type: string) {
  (event.currentTarget as Node).tellListeners(type, [event], () => event.propagationImmediatelyStopped);
}

/** Returns the position of an event on the stage, in layout pixels. */
export function stagePoint(event: { global: Point }): Point {
  return stage.toLocal(event.global, undefined, new Point());
}

function distance(one: Point, other: Point) {
  const [from, to] = [one, other].map((global) => stagePoint({ global }));
  return Math.hypot(to.x - from.x, to.y - from.y);
}

/** Call this when a press has become something else, such as a scroll. Its release then doesn't count as a tap. */
export function cancelTap(pointerId: number) {
  untapped.add(pointerId);
}

/** A tap whose listeners are running. */
export interface RunningTap {
  readonly node: Node;
}

let running: RunningTap | null = null;

/**
 * Returns the tap whose listeners are running, or null. This tells which tap has caused a request or opened a screen.
 */
export const runningTap = () => running;

/**
 * Runs a function as if a tap on `node` had caused it: meanwhile, `runningTap` returns this tap. If `node` is null,
 * `runningTap` returns null.
 */
export function comesOfTap(node: Node | null, step: () => void) {
  const outer = running;
  running = node && { node };
  try {
    step();
  } finally {
    running = outer;
  }
}

/** Sends a tap to a node, then to its parent and so on up to the stage, as if the player had tapped the node. */
export function tapNode(node: Node) {
  let stopped = false;
  const stopPropagation = () => {
    stopped = true;
  };
  const event = { type: NodeEvent.Tap, target: node, currentTarget: node, stopPropagation };
  comesOfTap(node, () => {
    for (let at: Node | null = node; at && !stopped; at = at.parent) {
      event.currentTarget = at;
      at.event(NodeEvent.Tap, event);
    }
  });
}
