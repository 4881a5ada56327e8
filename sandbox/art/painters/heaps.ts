/**
 * Placeholder pictures for the top-up screen, drawn by code: diamonds or soul jade, in heaps that grow with the price.
 */
import { dyes, gold, lacquer } from '../brush/palette';
import { aside, box, disc, down, fill, type Job, type Painter, type Pen, round, stroke, svg } from '../brush/pen';
import { body, shine, type Thing, wood } from './thingParts';
import { things as gifts } from './things/gifts';
import { things as treasure } from './things/treasure';

type Place = readonly [x: number, y: number, size: number];

/** Returns a function that draws the same thing at several places. The places are in the order from back to front. */
const rows = (places: readonly Place[]) => (pen: Pen, one: Thing) => {
  for (const [x, y, size] of places)
    aside(pen, () => {
      pen.translate(x, y);
      pen.scale(size, size);
      one(pen, dyes[1]);
    });
};

function openChest(pen: Pen, one: Thing, isFull: boolean) {
  svg(pen, 'M-44 -8L-36 -34L36 -34L44 -8Z');
  body(pen, down(pen, -34, -8, [lacquer.base, lacquer.deep]), lacquer.deep, 2);
  svg(pen, 'M-36 -34L36 -34');
  stroke(pen, gold.light, 4);
  rows(
    isFull
      ? [
          [-18, -24, 0.38],
          [18, -24, 0.38],
          [0, -32, 0.42],
          [-28, -10, 0.36],
          [28, -10, 0.36],
          [-9, -12, 0.42],
          [11, -11, 0.42],
        ]
      : [
          [-24, -10, 0.34],
          [24, -10, 0.34],
          [0, -15, 0.4],
        ],
  )(pen, one);
  box(pen, -42, -6, 84, 42, 4);
  body(pen, down(pen, -6, 36, [lacquer.light, lacquer.bright, lacquer.dark]), lacquer.deep, 2);
  for (const x of [-34, 24]) {
    box(pen, x, -6, 10, 42, 1);
    body(pen, gold.base, gold.deep, 1.4);
  }
  disc(pen, 0, 10, 10);
  body(pen, gold.light, gold.deep, 2);
  disc(pen, 0, 10, 4);
  fill(pen, '#5d2f12');
}

/** Heaps of diamonds or soul jade, from the smallest to the largest. */
const heap: readonly ((pen: Pen, one: Thing) => void)[] = [
  rows([[0, 2, 0.72]]),
  rows([
    [0, -14, 0.5],
    [-20, 12, 0.52],
    [20, 12, 0.52],
  ]),
  (pen, one) => {
    rows([
      [-15, -26, 0.34],
      [15, -26, 0.34],
      [0, -32, 0.4],
    ])(pen, one);
    aside(pen, () => {
      pen.translate(0, 10);
      pen.scale(0.82, 0.82);
      gifts.pouch(pen, dyes[3]);
    });
    rows([
      [-32, 30, 0.3],
      [32, 30, 0.3],
    ])(pen, one);
  },
  (pen, one) => {
    disc(pen, 0, 26, 44, 13);
    body(pen, down(pen, 12, 40, [wood.light, wood.base, wood.deep]), wood.deep, 2);
    rows([
      [-12, -26, 0.36],
      [12, -26, 0.36],
      [-24, -6, 0.38],
      [24, -6, 0.38],
      [0, -8, 0.4],
      [-32, 15, 0.38],
      [32, 15, 0.38],
      [-11, 17, 0.42],
      [12, 17, 0.42],
    ])(pen, one);
  },
  (pen, one) => openChest(pen, one, false),
  (pen, one) => {
    openChest(pen, one, true);
    rows([
      [-40, 32, 0.34],
      [40, 32, 0.34],
      [-22, 38, 0.3],
      [22, 38, 0.3],
    ])(pen, one);
    shine(pen, -34, -34, 13);
    shine(pen, 36, -40, 10);
  },
];

/** Draws a heap. `look` says what it consists of and how large it is, such as "gem 4" or "jade 2". */
function riches(pen: Pen, { width, height, look }: Job) {
  const [kind, amount] = look.split(' ');
  pen.translate(width / 2, height / 2 + 2);
  pen.scale(width / 104, height / 104);
  disc(pen, 0, 42, 40, 6);
  fill(pen, round(pen, 0, 42, 40, ['#3a160c55', '#3a160c00']));
  (heap[Number(amount) - 1] ?? heap[0])(pen, kind === 'jade' ? treasure.jade : treasure.gem);
}

export const heaps: Record<string, Painter> = { riches };
