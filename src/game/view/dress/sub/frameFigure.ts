/** Hides the parts of a character that would reach out of its box, because the character is zoomed in. */
import { type Node, NodeEvent, Shape } from '../../../../engine';

export function frameFigure(box: Node) {
  const frame = new Shape();
  const draw = () => frame.clear().drawRect(box.x, box.y, box.width, box.height, { fill: 0xffffff });
  draw();
  box.on(NodeEvent.Resize, frame, draw);
  box.parent?.addChild(frame);
  box.mask = frame;
}
