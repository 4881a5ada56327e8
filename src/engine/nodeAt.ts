/** Finds what a finger would touch, without touching it. */
import type { Container, Point } from 'pixi.js';
import type { Node } from './Node';
import { StageBoundary } from './Pointer';

class Probe extends StageBoundary {
  besides: Node | null = null;

  constructor() {
    super();
    const isMissed = this.hitPruneFn;
    this.hitPruneFn = (node: Container, at: Point) => node === (this.besides as unknown) || isMissed(node, at);
  }
}

let probe: Probe | undefined;

/** The node that a tap at a point of the page reaches, as if one node and all in it weren't there. */
export function nodeAt(point: { x: number; y: number }, besides: Node | null = null): Node | null {
  probe ??= new Probe();
  probe.besides = besides;
  return (probe.hitTest(point.x, point.y) as unknown as Node | undefined) ?? null;
}

/** Whether a finger on a node's middle meets it, or a part of it. */
export function takesTaps(node: Node): boolean {
  const middle = node.toGlobal({ x: node.width / 2, y: node.height / 2 });
  return !!nodeAt(middle)?.isWithin(node);
}
