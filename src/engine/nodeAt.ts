/** Finds the node that a tap would hit, without tapping it. */
import type { Container, Point } from 'pixi.js';
import type { Node } from './Node';
import { StageBoundary } from './Pointer';

class Probe extends StageBoundary {
  /** Node that `hitTest` ignores, together with everything in it. */
  besides: Node | null = null;

  constructor() {
    super();
    const isMissed = this.hitPruneFn;
    this.hitPruneFn = (node: Container, at: Point) => node === (this.besides as unknown) || isMissed(node, at);
  }
}

let probe: Probe | undefined;

/**
 * Returns the node that a tap at a position on the canvas would hit. Ignores the node `besides` and everything in it.
 */
export function nodeAt(point: { x: number; y: number }, besides: Node | null = null): Node | null {
  probe ??= new Probe();
  probe.besides = besides;
  return (probe.hitTest(point.x, point.y) as unknown as Node | undefined) ?? null;
}

/** Returns true if a tap on the middle of a node would hit this node or something in it. */
export function takesTaps(node: Node): boolean {
  const middle = node.toGlobal({ x: node.width / 2, y: node.height / 2 });
  return !!nodeAt(middle)?.isWithin(node);
}
