/**
 * Placeholder background for the map of the silk road feature, drawn by code: mountains, desert, grassland and a river.
 */
import { cloud, grain, leaf } from '../../brush/ornaments';
import { amber, gold, jade, paper } from '../../brush/palette';
import { aside, box, curve, disc, down, faded, fill, type Job, type Pen, round, stroke, svg } from '../../brush/pen';
import type { Chance } from '../../brush/random';

const [WIDTH, HEIGHT] = [750, 1624];

/** Draws hills across the whole picture. They are filled with colour down to `depth` below the lowest of the points. */
function ridge(pen: Pen, points: readonly (readonly [number, number])[], depth: number, colors: string[]) {
  // The gradient runs from the highest point to the lower end of the filled area. That end must
  // lie below the top of the next ridge or below the picture: the first ridge ends at 356 + 540 =
  // 896, and the next one starts at 868 or higher.
  const top = Math.min(...points.map(([, y]) => y));
  const bottom = Math.max(...points.map(([, y]) => y)) + depth;
  curve(pen, points);
  // The points of each ridge begin at x -40 and end at 790, so these corners close the shape with
  // upright sides outside the picture.
  pen.lineTo(WIDTH + 40, bottom);
  pen.lineTo(-40, bottom);
  pen.closePath();
  fill(pen, down(pen, top, bottom, colors));
}

/**
 * Draws a mountain that stands on the point (x, y) and is 170 units high before scaling. The shade
 * on its right side fades out towards the foot.
 */
function peak(pen: Pen, x: number, y: number, size: number) {
  aside(pen, () => {
    pen.translate(x, y);
    pen.scale(size, size);
    svg(pen, 'M-130 0C-96 -52 -60 -120 -8 -170C36 -126 78 -62 136 0Z');
    fill(pen, down(pen, -170, 0, ['#a9b6c6', '#c3b9ae', '#dfc49a']));
    svg(pen, 'M-8 -170C36 -126 78 -62 136 0L22 0C34 -48 10 -92 -8 -170Z');
    fill(pen, down(pen, -170, 0, ['#7f8fa6aa', '#a6998f55', '#c9a87a00']));
    svg(
      pen,
      'M-8 -170C-34 -144 -52 -118 -66 -96L-42 -104L-28 -88L-8 -108L12 -86L28 -100L50 -94C34 -124 14 -150 -8 -170Z',
    );
    // The snow comes after the shade, which would otherwise darken it.
    fill(pen, down(pen, -170, -84, ['#ffffff', '#eef3f7']));
  });
}

function dune(pen: Pen, x: number, y: number, size: number) {
  aside(pen, () => {
    pen.translate(x, y);
    pen.scale(size, size);
    svg(pen, 'M-150 0C-90 -16 -40 -62 10 -66C58 -50 96 -12 160 0Z');
    // The last colour is transparent, so the foot of the dune blends into the sand behind it.
    fill(pen, down(pen, -66, 0, ['#fbdfa6', '#f0c27c', '#eab96f00']));
    svg(pen, 'M10 -66C58 -50 96 -12 160 0L34 0C58 -22 34 -42 10 -66Z');
    fill(pen, down(pen, -66, 0, ['#c98a4aaa', '#d89c5a22']));
  });
}

/**
 * Multiplies each coordinate by the size instead of scaling the pen. The leaves start where the
 * trunk ends, at (4, -44) times the size, so both places must change together.
 */
function palm(pen: Pen, x: number, y: number, size: number) {
  svg(
    pen,
    `M${x} ${y}C${x + 3 * size} ${y - 16 * size} ${x - 2 * size} ${y - 30 * size} ${x + 4 * size} ${y - 44 * size}`,
  );
  stroke(pen, '#8a5c34', 4 * size);
  // Angles above zero point downwards, since y grows towards the bottom. These two hanging leaves
  // get the darker green.
  for (const turn of [-2.9, -2.3, -1.6, -0.9, -0.2, 0.4, 2.7])
    leaf(pen, x + 4 * size, y - 44 * size, 26 * size, turn, turn > 0 ? jade.deep : jade.base);
}

/**
 * Draws a tent whose foot is centred on (x, y). The band and the entrance lie on top of the cloth.
 */
function tent(pen: Pen, x: number, y: number, size: number) {
  aside(pen, () => {
    pen.translate(x, y);
    pen.scale(size, size);
    svg(pen, 'M-34 0L-28 -24C-12 -44 12 -44 28 -24L34 0Z');
    fill(pen, down(pen, -40, 0, [paper.light, paper.shade]));
    stroke(pen, '#a2713f', 2);
    svg(pen, 'M-30 -22C-12 -14 12 -14 30 -22');
    stroke(pen, amber.base, 4);
    svg(pen, 'M-7 0L-5 -18L5 -18L7 0Z');
    fill(pen, '#8d4a2a');
  });
}

function river(pen: Pen) {
  // The upper bank runs from left to right and the lower one back. Both ends lie outside the
  // picture, so the pale outline shows only along the banks.
  const bed =
    'M-40 1430C120 1400 150 1330 300 1340C470 1350 520 1430 800 1380L800 1450C560 1500 450 1420 300 1406C180 1398 150 1470 -40 1500Z';
  svg(pen, bed);
  fill(pen, down(pen, 1330, 1490, ['#c4e3df', '#8fc3c6', '#6ba6b1']));
  stroke(pen, '#f6ecca', 5);
  for (const [x, y, width] of [
    [60, 1452, 70],
    [250, 1374, 90],
    [430, 1392, 60],
    [610, 1438, 80],
  ]) {
    // One control point lies 8 units above the line and the other 8 below, which gives each ripple
    // a flat S shape.
    svg(pen, `M${x} ${y}C${x + width * 0.3} ${y - 8} ${x + width * 0.6} ${y + 8} ${x + width} ${y}`);
    stroke(pen, '#ffffffaa', 3);
  }
}

/**
 * Scatters tufts of three blades that share a root. Tufts below y 1240 are green, and those
 * further up, towards the desert, are dry and yellowish.
 */
function grass(pen: Pen, chance: Chance) {
  for (let tuft = 0; tuft < 90; tuft++) {
    const [x, y] = [chance() * WIDTH, chance.between(1010, 1610)];
    const color = faded(y > 1240 ? '#5f9a62' : '#a39a55', chance.between(0.35, 0.7));
    svg(pen, `M${x - 7} ${y - 8}L${x} ${y}L${x + 1} ${y - 13}M${x} ${y}L${x + 8} ${y - 8}`);
    stroke(pen, color, 2);
  }
}

/**
 * Paints from far to near, because each ridge covers a broad area below its top. Changing the
 * order would bury dunes, river or plants.
 */
export function draw(pen: Pen, { width, height, chance }: Job) {
  pen.scale(width / WIDTH, height / HEIGHT);
  // Set outside any call of aside, so it applies to the strokes of the whole picture, such as
  // ripples and blades of grass.
  pen.lineCap = 'round';
  box(pen, 0, 0, WIDTH, HEIGHT);
  fill(pen, down(pen, 0, 420, ['#f4b98b', '#fbdcb0', '#fdf0d0']));
  // The glow fades to full transparency at its rim, so no edge shows against the sky. The sun
  // itself is the smaller disc of radius 46 in its middle.
  disc(pen, 590, 190, 150);
  fill(pen, round(pen, 590, 190, 150, ['#fff6d8', '#ffe9b866', '#ffe9b800']));
  disc(pen, 590, 190, 46);
  fill(pen, down(pen, 144, 236, ['#fff3c4', gold.light]));
  for (const [x, y, size] of [
    [80, 330, 0.9],
    [440, 320, 0.8],
    [250, 350, 1.25],
    [660, 352, 1.1],
  ])
    peak(pen, x, y, size);
  for (const [x, y, size] of [
    [120, 120, 150],
    [380, 76, 120],
  ])
    cloud(pen, x, y, size, '#fffaf0cc', '#e3b98c');
  ridge(
    pen,
    [
      [-40, 350],
      [180, 330],
      [420, 356],
      [790, 334],
    ],
    540,
    ['#f9dda6', '#f3cb8b', '#efc585'],
  );
  // The dunes belong between two ridges: the sand before them would cover them, and the next ridge
  // hides whatever reaches into it.
  for (const [x, y, size] of [
    [330, 470, 0.8],
    [660, 690, 1],
    [60, 480, 0.9],
    [300, 760, 1.1],
    [700, 900, 0.9],
  ])
    dune(pen, x, y, size);
  ridge(
    pen,
    [
      [-40, 850],
      [200, 812],
      [460, 868],
      [790, 826],
    ],
    420,
    ['#f1dca2', '#e3d596', '#d2cf8c'],
  );
  ridge(
    pen,
    [
      [-40, 1190],
      [170, 1146],
      [430, 1206],
      [790, 1150],
    ],
    470,
    ['#cddb9c', '#a9cb8c', '#8bb980'],
  );
  // The river needs the last ridge beneath it, since that ridge is filled down to y 1676, past the
  // lower end of the picture.
  river(pen);
  grass(pen, chance);
  // Where two palms stand close together, the one with the larger y comes later and so overlaps
  // its neighbour.
  for (const [x, y, size] of [
    [30, 800, 1.2],
    [400, 560, 1],
    [424, 566, 0.8],
    [730, 1230, 1.2],
    [24, 1330, 1.3],
    [60, 1344, 1],
  ])
    palm(pen, x, y, size);
  for (const [x, y, size] of [
    [700, 880, 0.9],
    [290, 1050, 0.8],
  ])
    tent(pen, x, y, size);
  // Goes over the finished picture. It gets the size in layout units because the pen is still
  // scaled.
  grain(pen, WIDTH, HEIGHT, chance, 0.7);
}
