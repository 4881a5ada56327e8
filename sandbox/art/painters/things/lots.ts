/** Draws the tickets with which players can win furniture. Each furniture set has its own ticket. */
import { ruyi, tassel } from '../../brush/ornaments';
import { type Dye, gold } from '../../brush/palette';
import { aside, disc, fill, type Pen, plaque, stroke } from '../../brush/pen';
import { body, lit, star, type Thing } from '../thingParts';

const night: Dye = { deep: '#27325c', base: '#4f629c', light: '#a9bce6' };
const plum: Dye = { deep: '#5b2448', base: '#a2467a', light: '#eab0cf' };
const gilt: Dye = { deep: '#a8661c', base: '#f0bd4e', light: '#fff3c4' };

const slip =
  (dye: Dye, mark: (pen: Pen) => void): Thing =>
  (pen) =>
    aside(pen, () => {
      pen.rotate(0.16);
      tassel(pen, 0, 24, 24, '#c8402b');
      plaque(pen, -21, -46, 42, 72, 7);
      body(pen, lit(pen, dye, 48), gold.deep, 4.4);
      plaque(pen, -16, -41, 32, 62, 6);
      stroke(pen, gold.light, 2);
      mark(pen);
    });

export const things = {
  moonLot: slip(night, (pen) => {
    disc(pen, 0, -12, 12);
    fill(pen, '#fff4c8');
    disc(pen, 5, -15, 9.5);
    fill(pen, night.base);
    star(pen, 7, -14, 4, gilt);
    ruyi(pen, 0, 10, 17);
    fill(pen, '#dfe8f7');
  }),

  cloudLot: slip(plum, (pen) => {
    ruyi(pen, 0, -14, 26);
    fill(pen, gold.light);
    ruyi(pen, 0, 8, 18);
    fill(pen, gold.base);
  }),
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = { moonLot: /望月签/, cloudLot: /云锦签/ };
