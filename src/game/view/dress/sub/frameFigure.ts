/** Clips a box: hides what reaches beyond the edges of the box, such as parts of a character who is zoomed in. */
import { type Node, NodeEvent, Shape } from '../../../../engine';

export function frameFigure(box: Node) {
  const frame = new Shape();
  const draw = () => frame.clear().drawRect(box.x, box.y, box.width, box.height, { fill: 0xffffff });
  draw();
  box.on(NodeEvent.Resize, frame, draw);
  box.parent?.addChild(frame);
  box.mask = frame;
}
