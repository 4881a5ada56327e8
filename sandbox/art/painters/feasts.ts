/** Placeholder pictures for guilds, drawn by code: the welcome feast, street advertising and donations. */
import { blossom, lantern } from '../brush/ornaments';
import { type Dye, gold, jade, lacquer } from '../brush/palette';
import {
  aside,
  bothSides,
  box,
  disc,
  down,
  fill,
  type Job,
  type Painter,
  type Pen,
  round,
  stroke,
  svg,
} from '../brush/pen';
import { figure } from './bearing';
import { lookOf } from './cast';
import { body, goldDye, lit, wood } from './thingParts';
import { things as flowers } from './things/flowers';
import { things as table } from './things/table';
import { things as trade } from './things/trade';

/**
 * `feastTable` takes these dishes by position: 0 and 1 for the first two plates, 2 and 3 for the
 * next two. Reordering them changes which food appears first as the table fills up.
 */
const foods: readonly Dye[] = [
  { deep: '#a3351f', base: '#e8694a', light: '#ffc2a0' },
  { deep: '#4f8552', base: '#8fbf6a', light: '#dff0b8' },
  { deep: '#b3701f', base: '#f2b64c', light: '#ffeab0' },
  { deep: '#8a5a3a', base: '#d9a978', light: '#fbe4c6' },
];

/**
 * The plate's middle is (x, y), and `size` scales the offsets of the heaps as well as the heaps
 * themselves, so the food stays on the plate. Later heaps cover earlier ones, so the order of the
 * offsets decides which heap lies in front.
 */
function dish(pen: Pen, x: number, y: number, size: number, food: Dye) {
  disc(pen, x, y, 30 * size, 12 * size);
  body(pen, down(pen, y - 12, y + 12, ['#ffffff', '#cfdde6']), '#6b8896', 1.8);
  for (const [dx, dy] of [
    [-11, -5],
    [9, -6],
    [-1, -11],
    [-3, -2],
    [12, -1],
  ]) {
    disc(pen, x + dx * size, y + dy * size, 9 * size, 7 * size);
    body(
      pen,
      round(pen, x + (dx - 3) * size, y + (dy - 3) * size, 11 * size, [food.light, food.base, food.deep]),
      food.deep,
      1.2,
    );
  }
}

/** Draws a long table. `look` says how much food is on it, from 0 to 3. */
function feastTable(pen: Pen, { width, height, look }: Job) {
  // Text that is not a number becomes NaN. The comparisons with `laid` below are then false, so
  // the table is drawn without food.
  const laid = Number(look);
  // The smaller ratio wins, so the table keeps its shape and fits both ways: 840 by 230 gives
  // min(2, 1) = 1. From here on, y = 0 is the floor and negative y goes up.
  const scale = Math.min(width / 420, height / 230);
  pen.translate(width / 2, height - 10 * scale);
  pen.scale(scale, scale);
  disc(pen, 0, 0, 196, 10);
  fill(pen, round(pen, 0, 0, 196, ['#2a120a55', '#2a120a00']));
  // The legs come before the cloth, which hides their upper parts. Each is 18 wide, so the left
  // one covers -176 to -158 and the right one 158 to 176, which is symmetrical.
  for (const x of [-176, 158]) {
    box(pen, x, -84, 18, 84, 4);
    body(pen, down(pen, -84, 0, [wood.base, wood.deep]), wood.deep, 2);
  }
  svg(pen, 'M-188 -104L188 -104L176 -26C120 -12 60 -36 0 -20C-60 -36 -120 -12 -176 -26Z');
  body(pen, down(pen, -104, -20, [lacquer.light, lacquer.bright, lacquer.dark]), lacquer.deep, 2.4);
  svg(pen, 'M-180 -50C-120 -34 -60 -58 0 -42C60 -58 120 -34 180 -50');
  stroke(pen, gold.light, 4);
  for (const x of [-120, 0, 120]) blossom(pen, x, -74, 15, gold.light, lacquer.bright);
  svg(pen, 'M-166 -150L166 -150L196 -102L-196 -102Z');
  body(pen, down(pen, -150, -102, ['#fff3d8', '#e3bd82']), wood.deep, 2.4);
  // The steps add up: a table with `look` 3 also gets everything from steps 1 and 2. Things drawn
  // later lie in front of the earlier ones.
  if (laid > 0) {
    dish(pen, -104, -124, 1, foods[0]);
    dish(pen, 96, -122, 1, foods[1]);
  }
  if (laid > 1) {
    dish(pen, -10, -116, 1.1, foods[2]);
    dish(pen, -60, -138, 0.8, foods[3]);
    aside(pen, () => {
      pen.translate(56, -158);
      pen.scale(0.6, 0.6);
      table.wine(pen, goldDye);
    });
  }
  if (laid > 2) {
    aside(pen, () => {
      pen.translate(-6, -166);
      pen.scale(0.8, 0.8);
      trade.steamer(pen);
    });
    for (const x of [-142, 142])
      aside(pen, () => {
        pen.translate(x, -164);
        pen.scale(0.62, 0.62);
        flowers.lotus(pen);
      });
  }
}

/** Draws the people who promote the guild in the street: one if `look` is "alone", two if it is "together". */
function criers(pen: Pen, { width, height, look }: Job) {
  const isAlone = look === 'alone';
  disc(pen, width / 2, height * 0.56, height * 0.46);
  fill(
    pen,
    round(
      pen,
      width / 2,
      height * 0.56,
      height * 0.46,
      isAlone ? ['#fff3d0', '#f6c98e88', '#f6c98e00'] : ['#ffe6e4', '#f29aa888', '#f29aa800'],
    ),
  );
  const people = isAlone
    ? [['crier', 0.5]]
    : [
        ['crier', 0.33],
        ['crier 2', 0.67],
      ];
  for (const [name, place] of people as [string, number][])
    aside(pen, () => {
      // Both scale factors come from the height, so a wide picture moves the people apart but does
      // not stretch them. The loop relies on `aside` to undo the move before the next person is
      // placed.
      pen.translate(width * place, height - 8);
      pen.scale(height / 1110, height / 1110);
      figure(pen, {
        ...lookOf(name, name === 'crier 2', 0.2),
        wears: name === 'crier 2' ? 'open' : 'waistcoat',
        arms: ['hip', 'up'],
        holds: 'horn',
      });
    });
  lantern(pen, width * 0.1, 4, height * 0.1);
  lantern(pen, width * 0.9, 4, height * 0.1);
}

/** Draws building material that players donate to their guild. `look` is a number from 1 (cheap) to 5 (expensive). */
function donation(pen: Pen, { width, height, look }: Job) {
  const grade = Number(look);
  const dyes: readonly Dye[] = [
    wood,
    jade,
    { deep: '#2d5684', base: '#6f9fcb', light: '#d2e5f3' },
    goldDye,
    { deep: lacquer.dark, base: lacquer.bright, light: lacquer.light },
  ];
  // Grade 1 gives index 0 (wood) and grade 5 gives index 4 (red); grade 6 would start again with
  // wood. The grade must be at least 1, because 0 gives index -1, which has no colour.
  const dye = dyes[(grade - 1) % dyes.length];
  pen.translate(width / 2, height / 2 + height * 0.06);
  pen.scale(height / 110, height / 110);
  // Each row has one brick less than the row below it. Grade 1 shows 3 bricks, grade 2 shows 5,
  // and grades from 3 up show the full pile of 6.
  for (let row = 0; row < Math.min(3, grade); row++)
    for (let brick = 0; brick < 3 - row; brick++) {
      // Subtracting half of the row's last index centres the row: the lowest row has x = -32, 0,
      // 32, the next one -16 and 16, the top one 0. Bricks of 30 by 16 on steps of 32 by 18 leave
      // gaps of 2.
      const [x, y] = [(brick - (2 - row) / 2) * 32, 30 - row * 18];
      box(pen, x - 15, y - 8, 30, 16, 3);
      body(pen, lit(pen, dye, 40), dye.deep, 1.8);
    }
  // The hammer comes after the bricks, so that it leans in front of them. Its head is drawn after
  // the handle and covers the handle's upper end; from grade 4 on, the head is golden.
  aside(pen, () => {
    pen.translate(22, -12);
    pen.rotate(0.6);
    box(pen, -4, -8, 8, 44, 3);
    body(pen, wood.light, wood.deep, 1.6);
    box(pen, -20, -24, 40, 20, 4);
    body(
      pen,
      down(pen, -24, -4, grade > 3 ? [gold.pale, gold.base, gold.dark] : ['#dfe5ea', '#8d9aa6', '#5a6670']),
      '#333b45',
      2,
    );
  });
  if (grade > 3) bothSides(pen, 0, () => blossom(pen, 40, -26, 9, '#f79aa6', gold.light));
}

export const feasts: Record<string, Painter> = { feastTable, criers, donation };
