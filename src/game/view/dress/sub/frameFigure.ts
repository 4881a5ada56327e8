/** Keeps a figure within her box: up close, she is larger. */
import { type Node, Shape } from '../../../../engine';

export function frameFigure(box: Node) {
  const { x, y, width, height } = box;
  const frame = new Shape().drawRect(x, y, width, height, { fill: 0xffffff });
  box.parent?.addChild(frame);
  box.mask = frame;
}
