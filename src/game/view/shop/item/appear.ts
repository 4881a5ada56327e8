/** Has a cell come in with its neighbours, one after the other: at its first drawing only. */
import { type Node, Tween, timer } from '../../../../engine';

const seen = new WeakSet<Node>();

/** The node starts with these values and goes to its own. */
export function appear(cell: Node, node: Node, delay: number, from: Record<string, number>, duration: number) {
  if (seen.has(cell)) return;
  seen.add(cell);
  const fields = node as unknown as Record<string, number>;
  const own = Object.fromEntries(Object.keys(from).map((name) => [name, fields[name]]));
  Object.assign(node, from, { visible: false });
  timer.once(delay, cell, () => {
    if (cell.destroyed) return;
    node.visible = true;
    Tween.to(node, own, duration, { ease: 'quadOut' });
  });
}
