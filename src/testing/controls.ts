/** Finds what the top screen shows, for tests in this process and in a real page. */
import { List, type Node, stage } from '../engine';
import { ViewMgr } from '../mg/view/common/ViewMgr';

/** Where a control stands among equal ones: in a row, counted from 0, of the list in sight that has it, or of a named one. */
export interface Place {
  row?: number;
  list?: string;
}

/** A control of the top screen by its layout name, one in sight before a hidden one; before the first screen, what stands on the stage. */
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

/** The cell of a list's row, scrolled to where it lies out of sight. */
export function rowOf(list: Node, row: number): Node | null {
  if (!(list instanceof List) || !(row in list.array)) return null;
  if (!isInSight(list, list.getCell(row))) list.scrollTo(row);
  return list.getCell(row);
}

/** Buttons keep the label's node as their text. */
export function textOf(node: Node): string {
  const { text, label } = node as Node & { text?: unknown; label?: unknown };
  return [text, label].find((value) => typeof value === 'string') ?? '';
}

export function isShown(node: Node) {
  for (let at: Node | null = node; at; at = at.parent as Node | null) if (!at.visible || !at.alpha) return false;
  return true;
}

/** Whether a badge shows on a control or on a part of it. */
export function showsBadge(node: Node) {
  return [...within(node)].some((part) => part.name === 'badge' && isShown(part));
}

function topNode(): Node | null {
  // The city's menu lies over everything, and takes each tap.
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
