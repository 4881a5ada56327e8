/** Draws products that players develop and sell in the product development feature. */
import { blossom, leaf } from '../../brush/ornaments';
import { gold } from '../../brush/palette';
import { aside, box, disc, down, faded, fill, round, stroke, svg } from '../../brush/pen';
import { body, shine, type Thing } from '../thingParts';

export const things = {
  /** Bar of soap with a flower on it, and bubbles. */
  soap(pen, dye) {
    aside(pen, () => {
      pen.rotate(-0.14);
      box(pen, -36, -12, 72, 42, 14);
      body(pen, down(pen, -12, 30, [dye.light, dye.base]), dye.deep, 2.2);
      box(pen, -36, -18, 72, 38, 14);
      body(pen, down(pen, -18, 20, ['#ffffff', dye.light]), dye.deep, 2);
      blossom(pen, 0, 1, 14, faded(dye.base, 0.8), gold.light);
    });
    for (const [x, y, size] of [
      [-30, -30, 9],
      [-12, -37, 6],
      [26, -32, 11],
      [38, -16, 6],
    ]) {
      disc(pen, x, y, size);
      fill(pen, round(pen, x - size / 3, y - size / 3, size * 1.3, ['#ffffff', '#e6f6ffaa', '#a9d3ee66']));
      stroke(pen, '#7fb2d3', 1.2);
    }
  },

  /** Drop of amber with leaves inside, on a red cord. */
  amber(pen) {
    svg(pen, 'M0 -44C-10 -36 -8 -28 0 -24C8 -28 10 -36 0 -44Z');
    stroke(pen, '#b02c1d', 3.4);
    svg(pen, 'M0 -24C18 -8 30 6 26 22C22 40 -22 40 -26 22C-30 6 -18 -8 0 -24Z');
    body(pen, round(pen, -8, 4, 40, ['#fff2b8', '#f6b23c', '#b85c10']), '#7a3a0a', 2.2);
    leaf(pen, -8, 24, 24, -0.9, '#8a4a12');
    leaf(pen, 2, 20, 13, 0.2, '#a05a1a');
    svg(pen, 'M-14 2C-12 -6 -6 -11 -1 -14');
    stroke(pen, '#fffbe6', 3);
    shine(pen, 20, -10, 9);
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  soap: /胰子|香皂/,
  amber: /琥珀/,
};
