/** Finds texts that players can't read completely, because the texts are cut off, covered or on top of each other. */
import { Image, Label, type Node, Shape, TextInput } from '../../src/engine';
import { ScreenAdapter } from '../../src/framework/ScreenAdapter';
import type { Fault } from './judge';
import { isOpaqueAt } from './opaque';
import { type Area, areaOf, heightOf, nameOf, overlap, type Seen, widthOf } from './sight';

/** One line of a text. */
interface Line {
  text: Label;
  words: string;
  area: Area;
  /** Part of the line that is on the page and isn't cut off by a mask. */
  shown: Area;
  seen: Seen;
  /** Position in the order of drawing. Nodes with a higher number are drawn over the line. */
  order: number;
}

/** Part of a line that may be hidden, from 0 to 1. Letters are smaller than their line, so they are still readable. */
const HARMLESS = 0.15;
/** Number of layout pixels by which text lines may overlap or be too long without being reported. */
const SMALL = 4;

export function badTexts(root: Node, seen: Seen[]): Fault[] {
  const lines = seen.flatMap(linesOf);
  const fault = ({ text, words }: Line, says: string) => ({ node: text, says: `"${words.slice(0, 20)}" ${says}` });
  return lines.flatMap((line, index) => {
    const faults: Fault[] = [];
    if (isCut(line)) faults.push(fault(line, 'is cut off'));
    const edge = edgeOver(line, seen);
    if (edge) faults.push(fault(line, `runs over the edge of ${nameOf(edge, root)}`));
    const hidden = coverage(seen.slice(line.order + 1).filter(staysOver(line)), line.shown);
    if (hidden > HARMLESS && hidden < 1 - HARMLESS) faults.push(fault(line, 'is half covered'));
    for (const other of lines.slice(index + 1)) {
      const both = other.text !== line.text && overlap(line.shown, other.shown);
      if (!both || widthOf(both) < SMALL || heightOf(both) < SMALL) continue;
      if (coverage(seen.slice(line.order + 1, other.order), both) < 0.5)
        faults.push(fault(other, `lies on ${nameOf(line.text, root)} "${line.words}"`));
    }
    return faults;
  });
}

function linesOf(seen: Seen, order: number): Line[] {
  const { node, window } = seen;
  // Ignores text fields, because their text scrolls while the player types.
  if (!(node instanceof Label) || node.parent instanceof TextInput) return [];
  const frame = node.overflow === 'hidden' ? (overlap(window, areaOf(node)) ?? window) : window;
  return node.lineAreas.flatMap(({ words, ...box }) => {
    const area = areaOf(node, box);
    const shown = words.trim() ? overlap(area, frame) : undefined;
    return shown ? [{ text: node, words, area, shown, seen, order }] : [];
  });
}

/**
 * Returns the picture behind a text line if the line extends beyond the picture's edge. Ignores pictures as wide as the
 * page, because they are only backgrounds.
 */
function edgeOver({ area, order, seen: { scrolled } }: Line, seen: Seen[]) {
  if (scrolled?.x) return undefined;
  const y = (area.top + area.bottom) / 2;
  const x = (area.left + area.right) / 2;
  const isUnder = (at: number) => (one: Seen) =>
    (one.node instanceof Image || one.node instanceof Shape) && !!one.node.renderPipeId && isOpaqueAt(one, at, y);
  const ground = seen.slice(0, order).findLast(isUnder(x));
  if (!ground) return undefined;
  const { left, right } = areaOf(ground.node);
  if (right - left >= ScreenAdapter.designW || (ground.scrolled && !scrolled)) return undefined;
  return area.left < left - SMALL || area.right > right + SMALL ? ground.node : undefined;
}

/** Returns true if a part of the line is cut off, and the player can't scroll to it. */
function isCut({ area, shown, seen: { scrolled } }: Line) {
  const isNarrower = widthOf(area) - widthOf(shown) > SMALL;
  const isLower = heightOf(area) - heightOf(shown) > heightOf(area) * HARMLESS;
  return (isNarrower && !scrolled?.x) || (isLower && !scrolled?.y);
}

/**
 * Returns a filter for nodes that cover a text line permanently. If the player can scroll the line, nodes outside its
 * list don't count.
 */
const staysOver =
  ({ seen: { scrolled } }: Line) =>
  ({ node }: Seen) =>
    !scrolled || node.isWithin(scrolled.by);

/** Returns how much of an area is covered by pictures, from 0 to 1. */
function coverage(above: Seen[], shown: Area) {
  const covers = above.filter(
    ({ node, window }) =>
      (node instanceof Image || node instanceof Shape) &&
      !!node.renderPipeId &&
      !!overlap(window, shown) &&
      !!overlap(areaOf(node), shown),
  );
  if (!covers.length) return 0;
  const columns = Math.ceil(widthOf(shown) / 8);
  const rows = 4;
  let hidden = 0;
  for (let i = 0; i < columns * rows; i++) {
    const x = shown.left + (((i % columns) + 0.5) * widthOf(shown)) / columns;
    const y = shown.top + ((Math.floor(i / columns) + 0.5) * heightOf(shown)) / rows;
    if (covers.some((cover) => isOpaqueAt(cover, x, y))) hidden++;
  }
  return hidden / (columns * rows);
}
