/** Painter for young trees with a cloth around their roots. `count` is the number of pairs of leaves. */
import { leaf } from '../../brush/ornaments';
import type { Dye } from '../../brush/palette';
import { down, fill, type Painter, stroke, svg } from '../../brush/pen';
import { body } from '../../painters/thingParts';

/**
 * Returns a painter that keeps the colours and the number of leaf pairs. Its space is 100 units
 * wide and high, with the origin in the middle.
 */
export const sapling =
  ({ light, base, deep }: Dye, count: number): Painter =>
  (pen, { width, height }) => {
    pen.translate(width / 2, height / 2);
    pen.scale(width / 100, height / 100);
    svg(pen, 'M0 20C-3 0 3 -16 0 -32');
    stroke(pen, '#7a5234', 6);
    for (let pair = 0; pair < count; pair++) {
      // Pairs go down the trunk in steps of 13 and get shorter: with four pairs, y is -30, -17, -4
      // and 9, and the lengths are 30, 28, 26 and 24.
      const y = -30 + pair * 13;
      leaf(pen, 0, y, 30 - pair * 2, -0.7, pair % 2 ? base : light);
      // The angle 3.84 is pi + 0.7, which mirrors the leaf at -0.7.
      leaf(pen, 0, y, 30 - pair * 2, 3.84, pair % 2 ? light : base);
    }
    leaf(pen, 0, -30, 22, -Math.PI / 2, light);
    svg(pen, 'M-25 18C-30 44 -14 46 0 46C14 46 30 44 25 18C10 24 -10 24 -25 18Z');
    body(pen, down(pen, 18, 46, ['#e8cf9f', '#c39a62']), '#7a5230', 2.4);
    svg(pen, 'M-26 20C-10 28 10 28 26 20');
    stroke(pen, deep, 5);
    svg(pen, 'M-4 26L-12 36M4 26L12 36');
    stroke(pen, deep, 4);
    fill(pen, '#00000000');
  };
