/**
 * Returns where the experience of a claimed task starts or ends its flight across the screen, in stage coordinates. The
 * location is left of the centre of a control.
 */
import { type Node, stage } from '../../../engine';

const LEFT = 30;

export function flightPoint(node: Node) {
  const { x, y } = stage.toLocal({ x: node.width / 2 - LEFT, y: node.height / 2 }, node);
  return { x, y };
}
