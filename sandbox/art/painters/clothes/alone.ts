/** Draws garments for their icons, where nobody wears them. Shoes, for example, are drawn as a pair from the side. */
import { blossom, curl, leaf } from '../../brush/ornaments';
import { gold } from '../../brush/palette';
import { aside, box, disc, down, faded, fill, type Pen, round, stroke, svg } from '../../brush/pen';
import type { Frame, Layer } from '../../own';
import { type Cloth, faceHeight, line, piece } from '../figure';
import { things as flowers } from '../things/flowers';
import type { Draw } from './robes';

const porcelain = { deep: '#e6cdbd', base: '#f8eadf', light: '#fffaf5' };

/** Draws a plain doll's head, on which icons show hairstyles and make-up. */
function doll(pen: Pen) {
  svg(pen, 'M-15 44L-16 80C-24 90 -40 92 -50 100C-30 112 30 112 50 100C40 92 24 90 16 80L15 44Z');
  fill(pen, down(pen, 50, 116, [porcelain.deep, porcelain.base, porcelain.base]));
  svg(pen, 'M-47 -14C-49 24 -34 46 -14 62C-6 68 6 68 14 62C34 46 49 24 47 -14C45 -62 -45 -62 -47 -14Z');
  fill(pen, round(pen, -6, -4, 84, [porcelain.light, porcelain.base, porcelain.deep]));
  stroke(pen, faded(line, 0.5), 1.5);
  pen.lineCap = 'round';
  svg(pen, 'M-35 13C-27 20 -13 20 -7 14M35 13C27 20 13 20 7 14');
  stroke(pen, '#8a6a5e', 2.6);
  svg(pen, 'M-2 33C-1 35 1 35 3 33M-7 47C-3 50 3 50 7 47');
  stroke(pen, '#c79a88', 2);
}

/** Doll's head as a layer of an icon. */
const dollsHead: Layer = {
  slot: 'face',
  frame: [-72, -faceHeight - 60, 144, 180],
  draw: (pen) =>
    aside(pen, () => {
      pen.translate(0, -faceHeight);
      doll(pen);
    }),
};

/** Hair for the doll's head that wears the make-up in icons. */
const mouldedHair: Layer = {
  slot: 'fx',
  frame: [-72, -faceHeight - 96, 144, 100],
  draw: (pen) =>
    aside(pen, () => {
      pen.translate(0, -faceHeight);
      const hair = down(pen, -96, 0, [porcelain.base, porcelain.deep, '#cfae9c']);
      disc(pen, 0, -72, 25, 21);
      fill(pen, hair);
      stroke(pen, faded(line, 0.5), 1.5);
      svg(pen, 'M-50 4C-62 -80 62 -80 50 4C46 -22 24 -36 0 -44C-24 -36 -46 -22 -50 4Z');
      fill(pen, hair);
      stroke(pen, faded(line, 0.5), 1.5);
      svg(pen, 'M-6 -46C-28 -40 -42 -26 -46 -12M6 -46C28 -40 42 -26 46 -12M-14 -78C-4 -86 8 -84 14 -74');
      stroke(pen, '#c49f8d', 1.6);
    }),
};

// ---- shoes, seen from the side: the toe is on the left, the ground is at y = 0

const slipper =
  'M-62 -16C-72 -22 -78 -34 -70 -42C-62 -34 -48 -34 -34 -40C-14 -50 20 -42 44 -58C54 -50 58 -24 54 -4L-44 -4C-54 -4 -60 -8 -62 -16Z';
const cloudShoe =
  'M-58 -18C-62 -36 -52 -44 -36 -44C-14 -50 20 -42 44 -62C54 -50 58 -24 54 -4L-46 -4C-54 -4 -58 -10 -58 -18Z';
const boot =
  'M-58 -22C-50 -36 -28 -38 -10 -48C-2 -70 -4 -100 -6 -132L46 -132C46 -90 50 -40 52 -4L-48 -4C-60 -4 -62 -14 -58 -22Z';

function sole(pen: Pen, from: number, to: number, thick = 7) {
  box(pen, from, -6, to - from, thick, 3);
  fill(pen, down(pen, -6, 2, ['#fffaf0', '#dcc7ab']));
  stroke(pen, faded(line, 0.8), 1.6);
}

const inside = (pen: Pen, { dye }: Cloth) => {
  svg(pen, 'M-18 -44C4 -48 22 -46 44 -60C34 -38 0 -34 -18 -44Z');
  fill(pen, dye.deep);
  stroke(pen, faded(line, 0.7), 1.4);
};

const shoeSides: readonly Draw[] = [
  // Embroidered slipper.
  (pen, cloth) => {
    piece(pen, slipper, { ...cloth, pattern: 0 }, 62, 0);
    inside(pen, cloth);
    sole(pen, -54, 55);
    blossom(pen, -34, -22, 13, cloth.trim.light, gold.base);
    blossom(pen, 16, -20, 9, cloth.trim.light, gold.base);
    svg(pen, 'M-22 -18C-12 -12 -4 -12 6 -18');
    stroke(pen, cloth.trim.light, 2.4);
  },
  // Shoe with a toe that curls up.
  (pen, cloth) => {
    piece(pen, cloudShoe, { ...cloth, pattern: 0 }, 62, 0);
    inside(pen, cloth);
    sole(pen, -54, 55);
    disc(pen, -58, -40, 18, 16);
    fill(pen, round(pen, -62, -46, 22, [cloth.trim.light, cloth.trim.base]));
    stroke(pen, faded(line, 0.8), 1.8);
    curl(pen, -58, -39, 9);
    stroke(pen, gold.light, 2.6);
  },
  // Boot.
  (pen, cloth) => {
    piece(pen, boot, { ...cloth, pattern: 0 }, 132, 0);
    sole(pen, -56, 53);
    box(pen, -9, -136, 58, 18, 4);
    fill(pen, cloth.trim.base);
    stroke(pen, gold.base, 2);
    svg(pen, 'M-8 -60L48 -52M-14 -48L49 -40');
    stroke(pen, cloth.trim.deep, 3.4);
  },
  // Wooden sandal.
  (pen, { dye }) => {
    for (const x of [-38, 18]) {
      box(pen, x, -16, 15, 16, 2);
      fill(pen, '#8a5a30');
      stroke(pen, '#5e3b20', 1.6);
    }
    svg(pen, 'M-62 -26C-40 -32 30 -32 56 -26L56 -15L-62 -15Z');
    fill(pen, down(pen, -30, -14, ['#d8a56c', '#a8703f']));
    stroke(pen, '#5e3b20', 2);
    svg(pen, 'M-36 -27C-30 -56 0 -62 26 -27');
    stroke(pen, dye.deep, 11);
    stroke(pen, dye.base, 7.5);
  },
];

/** Draws a shoe twice, one behind the other. */
const pair =
  (draw: Draw): Draw =>
  (pen, cloth) => {
    for (const [x, y] of [
      [26, -20],
      [0, 0],
    ])
      aside(pen, () => {
        pen.translate(x, y);
        draw(pen, cloth);
      });
  };

/** Draws a pair of earrings for an icon. No head is between them, so both are moved towards the middle. */
function together(pen: Pen, draw: () => void) {
  for (const side of [-1, 1])
    aside(pen, () => {
      pen.translate(-side * 36, 0);
      pen.beginPath();
      pen.rect(side < 0 ? -90 : 0, -900, 90, 200);
      pen.clip();
      draw();
    });
}

const [HAIR, MAKEUP, EARRINGS, SHOES, AROUND] = [1, 2, 10, 13, 21];

/**
 * Icons for decorations that float around a character. Each key is the number of a variant (the decoration's `cut`).
 */
const handful: Readonly<Record<number, Draw>> = {
  // Falling petals.
  0: (pen, { dye }) => {
    for (const [x, y, size, turn] of petals) leaf(pen, x, y, size, turn, (x + y) % 3 ? dye.base : dye.light);
  },
  // Lotus lamp.
  3: (pen) =>
    aside(pen, () => {
      pen.translate(0, 30);
      pen.scale(1.3, 1.3);
      disc(pen, 0, -16, 62, 54);
      fill(pen, round(pen, 0, -16, 62, ['#ffd97acc', '#ffd97a00']));
      flowers.lotus(pen);
    }),
  // Fireflies above grass.
  4: (pen) => {
    disc(pen, 0, 0, 76);
    fill(pen, round(pen, 0, 30, 100, ['#4d6b8f', '#2c3f63', '#1c2745']));
    stroke(pen, gold.base, 3);
    for (const x of [-44, -22, 6, 30, 48]) {
      svg(pen, `M${x} ${Math.sqrt(74 * 74 - x * x)}Q${x + 2} 40 ${x + 12} ${22 + Math.abs(x) * 0.3}`);
      stroke(pen, '#5d9152', 4);
    }
    for (const [x, y, size] of petals) {
      disc(pen, x * 0.76, y * 0.7 - 8, size * 0.4);
      fill(pen, round(pen, x * 0.76, y * 0.7 - 8, size * 0.4, ['#ffffd8', '#e8f56acc', '#c4e03a00']));
    }
  },
};

/** Position, length and angle of each petal. */
const petals = [
  [-54, -44, 40, 0.5],
  [6, -62, 34, 2.2],
  [52, -28, 44, 0.9],
  [-16, -10, 48, 2.7],
  [-58, 26, 36, 0.1],
  [30, 24, 42, 1.9],
  [-8, 56, 40, 0.7],
  [60, 62, 30, 2.5],
] as const;

/** Returns the layers of a garment's icon. `worn` are the layers that a character shows when wearing the garment. */
export function alone(worn: readonly Layer[], type: number, cloth: Cloth): readonly Layer[] {
  const [first] = worn;
  const inPlace = (draw: Draw | undefined, frame: Frame): readonly Layer[] =>
    draw ? [{ ...first, frame, draw: (pen) => draw(pen, cloth) }] : worn;
  if (type === HAIR) return [first, dollsHead, ...worn.slice(1)];
  if (type === MAKEUP) return [dollsHead, mouldedHair, ...worn];
  if (type === EARRINGS) return [{ ...first, draw: (pen) => together(pen, () => first.draw(pen)) }];
  if (type === SHOES) return inPlace(pair(shoeSides[cloth.cut]), [-90, -170, 190, 180]);
  if (type === AROUND) return inPlace(handful[cloth.cut], [-90, -90, 180, 180]);
  return worn;
}
