/** Finds controls that the player can't tap, because something else covers their middle. */
import { List, type Node, NodeEvent, nodeAt } from '../../src/engine';
import { LayerMgr } from '../../src/mg/view/common/LayerMgr';
import type { Fault } from './judge';
import { areaOf, heightOf, holds, nameOf, type Seen, widthOf } from './sight';

export function coveredControls(root: Node, seen: Seen[]): Fault[] {
  return seen.flatMap(({ node, window, scrolled }) => {
    const [x, y] = middleOf(node);
    if (!isControl(node) || !holds(window, x, y)) return [];
    const hit = nodeAt(LayerMgr.it.container.toGlobal({ x, y }));
    // The guide for new players blocks all controls except one on purpose.
    if (hit?.isWithin(node) || hit?.isWithin(LayerMgr.it.guideLayer)) return [];
    // Taps go through pictures. So if the tap reaches only a parent of the control, looks for the picture that covers
    // the control.
    const above =
      hit && !node.isWithin(hit) ? hit : drawnAt(x, y, seen.slice(seen.findIndex((one) => one.node === node)));
    // Ignores nodes outside the list that contains the control, because the player can scroll the control away from
    // them.
    if (scrolled && !above?.isWithin(scrolled.by)) return [];
    return [{ node, says: `lies under ${above ? nameOf(above, root) : 'something'}` }];
  });
}

/** Returns true if a tap on the node does something: the node handles taps, or it is an entry of a list that does. */
export function isControl(node: Node) {
  if (node.mouseThrough || !node.width || !node.height) return false;
  for (let at: Node | null = node; at; at = at.parent) if (at.eventMode === 'none') return false;
  const list = node.parent?.parent;
  const isRow = list instanceof List && node.parent === list.content && (list.selectEnable || !!list.mouseHandler);
  return isRow || node.listensFor(NodeEvent.Tap);
}

function middleOf(node: Node) {
  const area = areaOf(node);
  return [area.left + widthOf(area) / 2, area.top + heightOf(area) / 2] as const;
}

function drawnAt(x: number, y: number, seen: Seen[]) {
  const isThere = ({ node, window }: Seen) => node.renderPipeId && holds(window, x, y) && holds(areaOf(node), x, y);
  return seen.findLast(isThere)?.node;
}
