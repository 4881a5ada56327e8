/** Placeholder pictures for houses, pavilions and furniture, drawn by code. Houses stand on the ground at y = 0. */
import { blossom, lantern, lattice, ruyi } from '../brush/ornaments';
import { type Dye, gold, ink, jade, lacquer, paper } from '../brush/palette';
import {
  across,
  aside,
  bothSides,
  box,
  cast,
  disc,
  down,
  faded,
  fill,
  type Job,
  type Painter,
  type Pen,
  round,
  stroke,
  svg,
} from '../brush/pen';
import { type Chance, chanceOf } from '../brush/random';
import { showWares } from './shopfronts';
import { letters } from './thingParts';

const tiles: readonly Dye[] = [
  { deep: '#2c3a44', base: '#4d616c', light: '#8ba0a8' },
  { deep: '#24494a', base: '#3f7672', light: '#86b8ac' },
  { deep: '#4a2a22', base: '#7d4a38', light: '#bb8164' },
  { deep: '#3a3550', base: '#625b80', light: '#a19abd' },
];

const plaster = ['#fbf1de', '#ecdcbd'];
/** Names on the signs of shops. */
const trades = [
  '绸缎庄',
  '茶楼',
  '酒肆',
  '胭脂铺',
  '当铺',
  '药铺',
  '书坊',
  '米行',
  '客栈',
  '金银铺',
  '瓷器行',
  '香料行',
];

/** Draws a roof with upturned eaves. `x` is its middle, `y` its lower edge, and `half` is half of its width. */
export function roof(pen: Pen, x: number, y: number, half: number, rise: number, dye: Dye) {
  // The ridge is 62% as wide as the eaves, but the curled corners reach 1.1 times `half`. The
  // widest case in `house` is the single floor: 112 * 1.2 = 134.4 for `half`, so the tips end at
  // 147.8, just inside the 150 units on each side of the middle.
  const ridge = half * 0.62;
  const lift = rise * 0.34;
  // Shadow of the eaves on the wall.
  svg(
    pen,
    `M${x - half * 0.88} ${y}L${x + half * 0.88} ${y}L${x + half * 0.84} ${y + rise * 0.3}L${x - half * 0.84} ${y + rise * 0.3}Z`,
  );
  fill(pen, down(pen, y, y + rise * 0.3, ['#2a120a77', '#2a120a00']));
  const path = `M${x - ridge} ${y - rise}C${x - ridge * 1.06} ${y - rise * 0.4} ${x - half * 0.94} ${y - rise * 0.14} ${x - half * 1.1} ${y - lift}C${x - half} ${y + 2} ${x - half * 0.8} ${y} ${x - half * 0.7} ${y}L${x + half * 0.7} ${y}C${x + half * 0.8} ${y} ${x + half} ${y + 2} ${x + half * 1.1} ${y - lift}C${x + half * 0.94} ${y - rise * 0.14} ${x + ridge * 1.06} ${y - rise * 0.4} ${x + ridge} ${y - rise}Z`;
  // The same outline serves three times: for the fill, as the clip for the tile lines, and at the
  // end for the ink line. That last pass has to follow the tiles, whose ends would otherwise lie
  // over it.
  svg(pen, path);
  fill(pen, down(pen, y - rise, y, [dye.light, dye.base, dye.deep]));
  aside(pen, () => {
    svg(pen, path);
    pen.clip();
    // Rows of tiles fan out from the ridge to the eaves. A `half` of 104 gives `count` 15 and so
    // 31 lines, with `part` running from -1 to 1. They end at `y + 3`, below the roof, and the
    // clip trims them to its curved edge.
    const count = Math.max(6, Math.round(half / 7));
    for (let index = -count; index <= count; index++) {
      const part = index / count;
      svg(
        pen,
        `M${x + part * ridge} ${y - rise}C${x + part * ridge * 1.05} ${y - rise * 0.5} ${x + part * half * 0.98} ${y - rise * 0.2} ${x + part * half * 1.08} ${y + 3}`,
      );
      stroke(pen, faded(dye.deep, 0.65), 1.9);
    }
    for (const part of [0.3, 0.55, 0.78]) {
      svg(pen, `M${x - half * 1.1} ${y - rise * (1 - part)}L${x + half * 1.1} ${y - rise * (1 - part)}`);
      stroke(pen, faded(dye.light, 0.24), 1.4);
    }
  });
  svg(pen, path);
  stroke(pen, faded(ink.deep, 0.75), 1.6);
  // Gilded ends of the tiles along the eaves.
  for (let left = x - half * 0.72; left <= x + half * 0.72; left += 9) {
    disc(pen, left, y - 1, 2.8);
    fill(pen, gold.base);
    stroke(pen, gold.deep, 0.7);
  }
  const thick = Math.max(5, rise * 0.13);
  box(pen, x - ridge - 3, y - rise - thick * 0.7, ridge * 2 + 6, thick, thick / 2);
  fill(pen, down(pen, y - rise - thick, y - rise + thick, [dye.light, dye.deep]));
  stroke(pen, faded(ink.deep, 0.8), 1.2);
  bothSides(pen, x, () => {
    svg(
      pen,
      `M${x - ridge + 6} ${y - rise - thick * 0.4}C${x - ridge - 4} ${y - rise - 2} ${x - ridge - 10} ${y - rise - thick * 1.6} ${x - ridge - 4} ${y - rise - thick * 2.4}C${x - ridge - 3} ${y - rise - thick * 1.4} ${x - ridge + 4} ${y - rise - thick * 1.3} ${x - ridge + 12} ${y - rise - thick * 0.7}Z`,
    );
    fill(pen, gold.base);
    stroke(pen, gold.deep, 1);
  });
}

interface Floor {
  x: number;
  y: number;
  half: number;
  height: number;
}

function walls(pen: Pen, { x, y, half, height }: Floor) {
  box(pen, x - half, y - height, half * 2, height);
  fill(pen, down(pen, y - height, y, ['#e0c79c', ...plaster]));
  stroke(pen, faded(ink.deep, 0.6), 1.2);
}

/**
 * `count` has to be at least 2, since a single post would divide 0 by 0. Subtracting `thick` keeps
 * the last post inside the wall: with `half` 112, `thick` is 7.84 and the last `left` is 104.16,
 * so the post ends exactly at 112.
 */
function posts(pen: Pen, { x, y, half, height }: Floor, count: number) {
  const thick = Math.max(5, half * 0.07);
  for (let index = 0; index < count; index++) {
    const left = x - half + (index / (count - 1)) * (half * 2 - thick);
    box(pen, left, y - height, thick, height);
    fill(pen, across(pen, left, left + thick, [lacquer.light, lacquer.base, lacquer.dark]));
    stroke(pen, faded(lacquer.deep, 0.8), 1);
  }
  box(pen, x - half, y - height, half * 2, thick * 1.3);
  fill(pen, down(pen, y - height, y - height + thick * 1.3, [jade.deep, jade.base]));
  for (let left = x - half + 8; left < x + half - 6; left += 16) {
    box(pen, left, y - height + thick * 0.3, 8, thick * 0.6, 2);
    fill(pen, gold.base);
  }
}

function window(pen: Pen, x: number, y: number, width: number, height: number) {
  box(pen, x, y, width, height, 2);
  fill(
    pen,
    round(pen, x + width / 2, y + height / 2, Math.max(width, height) * 0.7, ['#fff3bf', '#fbd27a', '#dd9748']),
  );
  aside(pen, () => {
    pen.beginPath();
    pen.rect(x, y, width, height);
    pen.clip();
    lattice(pen, x, y, width, height, 12, faded(lacquer.dark, 0.85), 1.3);
  });
  box(pen, x, y, width, height, 2);
  stroke(pen, lacquer.dark, 3);
}

/**
 * `x` is the middle of the door and `y` its lower edge. An open door shows a warm interior with a
 * counter and returns early; a closed one gets two mirrored leaves with gold lattice and knobs.
 */
function door(pen: Pen, x: number, y: number, width: number, height: number, open: boolean) {
  box(pen, x - width / 2, y - height, width, height);
  fill(
    pen,
    open
      ? down(pen, y - height, y, ['#5b2f1a', '#a6642c', '#e0a457'])
      : down(pen, y - height, y, [lacquer.bright, lacquer.base]),
  );
  stroke(pen, lacquer.deep, 3);
  if (open) {
    // Shop counter with things for sale.
    box(pen, x - width * 0.36, y - height * 0.34, width * 0.72, height * 0.34, 2);
    fill(pen, down(pen, y - height * 0.34, y, ['#9c6238', '#5e3520']));
    for (const [index, color] of ['#c8402b', jade.base, '#e7c26a', '#8fb0d3'].entries()) {
      box(pen, x - width * 0.32 + index * width * 0.165, y - height * 0.43, width * 0.13, height * 0.1, 2);
      fill(pen, color);
    }
    return;
  }
  bothSides(pen, x, () => {
    lattice(pen, x + 3, y - height + 5, width / 2 - 7, height * 0.45, 9, gold.base, 1);
    disc(pen, x + 5, y - height * 0.38, 2.4);
    fill(pen, gold.light);
  });
}

function sign(pen: Pen, x: number, y: number, width: number, text: string) {
  const height = width * 0.32;
  box(pen, x - width / 2, y, width, height, 3);
  cast(pen, down(pen, y, y + height, ['#3d2b2b', '#211618']), 3, 2);
  stroke(pen, gold.deep, 4);
  stroke(pen, gold.light, 2.2);
  letters(pen, text, x, y + height * 0.53, height * 0.68, gold.light);
}

/**
 * The lower step is 8 wider on each side. Each is 7 high but they are only 6 apart, so no gap
 * shows between them. The upper one starts at `y - 12`, and `house` sets the foot of its walls at
 * -10, drawn later over the steps.
 */
function steps(pen: Pen, x: number, y: number, half: number) {
  for (const [index, grow] of [0, 8].entries()) {
    box(pen, x - half - grow, y - 12 + index * 6, (half + grow) * 2, 7, 1);
    fill(pen, down(pen, y - 12, y, ['#e5ddd0', '#b5aa9b']));
    stroke(pen, '#7a7064', 1);
  }
}

/**
 * Draws a house with one to three floors. It fits into a box of 300 x 300, whose bottom middle is at (0, 0).
 * A house with an empty name has no sign.
 */
export function house(pen: Pen, chance: Chance, name = chance.pick(trades), storeys?: number) {
  // The order of the calls to `chance` decides the picture: the name, if none is given, then the
  // tiles, the number of floors unless `storeys` is set, and the door. Adding or moving a call
  // changes the houses drawn from the same seed.
  const dye = chance.pick(tiles);
  const floors = storeys ?? 1 + chance.below(3);
  // Houses with more floors are narrower. `floors` has to be 1, 2 or 3; another number finds no
  // width here, and the sizes become NaN.
  const half = [112, 102, 92][floors - 1];
  let y = -10;
  steps(pen, 0, 0, half + 6);
  // Floors are stacked from the ground up, with `y` as the foot of the next one. With two floors,
  // the ground floor takes -10 to -98, its roof hangs at -93, and a further 20 for that roof puts
  // the upper floor at -118. Its walls end at -164. Each upper floor is drawn over the roof below
  // it.
  for (let floor = 0; floor < floors; floor++) {
    const here: Floor = { x: 0, y, half: half * (1 - floor * 0.2), height: floor ? 46 : floors > 2 ? 74 : 88 };
    walls(pen, here);
    if (floor) upper(pen, here);
    else ground(pen, here, chance() < 0.65);
    y -= here.height;
    const last = floor === floors - 1;
    roof(pen, 0, y + 5, here.half * 1.2, last ? 62 : 24, dye);
    // `y` is now the top of the ground floor's walls. Sign and lanterns come after the roof so
    // that they hang in front of it. The sign grows with the name up to a limit: two characters
    // give 78, three would give 100 and get 94.
    if (!floor) {
      if (name) sign(pen, 0, y + 9, Math.min(94, 34 + name.length * 22), name);
      bothSides(pen, 0, () => lantern(pen, here.half * 0.98, y + 8, 21));
    }
    y -= last ? 60 : 20;
  }
  // Goods on both sides of the door, far enough apart to leave the house's sign visible.
  showWares(pen, name, 88, 0.92);
}

function ground(pen: Pen, floor: Floor, open: boolean) {
  const { y, half, height } = floor;
  door(pen, 0, y, half * 0.78, height * 0.64, open);
  bothSides(pen, 0, () => window(pen, half * 0.48, y - height * 0.62, half * 0.4, height * 0.4));
  posts(pen, floor, 4);
}

function upper(pen: Pen, floor: Floor) {
  const { x, y, half, height } = floor;
  const count = 3;
  for (let index = 0; index < count; index++) {
    // The three windows have gaps of 8 between them and a margin of 12 at both ends. For `half`
    // 81.6, each is 41.1 wide, and the last one ends at 69.6, which is 81.6 - 12.
    const width = (half * 2 - 16) / count - 8;
    window(pen, x - half + 12 + index * (width + 8), y - height * 0.72, width, height * 0.46);
  }
  posts(pen, floor, 4);
  // Balustrade in front of the windows.
  box(pen, x - half - 4, y - 13, half * 2 + 8, 4, 1);
  fill(pen, lacquer.bright);
  for (let left = x - half; left < x + half; left += 8) {
    box(pen, left, y - 10, 2.4, 10);
    fill(pen, lacquer.bright);
  }
}

function building(pen: Pen, job: Job) {
  const { width, height, path, look } = job;
  aside(pen, () => {
    pen.translate(width / 2, height - 12);
    const scale = Math.min(width / 300, height / 310);
    pen.scale(scale, scale);
    disc(pen, 0, 0, 138, 12);
    fill(pen, round(pen, 0, 0, 138, ['#2a120a66', '#2a120a00']));
    // Seeding with `path` gives the same picture the same house each time. An empty `look` becomes
    // `undefined`, which makes `house` pick a trade as its name; passed on as it is, it would mean
    // a house without a sign.
    house(pen, chanceOf(path), look || undefined);
  });
}

/** Draws a pavilion without walls. It is scenery in a garden, or a button that opens a screen. */
export function pavilion(pen: Pen, chance: Chance, name = '') {
  const dye = chance.pick(tiles);
  steps(pen, 0, 0, 86);
  for (const x of [-72, -30, 24, 66]) {
    box(pen, x, -92, 7, 82);
    fill(pen, across(pen, x, x + 7, [lacquer.light, lacquer.dark]));
  }
  box(pen, -76, -34, 152, 5, 1);
  fill(pen, lacquer.bright);
  for (let x = -74; x < 74; x += 10) {
    box(pen, x, -30, 2.4, 20);
    fill(pen, lacquer.bright);
  }
  bothSides(pen, 0, () => lantern(pen, 48, -88, 17));
  roof(pen, 0, -86, 104, 56, dye);
  svg(pen, 'M-7 -146C-12 -160 12 -160 7 -146Z');
  fill(pen, gold.light);
  stroke(pen, gold.deep, 1.2);
  showWares(pen, name, 40, 0.95);
}

/** Draws a folding screen, a table, a potted tree or a shelf, chosen by chance. */
function furniture(pen: Pen, { width, height, chance }: Job) {
  aside(pen, () => {
    pen.translate(width / 2, height / 2);
    pen.scale(Math.min(width, height) / 100, Math.min(width, height) / 100);
    disc(pen, 0, 41, 40, 6);
    fill(pen, round(pen, 0, 41, 40, ['#2a120a55', '#2a120a00']));
    chance.pick(pieces)(pen);
  });
}

const wood = ['#b4713f', '#80472a', '#54291a'];

/**
 * Each piece is drawn around (0, 0) in a square of 100 x 100 and has its foot at y = 40, where
 * `furniture` puts the shadow.
 */
const pieces: readonly ((pen: Pen) => void)[] = [
  // Folding screen.
  (pen) => {
    for (const x of [-42, -14, 14]) {
      box(pen, x, -34, 28, 74, 2);
      fill(pen, down(pen, -34, 40, [paper.light, paper.shade]));
      stroke(pen, '#80472a', 4);
      svg(pen, `M${x + 4} 16C${x + 10} -4 ${x + 16} 4 ${x + 24} -14L${x + 24} 22L${x + 4} 22Z`);
      fill(pen, faded(jade.base, 0.55));
    }
  },
  // Table with a vase of flowers.
  (pen) => {
    box(pen, -42, -6, 84, 9, 2);
    fill(pen, down(pen, -6, 3, wood));
    for (const x of [-36, 29]) {
      box(pen, x, 3, 7, 37, 1);
      fill(pen, down(pen, 3, 40, wood));
    }
    ruyi(pen, 0, 10, 26);
    fill(pen, wood[1]);
    for (const [x, y] of [
      [-9, -32],
      [8, -35],
      [0, -26],
    ]) {
      blossom(pen, x, y, 11, '#e9788a');
    }
    svg(pen, 'M-9 -6C-15 -14 -11 -22 -5 -24L5 -24C11 -22 15 -14 9 -6Z');
    fill(pen, across(pen, -13, 13, ['#ffffff', '#9fc0d2']));
  },
  // Potted tree.
  (pen) => {
    svg(pen, 'M-20 14L20 14L14 40L-14 40Z');
    fill(pen, down(pen, 14, 40, ['#7fb0c9', '#36607d']));
    svg(pen, 'M-2 14C-10 -4 12 -8 2 -28L8 -28C18 -8 0 -2 6 14Z');
    fill(pen, wood[2]);
    for (const [x, y, size] of [
      [-18, -12, 15],
      [22, -20, 16],
      [2, -36, 19],
    ]) {
      disc(pen, x, y, size, size * 0.62);
      fill(pen, down(pen, y - size, y + size, ['#8cba6b', '#3f7344']));
    }
  },
  // Shelf.
  (pen) => {
    box(pen, -36, -44, 72, 84, 2);
    fill(pen, '#efd9b0');
    stroke(pen, wood[1], 6);
    for (const y of [-18, 10]) {
      box(pen, -34, y, 68, 4);
      fill(pen, wood[1]);
    }
    for (const [index, color] of [
      lacquer.bright,
      jade.base,
      '#e0b45c',
      '#5d86ad',
      '#a978bd',
      lacquer.light,
    ].entries()) {
      // The first three things stand on the upper board at -18, the others on the lower one at 10.
      // Index 4 gets column 1, so its x is -8, and it runs from -10 down to 10.
      box(pen, -28 + (index % 3) * 20, index < 3 ? -36 : -10, 14, index < 3 ? 18 : 20, 2);
      fill(pen, color);
    }
  },
];

export const buildings: Record<string, Painter> = {
  building,
  pavilion(pen, job) {
    aside(pen, () => {
      pen.translate(job.width / 2, job.height - 10);
      // Only the width sets the scale: the eaves reach 114.4 on each side, within 250. The top of
      // the roof ornament is about 157 units up, so the picture has to be at least about 0.63
      // times as high as it is wide, plus the 10 below.
      pen.scale(job.width / 250, job.width / 250);
      pavilion(pen, job.chance, job.look);
    });
  },
  furniture,
};
