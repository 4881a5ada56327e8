/** Styles of the manor's furniture suits (matching sets): colours of wood and cloth, and an ornament. */
import { blossom, cloud, leaf, ruyi } from '../brush/ornaments';
import { type Dye, dyes, gold, indigo, lacquer, plum } from '../brush/palette';
import { around, aside, box, disc, faded, fill, type Pen, stroke, svg } from '../brush/pen';
import type { Chance } from '../brush/random';
import { type Block, block, type Light, onFace, onSide } from './solids';
import { letters } from './thingParts';

export interface Style {
  wood: Dye;
  cloth: Dye;
  /** Colour of edges, and of the lines around panels. */
  trim: string;
  /** Colours at the top and the bottom of a panel. */
  panel: readonly [string, string];
  /** True if the furniture is made of bamboo canes. */
  hasCanes?: boolean;
  /** Draws the ornament that all pieces of a furniture set share, centred on the given point. */
  motif(pen: Pen, x: number, y: number, size: number): void;
}

function bambooSprig(pen: Pen, x: number, y: number, size: number) {
  const unit = size / 40;
  for (const [dx, bend] of [
    [-8, -3],
    [3, 2],
  ]) {
    svg(pen, `M${x + dx * unit} ${y + 20 * unit}Q${x + (dx + bend) * unit} ${y} ${x + dx * unit} ${y - 20 * unit}`);
    stroke(pen, '#5f8a44', 2.2 * unit);
  }
  for (const [dx, dy, turn] of [
    [-8, -8, -0.4],
    [-8, 2, 2.9],
    [3, -12, 0.2],
    [3, -2, 3.4],
    [3, 8, 0.5],
  ])
    leaf(pen, x + dx * unit, y + dy * unit, 15 * unit, turn, '#6f9d4c');
}

function twig(pen: Pen, x: number, y: number, size: number) {
  const unit = size / 40;
  svg(
    pen,
    `M${x - 18 * unit} ${y + 16 * unit}Q${x - 2 * unit} ${y + 8 * unit} ${x + 4 * unit} ${y - 2 * unit}Q${x + 8 * unit} ${y - 12 * unit} ${x + 18 * unit} ${y - 16 * unit}`,
  );
  stroke(pen, '#8a5a4a', 2.4 * unit);
  blossom(pen, x - 8 * unit, y + 8 * unit, 8 * unit, '#f4a0ae');
  blossom(pen, x + 5 * unit, y - 5 * unit, 10 * unit, '#ee8097');
  blossom(pen, x + 17 * unit, y - 15 * unit, 6 * unit, '#fbd0d6');
}

function mountains(pen: Pen, x: number, y: number, size: number) {
  const unit = size / 40;
  disc(pen, x + 11 * unit, y - 11 * unit, 4 * unit);
  fill(pen, '#c8402b');
  svg(
    pen,
    `M${x - 20 * unit} ${y + 16 * unit}Q${x - 12 * unit} ${y - 16 * unit} ${x - 6 * unit} ${y - 14 * unit}Q${x + 1 * unit} ${y - 4 * unit} ${x + 5 * unit} ${y - 6 * unit}Q${x + 12 * unit} ${y + 4 * unit} ${x + 20 * unit} ${y + 16 * unit}Z`,
  );
  fill(pen, '#4d5a63aa');
  svg(
    pen,
    `M${x - 20 * unit} ${y + 18 * unit}Q${x - 8 * unit} ${y + 2 * unit} ${x + 2 * unit} ${y + 8 * unit}Q${x + 12 * unit} ${y + 8 * unit} ${x + 20 * unit} ${y + 18 * unit}Z`,
  );
  fill(pen, '#2c343bcc');
}

function lotusFlower(pen: Pen, x: number, y: number, size: number) {
  const unit = size / 40;
  for (const turn of [-1.15, 1.15, -0.65, 0.65, 0]) {
    aside(pen, () => {
      pen.translate(x, y + 12 * unit);
      pen.rotate(turn);
      svg(
        pen,
        `M0 0C${-10 * unit} ${-8 * unit} ${-7 * unit} ${-22 * unit} 0 ${-27 * unit}C${7 * unit} ${-22 * unit} ${10 * unit} ${-8 * unit} 0 0Z`,
      );
      fill(pen, turn ? '#f7b9c4' : '#fde3e6');
      stroke(pen, '#d9748a', unit);
    });
  }
  svg(pen, `M${x - 20 * unit} ${y + 15 * unit}Q${x} ${y + 22 * unit} ${x + 20 * unit} ${y + 15 * unit}`);
  stroke(pen, '#4c8c79', 3 * unit);
}

function moon(pen: Pen, x: number, y: number, size: number) {
  const unit = size / 40;
  disc(pen, x, y - 3 * unit, 14 * unit);
  fill(pen, '#fff4c8');
  disc(pen, x + 6 * unit, y - 7 * unit, 11 * unit);
  fill(pen, '#4a5c90');
  cloud(pen, x - 2 * unit, y + 16 * unit, 34 * unit, '#dfe8f7', '#8fa3cc');
  for (const [dx, dy] of [
    [10, -8],
    [4, -2],
    [-16, -14],
  ]) {
    disc(pen, x + dx * unit, y + dy * unit, 1.4 * unit);
    fill(pen, '#fff4c8');
  }
}

function luckyCloud(pen: Pen, x: number, y: number, size: number) {
  ruyi(pen, x, y - size * 0.04, size * 0.8);
  fill(pen, gold.light);
  stroke(pen, gold.deep, size * 0.03);
  blossom(pen, x, y - size * 0.06, size * 0.17, '#c8506e');
}

export const styles: Readonly<Record<string, Style>> = {
  zhu: {
    wood: { deep: '#7b8a3c', base: '#b9c46b', light: '#e9efb4' },
    cloth: { deep: '#7d9a63', base: '#c4d6a4', light: '#f1f5df' },
    trim: '#6d7c34',
    panel: ['#fbf8e6', '#eae5c2'],
    hasCanes: true,
    motif: bambooSprig,
  },
  tang: {
    wood: { deep: '#c08a8c', base: '#f1d3d0', light: '#fffaf7' },
    cloth: { deep: '#d77f8d', base: '#f4b3bb', light: '#ffe9ea' },
    trim: '#d98f99',
    panel: ['#fffdfa', '#fdeceb'],
    motif: twig,
  },
  mo: {
    wood: { deep: '#38201a', base: '#6b4331', light: '#a97c5d' },
    cloth: indigo,
    trim: '#b78a5c',
    panel: ['#fdf8ea', '#e9ddc2'],
    motif: mountains,
  },
  lian: {
    wood: { deep: '#3f7f78', base: '#82bfb3', light: '#d7f1e8' },
    cloth: { deep: '#cf7f93', base: '#f3b9c4', light: '#ffeef0' },
    trim: '#e9cf8e',
    panel: ['#f5fcf9', '#d3ece5'],
    motif: lotusFlower,
  },
  xi: {
    wood: { deep: '#7b1b12', base: '#c03c2a', light: '#ee8566' },
    cloth: { deep: lacquer.dark, base: '#d24a36', light: '#f6a184' },
    trim: gold.base,
    panel: ['#fff1cf', '#f3cf8f'],
    motif: (pen, x, y, size) => letters(pen, '喜', x, y, size * 0.92, '#b8291b'),
  },
  yue: {
    wood: { deep: '#343f69', base: '#6173a8', light: '#b4c4e6' },
    cloth: dyes[8],
    trim: '#dfe4f2',
    panel: ['#5a6ca0', '#3f4f80'],
    motif: moon,
  },
  jin: {
    wood: { deep: '#8a5a17', base: '#d8a843', light: '#fdecb0' },
    cloth: plum,
    trim: '#fdf1c9',
    panel: ['#7c3f69', '#5b2a4d'],
    motif: luckyCloud,
  },
};

/** Everything that is needed to draw one piece of furniture. */
export interface Make extends Style {
  pen: Pen;
  light: Light;
  chance: Chance;
  /** Name of the furniture set, such as "zhu", or the look of a part of the house, such as "red" for a gate. */
  key: string;
}

/**
 * Returns a block that is `ds` long, `dt` wide and `h` high. (`s`, `t`) is its corner at the back, and `z` is its
 * height above the ground.
 */
export const slab = (s: number, t: number, ds: number, dt: number, h: number, z = 0): Block => ({
  s: s + ds / 2,
  t: t + dt / 2,
  a: ds / 2,
  b: dt / 2,
  z,
  h,
});

/** Draws a block in the furniture's wood colours, or in the colours `dye`. Bamboo furniture also shows its canes. */
export function solid(make: Make, own: Block, dye = make.wood) {
  const { pen, light, hasCanes } = make;
  block(pen, own, dye, light);
  if (!hasCanes || dye !== make.wood) return;
  const canes = (width: number, height: number) => {
    const isFlat = width > height * 2.4;
    const count = Math.max(1, Math.round((isFlat ? height : width) / 8));
    for (let index = 1; index < count; index++) {
      const at = (index / count) * (isFlat ? height : width);
      svg(pen, isFlat ? `M0 ${at}L${width} ${at}` : `M${at} 0L${at} ${height}`);
      stroke(pen, '#7b8a3c88', 1.2);
    }
    for (let joint = 14; joint < (isFlat ? width : height); joint += 22) {
      svg(pen, isFlat ? `M${joint} 0L${joint} ${height}` : `M0 ${joint}L${width} ${joint}`);
      stroke(pen, '#8f9c4c99', 1.6);
    }
  };
  onFace(pen, own, canes);
  onSide(pen, own, canes);
}

/** Draws framed panels side by side, each with the ornament that all pieces of a furniture set share. */
export function panels(make: Make, width: number, height: number, count = 1, edge = 5) {
  const { pen, panel, trim, motif } = make;
  const wide = width / count;
  for (let index = 0; index < count; index++) {
    const [x, y, w, h] = [index * wide + edge, edge, wide - 2 * edge, height - 2 * edge];
    if (w < 6 || h < 6) continue;
    box(pen, x, y, w, h, 2);
    const paint = pen.createLinearGradient(0, y, 0, y + h);
    for (const [place, color] of panel.entries()) paint.addColorStop(place, color);
    fill(pen, paint as unknown as string);
    stroke(pen, trim, 2);
    const size = Math.min(w * 0.92, h * 0.8);
    if (size > 12) motif(pen, x + w / 2, y + h / 2, size);
  }
}

/** Draws the scalloped edge of a cloth that hangs down. */
export function valance({ pen, cloth, trim }: Make, width: number, drop: number) {
  const count = Math.max(2, Math.round(width / 20));
  const wide = width / count;
  for (let index = 0; index < count; index++) {
    const x = index * wide;
    svg(pen, `M${x} 0L${x + wide} 0L${x + wide} ${drop * 0.6}Q${x + wide / 2} ${drop * 1.35} ${x} ${drop * 0.6}Z`);
    fill(pen, index % 2 ? cloth.base : cloth.light);
    stroke(pen, cloth.deep, 1);
    disc(pen, x + wide / 2, drop * 1.02, 1.8);
    fill(pen, trim);
  }
}

/** Draws a flat cloth with the ornament that all pieces of a furniture set share. */
export function weave({ pen, cloth, trim, motif }: Make, x: number, y: number, width: number, height: number) {
  box(pen, x, y, width, height, 3);
  fill(pen, cloth.base);
  stroke(pen, cloth.deep, 1.6);
  box(pen, x + 5, y + 5, width - 10, height - 10, 2);
  stroke(pen, trim, 2);
  motif(pen, x + width / 2, y + height / 2, Math.min(width, height) * 0.62);
}

/** Scatters dots, such as petals or stars, over an area. */
export function strew(pen: Pen, chance: Chance, width: number, height: number, count: number, color: string) {
  for (let index = 0; index < count; index++) {
    disc(pen, chance() * width, chance() * height, chance.between(1.6, 3.6));
    fill(pen, faded(color, chance.between(0.5, 0.95)));
  }
}

/** Draws the same thing `count` times in a circle. */
export function ring(pen: Pen, x: number, y: number, radius: number, count: number, draw: () => void) {
  around(pen, x, y, count, () => {
    pen.translate(0, -radius);
    draw();
  });
}
