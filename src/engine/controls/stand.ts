/** Puts a node's box, not its pivot, at a place on its parent; a mirrored node reaches the other way. */
import type { Node } from '../Node';

export function standAtX(node: Node, start: number) {
  const { pivotX, scaleX, width } = node;
  node.x = start - Math.min(-pivotX * scaleX, (width - pivotX) * scaleX);
}

export function standAtY(node: Node, start: number) {
  const { pivotY, scaleY, height } = node;
  node.y = start - Math.min(-pivotY * scaleY, (height - pivotY) * scaleY);
}
