/**
 * Draws parts of a screen one after another, in the frames after the first one. A cheap phone would need half a second
 * to draw all pictures and texts of a street in one frame.
 */
import { type Node, NodeEvent, type Panel, timer } from '../../../engine';

/** Layout pixels by which a badge or a sign can reach beyond its building. */
const BESIDE = 40;

/** Hides the nodes, then draws one of them in each of the next frames and removes it from the set. */
export function drawInTurn(owner: Node, nodes: Set<Node>) {
  for (const node of nodes) node.culled = true;
  const drawNext = () => {
    const [next] = nodes;
    if (next) draw(next, nodes);
    else timer.clear(owner, drawNext);
  };
  // Without `callLater`, the first node would be drawn in this frame.
  timer.callLater(owner, () => timer.frameLoop(1, owner, drawNext));
}

/** Draws the visible part of a street when it opens, and the rest in the next frames or when the street scrolls. */
export function drawStreet(panel: Panel, street: Node) {
  // Boxes that are as wide as the street hold many buildings or background tiles. These are drawn one by one, not the
  // whole box at once.
  const parts = street.children.flatMap((child) => (child.width < street.width ? [child] : child.children));
  const nodes = new Set(parts as Node[]);
  const drawVisible = () => {
    const left = panel.hScrollBar.value / street.scaleX - BESIDE;
    const right = left + panel.width / street.scaleX + 2 * BESIDE;
    for (const node of nodes) if (node.x < right && node.x + node.width > left) draw(node, nodes);
  };
  drawInTurn(street, nodes);
  panel.on(NodeEvent.Scroll, street, drawVisible);
  // When a street opens, it may use `callLater` to scroll to a building. The second `callLater` waits for that.
  timer.callLater(street, () => timer.callLater(street, drawVisible));
}

function draw(node: Node, waiting: Set<Node>) {
  node.culled = false;
  waiting.delete(node);
}
