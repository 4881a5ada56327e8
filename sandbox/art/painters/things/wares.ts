/** Draws the goods that guilds earn in the guild war, such as salt and copper. */
import { leaf } from '../../brush/ornaments';
import { box, disc, down, fill, round, stroke, svg } from '../../brush/pen';
import { body, shine, type Thing, wood } from '../thingParts';

/**
 * `satisfies` checks the drawings against `Thing` but keeps their exact keys, so `words` below
 * can't name a drawing that doesn't exist.
 */
export const things = {
  /** Basket full of salt. */
  salt(pen) {
    // The heap and its grains come before the basket, whose rim at y = -2 hides the heap's flat
    // lower edge at y = 0.
    svg(pen, 'M-38 0C-30 -20 -16 -36 0 -38C16 -36 30 -20 38 0Z');
    body(pen, down(pen, -38, 2, ['#ffffff', '#eaf3f7', '#c3d6df']), '#8fa9b5', 2);
    for (const [x, y] of [
      [-14, -14],
      [4, -24],
      [16, -10],
      [-2, -8],
    ]) {
      box(pen, x, y, 5, 5, 1);
      fill(pen, '#ffffff');
      stroke(pen, '#b7ccd6', 1);
    }
    svg(pen, 'M-42 -2L42 -2L32 36C14 41 -14 41 -32 36Z');
    body(pen, down(pen, -2, 38, [wood.light, wood.base]), wood.deep, 2.2);
    svg(pen, 'M-39 10L39 10M-36 22L36 22M-22 -2L-17 38M0 -2L0 40M22 -2L17 38');
    stroke(pen, '#4d2a1988', 2);
    shine(pen, 18, -30, 8);
  },

  /** Three bars of copper. */
  copperBar(pen) {
    for (const [x, y] of [
      [-23, 22],
      [23, 22],
      [0, -6],
    ]) {
      // Front of a bar. The two lower bars span x = -47 to 1 and -1 to 47, so they overlap by 2.
      // The upper bar must come last: its lower edge is at y = 8, over the top faces of the lower
      // ones (y = 3 to 12).
      svg(pen, `M${x - 24} ${y + 14}L${x - 17} ${y - 10}L${x + 17} ${y - 10}L${x + 24} ${y + 14}Z`);
      body(pen, down(pen, y - 10, y + 14, ['#e58b5c', '#b9522e']), '#6b2413', 2.2);
      svg(pen, `M${x - 17} ${y - 10}L${x - 11} ${y - 19}L${x + 11} ${y - 19}L${x + 17} ${y - 10}Z`);
      body(pen, '#f7b98f', '#6b2413', 2.2);
    }
    shine(pen, 12, -32, 8);
  },

  logs(pen) {
    for (const [x, y] of [
      [-21, 20],
      [21, 20],
      [0, -14],
    ]) {
      // Side of a log, which runs back to the upper right. The round end follows and hides the
      // side's straight left edge.
      svg(
        pen,
        `M${x} ${y - 20}L${x + 16} ${y - 30}C${x + 34} ${y - 26} ${x + 34} ${y + 2} ${x + 16} ${y + 10}L${x} ${y + 20}Z`,
      );
      body(pen, down(pen, y - 30, y + 20, [wood.light, wood.base]), wood.deep, 2);
      disc(pen, x, y, 20);
      body(pen, round(pen, x, y, 20, ['#f6dcae', '#e0b478']), wood.deep, 2.2);
      for (const ring of [13, 7]) {
        disc(pen, x, y, ring);
        stroke(pen, '#a9743f', 1.6);
      }
    }
    leaf(pen, 22, -34, 18, -0.6, '#5f8f4a');
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  salt: /盐/,
  copperBar: /铜锭/,
  logs: /杉木|木料/,
};
