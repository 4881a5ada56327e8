/** Draws ingredients for meals. */
import { leaf } from '../../brush/ornaments';
import { gold } from '../../brush/palette';
import { across, around, aside, disc, down, fill, round, stroke, svg } from '../../brush/pen';
import { body, lit, type Thing } from '../thingParts';

/**
 * Paints vegetables, a fish, mushrooms and a bowl of spice in fixed colours; none of the methods
 * takes a dye. Small tables of numbers drive the repeated parts, and where these overlap, the
 * order of the rows decides which one ends up in front. Attached parts such as leaves, fins and
 * stems are painted early so that the larger shape hides where they join.
 */
export const things = {
  greens(pen) {
    // Outer leaves come first, and the longest one, pointing straight up at -1.57, comes last and
    // lies in front. `as const` keeps the rows as tuples; otherwise `length` would be typed as a
    // string or a number and the multiplication below would not compile.
    for (const [turn, length, color] of [
      [-2.35, 44, '#3c7a3f'],
      [-0.8, 44, '#3c7a3f'],
      [-1.95, 50, '#5a9c4a'],
      [-1.2, 50, '#5a9c4a'],
      [-1.57, 54, '#86c05e'],
    ] as const) {
      leaf(pen, 0, 14, length, turn, color);
      aside(pen, () => {
        pen.translate(0, 14);
        pen.rotate(turn);
        // Starts the rib 8 units from the leaf's base and ends it at 80% of the length, so a leaf
        // of 44 has a rib up to 35.2.
        svg(pen, `M8 0L${length * 0.8} 0`);
        stroke(pen, '#e4f2c0', 2.4);
      });
    }
    svg(pen, 'M-17 4C-20 22 -13 36 0 38C13 36 20 22 17 4C10 12 5 0 0 10C-5 0 -10 12 -17 4Z');
    body(pen, across(pen, -18, 18, ['#ffffff', '#f4f9e4', '#cfe2a8']), '#6f8f4a');
    svg(pen, 'M-19 18C-7 24 7 24 19 18');
    stroke(pen, '#d8402c', 4.5);
  },

  fish(pen) {
    aside(pen, () => {
      pen.rotate(-0.45);
      svg(pen, 'M24 0C34 -8 40 -18 46 -20C42 -8 42 8 46 20C40 18 34 8 24 0Z');
      body(pen, '#e8694a');
      svg(pen, 'M-8 -18C2 -32 16 -26 20 -12Z');
      body(pen, '#e8694a');
      svg(pen, 'M-44 2C-34 -24 8 -28 30 0C8 28 -34 26 -44 2Z');
      body(pen, down(pen, -22, 22, ['#5f93a8', '#a9d0d6', '#f6fbf4']), '#2f5666', 2);
      svg(pen, 'M-22 -15C-14 -6 -14 8 -22 16');
      stroke(pen, '#2f5666', 2.2);
      for (const [x, y] of [
        [-6, -6],
        [6, -6],
        [0, 3],
        [12, 2],
        [-8, 10],
        [5, 11],
      ]) {
        // Row [-6, -6] gives an arc from (-6, -10) to (-6, -2) that bulges right to x = -1.5, away
        // from the head.
        svg(pen, `M${x} ${y - 4}C${x + 6} ${y - 3} ${x + 6} ${y + 3} ${x} ${y + 4}`);
        stroke(pen, '#2f566699', 1.8);
      }
      disc(pen, -31, -4, 4.4);
      fill(pen, '#ffffff');
      disc(pen, -31.6, -4, 2.4);
      fill(pen, '#1f2a30');
    });
  },

  mushrooms(pen) {
    for (const [x, y, size] of [
      [-18, 8, 0.82],
      [20, 12, 0.7],
      [2, 0, 1.1],
    ])
      aside(pen, () => {
        // Moving before scaling keeps x and y at full size; the other way round, the first
        // mushroom would sit near (-14.8, 6.6) instead of (-18, 8).
        pen.translate(x, y);
        pen.scale(size, size);
        svg(pen, 'M-8 -4C-7 12 -12 26 -9 32L9 32C12 26 7 12 8 -4Z');
        body(pen, across(pen, -10, 10, ['#fff8e6', '#e7cfa4']), '#7d5a33');
        svg(pen, 'M-30 0C-30 -24 -14 -36 0 -36C14 -36 30 -24 30 0C16 7 -16 7 -30 0Z');
        body(pen, round(pen, -8, -24, 44, ['#e0a368', '#a5612f', '#6a3616']), '#4a2410', 2);
        for (const [dx, dy, spot] of [
          [-13, -17, 5],
          [6, -24, 4],
          [15, -9, 4.6],
        ]) {
          disc(pen, dx, dy, spot, spot * 0.8);
          fill(pen, '#ffe9c4');
        }
      });
  },

  spice(pen) {
    svg(pen, 'M-32 -2C-22 -30 -8 -36 0 -36C8 -36 22 -30 32 -2Z');
    body(pen, down(pen, -36, 0, ['#ffb14a', '#d9572a', '#a62f1c']), '#7a1f12', 2);
    around(pen, 4, -18, 8, () => {
      svg(pen, 'M0 0C-4 -5 -3 -12 0 -15C3 -12 4 -5 0 0Z');
      body(pen, '#8a4b22', '#4a2410', 1);
    });
    disc(pen, 0, -2, 38, 8);
    body(pen, gold.base, gold.deep);
    svg(pen, 'M-38 -1C-34 24 -18 34 0 34C18 34 34 24 38 -1C20 8 -20 8 -38 -1Z');
    body(pen, lit(pen, { deep: '#1f5a66', base: '#3f97a0', light: '#b9ecea' }, 42));
    svg(pen, 'M-31 16C-12 26 12 26 31 16');
    stroke(pen, gold.light, 3);
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  greens: /鲜蔬/,
  fish: /河鲜/,
  mushrooms: /山珍/,
  spice: /香料/,
};
