/**
 * Builds the layouts of frequent screens while the browser is idle, because this takes a cheap phone up to a tenth of a
 * second after the tap that opens the screen.
 */
import { device, loader, type Node, timer } from '../../../engine';

type Layout<View extends Node = Node> = new () => View;

/** Milliseconds until the next attempt while files are loading. */
const PAUSE = 250;

/** Layouts that no screen has used yet. */
const built = new Map<Layout, Node>();
let waiting: Layout[] = [];

/** Builds these layouts one after another, each when the browser is idle and no files are loading. */
export function buildAhead(layouts: readonly Layout[]) {
  if (!device.whenIdle) return;
  waiting.push(...layouts);
  buildSoon();
}

const buildSoon = () => device.whenIdle?.(buildNext);

function buildNext() {
  // A new layout requests its pictures. On a slow connection, they would delay those that the player is waiting for.
  if (waiting.length && loader.busy) return timer.once(PAUSE, buildAhead, buildSoon);
  const layout = waiting.shift();
  if (!layout) return;
  if (!built.has(layout)) built.set(layout, new layout());
  buildSoon();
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
