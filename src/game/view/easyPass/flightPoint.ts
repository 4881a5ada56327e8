/**
 * Start or end point of the animation in which experience flies from a claimed task to the player's level. The point is
 * slightly left of the centre of `node`, a label or bar, in stage coordinates.
 */
import { type Node, stage } from '../../../engine';

const LEFT = 30;

export function flightPoint(node: Node) {
  const { x, y } = stage.toLocal({ x: node.width / 2 - LEFT, y: node.height / 2 }, node);
  return { x, y };
}
