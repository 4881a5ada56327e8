/** Finds the node under the pointer and tells it: press, move, release, then a tap where press and release met the same node. */
import { type Container, EventBoundary, type FederatedEvent, type FederatedPointerEvent, Point } from 'pixi.js';
import type { Node } from './Node';
import { NodeEvent } from './NodeEvent';
import { pointerPlace } from './pointerPlace';
import { stage } from './Stage';

/** What a pointer handler receives: `target`, `currentTarget`, `global` (page points), `pointerId`, `stopPropagation()`. */
export type PointerEvent = FederatedPointerEvent & { target: Node; currentTarget: Node };

const tapTypes: readonly string[] = [NodeEvent.Tap, 'click', 'tap'];
const local = new Point();
/** Presses that became a scroll: their release taps nothing. */
const untapped = new Set<number>();
/** A finger that moved less than this stood still. */
export const tapTolerance = 20;

interface Press {
  target: Node | undefined;
  at: Point;
  /** The finger stood on the node itself, not on a badge that reaches out of it. */
  isWithin: boolean;
}

export class StageBoundary extends EventBoundary {
  private readonly pressed = new Map<number, Press>();
  private released: unknown;
  private isRelease = false;
  /** What the finger that lifts had pressed. */
  private press: Press | undefined;

  constructor() {
    super(stage as unknown as Container);
    this.hitTestFn = this.hitsNode;
    this.hitPruneFn = this.outsideNode;
    // Listeners are run by the nodes themselves, so that one that fails silences nobody else.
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
      // A handler that throws must not leave what is dragged on the finger.
      stage.hooks.event(name, [event]);
    }
  }

  private taps(pointerId: number) {
    return this.pressed.get(pointerId)?.target === this.released && !untapped.has(pointerId);
  }

  /** Also tells the stage's hooks of a pointer that left the canvas, or was lifted beside it. */
  override mapEvent(event: FederatedEvent) {
    if ('global' in event) pointerPlace.copyFrom(event.global as Point);
    this.isRelease = event.type === NodeEvent.Up;
    this.press = this.isRelease ? this.pressed.get((event as FederatedPointerEvent).pointerId) : undefined;
    super.mapEvent(event);
    if (event.type === NodeEvent.UpOutside || event.type === 'pointerleave') stage.hooks.event('leave', [event]);
    if (event.type === NodeEvent.Out) this.forget(event as FederatedPointerEvent);
  }

  /** To browsers each touch is another finger: what it met would be kept for good, with the screen around it. */
  private forget({ pointerId, pointerType }: FederatedPointerEvent) {
    if (pointerType !== 'touch') return;
    this.pressed.delete(pointerId);
    untapped.delete(pointerId);
    delete this.mappingState.trackingData[pointerId];
  }

  /** A page that grows while she taps must not take the button from under her finger. */
  override hitTest(x: number, y: number) {
    const { target, at, isWithin } = this.press ?? {};
    const isStill = at && isWithin && distance(at, new Point(x, y)) < tapTolerance;
    const isTaken = isStill && takesInput(target) && !liesAt(target, at);
    return isTaken ? (target as unknown as Container) : super.hitTest(x, y);
  }

  // Positions come from the tree itself: what moved since the last redraw is hit where it stands now.
  private readonly hitsNode = (node: Container, at: Point): boolean => {
    if (this.isRelease && (node as Node).stopsPressesOnly) return false;
    if (node.hitArea) return true;
    const point = (node as Node).toLocal(at, undefined, local);
    return (node as Node).containsPoint?.(point) ?? false;
  };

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

function holds(node: Container, target: Node | undefined) {
  for (let at: Container | null = target ?? null; at; at = at.parent) if (at === node) return true;
  return false;
}

/** Whether a finger could reach it, if nothing lay over it. */
function takesInput(node: Node | undefined): node is Node {
  let at = node ?? null;
  while (at && at !== stage && at.visible && at.eventMode !== 'none' && (at === node || at.interactiveChildren))
    at = at.parent;
  return at === stage;
}

function tellNode(event: FederatedEvent, type: string) {
  (event.currentTarget as Node).tellListeners(type, [event], () => event.propagationImmediatelyStopped);
}

/** Where an event happened in the stage's own units. */
export function stagePoint(event: { global: Point }): Point {
  return stage.toLocal(event.global, undefined, new Point());
}

function distance(one: Point, other: Point) {
  const [from, to] = [one, other].map((global) => stagePoint({ global }));
  return Math.hypot(to.x - from.x, to.y - from.y);
}

/** Takes the tap from a press that turned into something else, such as a scroll. */
export function cancelTap(pointerId: number) {
  untapped.add(pointerId);
}

export interface RunningTap {
  readonly node: Node;
}

let running: RunningTap | null = null;

/** The tap that is just being told to those who listen; null at any other time. */
export const runningTap = () => running;

/** Runs what comes of a tap on a node; with null, what comes of none although one is just being told. */
export function comesOfTap(node: Node | null, step: () => void) {
  const outer = running;
  running = node && { node };
  try {
    step();
  } finally {
    running = outer;
  }
}

/** Raises a tap on a node, and on all above it, as if the player had made it. */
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
