/** Animation for the cells of a list: they appear one after another when the list is filled for the first time. */
import { type Node, Tween, timer } from '../../../../engine';

const seen = new WeakSet<Node>();

/**
 * Animates `node`: its properties start at the values in `from`, and end at their current values. Does nothing if
 * `cell` has appeared before.
 */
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
