/** Eight skies to read the stars in, told apart by season, place and colour. */
import { blossom, cloud, leaf, waves } from '../brush/ornaments';
import { type Dye, gold, lacquer } from '../brush/palette';
import {
  around,
  aside,
  box,
  curve,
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
  within,
} from '../brush/pen';
import type { Chance } from '../brush/random';
import { body, goldDye, lit, star, type Thing } from './thingParts';
import { things as finery } from './things/finery';
import { things as flowers } from './things/flowers';
import { things as sky } from './things/sky';
import { things as study } from './things/study';

interface Theme {
  /** From the zenith to the horizon. */
  sky: readonly string[];
  dye: Dye;
  /** Below the horizon, on a page 750 wide. */
  land: (pen: Pen, top: number, height: number, chance: Chance) => void;
  sign: Thing;
}

function ridge(pen: Pen, y: number, rise: number, color: string, chance: Chance, bottom: number) {
  const points: [number, number][] = [[-40, y]];
  for (let x = 0; x < 800; x += 74) points.push([x, y - rise * chance.between(0.2, 1)]);
  points.push([800, y]);
  curve(pen, points);
  pen.lineTo(800, bottom);
  pen.lineTo(-40, bottom);
  pen.closePath();
  fill(pen, down(pen, y - rise, bottom, [color, faded(color, 0.75)]));
}

/** Boughs that reach in from both sides, with what grows on them. */
function boughs(pen: Pen, y: number, bark: string, chance: Chance, grow: (x: number, y: number, size: number) => void) {
  for (const side of [0, 1])
    aside(pen, () => {
      pen.translate(side * 750, y);
      pen.scale(side ? -1 : 1, 1);
      pen.lineCap = 'round';
      svg(pen, 'M-30 260C40 200 80 120 190 90M70 150C90 80 150 30 230 10M40 190C110 180 170 190 230 170');
      stroke(pen, bark, 13);
      for (let index = 0; index < 46; index++) {
        const part = chance();
        grow(
          10 + part * 230 + chance.between(-26, 26),
          220 - part * 190 + chance.between(-60, 60),
          chance.between(10, 22),
        );
      }
    });
}

function water(pen: Pen, top: number, height: number, colors: string[]) {
  box(pen, 0, top, 750, height - top);
  fill(pen, down(pen, top, height, colors));
  for (let y = top + 14, step = 16; y < height; y += step, step *= 1.16) {
    svg(pen, `M0 ${y}C120 ${y - 7} 250 ${y + 7} 380 ${y}C500 ${y - 7} 640 ${y + 7} 750 ${y}`);
    stroke(pen, '#ffffff33', 2.4);
  }
}

const themes: readonly Theme[] = [
  // Peach blossom at dawn.
  {
    sky: ['#5a3a6b', '#b3658c', '#f29a9c', '#ffd9c2'],
    dye: { deep: '#a34a6c', base: '#f08fae', light: '#ffe0ea' },
    land(pen, top, height, chance) {
      ridge(pen, top, 90, '#b0708a', chance, height);
      ridge(pen, top + 90, 70, '#8d5573', chance, height);
      boughs(pen, top - 20, '#4d2f38', chance, (x, y, size) =>
        blossom(pen, x, y, size, chance.pick(['#ffd0dc', '#f79ab4', '#fff3f4']), gold.light),
      );
    },
    sign: (pen, dye) => flowers.blossom(pen, dye),
  },
  // Lotus in a summer night.
  {
    sky: ['#071f2e', '#0f4a57', '#1f7a78', '#7cc2ab'],
    dye: { deep: '#0f4a57', base: '#3f9c96', light: '#c9f0e2' },
    land(pen, top, height, chance) {
      water(pen, top, height, ['#2f8a86', '#0f4a57', '#08242e']);
      for (let index = 0; index < 13; index++)
        aside(pen, () => {
          pen.translate(chance() * 750, top + 50 + chance() * (height - top - 90));
          const size = chance.between(0.9, 1.9);
          pen.scale(size, size);
          flowers.lotus(pen);
        });
    },
    sign: (pen) => flowers.lotus(pen),
  },
  // Maples in autumn.
  {
    sky: ['#4a1f2a', '#a3452c', '#e8893c', '#ffdc9a'],
    dye: { deep: '#8d4413', base: '#e08a35', light: '#ffe0a8' },
    land(pen, top, height, chance) {
      ridge(pen, top, 110, '#a8532c', chance, height);
      ridge(pen, top + 100, 70, '#7a3420', chance, height);
      boughs(pen, top - 30, '#3f2018', chance, (x, y, size) =>
        around(pen, x, y, 5, (index) => {
          if (index !== 2) leaf(pen, 0, 0, size * 1.1, -1.57, chance.pick(['#e2572b', '#f29a35', '#c43a22']));
        }),
      );
    },
    sign(pen) {
      around(pen, 0, 6, 5, (index) => leaf(pen, 0, 0, index === 0 ? 46 : 38, -1.57, index % 2 ? '#e2572b' : '#f29a35'));
      svg(pen, 'M0 6L4 44');
      stroke(pen, '#7a3420', 4);
    },
  },
  // Snow on the passes.
  {
    sky: ['#1f3357', '#4f7aa8', '#a8c9e2', '#f4fafd'],
    dye: { deep: '#3d5c93', base: '#9dbfe6', light: '#ffffff' },
    land(pen, top, height, chance) {
      ridge(pen, top, 150, '#b9d3e8', chance, height);
      ridge(pen, top + 90, 100, '#e6f1f8', chance, height);
      ridge(pen, top + 170, 40, '#ffffff', chance, height);
      for (let flake = 0; flake < 120; flake++) {
        disc(pen, chance() * 750, chance() * height, chance.between(1.5, 5));
        fill(pen, faded('#ffffff', chance.between(0.4, 0.95)));
      }
    },
    sign(pen) {
      around(pen, 0, 0, 6, () => {
        svg(pen, 'M0 0L0 -40M0 -26L-10 -35M0 -26L10 -35M0 -14L-7 -20M0 -14L7 -20');
        pen.lineCap = 'round';
        stroke(pen, '#3d5c93', 7);
        stroke(pen, '#e6f3ff', 4);
      });
    },
  },
  // The tide under a large moon.
  {
    sky: ['#0a1440', '#1f3f8a', '#4f7fc2', '#c2dcf2'],
    dye: { deep: '#1f3f8a', base: '#5b8fd6', light: '#dcecff' },
    land(pen, top, height) {
      disc(pen, 375, top - 20, 190);
      fill(pen, round(pen, 375, top - 20, 190, ['#fffbe2', '#fff3c0', '#ffe9a800']));
      box(pen, 0, top, 750, height - top);
      fill(pen, '#1f3f8a');
      waves(pen, 0, top + 20, 750, height - top, 46, ['#3f6fbf', '#8fb8ea', '#2a4f9c']);
    },
    sign: (pen) => sky.moon(pen),
  },
  // Dunes that keep the day's warmth.
  {
    sky: ['#3a2350', '#8a4a5c', '#e0965a', '#ffe3a0'],
    dye: { deep: '#a8661c', base: '#e8b64f', light: '#fff3c4' },
    land(pen, top, height, chance) {
      ridge(pen, top + 10, 80, '#d99a52', chance, height);
      for (const [y, color, light] of [
        [top + 70, '#e8b064', '#ffdb94'],
        [top + 180, '#c98644', '#f0b870'],
      ] as const) {
        svg(
          pen,
          `M0 ${y + 60}C180 ${y - 60} 300 ${y + 40} 420 ${y + 20}C560 ${y - 30} 680 ${y + 30} 750 ${y}L750 ${height}L0 ${height}Z`,
        );
        fill(pen, down(pen, y - 40, height, [light, color]));
      }
    },
    sign: (pen) => sky.sun(pen),
  },
  // The river of stars itself.
  {
    sky: ['#0b0824', '#2a1a5a', '#5a3a9c', '#a878d0'],
    dye: { deep: '#3a2478', base: '#8a66cc', light: '#e6d8fb' },
    land(pen, top, height, chance) {
      for (let index = 0; index < 60; index++) {
        const share = index / 60;
        const [x, y] = [share * 750, height * (0.95 - 0.75 * share) + chance.between(-60, 60)];
        disc(pen, x, y, 110);
        fill(pen, round(pen, x, y, 110, [index % 3 ? '#c79aff22' : '#ffd0f022', '#ffffff00']));
      }
      for (let index = 0; index < 6; index++)
        cloud(
          pen,
          chance() * 750,
          top + 120 + chance() * (height - top - 120),
          chance.between(170, 300),
          '#7a58b488',
          '#c9b0f0',
        );
    },
    sign: (pen) => sky.comet(pen),
  },
  // Fireflies among bamboo.
  {
    sky: ['#0b2a1c', '#1f5a3a', '#4f9458', '#cfe6a0'],
    dye: { deep: '#1f5a3a', base: '#6aa860', light: '#def0c0' },
    land(pen, top, height, chance) {
      ridge(pen, top + 60, 60, '#2f6b42', chance, height);
      for (const x of [-10, 42, 96, 640, 700, 754])
        for (let y = height; y > top - 420; y -= 96) {
          box(pen, x - 12, y - 94, 24, 92, 8);
          fill(pen, down(pen, y - 94, y, ['#b9d893', '#5f9a55', '#356b3c']));
          leaf(pen, x, y - 92, chance.between(50, 90), x < 300 ? 0.4 : 2.7, '#4f8f4a');
        }
      for (let fly = 0; fly < 34; fly++) {
        const [x, y] = [chance() * 750, top - 300 + chance() * (height - top + 260)];
        disc(pen, x, y, 16);
        fill(pen, round(pen, x, y, 16, ['#ffffc8', '#e8f56a88', '#e8f56a00']));
      }
    },
    sign(pen) {
      for (const [x, turn] of [
        [-12, -0.1],
        [12, 0.12],
      ])
        aside(pen, () => {
          pen.translate(x, 0);
          pen.rotate(turn);
          for (const y of [-38, -10, 18]) {
            box(pen, -6, y, 12, 26, 4);
            body(pen, '#8fbf6a', '#356b3c', 1.6);
            leaf(pen, 4, y + 2, 22, x < 0 ? 3.6 : -0.4, '#4f8f4a');
          }
        });
    },
  },
];

const themeOf = (look: string) => themes[(Number.parseInt(look, 10) + 7) % themes.length] ?? themes[0];

/** The whole page: a sky full of stars over its land. */
function observatorySky(pen: Pen, { width, height, look, chance }: Job) {
  const { sky: colors, land } = themeOf(look);
  const scale = Math.max(width / 750, height / 1624);
  pen.scale(scale, scale);
  const [full, horizon] = [1624, 1624 * 0.76];
  box(pen, 0, 0, 750, full);
  fill(pen, down(pen, 0, horizon + 60, colors));
  for (let index = 0; index < 320; index++) {
    const y = chance() ** 1.6 * horizon;
    disc(pen, chance() * 750, y, chance.between(0.7, 2.8));
    fill(pen, faded('#fff8e0', chance.between(0.25, 0.95) * (1 - (y / horizon) * 0.7)));
  }
  for (let index = 0; index < 14; index++)
    star(pen, chance() * 750, chance() * horizon * 0.7, chance.between(4, 9), goldDye);
  land(pen, horizon, full, chance);
}

/** "3 story", "3 look", each also "locked": a stage among the stars. */
function observatoryStage(pen: Pen, { width, height, look }: Job) {
  const { dye, sign } = themeOf(look);
  const isLocked = look.includes('locked');
  const tone = isLocked ? { deep: '#4f5260', base: '#8b8f9c', light: '#d0d3da' } : dye;
  pen.translate(width / 2, height / 2);
  pen.scale(width / 124, height / 124);
  disc(pen, 0, 0, 61);
  fill(pen, round(pen, 0, 0, 61, [faded(tone.light, 0.7), faded(tone.light, 0)]));
  around(pen, 0, 0, 8, (index) => {
    svg(pen, `M-6 -42L0 ${index % 2 ? -50 : -58}L6 -42Z`);
    body(pen, isLocked ? '#b4b8c2' : gold.light, isLocked ? '#5a5e6a' : gold.deep, 1.4);
  });
  disc(pen, 0, 0, 43);
  body(pen, lit(pen, isLocked ? tone : goldDye, 46), isLocked ? '#4f5260' : gold.deep, 2);
  disc(pen, 0, 0, 36);
  body(pen, round(pen, -8, -12, 50, [tone.light, tone.base, tone.deep]), tone.deep, 2);
  aside(pen, () => {
    if (isLocked) pen.globalAlpha = 0.6;
    pen.scale(0.56, 0.56);
    if (look.includes('story')) study.book(pen, { deep: lacquer.dark, base: lacquer.bright, light: lacquer.light });
    else finery.garment(pen, { deep: '#b98a4a', base: '#fff0cf', light: '#ffffff' });
  });
  if (isLocked) return;
  pen.translate(36, 34);
  disc(pen, 0, 0, 17);
  body(pen, '#fffaf0', gold.deep, 2);
  pen.scale(0.32, 0.32);
  sign(pen, dye);
}

/** The theme's sign by itself, and plain frames in its colours. */
function observatorySign(pen: Pen, { width, height, look }: Job) {
  const { dye, sign } = themeOf(look);
  pen.translate(width / 2, height / 2);
  pen.scale(width / 104, height / 104);
  sign(pen, dye);
}

function observatoryPanel(pen: Pen, { width, height, look }: Job) {
  const { dye, sky: colors } = themeOf(look);
  const frame = () => box(pen, 4, 4, width - 8, height - 8, 16);
  within(pen, frame, () => {
    box(pen, 0, 0, width, height);
    fill(pen, down(pen, 0, height, [faded(colors[0], 0.92), faded(colors[1], 0.92)]));
  });
  frame();
  stroke(pen, dye.deep, 6);
  stroke(pen, dye.light, 2.6);
}

export const observatories: Record<string, Painter> = {
  observatorySky,
  observatoryStage,
  observatorySign,
  observatoryPanel,
};
