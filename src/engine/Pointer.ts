/** Finds the node under the pointer and tells it: press, move, release, then a tap where press and release met the same node. */
import { type Container, EventBoundary, type FederatedPointerEvent, Point } from 'pixi.js';
import type { Node } from './Node';
import { NodeEvent } from './NodeEvent';
import { stage } from './Stage';

/** What a pointer handler receives: `target`, `currentTarget`, `global` (page points), `pointerId`, `stopPropagation()`. */
export type PointerEvent = FederatedPointerEvent & { target: Node; currentTarget: Node };

const tapTypes: readonly string[] = [NodeEvent.Tap, 'click', 'tap'];
const local = new Point();

export class StageBoundary extends EventBoundary {
  private readonly pressed = new Map<number, unknown>();
  private released: unknown;

  constructor() {
    super(stage as unknown as Container);
    this.hitTestFn = this.hitsNode;
    this.hitPruneFn = this.outsideNode;
  }

  override dispatchEvent(event: FederatedPointerEvent, type?: string) {
    const name = type ?? event.type;
    if (name === NodeEvent.Down) this.pressed.set(event.pointerId, event.target);
    if (name === NodeEvent.Up) {
      this.released = event.target;
      stage.hooks.event('release', [event.target]);
    }
    const elsewhere = tapTypes.includes(name) && this.pressed.get(event.pointerId) !== this.released;
    if (!elsewhere) super.dispatchEvent(event, type);
    stage.hooks.event(name, [event]);
  }

  // Positions come from the tree itself: what moved since the last redraw is hit where it stands now.
  private readonly hitsNode = (node: Container, at: Point): boolean => {
    if (node.hitArea) return true;
    const point = (node as Node).toLocal(at, undefined, local);
    return (node as Node).containsPoint?.(point) ?? false;
  };

  private readonly outsideNode = (node: Container, at: Point): boolean => {
    if (node.hitArea) {
      const point = node.toLocal(at, undefined, local);
      if (!node.hitArea.contains(point.x, point.y)) return true;
    }
    return (node.effects ?? []).some((effect) => effect.containsPoint?.(at as Point, this.hitTestFn) === false);
  };
}

/** Where an event happened in the stage's own units. */
export function stagePoint(event: { global: Point }): Point {
  return stage.toLocal(event.global, undefined, new Point());
}

/** Raises a tap on a node as if the player had made it. */
export function tapNode(node: Node) {
  node.event(NodeEvent.Tap, { type: NodeEvent.Tap, target: node, currentTarget: node, stopPropagation() {} });
}
