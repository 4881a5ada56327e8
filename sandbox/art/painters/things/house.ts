/** Draws lanterns, incense burners and vases. */
import { blossom, leaf, ruyi, tassel } from '../../brush/ornaments';
import { gold, lacquer } from '../../brush/palette';
import { across, bothSides, box, curve, disc, down, faded, fill, round, stroke, svg } from '../../brush/pen';
import { body, type Thing } from '../thingParts';

/**
 * Paints a lantern, an incense burner and a vase as stacks of overlapping shapes, from back to
 * front. Parts that join, such as caps and handles, reach slightly into their neighbour so that no
 * gap shows. The lantern has fixed colours, while the other two let `dye` decide part of their
 * decoration.
 */
export const things = {
  lantern(pen) {
    svg(pen, 'M0 -44L0 -34');
    stroke(pen, gold.deep, 2.6);
    disc(pen, 0, -3, 36, 29);
    body(pen, round(pen, -6, -4, 40, ['#ffe9a8', '#fb9246', '#c93a24']));
    // The ribs keep the outline's half height of 29 and narrow its half width of 36 to 25 and 12,
    // so they meet at the top and bottom like lines on a globe.
    for (const part of [12, 25]) {
      disc(pen, 0, -3, part, 29);
      stroke(pen, '#8a1d1355', 1.6);
    }
    for (const y of [-36, 23]) {
      box(pen, -15, y, 30, 8, 2);
      body(pen, gold.base, gold.deep, 1.4);
    }
    tassel(pen, 0, 30, 16, lacquer.bright);
  },

  incense(pen, dye) {
    // The smoke starts at -20, just inside the lid, whose top is at -21 and which is painted
    // later.
    curve(pen, [
      [0, -20],
      [7, -28],
      [-5, -35],
      [3, -44],
    ]);
    stroke(pen, '#ffffffaa', 3.4);
    bothSides(pen, 0, () => {
      svg(pen, 'M-20 26L-25 40L-15 40L-11 28Z');
      body(pen, '#8d6a2e');
      svg(pen, 'M-30 -2C-42 -10 -42 -22 -31 -22');
      stroke(pen, '#7a5720', 5);
    });
    svg(pen, 'M-34 -4C-32 24 -18 32 0 32C18 32 32 24 34 -4Z');
    body(pen, down(pen, -4, 32, ['#f0d28a', '#b98a3c', '#7a5720']));
    svg(pen, 'M-32 -6C-26 -26 26 -26 32 -6Z');
    body(pen, down(pen, -22, -6, ['#f8e3a8', '#b98a3c']));
    ruyi(pen, 0, 11, 22);
    fill(pen, faded(dye.base, 0.85));
  },

  vase(pen, dye) {
    svg(
      pen,
      'M-12 -42L12 -42C8 -30 8 -24 11 -20C30 -8 30 16 14 40L-14 40C-30 16 -30 -8 -11 -20C-8 -24 -8 -30 -12 -42Z',
    );
    body(pen, across(pen, -28, 28, ['#ffffff', '#f3f6f7', '#aebfcb']), '#41566b', 2);
    // Compares colour strings, so red decoration appears for exactly `lacquer.bright`; a dye with
    // another base, even a similar red, gets the fixed blue.
    const blue = dye.base === lacquer.bright ? lacquer.bright : '#31608f';
    for (const y of [-30, -20, 32]) {
      svg(pen, `M${y < -25 ? -9 : -13} ${y}L${y < -25 ? 9 : 13} ${y}`);
      stroke(pen, blue, 2.4);
    }
    blossom(pen, -2, 6, 14, blue, '#ffffff');
    leaf(pen, 8, 14, 12, 0.7, blue);
    leaf(pen, -12, 14, 10, 2.5, blue);
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  lantern: /灯/,
  incense: /香|炉/,
  vase: /瓶|瓷|陶/,
};
