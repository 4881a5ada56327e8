/** Draws presents and lucky charms, and containers for money and other items. */
import { cloud, ruyi, tassel } from '../../brush/ornaments';
import { gold, ink, lacquer } from '../../brush/palette';
import { across, aside, bothSides, box, disc, down, faded, fill, stroke, svg } from '../../brush/pen';
import { body, coin, goldDye, lit, type Thing } from '../thingParts';

/**
 * Paints seven small pictures on a canvas pen, one method per item, around an origin near the
 * middle of the picture, with y growing downwards. A step first traces a path with calls such as
 * `box`, `disc` or `svg`, and `body`, `fill` or `stroke` then paints that path, so the calls have
 * to stay in this order. Later shapes cover earlier ones, which hides seams and joints. `words`
 * takes its keys from `things`, so a pattern for a drawing that does not exist fails to compile.
 */
export const things = {
  gift(pen, dye) {
    box(pen, -32, -6, 64, 44, 4);
    body(pen, down(pen, -6, 38, [dye.base, dye.deep]));
    // The lid reaches from -20 to -2 and the box starts at -6, so the lid overlaps it by 4 units
    // and has to come second.
    box(pen, -37, -20, 74, 18, 4);
    body(pen, down(pen, -20, -2, [dye.light, dye.base]));
    box(pen, -7, -20, 14, 58, 1);
    body(pen, down(pen, -20, 38, [gold.pale, gold.base]), gold.deep, 1.2);
    bothSides(pen, 0, () => {
      svg(pen, 'M0 -21C-10 -44 -36 -42 -30 -28C-27 -20 -10 -19 0 -21Z');
      body(pen, down(pen, -42, -19, [gold.pale, gold.base]), gold.deep, 1.6);
    });
    disc(pen, 0, -22, 7);
    body(pen, gold.light, gold.deep, 1.6);
  },

  redPacket(pen) {
    aside(pen, () => {
      pen.rotate(0.12);
      box(pen, -29, -40, 58, 80, 5);
      body(pen, down(pen, -40, 40, [lacquer.light, '#cf3a26', lacquer.base]), lacquer.deep, 2);
      svg(pen, 'M-29 -20C-14 -2 14 -2 29 -20');
      stroke(pen, gold.base, 2.4);
      // The flap's curve sinks from -20 at the edges to -6.5 in the middle, so the coin around -5
      // covers its lowest point.
      coin(pen, 0, -5, 13);
      cloud(pen, -3, 30, 34, faded(gold.light, 0.8));
    });
  },

  chest(pen) {
    svg(pen, 'M-38 -6C-38 -38 38 -38 38 -6Z');
    body(pen, down(pen, -32, -6, ['#d9824c', lacquer.bright, lacquer.base]));
    box(pen, -38, -6, 76, 40, 3);
    body(pen, down(pen, -6, 34, [lacquer.bright, lacquer.dark]));
    for (const x of [-29, 22]) {
      box(pen, x, -27, 7, 60, 1);
      body(pen, gold.base, gold.deep, 1.2);
    }
    box(pen, -38, -9, 76, 7, 1);
    body(pen, gold.light, gold.deep, 1.2);
    disc(pen, 0, 0, 10);
    body(pen, lit(pen, goldDye, 10), gold.deep, 1.6);
    svg(pen, 'M0 -3L0 5');
    stroke(pen, ink.deep, 3.4);
  },

  pouch(pen, dye) {
    svg(pen, 'M-14 -20C-44 0 -40 40 0 40C40 40 44 0 14 -20Z');
    body(pen, lit(pen, dye, 42));
    svg(pen, 'M-14 -20C-26 -34 -14 -38 -6 -32C-2 -40 2 -40 6 -32C14 -38 26 -34 14 -20Z');
    body(pen, down(pen, -38, -20, [dye.light, dye.base]));
    svg(pen, 'M-16 -20C-6 -15 6 -15 16 -20');
    stroke(pen, gold.light, 4.4);
    coin(pen, 0, 13, 14);
  },

  key(pen) {
    aside(pen, () => {
      pen.rotate(0.7);
      box(pen, -4, -12, 8, 52, 2);
      body(pen, across(pen, -4, 4, [gold.pale, gold.dark]), gold.deep);
      for (const y of [22, 32]) {
        box(pen, 3, y, 13, 6, 1);
        body(pen, gold.base, gold.deep, 1.4);
      }
      ruyi(pen, 0, -25, 38);
      body(pen, lit(pen, goldDye, 26), gold.deep);
      disc(pen, 0, -26, 6);
      body(pen, lacquer.bright, gold.deep, 1.4);
    });
  },

  knot(pen) {
    aside(pen, () => {
      // Moving before turning puts the lattice's centre at (0, -8), where the gold disc is drawn
      // later without the rotation. In the other order the centre would land near (5.7, -5.7).
      pen.translate(0, -8);
      pen.rotate(Math.PI / 4);
      for (const step of [-14, -5, 4, 13]) {
        box(pen, step - 2, -22, 6, 44, 3);
        body(pen, lacquer.bright, lacquer.deep, 1);
      }
      for (const step of [-14, -5, 4, 13]) {
        box(pen, -22, step - 2, 44, 6, 3);
        body(pen, lacquer.light, lacquer.deep, 1);
      }
    });
    svg(pen, 'M0 -38L0 -44');
    stroke(pen, lacquer.bright, 3);
    disc(pen, 0, -8, 5.4);
    body(pen, gold.light, gold.deep, 1.4);
    tassel(pen, -6, 18, 25, lacquer.bright);
    tassel(pen, 6, 18, 25, lacquer.bright);
  },

  firecracker(pen) {
    svg(pen, 'M0 -44L0 40');
    stroke(pen, ink.base, 2);
    // y takes the values -30, -16, -2, 12 and 26, which gives five pairs.
    for (let y = -30; y < 34; y += 14) {
      for (const side of [-1, 1]) {
        aside(pen, () => {
          pen.translate(side * 3, y);
          // The sign of `side` lifts both outer ends: a tube 24 long turned by 0.5 rises about
          // 11.5 units at its tip, left and right alike.
          pen.rotate(side * -0.5);
          box(pen, side > 0 ? 0 : -24, -5, 24, 10, 2);
          body(pen, down(pen, -5, 5, [lacquer.light, lacquer.bright, lacquer.base]), lacquer.deep, 1.2);
          box(pen, side > 0 ? 18 : -23, -5, 4, 10);
          fill(pen, gold.light);
        });
      }
    }
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  gift: /礼|盒/,
  redPacket: /红包|利是/,
  chest: /宝箱|箱|匣/,
  pouch: /钱袋|荷包|香囊|袋/,
  key: /钥/,
  knot: /结|穗/,
  firecracker: /爆竹|鞭炮|烟花/,
};
