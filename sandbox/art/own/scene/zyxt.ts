/** Placeholder background for the farm, drawn by code: hills, a cottage, a fence and a brook. */
import { cloud, grain, leaf } from '../../brush/ornaments';
import { jade, lacquer, paper } from '../../brush/palette';
import { aside, box, curve, disc, down, faded, fill, type Job, type Pen, round, stroke, svg } from '../../brush/pen';
import type { Chance } from '../../brush/random';

const [WIDTH, HEIGHT] = [750, 1624];

/**
 * Fills everything from the curve to the bottom of the picture, so hills must be painted from far
 * to near. The gradient ends 300 units below the highest point, and the last colour continues from
 * there.
 */
function hill(pen: Pen, points: readonly (readonly [number, number])[], colors: string[]) {
  const top = Math.min(...points.map(([, y]) => y));
  curve(pen, points);
  pen.lineTo(WIDTH + 40, HEIGHT);
  pen.lineTo(-40, HEIGHT);
  pen.closePath();
  fill(pen, down(pen, top, top + 300, colors));
}

/**
 * Draws a cottage that stands on (x, y), about 120 units high before scaling. The roof follows the
 * walls, because it has to cover the upper ends of walls and posts.
 */
function cottage(pen: Pen, x: number, y: number, size: number) {
  aside(pen, () => {
    pen.translate(x, y);
    pen.scale(size, size);
    disc(pen, 0, 2, 96, 10);
    fill(pen, '#2a3a1a44');
    box(pen, -70, -66, 140, 68, 3);
    fill(pen, down(pen, -66, 2, [paper.light, paper.shade]));
    stroke(pen, '#7a5230', 3);
    for (const post of [-70, -24, 24, 66]) {
      box(pen, post, -66, 6, 68);
      fill(pen, '#8f6038');
    }
    box(pen, -17, -46, 36, 48, 2);
    fill(pen, lacquer.base);
    // The windows fit between the posts: the left one spans x -58 to -34, the right one 34 to 58.
    for (const window of [-58, 34]) {
      box(pen, window, -46, 24, 22, 2);
      fill(pen, '#8a5a34');
      svg(pen, `M${window + 12} -46L${window + 12} -24M${window} -35L${window + 24} -35`);
      stroke(pen, '#f6dda8', 2);
    }
    svg(pen, 'M-96 -58C-76 -74 -60 -104 -46 -120L46 -120C60 -104 76 -74 96 -58C40 -66 -40 -66 -96 -58Z');
    fill(pen, down(pen, -120, -58, ['#e6c07a', '#c1914f', '#996a37']));
    stroke(pen, '#6f4a26', 3);
    // The straw spreads from ridge to eaves. The first line starts at x -40 and ends at -80.
    for (let straw = -80; straw <= 80; straw += 16) {
      svg(pen, `M${straw * 0.5} -118C${straw * 0.7} -98 ${straw * 0.9} -78 ${straw} -62`);
      stroke(pen, '#8f633088', 2);
    }
  });
}

/**
 * Draws a fence whose posts stand on y. The rails come first, so that the posts hide parts of
 * them.
 */
function fence(pen: Pen, y: number) {
  for (const rail of [0, 18]) {
    svg(pen, `M-10 ${y - 34 + rail}C200 ${y - 42 + rail} 540 ${y - 26 + rail} 760 ${y - 36 + rail}`);
    stroke(pen, '#b98750', 6);
  }
  for (let x = 8; x < WIDTH; x += 46) {
    svg(pen, `M${x} ${y}L${x} ${y - 46}L${x + 5} ${y - 54}L${x + 10} ${y - 46}L${x + 10} ${y}Z`);
    fill(pen, down(pen, y - 54, y, ['#dcae74', '#9d6c3c']));
    stroke(pen, '#6f4a26', 1.6);
  }
}

/**
 * The twigs spring from the top of the trunk, arch outwards and hang down. The outer ones end
 * higher: the middle twig stops 44 units above the foot of the tree, the outermost 68.
 */
function willow(pen: Pen, x: number, y: number) {
  svg(
    pen,
    `M${x - 9} ${y}C${x - 2} ${y - 50} ${x - 14} ${y - 90} ${x + 6} ${y - 130}L${x + 16} ${y - 126}C${x + 4} ${y - 86} ${x + 12} ${y - 50} ${x + 12} ${y}Z`,
  );
  fill(pen, '#6f4a34');
  for (let twig = -8; twig <= 8; twig++) {
    const reach = twig * 11;
    svg(
      pen,
      `M${x + 8} ${y - 128}C${x + reach * 0.6} ${y - 160} ${x + reach} ${y - 130} ${x + reach * 1.1} ${y - 44 - Math.abs(twig) * 3}`,
    );
    // The remainder is -1 for negative odd numbers, which also counts as true, so the two greens
    // alternate on both sides of the trunk.
    stroke(pen, faded(twig % 2 ? '#7fb45e' : jade.base, 0.85), 7);
  }
}

function flowers(pen: Pen, chance: Chance) {
  for (let one = 0; one < 130; one++) {
    const [x, y] = [chance() * WIDTH, chance.between(470, HEIGHT)];
    svg(pen, `M${x - 7} ${y - 9}L${x} ${y}L${x + 1} ${y - 14}M${x} ${y}L${x + 8} ${y - 9}`);
    stroke(pen, faded('#4f8a4a', chance.between(0.3, 0.6)), 2);
    // About three in ten tufts get a blossom, roughly 39 of the 130. It sits at the tip of the
    // middle blade.
    if (chance() > 0.3) continue;
    disc(pen, x + 1, y - 15, 3.6);
    fill(pen, chance.pick(['#ffffff', '#ffd977', '#f3a6a0']));
  }
}

/**
 * Sky and distant hills come first, then the cottage, willow and fence, and then the nearest hill.
 * That hill starts just below the posts and would cover all three if it were painted after them at
 * a higher place.
 */
export function draw(pen: Pen, { width, height, chance }: Job) {
  pen.scale(width / WIDTH, height / HEIGHT);
  pen.lineCap = 'round';
  box(pen, 0, 0, WIDTH, HEIGHT);
  fill(pen, down(pen, 0, 420, ['#a9d8e6', '#d8eee6', '#fbf3d6']));
  // A halo without a sun disc: its colour fades to transparent at radius 120.
  disc(pen, 130, 190, 120);
  fill(pen, round(pen, 130, 190, 120, ['#fffbe2', '#fff3c066', '#fff3c000']));
  for (const [x, y, size] of [
    [300, 150, 150],
    [620, 220, 120],
  ])
    cloud(pen, x, y, size, '#ffffffdd', '#a9c9d2');
  hill(
    pen,
    [
      [-40, 340],
      [150, 262],
      [330, 330],
      [520, 250],
      [790, 330],
    ],
    ['#9dc5c0', '#b5d6b4'],
  );
  hill(
    pen,
    [
      [-40, 400],
      [220, 356],
      [480, 404],
      [790, 352],
    ],
    ['#b4d98e', '#9cca7b', '#8abd6c'],
  );
  cottage(pen, 560, 432, 0.95);
  willow(pen, 92, 470);
  fence(pen, 486);
  hill(
    pen,
    [
      [-40, 500],
      [250, 488],
      [520, 500],
      [790, 490],
    ],
    ['#a6d17c', '#8dc069', '#79ad5c'],
  );
  // The outline extends beyond both sides of the picture, so its stroke appears only along the two
  // banks.
  svg(
    pen,
    'M-40 1280C160 1250 240 1340 420 1330C580 1322 640 1270 800 1290L800 1340C650 1322 590 1374 420 1382C230 1390 150 1304 -40 1332Z',
  );
  fill(pen, down(pen, 1260, 1390, ['#c9ecea', '#86c3cb']));
  stroke(pen, '#f4f0cf', 4);
  flowers(pen, chance);
  leaf(pen, 700, 1380, 40, -0.4, '#6fb064');
  // Comes last, so that the grain lies over everything. Like the flowers, it takes its random
  // numbers from the job.
  grain(pen, WIDTH, HEIGHT, chance, 0.5);
}
