/**
 * Placeholder pictures for two towers, drawn by code: the tower that players climb by beating its guards (凌云塔), and the
 * glazed pagoda (琉璃宝塔).
 */
import { lantern, lattice } from '../brush/ornaments';
import { gold, lacquer } from '../brush/palette';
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
  stroke,
  svg,
} from '../brush/pen';
import { roof } from './buildings';

/** Centre of each landing (platform between two stairs) on one storey, from the lowest to the highest. */
const landings: readonly (readonly [x: number, y: number])[] = [
  [215, 1250],
  [535, 920],
  [215, 570],
  [535, 210],
];
const FLOOR = 1400;
const tiles = { deep: '#24494a', base: '#3f7672', light: '#86b8ac' };
const stone = ['#fbf3e0', '#dcc59c', '#b3925f'];

function storey(pen: Pen, { width, height }: Job) {
  pen.beginPath();
  pen.rect(0, 0, width, height);
  fill(pen, across(pen, 0, width, ['#d9bd8d', '#f4e3c0', '#fbf0d6', '#f4e3c0', '#d9bd8d']));
  for (const y of [270, 620, 970]) window(pen, 375, y);
  stairs(pen, height);
  for (const [x, y] of landings) landing(pen, x, y);
  bothSides(pen, width / 2, () => post(pen, height));
  beam(pen, width);
}

function window(pen: Pen, x: number, y: number) {
  box(pen, x - 92, y, 184, 220, 92);
  fill(pen, down(pen, y, y + 220, ['#a9cfd6', '#e4efe2', '#f8e6c4']));
  aside(pen, () => {
    box(pen, x - 92, y, 184, 220, 92);
    pen.clip();
    lattice(pen, x - 92, y, 184, 220, 46, lacquer.dark, 5);
  });
  box(pen, x - 92, y, 184, 220, 92);
  stroke(pen, lacquer.base, 9);
}

/**
 * Draws the stairs that connect the landings of one storey, and lead on to the storeys below and above. `rise` is the
 * height of a storey.
 */
function stairs(pen: Pen, rise: number) {
  const [[firstX, firstY], [lastX, lastY]] = [landings[0], landings[landings.length - 1]];
  const way = [[lastX, lastY + rise], ...landings, [firstX, firstY - rise]];
  for (let part = 1; part < way.length; part++) {
    const [[x, y], [toX, toY]] = [way[part - 1], way[part]];
    const steps = Math.round(Math.hypot(toX - x, toY - y) / 34);
    for (let step = steps; step >= 0; step--) {
      const [left, top] = [x + ((toX - x) * step) / steps - 52, y + ((toY - y) * step) / steps - 9];
      box(pen, left, top, 104, 20, 8);
      cast(pen, down(pen, top, top + 20, stone), 4, 3, '#5a3a2255');
    }
  }
}

function landing(pen: Pen, x: number, y: number) {
  disc(pen, x, y + 12, 158, 42);
  cast(pen, '#8a6a3e', 12, 10, '#3a201055');
  disc(pen, x, y, 158, 42);
  fill(pen, across(pen, x - 158, x + 158, ['#e2c998', '#fff8e6', '#e2c998']));
  disc(pen, x, y, 146, 36);
  stroke(pen, gold.base, 3);
}

function post(pen: Pen, height: number) {
  pen.beginPath();
  pen.rect(0, 0, 44, height);
  fill(pen, across(pen, 0, 44, [lacquer.dark, lacquer.bright, lacquer.base, lacquer.deep]));
  lantern(pen, 78, 60, 60);
}

function beam(pen: Pen, width: number) {
  roof(pen, width / 2, FLOOR + 200, 400, 170, tiles);
  pen.beginPath();
  pen.rect(0, FLOOR, width, 40);
  cast(pen, down(pen, FLOOR, FLOOR + 40, [lacquer.light, lacquer.base, lacquer.deep]), 10, 6);
  svg(pen, `M0 ${FLOOR + 8}L${width} ${FLOOR + 8}M0 ${FLOOR + 32}L${width} ${FLOOR + 32}`);
  stroke(pen, faded(gold.light, 0.8), 3);
}

/** Draws the top of the tower that players climb: a roof with a golden ball. */
function spire(pen: Pen, { width, height }: Job) {
  const [x, ridge] = [width / 2, height * 0.34];
  roof(pen, x, height - 26, 356, height * 0.62, tiles);
  disc(pen, x, ridge - 30, 30);
  cast(pen, down(pen, ridge - 60, ridge, [gold.pale, gold.light, gold.dark]), 8, 4);
  pen.beginPath();
  pen.rect(0, height - 26, width, 26);
  fill(pen, down(pen, height - 26, height, [lacquer.light, lacquer.base, lacquer.deep]));
}

/** Draws the roof that separates two floors of the glazed pagoda. */
function eave(pen: Pen, { width, height }: Job) {
  roof(pen, width / 2, height - 6, width * 0.45, height - 16, tiles);
}

/** Draws the top of the glazed pagoda: a small roof with three golden balls. */
function finial(pen: Pen, { width, height }: Job) {
  const x = width / 2;
  roof(pen, x, height - 2, 84, 44, tiles);
  for (const [y, radius] of [
    [height - 52, 11],
    [height - 66, 7],
    [height - 77, 4],
  ]) {
    disc(pen, x, y, radius);
    cast(pen, down(pen, y - radius, y + radius, [gold.pale, gold.light, gold.dark]), 3, 2);
  }
}

export const tower: Record<string, Painter> = { storey, spire, eave, finial };
