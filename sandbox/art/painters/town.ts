/** Placeholder pictures for the map of the story, drawn by code: a town from above, with streets, meadows and water. */
import { roads, townPoints } from '../../../src/game/view/mainline/townPlan';
import { blossom, leaf } from '../brush/ornaments';
import {
  aside,
  curve,
  disc,
  down,
  faded,
  fill,
  type Job,
  lines,
  type Painter,
  type Pen,
  round,
  stroke,
} from '../brush/pen';
import { type Chance, chanceOf } from '../brush/random';

/**
 * Size of the plan. The drawing functions here work in these units; `half` scales them to the
 * picture.
 */
const [WIDTH, HEIGHT] = [3000, 1920];
type Spot = readonly [x: number, y: number];

const spotOf = (n: number): Spot => [townPoints[n].x, townPoints[n].y];

/**
 * `roads` maps a point's number to the numbers of its neighbours. A road listed at both ends is
 * kept once, under the lower number: 2 to 5 stays, 5 to 2 is dropped. A road listed only under its
 * higher number would be lost.
 */
const streets: readonly (readonly [Spot, Spot])[] = Object.entries(roads).flatMap(([from, ends]) =>
  ends
    .filter((to) => Number(from) < to)
    .map((to) => [from, to].map((n) => spotOf(Number(n))) as unknown as [Spot, Spot]),
);

/** Returns true if a point is in the water or on its banks, roughly. No plants are drawn there. */
const isWet = (x: number, y: number) =>
  (x > 580 && x < 2020 && y < 310) || (x < 330 && y > 1310) || (x > 1080 && x < 2100 && y > 1720);

/** Returns the distance from a point to the nearest street. */
function offStreet(x: number, y: number) {
  return Math.min(
    ...streets.map(([[ax, ay], [bx, by]]) => {
      const [dx, dy] = [bx - ax, by - ay];
      // Position of the nearest point along the street, held between 0 and 1 so that it stays on
      // the street. For a street from (0, 0) to (100, 0) and the point (130, 40), 1.3 becomes 1
      // and the distance is 50. The two ends must differ, or this is 0 / 0.
      const part = Math.max(0, Math.min(1, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy)));
      return Math.hypot(x - ax - part * dx, y - ay - part * dy);
    }),
  );
}

function meadow(pen: Pen, chance: Chance) {
  pen.beginPath();
  pen.rect(0, 0, WIDTH, HEIGHT);
  fill(pen, down(pen, 0, HEIGHT, ['#cfdfa4', '#bcd28e', '#a9c47d']));
  for (let patch = 0; patch < 90; patch++) {
    const [x, y, size] = [chance() * WIDTH, chance() * HEIGHT, chance.between(90, 260)];
    disc(pen, x, y, size, size * 0.55);
    // The outer colour is fully transparent, so a patch fades into the meadow without an edge.
    fill(pen, round(pen, x, y, size, [chance() < 0.5 ? '#dbe8b066' : '#92b36a55', '#a9c47d00']));
  }
}

/** Draws the water at the edges of the town. */
function water(pen: Pen, chance: Chance) {
  // Each bank starts and ends outside the plan, so the line that closes it is out of sight.
  // `isWet` describes the same three areas with boxes; change both together.
  const banks: readonly (readonly Spot[])[] = [
    [
      [620, -60],
      [700, 130],
      [980, 250],
      [1290, 270],
      [1640, 250],
      [1900, 130],
      [1980, -60],
    ],
    [
      [-60, 1330],
      [130, 1370],
      [250, 1540],
      [290, 1760],
      [260, 1980],
      [-60, 1980],
    ],
    [
      [1120, 1980],
      [1240, 1830],
      [1560, 1750],
      [1880, 1770],
      [2060, 1980],
    ],
  ];
  for (const bank of banks) {
    curve(pen, bank);
    pen.closePath();
    pen.lineJoin = 'round';
    // The stroke comes before the fill, so the water hides its inner half and 17 units of sand
    // remain outside.
    stroke(pen, '#e8dcb4', 34);
    fill(pen, down(pen, bank[0][1], bank[0][1] + 500, ['#8fc7cf', '#6aaebb', '#4f93a6']));
    aside(pen, () => {
      curve(pen, bank);
      pen.closePath();
      pen.clip();
      // Waves are scattered over the whole plan, and the clip keeps those on this water.
      for (let wave = 0; wave < 60; wave++) {
        const [x, y] = [chance() * WIDTH, chance() * HEIGHT];
        lines(pen, [
          [x, y],
          [x + chance.between(30, 80), y],
        ]);
        stroke(pen, '#ffffff55', 3);
      }
    });
  }
}

function pavements(pen: Pen, chance: Chance) {
  pen.lineCap = pen.lineJoin = 'round';
  // All streets get one colour before the next colour starts. Otherwise the dark edge of one
  // street would cut across another at a crossing.
  for (const [color, width] of [
    ['#8a7a5455', 104],
    ['#c9b184', 92],
    ['#ecdcb8', 78],
  ] as const) {
    for (const street of streets) {
      lines(pen, street);
      stroke(pen, color, width);
    }
  }
  for (const [[ax, ay], [bx, by]] of streets) {
    const length = Math.hypot(bx - ax, by - ay);
    for (let at = 10; at < length; at += 24) {
      const part = at / length;
      // Offset at right angles to the street. On a street from (0, 0) to (200, 0), the first stone
      // with side = 20 lies at (10, 20).
      const side = chance.between(-30, 30);
      const [x, y] = [
        ax + (bx - ax) * part - ((by - ay) / length) * side,
        ay + (by - ay) * part + ((bx - ax) / length) * side,
      ];
      disc(pen, x, y, chance.between(7, 13), chance.between(4, 7));
      stroke(pen, '#b79c6c88', 2);
    }
  }
  for (const { x, y } of Object.values(townPoints)) {
    disc(pen, x, y, 70, 42);
    fill(pen, '#f6ead0');
    stroke(pen, '#c9a968', 4);
    disc(pen, x, y, 50, 28);
    stroke(pen, '#d9bf8b', 2);
  }
}

function tree(pen: Pen, x: number, y: number, size: number, chance: Chance) {
  disc(pen, x, y, size * 0.7, size * 0.22);
  fill(pen, '#3a4a2255');
  lines(pen, [
    [x, y],
    [x, y - size],
  ]);
  stroke(pen, '#7c5233', size * 0.16);
  const isInBloom = chance() < 0.35;
  const colors = isInBloom ? ['#ffdfe2', '#f6a9b4', '#d97a8c'] : ['#bcd88a', '#7dab5c', '#4f8048'];
  for (const [dx, dy, part] of [
    [-0.4, -1, 0.5],
    [0.4, -1.05, 0.5],
    [0, -1.4, 0.6],
  ]) {
    disc(pen, x + dx * size, y + dy * size, part * size);
    fill(pen, round(pen, x + dx * size - size * 0.15, y + dy * size - size * 0.2, size, colors));
  }
  if (isInBloom) blossom(pen, x, y - size * 1.3, size * 0.2, '#fff2f2');
}

function green(pen: Pen, chance: Chance) {
  const spots: Spot[] = [];
  for (let tries = 0; tries < 900; tries++) {
    const [x, y] = [chance() * WIDTH, chance() * HEIGHT];
    // The widest street stroke reaches 52 from the middle, so 78 leaves a free strip of 26.
    if (offStreet(x, y) > 78 && !isWet(x, y)) spots.push([x, y]);
  }
  for (const [x, y] of spots.slice(0, 420)) {
    for (const turn of [-1.9, -1.5, -1.1]) leaf(pen, x, y, chance.between(12, 22), turn, faded('#5f8f4a', 0.8));
  }
  // The first 420 spots are grass and the next 100 are for trees, so with few spots the trees go
  // first. Sorting by y lets lower trees cover those behind them.
  const trees = spots.slice(420, 520).sort((a, b) => a[1] - b[1]);
  for (const [x, y] of trees) if (offStreet(x, y - 40) > 90) tree(pen, x, y, chance.between(34, 54), chance);
}

/** Draws the left or the right half of the town. Both halves use the same random numbers, so that they fit together. */
function half(pen: Pen, { look, width, height }: Job) {
  // The fixed seed gives both halves the same sequence. The four steps below share it, so one more
  // call of `chance` in a step changes everything drawn after it.
  const chance = chanceOf('town');
  aside(pen, () => {
    pen.scale((width * 2) / WIDTH, height / HEIGHT);
    // This shift is in plan units because it follows the scaling. Look 2 moves the plan left by
    // 1500; other looks show the left half.
    pen.translate(look === '2' ? -WIDTH / 2 : 0, 0);
    meadow(pen, chance);
    water(pen, chance);
    pavements(pen, chance);
    green(pen, chance);
  });
}

export const town: Record<string, Painter> = { town: half };
