/**
 * Builds the layouts of frequent screens while the browser is idle, because this takes a cheap phone up to a tenth of a
 * second after the tap that opens the screen.
 */
import { device, type Node } from '../../../engine';

type Layout<View extends Node = Node> = new () => View;

/** Layouts that no screen has used yet. */
const built = new Map<Layout, Node>();
let waiting: Layout[] = [];

/** Builds these layouts one after another, each when the browser is idle. */
export function buildAhead(layouts: readonly Layout[]) {
  if (!device.whenIdle) return;
  waiting.push(...layouts);
  device.whenIdle(buildNext);
}

function buildNext() {
  const layout = waiting.shift();
  if (!layout) return;
  if (!built.has(layout)) built.set(layout, new layout());
  device.whenIdle?.(buildNext);
}

/** Returns the view that was built ahead, or builds it now. */
export function viewOf<View extends Node>(layout: Layout<View>): View {
  const view = built.get(layout) as View | undefined;
  built.delete(layout);
  waiting = waiting.filter((other) => other !== layout);
  return view ?? new layout();
}

/** Removes unused views. Call this at the logout, because they may contain data of the player. */
export function dropAhead() {
  waiting = [];
  for (const view of built.values()) view.destroy();
  built.clear();
}
