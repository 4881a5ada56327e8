/** Finds the nodes of a screen that the player can see, and their positions in layout pixels. */
import { List, type Node, Panel } from '../../src/engine';
import { LayerMgr } from '../../src/mg/view/common/LayerMgr';

export interface Area {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export interface Seen {
  node: Node;
  /** Part of the page in which the node can be visible. Everything outside is hidden by masks. */
  window: Area;
  /** Outermost list or panel in which the node can be scrolled, and the directions in which it can be scrolled. */
  scrolled?: { by: Node; x: boolean; y: boolean };
}

/** Returns all visible nodes inside of `root`, and `root` itself, from back to front. */
export function allSeen(root: Node): Seen[] {
  const { width, height } = LayerMgr.it.container;
  const seen: Seen[] = [];
  const visit = (node: Node, around: Area, scrolled?: Seen['scrolled']) => {
    if (!node.visible || !node.alpha || !node.scaleX || !node.scaleY) return;
    const mask = node.mask as Node | undefined;
    const window = mask ? overlap(around, areaOf(mask)) : around;
    if (!window) return;
    seen.push({ node, window, scrolled });
    if (node.sortableChildren) node.sortChildren();
    const inside = scrolledIn(node, scrolled);
    // Nodes that are used as masks aren't visible themselves.
    for (const child of node.children) if (child.measurable) visit(child, window, inside);
  };
  visit(root, { left: 0, top: 0, right: width, bottom: height });
  return seen;
}

function scrolledIn(node: Node, scrolled: Seen['scrolled']) {
  const bars =
    node instanceof List ? [node.scrollBar] : node instanceof Panel ? [node.hScrollBar, node.vScrollBar] : [];
  const moving = bars.filter((bar) => bar.scrolls);
  if (!moving.length) return scrolled;
  const x = !!scrolled?.x || moving.some((bar) => !bar.isVertical);
  const y = !!scrolled?.y || moving.some((bar) => bar.isVertical);
  return { by: scrolled?.by ?? node, x, y };
}

/** Returns the area that a node covers on the page, or the area of a part of the node. */
export function areaOf(node: Node, { x, y, width, height } = { x: 0, y: 0, width: node.width, height: node.height }) {
  const from = LayerMgr.it.container.toLocal({ x, y }, node);
  const to = LayerMgr.it.container.toLocal({ x: x + width, y: y + height }, node);
  return {
    left: Math.min(from.x, to.x),
    top: Math.min(from.y, to.y),
    right: Math.max(from.x, to.x),
    bottom: Math.max(from.y, to.y),
  };
}

export function overlap(a: Area, b: Area): Area | undefined {
  const left = Math.max(a.left, b.left);
  const top = Math.max(a.top, b.top);
  const right = Math.min(a.right, b.right);
  const bottom = Math.min(a.bottom, b.bottom);
  return left < right && top < bottom ? { left, top, right, bottom } : undefined;
}

export const holds = ({ left, top, right, bottom }: Area, x: number, y: number) =>
  x >= left && x <= right && y >= top && y <= bottom;

export const widthOf = (area: Area) => area.right - area.left;
export const heightOf = (area: Area) => area.bottom - area.top;

/** Returns the layout names that lead to a node, such as "boxList.btnBuy". */
export function nameOf(node: Node, root: Node): string {
  const names: string[] = [];
  for (let at: Node | null = node; at && at !== root; at = at.parent) {
    const name = at.$varName || at.name;
    if (name) names.unshift(name);
  }
  return names.join('.') || (node as { skin?: string }).skin || node.constructor.name;
}
