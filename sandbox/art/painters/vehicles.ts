/** Vehicles, from a handcart to a carriage of clouds; each has a shape of its own. */
import { blossom, cloud, curl, tassel } from '../brush/ornaments';
import { type Dye, gold, jade, lacquer, plum, silver } from '../brush/palette';
import {
  across,
  around,
  aside,
  bothSides,
  box,
  disc,
  down,
  fill,
  type Job,
  lines,
  type Pen,
  stroke,
  svg,
} from '../brush/pen';
import { body, goldDye, rim, wood } from './thingParts';

const red: Dye = { deep: lacquer.dark, base: lacquer.bright, light: lacquer.light };
const cloth: Dye = { deep: '#3f6b78', base: '#7fb0b4', light: '#d7ecea' };
const ivory: Dye = { deep: '#b9a58a', base: '#f2e8d6', light: '#ffffff' };

// ---- parts

function wheel(pen: Pen, x: number, radius: number, dye: Dye = wood, spokes = 8) {
  const y = 44 - radius;
  disc(pen, x, y, radius);
  stroke(pen, rim, 6);
  stroke(pen, dye.base, 3.4);
  around(pen, x, y, spokes, () => {
    lines(pen, [
      [0, 0],
      [0, -radius + 2],
    ]);
    stroke(pen, dye.deep, 1.8);
  });
  disc(pen, x, y, radius * 0.28);
  body(pen, dye.light, rim, 1.2);
}

interface Beast {
  coat: Dye;
  /** What tells the animal: drawn about its head at 0, 0. */
  head?: (pen: Pen) => void;
  back?: (pen: Pen) => void;
  /** From the body to the head. */
  neck?: readonly [x: number, y: number];
  size?: number;
  saddle?: string;
}

/** It looks to the left and stands on the ground. */
function beast(pen: Pen, x: number, { coat, head, back, neck = [-18, -17], size = 1, saddle }: Beast) {
  aside(pen, () => {
    pen.translate(x, 44);
    pen.scale(size, size);
    pen.lineCap = pen.lineJoin = 'round';
    for (const [leg, paint] of [
      [-9, coat.deep],
      [9, coat.deep],
      [-12, coat.base],
      [12, coat.base],
    ] as const) {
      svg(pen, `M${leg} -16L${leg} -2`);
      stroke(pen, rim, 6.4);
      stroke(pen, paint, 4);
    }
    svg(pen, 'M15 -24C21 -22 21 -14 20 -9');
    stroke(pen, rim, 4.6);
    stroke(pen, coat.deep, 2.6);
    const [hx, hy] = [-12 + neck[0] * 0.5, -22 + neck[1]];
    svg(pen, `M-12 -22L${hx + 3} ${hy}`);
    stroke(pen, rim, 12.5);
    stroke(pen, coat.base, 9.6);
    disc(pen, 0, -22, 17, 9.6);
    body(pen, down(pen, -32, -12, [coat.light, coat.base, coat.deep]), rim, 1.5);
    svg(pen, `M-12 -22L${hx + 3} ${hy}`);
    stroke(pen, coat.base, 9.2);
    back?.(pen);
    if (saddle) {
      box(pen, -6, -32, 13, 14, 3);
      body(pen, saddle, gold.deep, 1.4);
    }
    pen.translate(hx, hy);
    if (head) head(pen);
    else muzzle(pen, coat);
  });
}

function muzzle(pen: Pen, { base, light }: Dye, ear = 6) {
  svg(pen, `M1 -4L3 ${-4 - ear}L6 -3Z`);
  body(pen, base, rim, 1.2);
  svg(pen, 'M6 -4C2 -8 -3 -6 -7 0C-12 4 -12 9 -8 9C-3 9 2 7 6 4Z');
  body(pen, base, rim, 1.4);
  disc(pen, -9, 6, 3, 2.6);
  fill(pen, light);
  disc(pen, -2, -1, 1.4);
  fill(pen, '#231512');
}

function horse(pen: Pen, x: number, coat: Dye, size = 1, saddle?: string) {
  beast(pen, x, {
    coat,
    size,
    saddle,
    head: (pen) => {
      svg(pen, 'M6 -8C13 -4 14 6 12 16C8 10 5 6 3 0Z');
      body(pen, coat.deep, rim, 1);
      muzzle(pen, coat);
    },
  });
}

const brown: Dye = { deep: '#6b3a20', base: '#a9683c', light: '#d9a273' };
const bay: Dye = { deep: '#5a2a1c', base: '#8f4a2e', light: '#c98a60' };
const white: Dye = { deep: '#b8b3ae', base: '#f3efe9', light: '#ffffff' };
const grey: Dye = { deep: '#6d6a70', base: '#a5a2a8', light: '#d9d7db' };

/** A cabin with a window; its roof is drawn on top. */
function cabin(pen: Pen, x: number, y: number, width: number, height: number, dye: Dye) {
  box(pen, x, y, width, height, 3);
  body(pen, down(pen, y, y + height, [dye.light, dye.base, dye.deep]));
  const [w, h] = [width * 0.42, height * 0.56];
  box(pen, x + (width - w) / 2, y + height * 0.16, w, h, 2);
  body(pen, '#fbe3ad', gold.deep, 1.8);
  lines(pen, [
    [x + width / 2, y + height * 0.16],
    [x + width / 2, y + height * 0.16 + h],
  ]);
  stroke(pen, lacquer.base, 1.4);
}

/** Swept up at both ends. */
function eaves(pen: Pen, x: number, y: number, width: number, height: number, dye: Dye = goldDye) {
  const [l, r] = [x - width / 2, x + width / 2];
  svg(
    pen,
    `M${l} ${y}C${l + width * 0.22} ${y - 3} ${x - width * 0.14} ${y - height * 0.6} ${x} ${y - height}C${x + width * 0.14} ${y - height * 0.6} ${r - width * 0.22} ${y - 3} ${r} ${y}C${x + width * 0.2} ${y + 4} ${x - width * 0.2} ${y + 4} ${l} ${y}Z`,
  );
  body(pen, down(pen, y - height, y + 4, [dye.light, dye.base, dye.deep]));
  disc(pen, x, y - height - 2, 3);
  body(pen, lacquer.bright, rim, 1);
}

function lantern(pen: Pen, x: number, y: number) {
  lines(pen, [
    [x, y - 8],
    [x, y],
  ]);
  stroke(pen, gold.deep, 1.3);
  disc(pen, x, y + 3, 4, 4.6);
  body(pen, lacquer.bright, gold.deep, 1);
}

/** A boat's hull between two points of its deck. */
function hull(pen: Pen, dye: Dye, bow = -48, stern = 48) {
  svg(pen, `M${bow} 14C${bow + 14} 40 ${stern - 14} 40 ${stern} 12C${stern - 18} 20 ${bow + 18} 20 ${bow} 14Z`);
  body(pen, down(pen, 12, 40, [dye.light, dye.base, dye.deep]));
}

function water(pen: Pen) {
  for (const [x, y] of [
    [-34, 40],
    [-6, 44],
    [22, 41],
  ]) {
    svg(pen, `M${x - 12} ${y}C${x - 6} ${y - 5} ${x + 2} ${y + 4} ${x + 14} ${y - 1}`);
    stroke(pen, '#7fb7cf', 2.6);
  }
}

function poles(pen: Pen, y: number, dye: Dye = wood) {
  lines(pen, [
    [-49, y],
    [49, y],
  ]);
  stroke(pen, rim, 5.4);
  stroke(pen, dye.base, 3.2);
}

function sack(pen: Pen, x: number, y: number, size = 1) {
  svg(
    pen,
    `M${x - 9 * size} ${y}C${x - 13 * size} ${y - 14 * size} ${x - 5 * size} ${y - 15 * size} ${x - 3 * size} ${y - 19 * size}L${x + 4 * size} ${y - 19 * size}C${x + 5 * size} ${y - 15 * size} ${x + 13 * size} ${y - 14 * size} ${x + 9 * size} ${y}Z`,
  );
  body(pen, down(pen, y - 19, y, ['#f1dfb8', '#d5b77f', '#a9834d']));
}

// ---- the vehicles, by the number of their picture

const shapes: readonly ((pen: Pen) => void)[] = [
  // A handcart with one wheel.
  (pen) => {
    svg(pen, 'M-34 14L26 8L47 0M26 8L32 42');
    stroke(pen, rim, 6);
    stroke(pen, wood.base, 3.6);
    wheel(pen, -22, 17);
    sack(pen, -14, 11, 1.2);
    sack(pen, 8, 9, 1.1);
  },
  // A donkey and a flat cart.
  (pen) => {
    beast(pen, -28, { coat: grey, size: 0.95, head: (pen) => muzzle(pen, grey, 14) });
    box(pen, -10, 12, 56, 7, 2);
    body(pen, wood.base);
    for (const x of [2, 18, 34]) sack(pen, x, 12, 0.9);
    wheel(pen, 20, 14);
  },
  // A cart under a round tarpaulin.
  (pen) => {
    svg(pen, 'M-30 18L-49 26');
    stroke(pen, wood.base, 4.4);
    svg(pen, 'M-32 16C-34 -44 36 -44 36 16Z');
    body(pen, across(pen, -32, 36, [cloth.light, cloth.base, cloth.deep]));
    for (const x of [-14, 2, 18]) {
      svg(pen, `M${x} 15C${x - 2} -8 ${x} -22 ${x + 1} -28`);
      stroke(pen, cloth.deep, 1.6);
    }
    box(pen, -38, 14, 80, 7, 2);
    body(pen, wood.base);
    wheel(pen, 2, 18);
  },
  // A chair of bamboo on two poles.
  (pen) => {
    const bamboo: Dye = { deep: '#6b7b2e', base: '#a9b95a', light: '#e3e8a4' };
    svg(pen, 'M-24 -42L24 -42M-20 -42L-20 6M20 -42L20 6');
    stroke(pen, rim, 5);
    stroke(pen, bamboo.base, 3);
    svg(pen, 'M-30 -40C-14 -50 14 -50 30 -40L26 -34L-26 -34Z');
    body(pen, bamboo.light, bamboo.deep);
    box(pen, -16, -18, 32, 24, 4);
    body(pen, bamboo.base, bamboo.deep);
    box(pen, -18, 4, 36, 9, 3);
    body(pen, red.base);
    poles(pen, 16, bamboo);
    svg(pen, 'M-16 18L-16 40M16 18L16 40');
    stroke(pen, bamboo.deep, 4);
  },
  // An ox before a cart with high wheels.
  (pen) => {
    beast(pen, -27, {
      coat: bay,
      size: 1.1,
      neck: [-18, -7],
      head: (pen) => {
        svg(pen, 'M-2 -5C-12 -8 -12 -17 -8 -20M4 -6C12 -8 14 -16 10 -20');
        stroke(pen, rim, 4.6);
        stroke(pen, ivory.base, 2.6);
        muzzle(pen, bay, 2);
      },
    });
    cabin(pen, 2, -10, 40, 30, wood);
    svg(pen, 'M-4 -9L22 -26L48 -9Z');
    body(pen, '#d9b878', wood.deep);
    wheel(pen, 24, 17);
  },
  // A river boat with a mat roof.
  (pen) => {
    svg(pen, 'M-20 16C-22 -26 24 -26 24 16Z');
    body(pen, down(pen, -18, 16, ['#6e655c', '#453d38', '#2c2624']));
    for (const x of [-9, 3, 15]) {
      svg(pen, `M${x} 14L${x} -13`);
      stroke(pen, '#8d8276', 1.4);
    }
    hull(pen, wood);
    svg(pen, 'M34 -18L48 40');
    stroke(pen, wood.light, 3);
    water(pen);
  },
  // A camel with a load.
  (pen) => {
    const coat: Dye = { deep: '#a06a35', base: '#d9a264', light: '#f5d5a4' };
    beast(pen, 4, {
      coat,
      size: 1.75,
      neck: [-26, -15],
      back: (pen) => {
        svg(pen, 'M-12 -28C-9 -42 -2 -42 0 -30C3 -42 10 -42 12 -27Z');
        body(pen, coat.base, rim, 1.2);
        box(pen, -7, -32, 14, 14, 2);
        body(pen, red.base, gold.deep, 1.2);
        blossom(pen, 0, -25, 4, gold.light);
      },
      head: (pen) => muzzle(pen, coat, 3),
    });
  },
  // A light gig.
  (pen) => {
    horse(pen, -28, brown, 1.05);
    svg(pen, 'M-14 14L14 18');
    stroke(pen, wood.deep, 4);
    svg(pen, 'M8 16L8 -6C20 -4 20 6 40 6L42 18Z');
    body(pen, jade.base);
    svg(pen, 'M4 -14C8 -34 40 -36 46 -12L38 -14Z');
    body(pen, jade.light, jade.deep);
    svg(pen, 'M42 8L42 -12');
    stroke(pen, wood.deep, 2.6);
    wheel(pen, 26, 15, wood, 10);
  },
  // A bridal chair.
  (pen) => {
    poles(pen, 12, red);
    cabin(pen, -25, -22, 50, 58, red);
    eaves(pen, 0, -20, 68, 24, red);
    blossom(pen, 0, -28, 13, '#f2a1a1', gold.light);
    for (const x of [-30, 30]) tassel(pen, x, -16, 20, gold.base);
    svg(pen, 'M-25 36C-16 42 16 42 25 36');
    stroke(pen, gold.base, 3);
  },
  // A sledge with a fur.
  (pen) => {
    beast(pen, -30, { coat: white, size: 0.78, head: (pen) => muzzle(pen, white, 7) });
    beast(pen, -14, { coat: grey, size: 0.78, head: (pen) => muzzle(pen, grey, 7) });
    svg(pen, 'M-6 42L40 42C50 42 50 30 44 28');
    stroke(pen, rim, 6);
    stroke(pen, wood.light, 3.6);
    svg(pen, 'M4 34L8 2C20 12 30 10 46 -2L42 34Z');
    body(pen, '#5f86ad');
    svg(pen, 'M4 10C12 2 18 12 26 8C34 12 40 0 48 4L46 -8C32 4 20 4 6 -4Z');
    body(pen, '#ffffff', silver.deep);
    for (const [x, y] of [
      [-38, -30],
      [-8, -22],
      [18, -34],
    ])
      around(pen, x, y, 6, () => {
        svg(pen, 'M0 0L0 -6');
        stroke(pen, '#a9d0ea', 2);
      });
  },
  // A pleasure boat with a pavilion.
  (pen) => {
    for (const x of [-16, 0, 16]) {
      svg(pen, `M${x} 16L${x} -12`);
      stroke(pen, lacquer.bright, 4);
    }
    eaves(pen, 0, -10, 66, 24, { deep: jade.deep, base: jade.base, light: jade.light });
    hull(pen, red);
    svg(pen, 'M-44 17C-20 23 20 23 44 15');
    stroke(pen, gold.light, 2.4);
    for (const x of [-30, 30]) lantern(pen, x, -2);
    water(pen);
  },
  // Red wheels, a horse in harness.
  (pen) => {
    horse(pen, -29, white, 1.08, lacquer.bright);
    cabin(pen, 0, -18, 42, 38, { deep: '#24364f', base: '#4a6b92', light: '#a8c2d6' });
    eaves(pen, 21, -16, 56, 20);
    wheel(pen, 8, 12, red, 10);
    wheel(pen, 34, 12, red, 10);
    lantern(pen, -4, -4);
  },
  // A great chair with two poles and a double roof.
  (pen) => {
    poles(pen, 4, goldDye);
    poles(pen, 28, goldDye);
    cabin(pen, -29, -14, 58, 54, plum);
    eaves(pen, 0, -12, 80, 16);
    eaves(pen, 0, -24, 52, 18);
    for (const x of [-36, 36]) tassel(pen, x, -8, 18, lacquer.bright);
  },
  // A tower on wheels.
  (pen) => {
    cabin(pen, -26, 2, 52, 28, red);
    eaves(pen, 0, 4, 76, 10, jade);
    cabin(pen, -18, -20, 36, 18, red);
    eaves(pen, 0, -18, 58, 10, jade);
    cabin(pen, -10, -37, 20, 14, red);
    eaves(pen, 0, -35, 38, 11, jade);
    for (const x of [-24, 0, 24]) wheel(pen, x, 8, goldDye, 6);
  },
  // A white elephant with a howdah.
  (pen) => {
    beast(pen, 8, {
      coat: ivory,
      size: 1.7,
      neck: [-16, -3],
      back: (pen) => {
        box(pen, -10, -34, 20, 18, 2);
        body(pen, red.base, gold.deep, 1.4);
        blossom(pen, 0, -25, 5, gold.light);
      },
      head: (pen) => {
        svg(pen, 'M-5 4C-12 10 -10 20 -6 24');
        stroke(pen, rim, 6.6);
        stroke(pen, ivory.base, 4.6);
        disc(pen, 0, 0, 9.5, 9);
        body(pen, ivory.base, rim, 1.2);
        disc(pen, 6, 1, 5, 8);
        body(pen, '#f3cdbb', rim, 1);
        svg(pen, 'M-6 6L-13 9');
        stroke(pen, '#fffdf3', 2.6);
        disc(pen, -4, -2, 1.2);
        fill(pen, '#231512');
        svg(pen, 'M-7 -6L2 -10');
        stroke(pen, gold.base, 2);
      },
    });
    eaves(pen, 8, -22, 44, 18);
  },
  // Four horses and gold.
  (pen) => {
    for (const [x, coat] of [
      [-16, bay],
      [-22, brown],
      [-28, grey],
      [-34, white],
    ] as const)
      horse(pen, x, coat, 0.94, gold.light);
    cabin(pen, 4, -16, 40, 38, goldDye);
    svg(pen, 'M0 -16C6 -40 42 -40 48 -16Z');
    body(pen, down(pen, -36, -16, [red.light, red.base, red.deep]), gold.deep);
    disc(pen, 24, -37, 4);
    body(pen, gold.light);
    wheel(pen, 24, 15, goldDye, 12);
  },
  // A dragon boat under sail.
  (pen) => {
    svg(pen, 'M6 14L6 -48');
    stroke(pen, wood.base, 4);
    svg(pen, 'M8 -46C34 -38 40 -12 36 4L8 4Z');
    body(pen, across(pen, 8, 40, ['#fff0c4', '#f2a25a', '#c94a2d']));
    svg(pen, 'M8 -30L33 -28M8 -13L38 -12');
    stroke(pen, gold.deep, 1.6);
    hull(pen, jade, -40, 48);
    svg(pen, 'M-36 18C-50 4 -34 -8 -38 -20');
    stroke(pen, rim, 12);
    stroke(pen, jade.base, 9);
    svg(pen, 'M-30 -20C-32 -34 -44 -32 -49 -20C-48 -14 -40 -12 -32 -14Z');
    body(pen, jade.light, jade.deep);
    svg(pen, 'M-34 -28C-28 -40 -22 -38 -20 -42M-32 -22C-24 -26 -22 -22 -18 -26');
    stroke(pen, gold.base, 3);
    disc(pen, -39, -23, 2);
    fill(pen, lacquer.bright);
    water(pen);
  },
  // A peacock's tail behind a seat.
  (pen) => {
    for (let feather = 0; feather < 9; feather++) {
      aside(pen, () => {
        pen.translate(4, 18);
        pen.scale(0.9, 0.9);
        pen.rotate(-1.3 + feather * 0.32);
        svg(pen, 'M-2 0C-11 -36 -9 -60 0 -64C9 -60 11 -36 2 0Z');
        body(pen, feather % 2 ? '#2f8f8a' : '#3f6fb0', '#1d4a5c', 1.2);
        disc(pen, 0, -53, 5);
        fill(pen, gold.light);
        disc(pen, 0, -53, 2.6);
        fill(pen, '#23407a');
      });
    }
    svg(pen, 'M-24 20C-40 10 -30 -10 -34 -22');
    stroke(pen, '#1d4a5c', 9);
    stroke(pen, '#3f7fc0', 6.6);
    disc(pen, -35, -25, 6);
    body(pen, '#3f7fc0', '#1d4a5c', 1.4);
    svg(pen, 'M-40 -26L-48 -23L-40 -21Z');
    body(pen, gold.base, rim, 1);
    disc(pen, -36, -26, 1.4);
    fill(pen, '#ffffff');
    svg(pen, 'M-28 10C-10 22 20 22 42 8L36 32L-20 32Z');
    body(pen, down(pen, 8, 32, [plum.light, plum.base, plum.deep]), gold.deep);
    for (const x of [-10, 28]) wheel(pen, x, 11, goldDye, 8);
  },
  // A white stag draws a carriage over clouds.
  (pen) => {
    cloud(pen, -20, 48, 62, '#ffffff', '#9fc3dc');
    cloud(pen, 22, 48, 66, '#eaf4fb', '#9fc3dc');
    aside(pen, () => {
      pen.translate(0, -8);
      beast(pen, -27, {
        coat: white,
        size: 1.05,
        saddle: '#7fb0d8',
        head: (pen) => {
          svg(pen, 'M3 -6C2 -16 10 -18 8 -27M4 -14C-2 -16 -2 -22 -4 -25M5 -11C12 -13 15 -17 18 -22');
          stroke(pen, gold.deep, 3.2);
          stroke(pen, gold.light, 1.8);
          muzzle(pen, white, 5);
        },
      });
      cabin(pen, 2, -14, 38, 36, { deep: '#5d7fb0', base: '#b5d0ee', light: '#ffffff' });
      eaves(pen, 21, -12, 56, 24, { deep: '#6f9cc7', base: '#cfe5f7', light: '#ffffff' });
    });
    for (const [x, y] of [
      [-8, 34],
      [20, 32],
      [44, 30],
    ]) {
      curl(pen, x, y, 8);
      stroke(pen, '#8fb6d6', 2.4);
    }
  },
  // A phoenix has settled on the roof.
  (pen) => {
    bothSides(pen, 0, () => {
      svg(pen, 'M4 -26C20 -52 42 -46 49 -30C38 -34 36 -24 44 -16C32 -22 18 -16 6 -14Z');
      body(pen, across(pen, 4, 48, ['#fff0b0', '#f5a53a', '#d8402a']), '#7a1c12', 1.4);
    });
    cabin(pen, -24, -10, 48, 38, red);
    eaves(pen, 0, -8, 76, 18);
    svg(pen, 'M-6 -22C-8 -34 -4 -44 2 -44C8 -44 8 -34 6 -22Z');
    body(pen, '#f5a53a', '#7a1c12', 1.4);
    svg(pen, 'M8 -41L15 -38L8 -36Z');
    body(pen, gold.light, rim, 1);
    svg(pen, 'M0 -44C-4 -50 2 -50 3 -46');
    stroke(pen, lacquer.bright, 2.4);
    disc(pen, 3, -40, 1.4);
    fill(pen, '#231512');
    poles(pen, 30, goldDye);
    for (const x of [-20, 20]) {
      curl(pen, x, 40, 9);
      stroke(pen, gold.base, 3);
    }
    for (const x of [-32, 32]) tassel(pen, x, -4, 22, lacquer.bright);
  },
];

/** The look ends in the vehicle's number; others get one by chance. */
function vehicle(pen: Pen, { width, height, look, chance }: Job) {
  const draw = shapes[Number(/\d+$/.exec(look)?.[0]) - 1] ?? chance.pick(shapes);
  const size = Math.min(width, height) / 118;
  pen.translate(width / 2 + 2 * size, height / 2);
  pen.scale(size, size);
  pen.lineCap = pen.lineJoin = 'round';
  disc(pen, 0, 45, 46, 4);
  fill(pen, '#2a120a33');
  draw(pen);
}

export const vehicles = { vehicle };
