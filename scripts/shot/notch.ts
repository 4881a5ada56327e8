/** Finds controls and texts under a phone's notch. The home bar needs no check, because pages end above it. */
import { Label } from '../../src/engine';
import { ScreenAdapter } from '../../src/framework/ScreenAdapter';
import type { Fault } from './judge';
import { isControl } from './reach';
import { type Area, areaOf, type Seen } from './sight';

/** Number of layout pixels by which the notch may cover a text line. The letters begin a little lower. */
const HARMLESS = 6;

export function underNotch(seen: Seen[]): Fault[] {
  const { headH } = ScreenAdapter;
  return seen.flatMap(({ node, window, scrolled }) => {
    // Ignores nodes that the player can scroll away from the notch.
    if (scrolled?.y) return [];
    const isCovered = ({ top }: Area) => Math.max(top, window.top) + HARMLESS < headH;
    if (node instanceof Label) {
      const line = node.lineAreas.find(({ words, ...box }) => words.trim() && isCovered(areaOf(node, box)));
      return line ? [{ node, says: `"${line.words.slice(0, 20)}" lies under the notch` }] : [];
    }
    const { top, bottom } = areaOf(node);
    return isControl(node) && (top + bottom) / 2 < headH ? [{ node, says: 'lies under the notch' }] : [];
  });
}
