/** Placeholder picture for the map of the guild war, drawn by code: a river, hills, and roads between six cities. */
import { InvestCityRef } from '../../tables/invest';
import { cloud, grain, leaf } from '../brush/ornaments';
import {
  aside,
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
} from '../brush/pen';
import type { Chance } from '../brush/random';

type Spot = readonly [x: number, y: number];

/**
 * A position is text with "#" between x and y, so "300#400" becomes [300, 400]. The cast only
 * satisfies the compiler and checks neither count nor content.
 */
const cities = InvestCityRef.map(({ position }) => position.split('#').map(Number) as unknown as Spot);
/**
 * The names follow the row order of the table. Moving a row there reroutes the roads, and fewer
 * than six rows leave an undefined end that `ways` cannot destructure.
 */
const [SILK, SALT, TEA, COPPER, PORCELAIN, TIMBER] = cities;
const roads: readonly (readonly [Spot, Spot])[] = [
  [SILK, TEA],
  [SILK, SALT],
  [SALT, TEA],
  [TEA, COPPER],
  [TEA, PORCELAIN],
  [COPPER, TIMBER],
  [PORCELAIN, TIMBER],
  [SALT, PORCELAIN],
];
/**
 * The first point lies above the picture, so the round start of the widest stroke ends at -60 + 42
 * = -18 and stays out of sight. `map` also uses these points to keep plants off the water.
 */
const river: readonly Spot[] = [
  [150, -60],
  [270, 190],
  [200, 470],
  [330, 760],
  [330, 950],
  [520, 1085],
  [640, 1230],
  [610, 1400],
  [700, 1640],
];

const isNear = (x: number, y: number, spots: readonly Spot[], reach: number) =>
  spots.some(([cx, cy]) => Math.hypot(x - cx, y - cy) < reach);

function land(pen: Pen, width: number, height: number, chance: Chance) {
  pen.beginPath();
  pen.rect(0, 0, width, height);
  fill(pen, down(pen, 0, height, ['#d6dfae', '#cbd79c', '#dcd9a2', '#e6d7a3']));
  for (let patch = 0; patch < 70; patch++) {
    const [x, y, size] = [chance() * width, chance() * height, chance.between(90, 260)];
    disc(pen, x, y, size, size * 0.6);
    fill(pen, round(pen, x, y, size, [chance() < 0.5 ? '#eef0c877' : '#9dbb7655', '#c8d69a00']));
  }
}

function water(pen: Pen) {
  pen.lineCap = pen.lineJoin = 'round';
  // The strokes go from wide to narrow over the same curve. 84 under 66 leaves a bank of 9 on each
  // side.
  for (const [color, wide] of [
    ['#efe3b8', 84],
    ['#7fb9c2', 66],
    ['#9dd0d4', 40],
    ['#c3e6e4', 8],
  ] as const) {
    curve(pen, river);
    stroke(pen, color, wide);
  }
}

function ways(pen: Pen) {
  pen.lineCap = 'round';
  for (const [[ax, ay], [bx, by]] of roads) {
    // The middle of a road moves sideways by 12% of its length: from 0, 0 to 100, 0 the bend is
    // 50, -12. Swapping the two ends of a road bends it the other way.
    const bend: Spot = [(ax + bx) / 2 + (by - ay) * 0.12, (ay + by) / 2 - (bx - ax) * 0.12];
    for (const [color, wide] of [
      ['#b79a6655', 24],
      ['#f3e6c2', 15],
    ] as const) {
      curve(pen, [[ax, ay], bend, [bx, by]]);
      stroke(pen, color, wide);
    }
    // The dash pattern stays inside `aside`, or the solid strokes of the next road would be dashed
    // too.
    aside(pen, () => {
      pen.setLineDash([4, 22]);
      curve(pen, [[ax, ay], bend, [bx, by]]);
      stroke(pen, '#b08d58', 4);
    });
  }
}

function hill(pen: Pen, x: number, y: number, size: number, color: string) {
  aside(pen, () => {
    // The foot of the hill is at 0, 0 and the path is drawn for a size of 100, so the stroke width
    // grows and shrinks with the hill.
    pen.translate(x, y);
    pen.scale(size / 100, size / 100);
    svg(pen, 'M-80 0C-56 -16 -44 -62 -18 -84C-6 -96 10 -94 20 -80C42 -50 56 -14 84 0Z');
    fill(pen, down(pen, -94, 0, [color, faded(color, 0.6), faded(color, 0.08)]));
    svg(pen, 'M-18 -84C-20 -60 -34 -40 -40 -16M6 -90C12 -62 2 -44 10 -20M22 -76C34 -54 34 -40 44 -20');
    stroke(pen, '#ffffff44', 3);
  });
}

function tree(pen: Pen, x: number, y: number, size: number, chance: Chance) {
  disc(pen, x, y, size * 0.6, size * 0.2);
  fill(pen, '#3a4a2244');
  for (const [dx, dy, part] of [
    [-0.35, -0.5, 0.42],
    [0.35, -0.5, 0.42],
    [0, -0.9, 0.5],
  ]) {
    disc(pen, x + dx * size, y + dy * size, part * size);
    fill(pen, round(pen, x + dx * size - 3, y + dy * size - 4, size, ['#b6d489', '#7aa95a', '#4f8048']));
  }
  if (chance() < 0.3) leaf(pen, x, y, size * 0.6, -1.2, '#5f8f4a');
}

function map(pen: Pen, { width, height, chance }: Job) {
  land(pen, width, height, chance);
  water(pen);
  ways(pen);
  // Plants are collected first and drawn later, because their random positions come in no useful
  // order.
  const growing: [y: number, draw: () => void][] = [];
  for (let tries = 0; tries < 420; tries++) {
    const [x, y] = [chance() * width, 60 + chance() * (height - 60)];
    const isClear = !isNear(x, y, cities, 190) && !isNear(x, y, river, 90);
    const isByRoad = roads.some(([[ax, ay], [bx, by]]) => isNear(x, y, [[(ax + bx) / 2, (ay + by) / 2]], 90));
    if (!isClear || isByRoad) continue;
    // Hills can only stand near the top, left and right edges, and about half of the spots there
    // still get a tree.
    const isHigh = y < 240 || x < 130 || x > width - 150;
    const size = chance.between(70, 150);
    const color = chance.pick(['#6f9a88', '#87a98c', '#5f8a8a']);
    // The random calls inside this function run when the plant is drawn, so the sort order decides
    // which values each plant gets.
    growing.push([
      y,
      () => (isHigh && chance() < 0.5 ? hill(pen, x, y, size, color) : tree(pen, x, y, chance.between(20, 34), chance)),
    ]);
  }
  // Plants with a smaller y are drawn first, so those lower in the picture overlap the ones behind
  // them.
  for (const [, draw] of growing.sort((a, b) => a[0] - b[0])) draw();
  for (const [x, y, size] of [
    [150, 300, 190],
    [1090, 200, 220],
    [1120, 1000, 170],
    [110, 1010, 160],
  ])
    cloud(pen, x, y, size, '#ffffffaa', '#ffffff');
  grain(pen, width, height, chance, 0.5);
}

export const warMap: Record<string, Painter> = { warMap: map };
