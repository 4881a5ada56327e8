/** Finds controls on the top screen, for tests in Node and in a browser. */
import { List, type Node, stage } from '../engine';
import { ViewMgr } from '../mg/view/common/ViewMgr';

/** Says in which list entry a control is, because each entry has controls with the same names. */
export interface Place {
  /** Number of the list entry. The first one is 0. */
  row?: number;
  /** Name of the list in the layout. If it is missing, all visible lists are searched. */
  list?: string;
}

/**
 * Returns a control of the top screen by its name in the layout, if possible a visible one. If no screen is open,
 * searches the whole stage.
 */
export function findControl(name: string, { row, list }: Place = {}): Node | null {
  const top = topNode();
  if (!top) return null;
  if (row === undefined) return findWithin(top, name);
  const named = list ? findWithin(top, list) : null;
  const lists = named ? [named] : [...within(top)].filter((node) => node instanceof List && isShown(node));
  const found = lists.map((node) => {
    const cell = rowOf(node, row);
    return cell && findWithin(cell, name);
  });
  return firstShown(found);
}

/** Returns the cell that shows a list entry. If the entry is out of sight, scrolls to it. */
export function rowOf(list: Node, row: number): Node | null {
  if (!(list instanceof List) || !(row in list.array)) return null;
  if (!isInSight(list, list.getCell(row))) list.scrollTo(row);
  return list.getCell(row);
}

/** Returns the text of a text field or button. In buttons, `text` is a node, and `label` contains the text. */
export function textOf(node: Node): string {
  const { text, label } = node as Node & { text?: unknown; label?: unknown };
  return [text, label].find((value) => typeof value === 'string') ?? '';
}

export function isShown(node: Node) {
  for (let at: Node | null = node; at; at = at.parent as Node | null) if (!at.visible || !at.alpha) return false;
  return true;
}

/** Returns true if a control or a part of it has a badge. */
export function showsBadge(node: Node) {
  return [...within(node)].some((part) => part.name === 'badge' && isShown(part));
}

/** Returns the node that contains the top screen. */
function topNode(): Node | null {
  // The menu of the main city isn't a screen, but it covers all screens and gets all taps.
  const last = stage.children.at(-1);
  if (last?.$varName === 'MainCityFunctionBtns') return last;
  const top = ViewMgr.it.getTop();
  if (!top) return stage;
  const view = top.getViewComponent();
  return view && !view.destroyed ? view : null;
}

function findWithin(node: Node, name: string): Node | null {
  const part = (node as Node & Record<string, unknown>)[name];
  const own = part instanceof Object && 'toGlobal' in part ? [part as Node] : [];
  const named = [...within(node)].filter((child) => child.name === name || child.$varName === name);
  return firstShown([...own, ...named]);
}

function firstShown(nodes: (Node | null)[]) {
  const found = nodes.filter((node) => node && !node.destroyed);
  return found.find((node) => isShown(node!)) ?? found[0] ?? null;
}

/** Returns all nodes inside a node, at any depth. */
export function* within(node: Node): Generator<Node> {
  for (const child of node.children ?? []) {
    yield child;
    yield* within(child);
  }
}

function isInSight(list: List, cell: Node | null) {
  if (!cell) return false;
  const from = list.toLocal({ x: 0, y: 0 }, cell);
  return from.x >= 0 && from.y >= 0 && from.x + cell.width <= list.width && from.y + cell.height <= list.height;
}
