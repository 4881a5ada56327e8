/** Placeholder pictures for guild emblems, drawn by code. An emblem's number decides its shape, colour and sign. */
import { leaf, ruyi } from '../brush/ornaments';
import { dyes, gold } from '../brush/palette';
import { aside, bothSides, disc, down, fill, type Job, type Painter, type Pen, round, stroke, svg } from '../brush/pen';
import { body, lit, type Thing } from './thingParts';
import { things as finery } from './things/finery';
import { things as flowers } from './things/flowers';
import { things as folk } from './things/folk';
import { things as gifts } from './things/gifts';
import { things as sky } from './things/sky';
import { things as street } from './things/street';
import { things as study } from './things/study';
import { things as treasure } from './things/treasure';

/**
 * A guild number picks its sign by its remainder, so number 17 gets the first sign again. Changing
 * the order or the length of this list gives existing guilds other emblems.
 */
const signs: readonly Thing[] = [
  treasure.ingot,
  folk.lion,
  street.boat,
  flowers.peony,
  street.horse,
  sky.moon,
  treasure.power,
  finery.crown,
  flowers.lotus,
  street.pagoda,
  street.camel,
  study.abacus,
  sky.sun,
  folk.paw,
  gifts.key,
  treasure.jade,
];

const shapes = [
  'M0 -46C14 -36 28 -34 38 -34C40 4 28 32 0 47C-28 32 -40 4 -38 -34C-28 -34 -14 -36 0 -46Z',
  'M0 -46C60 -46 60 46 0 46C-60 46 -60 -46 0 -46Z',
  'M-36 -42L36 -42L36 26L0 46L-36 26Z',
  'M0 -48L34 -26L34 26L0 48L-34 26L-34 -26Z',
];

/**
 * Anything that isn't a number, as well as zero and below, falls back to emblem 1. Shape, plate
 * colour and sign all repeat within 16 numbers, so emblems 1 and 17 differ only in the dye of
 * their sign: `dyes[1]` against `dyes[3]`.
 */
function guildBadge(pen: Pen, { width, height, look }: Job) {
  const number = Math.max(1, Number(look) || 1) - 1;
  // Steps of 3 reach all eight dyes before one repeats: 0, 3, 6, 1, 4, 7, 2, 5.
  const dye = dyes[(number * 3) % 8];
  pen.translate(width / 2, height / 2);
  pen.scale(width / 104, height / 104);
  const path = shapes[number % shapes.length];
  // The leaves come before the plate, which then covers their inner ends.
  bothSides(pen, 0, () => {
    for (const [y, turn] of [
      [26, 0.5],
      [8, 0.1],
      [-10, -0.3],
    ])
      leaf(pen, 32, y, 20, turn, gold.base);
  });
  svg(pen, path);
  body(pen, lit(pen, { deep: gold.dark, base: gold.light, light: gold.pale }, 50), gold.deep, 2);
  // The same outline, smaller and in the guild's colour, leaves the gold plate visible as a rim.
  aside(pen, () => {
    pen.scale(0.84, 0.84);
    svg(pen, path);
    body(pen, round(pen, -8, -14, 66, [dye.light, dye.base, dye.deep]), dye.deep, 2);
  });
  disc(pen, 0, -2, 26);
  fill(pen, '#fff6dfcc');
  aside(pen, () => {
    pen.translate(0, -2);
    pen.scale(0.5, 0.5);
    signs[number % signs.length](pen, dyes[(number * 5 + 1) % 6]);
  });
  ruyi(pen, 0, 38, 13);
  fill(pen, down(pen, 30, 46, [gold.pale, gold.base]));
  stroke(pen, gold.deep, 1.4);
}

export const guilds: Record<string, Painter> = { guildBadge };
