/**
 * Placeholder pictures for the temple, drawn by code: statues of the five gods, shrines, and plates with the gods'
 * grades.
 */
import { lantern, ruyi, tassel } from '../brush/ornaments';
import { type Dye, dyes, gold, jade, lacquer, qualities } from '../brush/palette';
import {
  across,
  around,
  aside,
  bothSides,
  box,
  disc,
  down,
  faded,
  fill,
  type Job,
  type Painter,
  type Pen,
  plaque,
  round,
  stroke,
  svg,
} from '../brush/pen';
import { chanceOf } from '../brush/random';
import { type Look, partsOf } from './bearing';
import type { Cloth } from './figure';
import { faceHeight, shawl } from './figure';
import { personOf } from './head';
import { holdings } from './holdings';
import { body, goldDye, lit } from './thingParts';
import { things as trade } from './things/trade';
import { things as treasure } from './things/treasure';

/**
 * Size of all pictures that make up a statue, such as its body and its shawl. They are drawn on top of each other, so
 * they need the same size.
 */
export const statueSize = { width: 380, height: 760 };

interface God {
  robe: Dye;
  coat: Dye;
  beard: number;
  age: number;
  /** Draws the thing in the hand at the right of the picture. */
  right: (pen: Pen) => void;
  /** Draws the thing in the hand at the left of the picture. */
  left: (pen: Pen) => void;
}

/** Returns a function that draws a thing in gold, enlarged by `scale`. */
const large =
  (draw: (pen: Pen, dye: Dye) => void, scale: number, y = -30) =>
  (pen: Pen) => {
    pen.scale(scale, scale);
    pen.translate(0, y);
    draw(pen, goldDye);
  };

const five: readonly God[] = [
  {
    robe: dyes[0],
    coat: dyes[5],
    beard: 2,
    age: 0.5,
    right: large(holdings.sword, 1.1, 0),
    left: large(treasure.ingot, 1.4),
  },
  {
    robe: jade,
    coat: dyes[6],
    beard: 3,
    age: 1,
    right: large(holdings.scroll, 1.1, 0),
    left: large(treasure.coin, 1.3),
  },
  {
    robe: dyes[2],
    coat: dyes[8],
    beard: 1,
    age: 0.4,
    right: large(holdings.fan, 1.1, 0),
    left: large(treasure.pearl, 1.3),
  },
  {
    robe: dyes[3],
    coat: dyes[4],
    beard: 0,
    age: 0.2,
    right: large(holdings.lotus, 1.1, 0),
    left: large(treasure.jade, 1.3),
  },
  {
    robe: dyes[5],
    coat: dyes[0],
    beard: 4,
    age: 0.5,
    right: large(holdings.abacus, 1, 0),
    left: large(treasure.pot, 1.4),
  },
];

function lookOfGod(index: number): Look {
  const { robe, coat, beard, age } = five[index];
  const cloth = (dye: Dye, cut: number): Cloth => ({ dye, trim: goldDye, pattern: 2, cut });
  const person = personOf(chanceOf(`god ${index}`), true, age);
  return {
    person: { ...person, style: 0, ornament: lacquerDye, beard, gaze: index === 0 ? 'keen' : 'gentle', mouth: 'line' },
    wears: 'open',
    cloths: [cloth(robe, 0), cloth(goldDye, 1), cloth(coat, 1)],
    arms: ['chest', 'out'],
  };
}
const lacquerDye: Dye = { deep: lacquer.dark, base: lacquer.bright, light: lacquer.light };

/** Draws one part of a god's statue. `look` is the god's number and the name of the part, such as "2 head". */
function god(pen: Pen, { width, height, look }: Job) {
  const [number, part] = look.split(' ');
  const index = (Number(number) + 4) % five.length;
  const scale = Math.min(width / 440, height / 1060);
  pen.translate(width / 2, height - 6);
  pen.scale(scale, scale);
  const { behind, robe, face, before } = partsOf(lookOfGod(index));
  const draws: Record<string, () => void> = {
    body: () => robe(pen),
    head() {
      behind(pen);
      face(pen);
      before(pen);
    },
    shawl: () => shawl(pen, { dye: { ...goldDye, base: '#f6d27a' }, trim: goldDye, pattern: 0, cut: 0 }),
    ornament() {
      pen.translate(0, -faceHeight);
      around(pen, 0, -10, 16, (ray) => {
        svg(pen, `M-5 -104L0 ${ray % 2 ? -124 : -138}L5 -104Z`);
        fill(pen, gold.light);
      });
      disc(pen, 0, -10, 98);
      stroke(pen, gold.deep, 7);
      stroke(pen, gold.light, 4);
    },
    right() {
      pen.translate(152, -726);
      five[index].right(pen);
    },
    left() {
      pen.translate(-34, -716);
      five[index].left(pen);
    },
  };
  (draws[part] ?? draws.body)();
}

/** Parts of a temple, from the ground up. */
const pieces: readonly ((pen: Pen) => void)[] = [
  // Stone stairs.
  (pen) => {
    for (const [y, half] of [
      [24, 46],
      [6, 38],
      [-12, 30],
    ]) {
      box(pen, -half, y, half * 2, 20, 2);
      body(pen, down(pen, y, y + 20, ['#f4e8d2', '#b9a284']), '#5a4736', 2);
    }
  },
  // Lotus throne.
  (pen) => {
    for (const x of [-32, -16, 0, 16, 32]) {
      svg(pen, `M${x - 14} 20C${x - 16} -6 ${x - 6} -16 ${x} -24C${x + 6} -16 ${x + 16} -6 ${x + 14} 20Z`);
      body(pen, down(pen, -24, 20, ['#fff0f0', '#f28ca2']), '#a2434a', 1.8);
    }
    box(pen, -40, 18, 80, 16, 6);
    body(pen, lit(pen, goldDye, 46), gold.deep, 2);
  },
  // Bowl with incense.
  (pen) => {
    for (const x of [-10, 0, 10]) {
      svg(pen, `M${x} -8L${x * 1.3} -38`);
      stroke(pen, lacquer.bright, 3.4);
      disc(pen, x * 1.3, -39, 3);
      fill(pen, '#ffb84a');
    }
    svg(pen, 'M-36 -8C-34 22 -20 30 0 30C20 30 34 22 36 -8Z');
    body(pen, lit(pen, goldDye, 42), gold.deep, 2);
    svg(pen, 'M-20 26L-26 42L-14 42L-10 28M20 26L26 42L14 42L10 28');
    body(pen, gold.dark, gold.deep, 2);
    ruyi(pen, 0, 8, 24);
    fill(pen, gold.pale);
  },
  // Lamps.
  (pen) => bothSides(pen, 0, () => lantern(pen, 22, -40, 42, false)),
  // Table with offerings.
  (pen) => {
    trade.banquet(pen);
  },
  // Canopy.
  (pen) => {
    svg(pen, 'M-42 -4C-34 -34 34 -34 42 -4Z');
    body(pen, down(pen, -30, -4, [lacquer.light, lacquer.base]), gold.deep, 2.4);
    for (const x of [-36, -18, 0, 18, 36]) tassel(pen, x, -4, 34, gold.base, lacquer.bright);
    disc(pen, 0, -30, 7);
    body(pen, gold.light, gold.deep, 1.6);
  },
];

/** Draws a part of a temple. `look` is its number, followed by "off" if the part isn't built yet and has to be grey. */
function templePiece(pen: Pen, { width, height, look }: Job) {
  const [number, off] = look.split(' ');
  pen.translate(width / 2, height / 2);
  pen.scale(width / 104, height / 104);
  if (off) pen.filter = 'grayscale(1) opacity(0.45)';
  pieces[(Number(number) + 5) % pieces.length](pen);
}

/** Draws a small shrine with its god inside. */
function shrine(pen: Pen, { width, height, look }: Job) {
  const index = (Number(look) + 4) % five.length;
  const { robe } = five[index];
  const scale = Math.min(width / 260, height / 280);
  pen.translate(width / 2, height - 8 * scale);
  pen.scale(scale, scale);
  disc(pen, 0, -2, 118, 10);
  fill(pen, '#2a120a44');
  for (const [y, half] of [
    [-14, 116],
    [-28, 106],
  ]) {
    box(pen, -half, y, half * 2, 15, 2);
    body(pen, down(pen, y, y + 15, ['#f4e8d2', '#b9a284']), '#5a4736', 2);
  }
  box(pen, -84, -178, 168, 150, 2);
  body(pen, round(pen, 0, -100, 110, ['#fff0b8', '#f0a850', '#7a2f1a']), wood, 2);
  aside(pen, () => {
    pen.translate(0, -32);
    pen.scale(0.132, 0.132);
    const { behind, robe, face, before } = partsOf(lookOfGod(index));
    for (const draw of [behind, robe, face, before]) draw(pen);
  });
  for (const x of [-94, -66, 52, 80]) {
    box(pen, x, -178, 14, 152, 2);
    body(pen, across(pen, x, x + 14, [lacquer.light, lacquer.bright, lacquer.dark]), lacquer.deep, 1.6);
  }
  svg(pen, 'M-124 -168C-96 -172 -78 -196 -66 -232L66 -232C78 -196 96 -172 124 -168C70 -156 -70 -156 -124 -168Z');
  body(pen, down(pen, -232, -160, [robe.light, robe.base, robe.deep]), robe.deep, 2.4);
  for (const x of [-50, -25, 0, 25, 50]) {
    svg(pen, `M${x} -230L${x * 1.7} -164`);
    stroke(pen, faded(robe.deep, 0.6), 2);
  }
  box(pen, -70, -240, 140, 12, 5);
  body(pen, gold.light, gold.deep, 2);
  disc(pen, 0, -248, 10);
  body(pen, lit(pen, goldDye, 12), gold.deep, 2);
  for (const x of [-104, 104]) lantern(pen, x, -164, 28);
}

const wood = '#4d2a19';

/** Draws the plate that shows a god's grade (品) by its colour and its number of ornaments. */
function gradePlate(pen: Pen, { width, height, look }: Job) {
  const grade = Number(look);
  const { deep, base, light } = qualities[Math.min(6, Math.max(0, grade - 1))];
  bothSides(pen, width / 2, () => tassel(pen, 12, height * 0.62, height * 0.36, base));
  plaque(pen, 4, 4, width - 8, height * 0.72, 9);
  fill(pen, down(pen, 0, height * 0.74, ['#4b3a3c', '#241a1c']));
  stroke(pen, deep, 6);
  stroke(pen, light, 3);
  for (let star = 0; star < Math.min(6, grade); star++) {
    ruyi(pen, width / 2 + (star - (Math.min(6, grade) - 1) / 2) * 16, height * 0.07 + 6, 9);
    fill(pen, gold.light);
  }
}

export const gods: Record<string, Painter> = { god, templePiece, shrine, gradePlate };
