/** Finds what the top screen shows, for tests in this process and in a real page. */
import { type Node, stage } from '../engine';
import { ViewMgr } from '../mg/view/common/ViewMgr';

/** A control of the top screen by its layout name, in cells of lists too; before the first screen, what stands on the stage. */
export function findControl(name: string): Node | null {
  const top = ViewMgr.it.getTop();
  if (!top) return stage.findByName(name);
  const view = top.getViewComponent() as (Node & Record<string, unknown>) | null | undefined;
  if (!view || view.destroyed) return null;
  const part = view[name];
  return part instanceof Object && 'toGlobal' in part ? (part as Node) : view.findByName(name);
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
