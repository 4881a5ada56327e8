/** Where on the stage the pass's experience starts and lands: left of a control's middle. */
import { type Node, stage } from '../../../engine';

const LEFT = 30;

export function flightPoint(node: Node) {
  const { x, y } = stage.toLocal({ x: node.width / 2 - LEFT, y: node.height / 2 }, node);
  return { x, y };
}
