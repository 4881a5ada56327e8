/** Moves a node so that its left edge is at `start`, wherever its pivot is. Also works for mirrored nodes. */
import type { Node } from '../Node';

export function standAtX(node: Node, start: number) {
  const { pivotX, scaleX, width } = node;
  node.x = start - Math.min(-pivotX * scaleX, (width - pivotX) * scaleX);
}

/** Moves a node so that its top edge is at `start`, wherever its pivot is. Also works for mirrored nodes. */
export function standAtY(node: Node, start: number) {
  const { pivotY, scaleY, height } = node;
  node.y = start - Math.min(-pivotY * scaleY, (height - pivotY) * scaleY);
}
