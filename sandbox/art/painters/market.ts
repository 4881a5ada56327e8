/** Placeholder pictures for features about trade, drawn by code: stalls, flags, dice, porters and cities. */
import { blossom, cloud, lantern, ruyi } from '../brush/ornaments';
import { type Dye, dyes, gold, jade, lacquer, qualities } from '../brush/palette';
import {
  across,
  aside,
  bothSides,
  box,
  disc,
  down,
  faded,
  fill,
  goldDown,
  type Job,
  type Painter,
  type Pen,
  plaque,
  round,
  stroke,
  svg,
} from '../brush/pen';
import { partsOf } from './bearing';
import { lookOf } from './cast';
import { body, letters, lit, type Thing, wood } from './thingParts';
import { things as finery } from './things/finery';
import { things as flowers } from './things/flowers';
import { things as gifts } from './things/gifts';
import { things as house } from './things/house';
import { things as study } from './things/study';
import { things as table } from './things/table';
import { things as trade } from './things/trade';
import { things as treasure } from './things/treasure';

/** Kinds of stalls: the Chinese character on the flag, the colours of the awning, and the things for sale. */
const trades: readonly (readonly [letter: string, awning: Dye, goods: readonly Thing[]])[] = [
  ['茶', jade, [table.tea, table.tea, house.vase]],
  ['布', dyes[4], [finery.silk, finery.fan, finery.silk]],
  ['花', dyes[0], [flowers.rose, flowers.lotus, flowers.peony]],
  ['酒', dyes[5], [table.wine, table.wine, table.medicine]],
  ['糕', dyes[6], [table.cake, trade.steamer, table.cake]],
  ['瓷', dyes[2], [house.vase, table.tea, house.vase]],
  ['书', dyes[8], [study.book, study.scroll, study.brush]],
  ['灯', dyes[0], [house.lantern, house.incense, house.lantern]],
  ['玉', dyes[7], [treasure.jade, treasure.pearl, treasure.jade]],
  ['伞', dyes[3], [finery.umbrella, finery.foldingFan, finery.umbrella]],
  ['药', jade, [flowers.herb, table.medicine, flowers.herb]],
  ['礼', dyes[0], [gifts.gift, gifts.pouch, gifts.gift]],
];

/** Draws a stall. `look` is its index in `trades`. */
function stall(pen: Pen, { width, height, look }: Job) {
  // Looks past the end start again: with 12 rows, "14" picks row 2, the flower stall. If the
  // remainder finds no row, the first one is used.
  const [letter, awning, goods] = trades[Number(look) % trades.length] ?? trades[0];
  // From here on, the stall is drawn in its own units, about 244 by 206. The origin is the middle
  // of its foot, so heights are negative `y` values. The smaller ratio keeps its proportions in a
  // picture of any shape.
  const scale = Math.min(width / 244, height / 206);
  pen.translate(width / 2, height - 8 * scale);
  pen.scale(scale, scale);
  disc(pen, 0, 0, 104, 9);
  fill(pen, round(pen, 0, 0, 104, ['#2a120a66', '#2a120a00']));
  for (const x of [-92, 84]) {
    box(pen, x, -148, 8, 148, 2);
    body(pen, across(pen, x, x + 8, [wood.light, wood.deep]), wood.deep, 1.4);
  }
  box(pen, -84, -128, 168, 70, 2);
  fill(pen, down(pen, -128, -58, ['#5a3320', '#8a5334']));
  // The goods stand at x = -54, 0 and 54. They must come before the counter, which then hides
  // whatever reaches below its top at y = -60.
  for (const [index, draw] of goods.entries()) {
    aside(pen, () => {
      pen.translate((index - 1) * 54, -76);
      pen.scale(0.62, 0.62);
      // Steps of 2 within the first 6 dyes give the three things different colours: look "3" takes
      // dyes 3, 5 and 1.
      draw(pen, dyes[(Number(look) + index * 2) % 6]);
    });
  }
  box(pen, -96, -56, 192, 54, 4);
  body(pen, down(pen, -56, -2, [wood.light, wood.base, wood.deep]), wood.deep, 2);
  box(pen, -96, -60, 192, 12, 3);
  body(pen, down(pen, -60, -48, ['#f0c48a', '#b97d43']), wood.deep, 1.8);
  for (let x = -70; x <= 70; x += 28) {
    disc(pen, x, -26, 10);
    stroke(pen, faded(gold.light, 0.8), 2);
  }
  // Nine strips of 24 units run from -108 to 108. Their tops are narrowed by 0.86, which makes the
  // awning slope towards the viewer. Even strips have the trade's colour, so both outer strips are
  // coloured.
  for (let strip = 0; strip < 9; strip++) {
    const left = -108 + strip * 24;
    svg(
      pen,
      `M${left * 0.86} -186L${(left + 24) * 0.86} -186L${left + 24} -146C${left + 18} -134 ${left + 6} -134 ${left} -146Z`,
    );
    const { light, base, deep } = strip % 2 ? { light: '#fffdf5', base: '#f7e8cc', deep: '#dcc39a' } : awning;
    body(pen, down(pen, -186, -136, [light, base, deep]), strip % 2 ? '#a47a48' : awning.deep, 1.6);
  }
  // This beam hides the upper ends of the strips, so it has to follow them.
  box(pen, -96, -192, 192, 9, 4);
  body(pen, gold.base, gold.deep, 1.6);
  lantern(pen, -98, -142, 27);
  svg(pen, 'M92 -142L116 -142L116 -86L104 -94L92 -86Z');
  body(pen, down(pen, -142, -86, ['#fffaf0', '#f3dfb8']), awning.deep, 2);
  letters(pen, letter, 104, -116, 21, lacquer.base);
}

/**
 * Draws the background of a stall's name. `look` begins with the stall's level, which sets the colour.
 * "full" in `look` makes the background dark, and "seats" makes it small, for the number of teams at the stall.
 */
function namePlate(pen: Pen, { width, height, look }: Job) {
  // `parseInt` reads only the leading digits, so "3full" still gives level 3, which takes quality
  // 4. Level 4 takes quality 3. Levels outside the list, or a missing number, take quality 5.
  const { deep, base, light } = qualities[[1, 1, 2, 4, 3, 5][Number.parseInt(look, 10)] ?? 5];
  const isSmall = look.includes('seats');
  const isFull = look.includes('full');
  plaque(pen, 6, 4, width - 12, height - 10, Math.min(11, height * 0.2));
  fill(pen, down(pen, 0, height, isFull ? [base, deep] : ['#fffdf4', '#fbeccb']));
  plaque(pen, 6, 4, width - 12, height - 10, Math.min(11, height * 0.2));
  // Three strokes follow the same outline, each narrower than the last. On a large plate, widths
  // 6, 4 and 1 leave a dark rim, a coloured band and a light line in the middle. The widest must
  // come first, or it would cover the others.
  stroke(pen, deep, isSmall ? 4 : 6);
  stroke(pen, base, isSmall ? 2.4 : 4);
  stroke(pen, light, 1);
  if (isSmall) return;
  bothSides(pen, width / 2, () => {
    blossom(pen, 13, height / 2 - 1, height * 0.25, isFull ? light : base, gold.light);
    ruyi(pen, 31, height / 2, height * 0.2);
    fill(pen, faded(isFull ? light : base, 0.7));
  });
}

/**
 * Draws the flag on a market stall, which shows whose team is there. `look` is "1" for an opponent, "2" for the player,
 * or "3" for an enemy (an opponent who has taken a stall from the player before).
 */
function flagBadge(pen: Pen, { width, height, look }: Job) {
  // Only the first character counts. An unknown one gets the same colours as an enemy.
  const { deep, base, light } = { '1': qualities[3], '2': qualities[4], '3': qualities[5] }[look[0]] ?? qualities[5];
  box(pen, 3, 2, 5, height - 4, 2);
  body(pen, goldDown(pen, 0, height), gold.deep, 1.2);
  const end = width - 3;
  // The cloth starts at the pole's right edge and has a notch 10 pixels deep. It ends at 80% of
  // the height, so the pole shows below it.
  svg(pen, `M8 5L${end} 5L${end - 10} ${height * 0.42}L${end} ${height * 0.8}L8 ${height * 0.8}Z`);
  body(pen, down(pen, 0, height * 0.8, [light, base, deep]), deep, 2);
  svg(pen, `M11 9L${end - 7} 9`);
  stroke(pen, '#ffffff88', 2);
}

/**
 * Places of the dots, where row n - 1 belongs to the number n. Coordinates are steps from the
 * centre of the face, with `y` pointing down; `die` turns one step into 21 units.
 */
const pips: readonly (readonly (readonly [x: number, y: number])[])[] = [
  [[0, 0]],
  [
    [-1, -1],
    [1, 1],
  ],
  [
    [-1, -1],
    [0, 0],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [0, 0],
    [-1, 1],
    [1, 1],
  ],
  [
    [-1, -1],
    [-1, 0],
    [-1, 1],
    [1, -1],
    [1, 0],
    [1, 1],
  ],
];

/** Draws a die from above. `look` is the number that it shows. */
function die(pen: Pen, { width, height, look }: Job) {
  pen.translate(width / 2, height / 2);
  pen.scale(width / 100, height / 100);
  disc(pen, 0, 42, 42, 7);
  fill(pen, '#2a120a44');
  // This darker box is the die's side. The face drawn next ends 8 units higher and leaves only
  // that strip visible.
  box(pen, -40, -36, 80, 80, 17);
  body(pen, '#d8c2a0', '#6b4a38', 2.4);
  box(pen, -40, -42, 80, 78, 17);
  body(pen, round(pen, -12, -16, 74, ['#ffffff', '#fffaf0', '#eddcc0']), '#6b4a38', 2.4);
  const count = Number(look);
  // The face reaches from y = -42 to 36, so its centre is at -3. For a 2, the dots land at (-21,
  // -24) and (21, 18). Numbers without a row use the layout of a 1.
  for (const [x, y] of pips[count - 1] ?? pips[0]) {
    // As on Chinese dice, the single dot is larger, and the dots of 1 and 4 are red.
    const size = count === 1 ? 15 : 8.4;
    disc(pen, x * 21, -3 + y * 21, size);
    fill(
      pen,
      round(
        pen,
        x * 21,
        -6 + y * 21,
        size,
        count === 1 || count === 4 ? ['#e8604e', '#a8271b'] : ['#5d4c4c', '#2b2122'],
      ),
    );
  }
}

/** Draws a porter with a barrow. `look` is the number of the frame in the walking animation. */
function porter(pen: Pen, { width, height, look }: Job) {
  // Twelve frames make one cycle. The absolute sine lifts the porter twice in it, by 4 pixels at
  // frames 3 and 9, once for each step.
  const turn = (Number(look) / 12) * Math.PI * 2;
  pen.translate(width * 0.3, height - 10 - Math.abs(Math.sin(turn)) * 4);
  const scale = height / 190;
  pen.scale(scale, scale);
  // The overrides must follow the spread, or the values from `lookOf` would win.
  const { behind, robe, face, before } = partsOf({
    ...lookOf('porter', true, 0.3),
    wears: 'work',
    arms: ['down', 'chest'],
    holds: undefined,
  });
  aside(pen, () => {
    pen.rotate(0.05 + Math.sin(turn) * 0.04);
    // Draws a part of the figure at a smaller scale so that its point (0, -820) lands on the neck
    // at (0, -104).
    const onNeck = (draw: (pen: Pen) => void) =>
      aside(pen, () => {
        pen.translate(0, -104);
        pen.scale(0.32, 0.32);
        pen.translate(0, 820);
        draw(pen);
      });
    // The order sets the layers: the robe covers what is behind it, and the face and the front
    // parts go on top.
    onNeck(behind);
    aside(pen, () => {
      pen.scale(0.22, 0.13);
      robe(pen);
    });
    onNeck(face);
    onNeck(before);
  });
  svg(pen, 'M14 -62L112 -34');
  stroke(pen, wood.deep, 8);
  stroke(pen, wood.light, 5);
  // The bundles come before the barrow's bed, which hides the bottoms of the lower two. Adding `x`
  // to the phase makes each one bounce at a different moment.
  for (const [x, y, dye] of [
    [52, -66, dyes[0]],
    [80, -60, dyes[1]],
    [66, -84, dyes[5]],
  ] as const) {
    disc(pen, x, y - Math.abs(Math.sin(turn + x)) * 2, 17, 15);
    body(pen, lit(pen, dye, 40), dye.deep, 1.8);
    svg(pen, `M${x - 6} ${y - 13}L${x} ${y - 7}L${x + 6} ${y - 13}`);
    stroke(pen, gold.light, 2.4);
  }
  box(pen, 34, -56, 66, 16, 3);
  body(pen, down(pen, -56, -40, [wood.light, wood.base]), wood.deep, 1.8);
  aside(pen, () => {
    pen.translate(98, -18);
    // The wheel makes only half a turn per cycle. Its three spokes run right across, so after half
    // a turn it looks the same, and the animation repeats without a jump.
    pen.rotate(turn / 2);
    disc(pen, 0, 0, 18);
    body(pen, '#f6dfb4', wood.deep, 5);
    for (const angle of [0, Math.PI / 3, (Math.PI * 2) / 3]) {
      svg(pen, `M${-Math.cos(angle) * 16} ${-Math.sin(angle) * 16}L${Math.cos(angle) * 16} ${Math.sin(angle) * 16}`);
      stroke(pen, wood.base, 3);
    }
  });
}

/** Draws a city for a map: a wall with a gate, and roofs behind it. */
function cityOnMap(pen: Pen, { width, height, look }: Job) {
  // A look of 0, or one that isn't a number, counts as 1. The number also picks the roof colour,
  // so it should be whole and not negative; 7 gives the same roofs as 1.
  const number = Number(look) || 1;
  const scale = Math.min(width / 220, height / 190);
  pen.translate(width / 2, height - 12 * scale);
  pen.scale(scale, scale);
  disc(pen, 0, 0, 104, 12);
  fill(pen, '#5a3a2233');
  const roofs = [dyes[2], dyes[0], jade, dyes[3], dyes[5], dyes[8]][number % 6];
  // Houses listed later overlap earlier ones, so the small front ones come last. The wall is drawn
  // after them and hides the feet of those that reach below its top at y = -46.
  for (const [x, y, size] of [
    [-56, -74, 1],
    [56, -74, 1],
    [0, -104, 1.3],
    [-30, -60, 0.8],
    [30, -60, 0.8],
  ]) {
    box(pen, x - 22 * size, y, 44 * size, 40, 1);
    body(pen, '#fff1d3', '#6b3a22', 1.6);
    svg(
      pen,
      `M${x - 34 * size} ${y + 3}C${x - 22 * size} ${y} ${x - 16 * size} ${y - 12} ${x - 12 * size} ${y - 22 * size}L${x + 12 * size} ${y - 22 * size}C${x + 16 * size} ${y - 12} ${x + 22 * size} ${y} ${x + 34 * size} ${y + 3}Z`,
    );
    body(pen, down(pen, y - 22, y + 3, [roofs.light, roofs.base, roofs.deep]), roofs.deep, 1.8);
  }
  svg(pen, 'M-96 -46L96 -46L102 0L-102 0Z');
  body(pen, down(pen, -46, 0, ['#e3d0b4', '#b39a7c']), '#5a4736', 2.2);
  for (let x = -90; x < 90; x += 20) {
    box(pen, x, -54, 12, 10, 1);
    body(pen, '#dcc6a6', '#5a4736', 1.4);
  }
  // The upper corners have a radius of 19, half the gate's width, which turns its top into a round
  // arch.
  box(pen, -19, -34, 38, 34, [19, 19, 0, 0]);
  body(pen, down(pen, -34, 0, [lacquer.bright, lacquer.dark]), lacquer.deep, 2);
  bothSides(pen, 0, () => lantern(pen, 32, -38, 17));
  // Only cities with odd numbers get a cloud, so that neighbouring numbers differ in more than
  // colour.
  if (number % 2) cloud(pen, -78, -92, 46, '#ffffffcc', '#b9c6dd');
}

/**
 * The keys are the functions' own names, so renaming a function also changes the name under which
 * its picture is found.
 */
export const market: Record<string, Painter> = { stall, namePlate, flagBadge, die, porter, cityOnMap };
