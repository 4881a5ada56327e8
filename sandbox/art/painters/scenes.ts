/** Draws the backgrounds of screens: landscapes, streets, rooms and plain paper. */
import { blossom, cloud, curl, grain, lantern, lattice, leaf, waves } from '../brush/ornaments';
import { gold, ink, jade, lacquer, paper } from '../brush/palette';
import {
  across,
  aside,
  bothSides,
  box,
  cast,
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
  svg,
} from '../brush/pen';
import { type Chance, chanceOf } from '../brush/random';
import { figure } from './bearing';
import { house, pavilion } from './buildings';
import { lookOf } from './cast';
import { lady } from './figure';

/**
 * A page draws in units of its own, not in pixels of the picture. `scene` scales the pen first, so
 * pages may use fixed numbers that suit an area 750 wide and 1624 high.
 */
type Page = (pen: Pen, width: number, height: number, chance: Chance) => void;

/**
 * Covers the full area with a gradient from top to bottom. Pages call it before anything else,
 * because it would hide what was drawn earlier.
 */
function whole(pen: Pen, width: number, height: number, colors: string[]) {
  pen.beginPath();
  pen.rect(0, 0, width, height);
  fill(pen, down(pen, 0, height, colors));
}

/** Draws a row of hills that fade into mist at the bottom. */
function hills(pen: Pen, width: number, y: number, rise: number, color: string, chance: Chance, steep = 1) {
  // The ridge starts 40 left of the picture and ends 60 right of it, so that the ends of the curve
  // stay out of sight.
  const points: [number, number][] = [[-40, y]];
  // A larger `steep` puts the points closer together: 1 gives steps of 46 to 92, and 0.5 gives
  // steps of 92 to 184. It must be above zero, or the loop would not reach the right edge.
  for (let x = -20; x < width + 60; x += chance.between(46, 92) / steep) {
    // About half of the points are kept low, which gives an uneven ridge. With a rise of 100, a
    // high point lies 35 to 100 above `y` and a low one about 16 to 45.
    const peak = chance() < 0.5 ? 1 : 0.45;
    points.push([x, y - rise * chance.between(0.35, 1) * peak]);
  }
  points.push([width + 60, y]);
  curve(pen, points);
  // These lines continue the path that `curve` left open. The body reaches down to `y + rise`, but
  // its colour has faded out at `y + rise * 0.8`, so no straight lower edge shows.
  pen.lineTo(width + 60, y + rise);
  pen.lineTo(-40, y + rise);
  pen.closePath();
  fill(pen, down(pen, y - rise, y + rise * 0.8, [color, faded(color, 0.55), faded(color, 0)]));
}

/**
 * `y` is the middle of the band and `thick` is half of its height. Both edges are transparent, so
 * the band blends with whatever lies above and below it. It has to be drawn after the things whose
 * feet it veils.
 */
function mist(pen: Pen, width: number, y: number, thick: number, color: string) {
  pen.beginPath();
  pen.rect(0, y - thick, width, thick * 2);
  fill(pen, down(pen, y - thick, y + thick, [faded(color, 0), faded(color, 0.85), faded(color, 0)]));
}

/**
 * Paints a halo of 2.6 times the radius, which fades to nothing, and then the disc itself on top.
 * The halo takes the first colour, so that one should suit the sky.
 */
function sun(pen: Pen, x: number, y: number, radius: number, colors: [string, string]) {
  disc(pen, x, y, radius * 2.6);
  fill(pen, round(pen, x, y, radius * 2.6, [faded(colors[0], 0.5), faded(colors[0], 0.14), faded(colors[0], 0)]));
  disc(pen, x, y, radius);
  fill(pen, down(pen, y - radius, y + radius, colors));
}

function cranes(pen: Pen, x: number, y: number, size: number, count: number, color: string) {
  for (let index = 0; index < count; index++) {
    aside(pen, () => {
      // Birds with an odd index fly higher than their neighbours, and each one also sinks by 4 per
      // index. With size 44, the second bird is 61.6 to the right and 30.8 - 4 = 26.8 higher than
      // the first.
      pen.translate(x + index * size * 1.4, y - (index % 2) * size * 0.7 + index * 4);
      pen.scale(size / 40, size / 40);
      svg(pen, 'M-30 -10C-16 -16 -6 -10 0 0C6 -12 18 -18 34 -14C20 -10 12 -2 8 6L26 12L4 10C-6 10 -10 4 -30 -10Z');
      fill(pen, color);
      svg(pen, 'M8 6L28 13');
      stroke(pen, '#2a1a1a', 1.6);
      disc(pen, -1, 1, 1.8);
      fill(pen, lacquer.bright);
    });
  }
}

function boat(pen: Pen, x: number, y: number, size: number) {
  aside(pen, () => {
    pen.translate(x, y);
    // The shape is drawn in units of which 100 make up `size`. The hull runs from -60 to 62, so a
    // boat of size 150 is 183 long.
    pen.scale(size / 100, size / 100);
    disc(pen, 0, 14, 62, 6);
    fill(pen, '#1d2a3044');
    svg(pen, 'M-60 -6C-40 14 40 14 62 -10C50 -2 -40 2 -60 -6Z');
    fill(pen, down(pen, -10, 14, ['#9b6238', '#4b2818']));
    svg(pen, 'M-28 -2C-28 -34 24 -34 24 -2Z');
    fill(pen, down(pen, -26, -2, ['#d8b878', '#8f6734']));
    for (const at of [-20, -10, 0, 10]) {
      svg(pen, `M${at} -2C${at} -18 ${at + 4} -24 ${at + 4} -25`);
      stroke(pen, '#5e3b1d88', 1.6);
    }
    lantern(pen, 38, -30, 12);
  });
}

/** Draws a branch with plum blossoms, which reaches in from the upper left corner. */
function branch(pen: Pen, chance: Chance, colors: [string, string]) {
  pen.lineCap = 'round';
  // The side twigs begin at points of the twigs before them: [70, 96] and [150, 80] belong to the
  // first, [120, 150] to the second. If such a point moves, it must be changed in both places, or
  // the twig comes loose.
  const twigs: [number, number][][] = [
    [
      [-30, 60],
      [70, 96],
      [150, 80],
      [250, 134],
      [330, 130],
    ],
    [
      [70, 96],
      [120, 150],
      [130, 220],
      [176, 270],
    ],
    [
      [150, 80],
      [210, 50],
      [290, 58],
    ],
    [
      [120, 150],
      [190, 176],
      [246, 226],
    ],
  ];
  // Index 0 is the main branch and gets the thicker strokes. The second, lighter and thinner
  // stroke lies on the dark one as a streak of light.
  twigs.forEach((points, index) => {
    curve(pen, points);
    stroke(pen, '#3d2520', index ? 5 : 10);
    curve(pen, points);
    stroke(pen, '#7a5445', index ? 1.2 : 2.4);
  });
  // The blossoms have a loop of their own, so that they lie on top of all the twigs. In the loop
  // above, later twigs would be drawn across them.
  for (const points of twigs) {
    for (let spot = 0; spot < 9; spot++) {
      // Picks the point where a section of the twig begins. The last point is left out, because
      // `index + 1` must exist too: a twig with five points gives an index from 0 to 3. `part`
      // then chooses a place along that section.
      const index = chance.below(points.length - 1);
      const part = chance();
      const [from, to] = [points[index], points[index + 1]];
      const x = from[0] + (to[0] - from[0]) * part + chance.between(-16, 16);
      const y = from[1] + (to[1] - from[1]) * part + chance.between(-14, 14);
      if (x > 10) blossom(pen, x, y, chance.between(7, 17), chance.pick(colors), gold.light);
    }
  }
}

/**
 * The petals are spread over the whole area that is passed in. A caller keeps them out of the
 * lowest part by passing a smaller height, as the cover does.
 */
function petals(pen: Pen, width: number, height: number, chance: Chance, count: number, color: string) {
  for (let index = 0; index < count; index++) {
    disc(pen, chance() * width, chance() * height, chance.between(3, 7), chance.between(2, 4), chance() * 3);
    fill(pen, faded(color, chance.between(0.35, 0.85)));
  }
}

/** Draws houses side by side. Their ground is at `y`. */
function street(pen: Pen, width: number, y: number, size: number, chance: Chance) {
  // The houses stand 0.86 of their size apart. With size 230 and width 750, they are at about 69,
  // 267, 465 and 662, and the next one at 860 is beyond the limit of 842.
  for (let x = size * 0.3; x < width + size * 0.4; x += size * 0.86) {
    aside(pen, () => {
      pen.translate(x, y);
      // The house is drawn in units of which 300 make up `size`, with its ground at zero.
      // `houseAt` relies on the same measure.
      pen.scale(size / 300, size / 300);
      house(pen, chance);
    });
  }
}

/** Draws distant roofs without details. */
function roofs(pen: Pen, width: number, y: number, size: number, color: string, chance: Chance) {
  // The houses start left of the picture and go on past its right edge. The eaves are at least
  // 0.85 of the size wide and the steps are at most one size, so a gap between two roofs stays
  // small.
  for (let x = -size * 0.3; x < width + size; x += size * chance.between(0.6, 1)) {
    const half = size * chance.between(0.34, 0.6);
    const rise = size * chance.between(0.2, 0.32);
    const top = y - size * chance.between(0.1, 0.5);
    // The wall goes on for 60 below `y` and gets paler there. Callers draw mist over this foot,
    // and some also draw ground over it, so roofs have to come before those.
    box(pen, x - half * 0.8, top, half * 1.6, y - top + 60);
    fill(pen, down(pen, top, y + 60, [color, faded(color, 0.3)]));
    svg(
      pen,
      `M${x - half * 0.5} ${top - rise}C${x - half * 0.7} ${top - rise * 0.2} ${x - half} ${top} ${x - half * 1.25} ${top - rise * 0.2}L${x - half * 1.1} ${top + 5}L${x + half * 1.1} ${top + 5}L${x + half * 1.25} ${top - rise * 0.2}C${x + half} ${top} ${x + half * 0.7} ${top - rise * 0.2} ${x + half * 0.5} ${top - rise}Z`,
    );
    fill(pen, color);
  }
}

function pavement(pen: Pen, width: number, from: number, to: number, colors: string[]) {
  pen.beginPath();
  pen.rect(0, from, width, to - from);
  fill(pen, down(pen, from, to, colors));
  // The rows get 22 percent deeper towards the viewer, which makes the ground look flat and
  // receding. The first lines are at 0, 16, 35.5 and 59.3 below `from`.
  let step = 16;
  let row = 0;
  for (let y = from; y < to; y += step, step *= 1.22, row++) {
    lines(pen, [
      [0, y],
      [width, y],
    ]);
    stroke(pen, '#5e4a3a30', 1.6);
    // The joints start one width left of the picture and end one width right of it. The shift of
    // every second row and the slant therefore leave no empty strip at the sides.
    for (let x = -width; x < width * 2; x += step * 2.4) {
      // The joints spread out from the middle of the picture. With width 750 and a depth of 812, a
      // joint at x = 375 is upright, and one at x = 781 has slant 0.5 and ends 0.4 of a step
      // further right.
      const slant = (x - width / 2) / (to - from);
      lines(pen, [
        [x + (row % 2) * step, y],
        [x + (row % 2) * step + slant * step * 0.8, y + step],
      ]);
      stroke(pen, '#5e4a3a26', 1.4);
    }
  }
}

function river(pen: Pen, width: number, from: number, to: number, colors: string[], chance: Chance, light = '#ffffff') {
  pen.beginPath();
  pen.rect(0, from, width, to - from);
  fill(pen, down(pen, from, to, colors));
  pen.lineCap = 'round';
  // The number of ripples grows with the area, so their density stays the same. Water 300 deep and
  // 750 wide gets 100 of them.
  for (let index = 0; index < ((to - from) / 3) * (width / 750); index++) {
    // The power pushes the ripples towards the far bank: 0.5 becomes about 0.33, so half of them
    // lie in the upper third. The same value makes near ripples longer, 108 instead of 18, and
    // thicker, 3 instead of 1.
    const part = chance() ** 1.6;
    const y = from + part * (to - from);
    const x = chance() * width;
    const length = 18 + part * 90;
    curve(pen, [
      [x, y],
      [x + length * 0.3, y + 2 + part * 3],
      [x + length * 0.7, y - part * 3],
      [x + length, y + 1],
    ]);
    stroke(pen, faded(light, chance.between(0.12, 0.42)), 1 + part * 2);
  }
}

/**
 * `x` and `y` are the foot of the trunk and `size` is about the height of the tree. The crown
 * hangs over a wide area, so willows are drawn after the things that stand behind them.
 */
function willow(pen: Pen, x: number, y: number, size: number, chance: Chance, color: string) {
  curve(pen, [
    [x, y],
    [x + size * 0.05, y - size * 0.3],
    [x - size * 0.06, y - size * 0.62],
    [x + size * 0.04, y - size * 0.9],
  ]);
  stroke(pen, '#4d3427', size * 0.07);
  // `river` may have left round line ends on the pen. With them, the dashes below, 4.4 thick,
  // would grow by 2.2 at both ends, and the gaps of 5 would shrink to 0.6.
  pen.lineCap = 'butt';
  for (let strand = 0; strand < 110; strand++) {
    const start = chance.between(-0.5, 0.5) * size;
    // Strands far from the trunk begin lower, which rounds the crown. At the outermost start, half
    // a size away, the point is moved down by 0.5 * 0.42 = 0.21 of the size.
    const top = y - size * chance.between(0.84, 1.08) + Math.abs(start) * 0.42;
    const length = size * chance.between(0.26, 0.78);
    const points: [number, number][] = [
      [x + start * 0.5, y - size * 0.98 + Math.abs(start) * 0.2],
      [x + start * 1.05, top],
      [x + start * 1.34, top + length * 0.5],
      [x + start * 1.28, top + length],
    ];
    const shade = faded(chance() < 0.4 ? '#9cc273' : color, chance.between(0.55, 0.9));
    curve(pen, points);
    stroke(pen, shade, 1.2);
    // The dashes look like single leaves along the thin twig drawn just before.
    pen.setLineDash([8, 5]);
    curve(pen, points);
    stroke(pen, shade, 4.4);
    // The dash pattern stays on the pen until it is changed. Without this reset, the twig of the
    // next strand and all later outlines would be dashed too.
    pen.setLineDash([]);
  }
}

/**
 * All three values are in page units. The vertical position is not a share of the height, unlike
 * in most calls of `sun`.
 */
type Sun = readonly [x: number, y: number, radius: number];

/**
 * Draws a river town under a red sun. `sunX` starts at the left edge of the picture's middle part, which is 750 wide.
 */
function harbour(pen: Pen, width: number, height: number, chance: Chance, [sunX, sunY, radius]: Sun) {
  // The left edge of the middle part. On a cover 1200 wide it is 225, so a `sunX` of 375 puts the
  // sun at 600, the centre.
  const left = (width - 750) / 2;
  whole(pen, width, height, ['#f6d9ad', '#fbe9cb', '#f9dfc0', '#e7b996', '#b9806c']);
  sun(pen, left + sunX, sunY, radius, ['#f07a4c', '#d8422c']);
  // The rows go from far to near. Mist is laid over the foot of each row before the next one is
  // drawn, so the ridges stand out from each other.
  for (const [y, rise, color, steep] of [
    [0.4, 170, '#a9a6ac', 0.8],
    [0.46, 190, '#8d8f9d', 0.9],
    [0.52, 150, '#6c7486', 1],
  ] as const) {
    hills(pen, width, height * y, rise, color, chance, steep);
    mist(pen, width, height * (y + 0.05), 60, '#fbe6c8');
  }
  for (const [x, y, size] of [
    [130, 0.3, 200],
    [600, 0.36, 240],
    [330, 0.41, 160],
  ]) {
    cloud(pen, left + x, height * y, size, '#fff6e4c0', faded(gold.base, 0.4));
  }
  roofs(pen, width, height * 0.58, 120, '#7c6a72', chance);
  mist(pen, width, height * 0.585, 50, '#f9dcb9');
  // The ground of the houses and the upper edge of the river share the height 0.68. The river is
  // drawn afterwards and forms the bank line at their feet, so both numbers must change together.
  street(pen, width, height * 0.68, 230, chance);
  river(pen, width, height * 0.68, height, ['#c9a58f', '#8f8b8c', '#51616e', '#33404f'], chance, '#ffe3b8');
  // Reflection of the sun on the water.
  for (let index = 0; index < 26; index++) {
    const y = height * 0.69 + index * 11;
    box(pen, left + sunX - 60 + chance.between(-30, 30), y, chance.between(50, 130), 4, 2);
    fill(pen, faded('#ffb27a', 0.55 - index * 0.019));
  }
  boat(pen, left + 190, height * 0.78, 150);
  boat(pen, left + 560, height * 0.735, 90);
  for (let index = 0; index < 9; index++) {
    disc(pen, chance() * width, height * chance.between(0.87, 0.99), chance.between(26, 60), chance.between(9, 18));
    fill(pen, faded('#4c7c62', 0.85));
  }
}

/**
 * Must match the number of `streetTile` entries in `pages`. It sets the width of the whole street,
 * so another value moves everything that is placed by a share of the width.
 */
const STREET_TILES = 3;

/**
 * Returns one of the pictures that together form the background of the shopping street.
 * Each draws the whole street, but moves it so that only one part is inside the picture.
 */
const streetTile =
  (index: number): Page =>
  (pen, tile, height) => {
    const width = tile * STREET_TILES;
    // Every tile starts the same random sequence anew instead of using the one it is given. Hills,
    // clouds and trees therefore come out the same each time and join at the edges of the tiles.
    const chance = chanceOf('street');
    aside(pen, () => {
      // Moves the wanted part into view. With tiles 750 wide, index 2 shows the street from 1500
      // to 2250.
      pen.translate(-tile * index, 0);
      whole(pen, width, height, ['#9fcbd9', '#cfe6e0', '#f7ecd2', '#efdcb5']);
      sun(pen, width * 0.82, height * 0.13, 52, ['#fffbe2', '#ffe7a4']);
      for (let x = 120; x < width; x += 330) {
        cloud(pen, x, height * chance.between(0.1, 0.2), chance.between(130, 210), '#ffffffc8', '#ffffff');
      }
      hills(pen, width, height * 0.24, 150, '#93b7ba', chance, 0.8);
      hills(pen, width, height * 0.28, 110, '#76a09b', chance, 1);
      roofs(pen, width, height * 0.33, 110, '#88a39b', chance);
      mist(pen, width, height * 0.335, 60, '#f4ecd0');
      pavement(pen, width, height * 0.36, height * 0.82, ['#dccaa9', '#cdb793', '#b39a78']);
      river(pen, width, height * 0.82, height, ['#9ccabf', '#5f9c97', '#356a6e'], chance);
      box(pen, 0, height * 0.812, width, 16);
      fill(pen, down(pen, height * 0.812, height * 0.812 + 16, ['#e6dccb', '#9b8d78']));
      for (let x = 60; x < width; x += 410) willow(pen, x, height * 0.83, chance.between(210, 300), chance, '#6c9a58');
      petals(pen, width, height, chance, 60, '#f9a5a8');
    });
  };

/** Draws the city's main street in the evening, without the buildings: the city screen adds them. */
function avenue(pen: Pen, width: number, height: number, chance: Chance) {
  whole(pen, width, height, ['#f2b98c', '#fbdcb0', '#f9e8c8', '#ead2ab']);
  // Shares of the width refer to the whole avenue. Four parts of 750 make 3000, so the sun is at
  // 1680, in the third part.
  sun(pen, width * 0.56, height * 0.2, 66, ['#ffe9b0', '#f59a5c']);
  for (let x = 160; x < width; x += 420) {
    cloud(pen, x, height * chance.between(0.12, 0.22), chance.between(130, 210), '#fff4e2c0', faded(gold.base, 0.5));
  }
  hills(pen, width, height * 0.26, 150, '#c79a8e', chance, 0.8);
  hills(pen, width, height * 0.3, 110, '#a67f80', chance, 1);
  roofs(pen, width, height * 0.34, 120, '#9c7a74', chance);
  mist(pen, width, height * 0.345, 60, '#fbe6c6');
  pavement(pen, width, height * 0.36, height, ['#dcc3a0', '#cbb08a', '#a48767']);
  petals(pen, width, height, chance, 70, '#f5a069');
}

/** Draws a grey city wall with snow on it. */
function rampart(pen: Pen, width: number, ground: number, rise: number) {
  const top = ground - rise;
  box(pen, 0, top, width, rise);
  fill(pen, down(pen, top, ground, ['#8c9098', '#6d7079', '#595b64']));
  // Row 0 is left without joints. With a rise of 150, rows 1 to 4 are drawn, and the last ends
  // exactly at the ground.
  for (let row = 1; row * 30 < rise; row++) {
    // Even rows start half a stone further left, at -34 with stones 68 long, so the upright joints
    // of neighbouring rows don't line up.
    for (let x = row % 2 ? 0 : -34; x < width; x += 68) {
      box(pen, x, top + row * 30, 68, 30);
      stroke(pen, '#3f414a55', 2);
    }
  }
  for (let x = 10; x < width; x += 74) {
    // The battlement is 36 high but starts 34 above the wall, so it overlaps the wall by 2 and no
    // gap shows between them.
    box(pen, x, top - 34, 46, 36);
    fill(pen, down(pen, top - 34, top, ['#9a9ea6', '#7b7f88']));
    box(pen, x - 3, top - 42, 52, 12, 6);
    fill(pen, '#fbfcfc');
  }
}

/** Draws a street at night, with lit shops and lanterns. Its ground is empty, because characters walk there. */
function lanterns(pen: Pen, width: number, height: number, chance: Chance) {
  const ground = height * 0.5;
  whole(pen, width, height, ['#141c3c', '#27305c', '#5b4673', '#a8625e']);
  // The number of stars follows the width of the whole street: three parts of 750 give 375 stars.
  for (let star = 0; star < width / 6; star++) {
    disc(pen, chance() * width, height * chance.between(0.22, 0.4), chance.between(0.6, 2));
    fill(pen, faded('#fff6d6', chance.between(0.3, 1)));
  }
  roofs(pen, width, height * 0.43, 130, '#2b2747', chance);
  street(pen, width, ground, 330, chance);
  // This dark veil dims the roofs and houses drawn so far. The pavement, the pools of light and
  // the lanterns come later, so they keep their full brightness.
  pen.beginPath();
  pen.rect(0, 0, width, ground);
  fill(pen, down(pen, height * 0.3, ground, ['#1b1f4400', '#1b1f4499']));
  pavement(pen, width, ground, height, ['#7c5f6c', '#5b4868', '#3a3357']);
  for (let x = 80; x < width; x += chance.between(150, 260)) {
    const [y, reach] = [height * chance.between(0.54, 0.95), chance.between(110, 190)];
    aside(pen, () => {
      pen.translate(x, y);
      // Flattening the pen squeezes the disc and its gradient together, so a round glow becomes a
      // pool of light lying on the ground.
      pen.scale(1, 0.36);
      disc(pen, 0, 0, reach);
      fill(pen, round(pen, 0, 0, reach, ['#ffc77866', '#ffb06033', '#ffb06000']));
    });
  }
  // The ropes are 375 long and all start at the same height, so each begins where the last one
  // ended. The first starts at -60, which hides its end.
  for (let x = -60; x < width; x += 375) {
    const [left, right, y, slack] = [x, x + 375, height * 0.355, 70];
    // Gives a point on a sagging rope. `4 * part * (1 - part)` is 0 at both ends and 1 in the
    // middle, so the rope hangs 52.5 lower at a quarter and 70 lower at half. The lanterns use the
    // same formula and therefore hang on the rope.
    const at = (part: number) => [left + (right - left) * part, y + slack * 4 * part * (1 - part)] as const;
    curve(
      pen,
      [0, 0.25, 0.5, 0.75, 1].map((part) => [...at(part)]),
    );
    stroke(pen, '#3a2438', 2.4);
    for (const part of [0.12, 0.31, 0.5, 0.69, 0.88]) lantern(pen, ...at(part), 34);
  }
}

/**
 * Returns one part of a background that is wider than the screen.
 * Each part draws the whole background, but moves it so that only one part is inside the picture.
 */
const piece =
  (page: Page, index: number, count: number): Page =>
  (pen, width, height) =>
    aside(pen, () => {
      pen.translate(-width * index, 0);
      // The seed is the same for all parts of a page, such as `avenue4`, so their random shapes
      // join at the edges. The index must stay out of it. Renaming a page function or changing the
      // count gives another random picture.
      page(pen, width * count, height, chanceOf(`${page.name}${count}`));
    });

/** Draws the background of the player's home. The city screen places buildings on its lawns. */
function estate(pen: Pen, width: number, height: number, chance: Chance) {
  whole(pen, width, height, ['#a6d3dd', '#dff0e2', '#f5efd2', '#cfd9a3']);
  sun(pen, width * 0.62, height * 0.13, 48, ['#fffbe2', '#ffe7a4']);
  for (const part of [0.12, 0.42, 0.84]) cloud(pen, width * part, height * 0.14, 220, '#ffffffcc', '#ffffff');
  hills(pen, width, height * 0.32, 150, '#8ebcb0', chance, 0.8);
  mist(pen, width, height * 0.35, 50, '#f2f1da');
  // The lawns go from far to near, and each one covers everything below its upper edge. The list
  // of colours needs an entry for each lawn, because it is read with the same index.
  for (const [index, part] of [0.4, 0.5, 0.62, 0.76, 0.9].entries()) {
    const ground = ['#a5c884', '#8ab870', '#70a05e', '#578a50', '#447646'][index];
    // The base of the hills lies 4 below the top of the rectangle that follows. The plain colour
    // covers the part where the hills start to fade, so ridge and lawn look like one piece.
    hills(pen, width, height * part + 4, 26 + index * 10, ground, chance, 0.5);
    pen.beginPath();
    pen.rect(0, height * part, width, height);
    fill(pen, ground);
    // The third lawn has no hedge. Its line would be at 0.62 + 0.055 + 0.012 = 0.687 of the
    // height, where the terrace below has its upper edge.
    if (index !== 2) hedge(pen, width, height * (part + 0.055 + index * 0.006), 17 + index * 9, chance);
  }
  // This house has no sign, because it is part of the background and players can't tap it.
  houseAt(pen, width / 2, height * 0.5, 460, () => house(pen, chance, '', 2));
  // Terrace in front of the house.
  disc(pen, width / 2, height * 0.72, 330, 64);
  cast(pen, down(pen, height * 0.66, height * 0.78, ['#efe6d4', '#c6b595']), 6, 4);
  disc(pen, width / 2, height * 0.715, 290, 50);
  stroke(pen, faded(gold.deep, 0.5), 3);
  for (const part of [0.03, 0.98]) willow(pen, width * part, height * 0.74, 400, chance, '#6c9a58');
}

/** Returns a background with a paved square between two willows, on which the stalls of a market are placed. */
const square =
  ({
    sky = ['#8fc3d8', '#c5e1e0', '#f4ecd0', '#efdcb5'],
    far = '#8aada5',
    ground = ['#e2d0b0', '#d3bd98', '#bda27f'],
    leaves = '#6c9a58',
    lanterns = 0,
  } = {}): Page =>
  (pen, width, height, chance) => {
    whole(pen, width, height, sky);
    hills(pen, width, height * 0.12, 90, far, chance, 0.8);
    roofs(pen, width, height * 0.165, 70, far, chance);
    // The mist takes the third colour of the sky, so every `sky` that is passed in needs at least
    // three colours.
    mist(pen, width, height * 0.17, 40, sky[2]);
    pavement(pen, width, height * 0.18, height, ground);
    for (const part of [0.02, 0.98]) willow(pen, width * part, height * 0.98, 330, chance, leaves);
    // Here `lanterns` is the number from the settings and hides the page function of the same
    // name. The default of 0 skips the loop.
    for (let index = 0; index < lanterns; index++)
      lantern(pen, chance() * width, height * chance.between(0.03, 0.16), chance.between(14, 34));
    petals(pen, width, height, chance, 30, '#f9a5a8');
  };

/**
 * The keys are the looks that `scene` accepts. `piece`, `streetTile` and `square` are called while
 * this table is built, so they must be defined above it. The function declarations further down
 * may follow, as they are hoisted. Parts of one background need the same count, or they would
 * differ in width and seed.
 */
const pages: Record<string, Page> = {
  avenue1: piece(avenue, 0, 4),
  avenue2: piece(avenue, 1, 4),
  avenue3: piece(avenue, 2, 4),
  avenue4: piece(avenue, 3, 4),
  lanterns1: piece(lanterns, 0, 3),
  lanterns2: piece(lanterns, 1, 3),
  lanterns3: piece(lanterns, 2, 3),
  estate1: piece(estate, 0, 2),
  estate2: piece(estate, 1, 2),
  street1: streetTile(0),
  street2: streetTile(1),
  street3: streetTile(2),

  harbour(pen, width, height, chance) {
    // Calls the function above and not this method, because a method's short form does not bind
    // its own name. The same holds for `river` below.
    harbour(pen, width, height, chance, [495, 438, 96]);
    cranes(pen, 160, height * 0.24, 44, 3, '#fffaf2');
  },

  /** Background of the loading screen: a merchant woman in front of the town. The sun is behind the game's name. */
  cover(pen, width, height, chance) {
    // The sun is at 375, the centre of the middle part, so it stays in the centre however wide the
    // cover becomes.
    harbour(pen, width, height, chance, [375, 372, 168]);
    aside(pen, () => {
      // Moves the origin to the middle part, so that the terrace and the woman can use coordinates
      // for a width of 750. With a width of 1000, everything moves right by 125.
      pen.translate((width - 750) / 2, 0);
      cranes(pen, 70, height * 0.36, 44, 3, '#fffaf2');
      terrace(pen, 750, height);
      // Her feet are at 0.905 of the height, below the far edge of the terrace at 0.865, so she
      // stands on its floor.
      heroine(pen, 375, height * 0.905, 0.84);
    });
    branch(pen, chance, ['#f27b86', '#ffd3d4']);
    aside(pen, () => {
      pen.translate(width, height * 0.06);
      // The negative scale mirrors the branch at the right edge: its point 330 lands 264 from that
      // edge. The random sequence goes on from the first branch, so the blossoms are not a mirror
      // image.
      pen.scale(-0.8, 0.8);
      branch(pen, chance, ['#f27b86', '#ffd3d4']);
    });
    // The number of petals grows with the width, so their density stays the same: 46 at a width of
    // 750, and 92 at 1500.
    petals(pen, width, height * 0.9, chance, Math.round((46 * width) / 750), '#f78f97');
  },

  /** Trading street at noon, with its tallest house in the middle. */
  city(pen, width, height, chance) {
    whole(pen, width, height, ['#8fc3d8', '#c5e1e0', '#f4ecd0', '#efdcb5']);
    sun(pen, width * 0.16, height * 0.225, 46, ['#fffbe2', '#ffe7a4']);
    for (const [x, y, size] of [
      [500, 0.11, 230],
      [90, 0.25, 170],
      [665, 0.24, 150],
    ]) {
      cloud(pen, x, height * y, size, '#ffffffc8', '#ffffff');
    }
    hills(pen, width, height * 0.34, 150, '#8bb0b4', chance, 0.8);
    hills(pen, width, height * 0.38, 110, '#6f9a96', chance, 1);
    roofs(pen, width, height * 0.46, 110, '#88a39b', chance);
    mist(pen, width, height * 0.47, 70, '#f4ecd0');
    cranes(pen, 540, height * 0.2, 30, 3, '#ffffff');
    pavement(pen, width, height * 0.5, height, ['#d8c4a2', '#c9b28e', '#a98e6e']);
    for (const [x, size, name, storeys] of [
      [375, 415, '凤鸣楼', 3],
      [92, 240, '茶楼', 2],
      [658, 240, '当铺', 2],
    ] as const) {
      houseAt(pen, x, height * 0.506, size, () => house(pen, chance, name, storeys));
    }
    // These two houses stand lower in the picture, so they are nearer. They come after the row
    // behind them and cover parts of it.
    houseAt(pen, 52, height * 0.66, 350, () => house(pen, chance, '香料行', 2));
    houseAt(pen, 698, height * 0.66, 350, () => house(pen, chance, '书坊', 2));
    strollers(pen, [
      [310, 0.545],
      [445, 0.56],
      [478, 0.562],
      [250, 0.61],
      [540, 0.65],
      [300, 0.71],
      [345, 0.712],
    ]);
    // The stalls are at 0.78 and 0.815 of the height. The people above them in the picture are
    // drawn before, and the one at 0.835 after, so that the nearer covers the farther.
    stalls(pen, width, height, chance);
    willow(pen, 26, height * 0.86, 330, chance, '#6c9a58');
    strollers(pen, [[452, 0.835]]);
    petals(pen, width, height, chance, 24, '#f9a5a8');
  },

  square: square(),
  blossomSquare: square({ leaves: '#ef9fb0', ground: ['#e6d8c0', '#d8c3a6', '#bfa488'] }),
  quay: square({ sky: ['#9cc4cc', '#cfe3dd', '#eef0e0', '#e5dfca'], ground: ['#d3d6cc', '#bcc2b9', '#9da79f'] }),
  eveningSquare: square({
    sky: ['#f0a077', '#f8c596', '#fde3bd', '#f2d2a6'],
    far: '#b98a86',
    ground: ['#dfbd96', '#c99f79', '#a67a5c'],
    leaves: '#8a8f4e',
  }),
  nightSquare: square({
    sky: ['#141c3c', '#27305c', '#5b4673', '#7d5a78'],
    far: '#2b2f58',
    ground: ['#7c6580', '#635070', '#44395a'],
    leaves: '#48705f',
    lanterns: 26,
  }),

  /** Hall with curtains and a wide floor, in which suits are shown. */
  showroom(pen, width, height, chance) {
    const floor = height * 0.4;
    whole(pen, width, height, ['#5d2619', '#8d4129', '#a65c39']);
    box(pen, 60, 0, width - 120, floor);
    fill(pen, down(pen, 0, floor, ['#f8ead0', '#eed8b2', '#e0c090']));
    moonWindow(pen, width / 2, height * 0.27, 150, chance);
    // The coordinates are those of the left half. `bothSides` repeats the curtains and the lantern
    // on the right.
    bothSides(pen, width / 2, () => {
      for (const [index, x] of [0, 46, 92].entries()) {
        // The curtains are gathered towards the wall at the bottom. The one at x = 92 spans 92 to
        // 158 at the top, but about 7 to 55 at the floor.
        svg(
          pen,
          `M${x} 0L${x + 66} 0C${x + 60} ${floor * 0.5} ${x + 26} ${floor * 0.8} ${x * 0.6} ${floor}L${x * 0.4 - 30} ${floor}Z`,
        );
        fill(pen, across(pen, x, x + 66, [lacquer.dark, index % 2 ? lacquer.base : lacquer.bright, lacquer.dark]));
      }
      lantern(pen, 210, height * 0.13, 62);
    });
    pen.beginPath();
    pen.rect(0, floor, width, height - floor);
    fill(pen, down(pen, floor, height, ['#c98d5c', '#9a5c39', '#5f3120']));
    // The boards are 56 apart at the wall and 190 apart at the lower edge, so their lines run
    // towards one point behind the wall and give the floor depth.
    for (let x = -9; x <= 9; x++) {
      lines(pen, [
        [width / 2 + x * 56, floor],
        [width / 2 + x * 190, height],
      ]);
      stroke(pen, '#3a170e44', 2.4);
    }
    carpet(pen, width, height * 0.56, height);
  },

  /** Empty building site, for dialogs in which the player builds or extends a shop. Only its middle is visible. */
  site(pen, width, height, chance) {
    whole(pen, width, height, ['#8fc3d8', '#a9d3dc', '#eef0da', '#efdcb5']);
    for (const [x, y, size] of [
      [150, 570, 190],
      [590, 610, 200],
    ])
      cloud(pen, x, y, size, '#ffffffc8', '#ffffff');
    // Heights on this page are in page units and not shares of the height. They keep the horizon
    // in the middle part that stays visible and assume a page 1624 high.
    hills(pen, width, 760, 150, '#93b7ba', chance, 0.8);
    hills(pen, width, 800, 90, '#76a09b', chance, 1);
    roofs(pen, width, 820, 90, '#88a39b', chance);
    mist(pen, width, 822, 40, '#f4ecd0');
    pavement(pen, width, 830, height, ['#dccaa9', '#c9b28e', '#a98e6e']);
    for (const x of [34, width - 34]) willow(pen, x, 890, 270, chance, '#6c9a58');
  },

  /** River with boats and a bridge. */
  river(pen, width, height, chance) {
    whole(pen, width, height, ['#bfdcd3', '#eaf0da', '#fae7c3', '#e9d5b2']);
    sun(pen, width * 0.78, height * 0.14, 54, ['#fff4d0', '#ffd489']);
    hills(pen, width, height * 0.3, 170, '#9bb8b3', chance, 0.8);
    hills(pen, width, height * 0.34, 140, '#76a096', chance, 1);
    mist(pen, width, height * 0.36, 60, '#f4ecd4');
    street(pen, width, height * 0.45, 210, chance);
    river(pen, width, height * 0.45, height, ['#a9cfc5', '#6ba39d', '#3f7576', '#27525a'], chance);
    // The bridge comes after the water and before the boats, which are nearer and may cover it.
    bridge(pen, width * 0.5, height * 0.6, 560);
    boat(pen, 170, height * 0.7, 180);
    boat(pen, 590, height * 0.8, 220);
    willow(pen, width - 36, height * 0.7, 420, chance, '#6c9a58');
    willow(pen, 20, height * 0.56, 300, chance, '#86ad66');
    lilies(pen, width, height, chance);
  },

  /** Riverside at night, with lanterns. */
  night(pen, width, height, chance) {
    whole(pen, width, height, ['#141c3c', '#27305c', '#5b4673', '#a8625e']);
    for (let star = 0; star < 150; star++) {
      // The power moves stars towards the top, where the sky is darkest: 0.5 becomes about 0.35,
      // which puts the star at 0.15 of the height and not at 0.21.
      disc(pen, chance() * width, chance() ** 1.5 * height * 0.42, chance.between(0.6, 2));
      fill(pen, faded('#fff6d6', chance.between(0.3, 1)));
    }
    sun(pen, width * 0.74, height * 0.13, 58, ['#fffdea', '#f6e3a8']);
    hills(pen, width, height * 0.36, 160, '#333a66', chance, 0.8);
    hills(pen, width, height * 0.4, 120, '#262c52', chance, 1);
    roofs(pen, width, height * 0.45, 130, '#2b2747', chance);
    street(pen, width, height * 0.56, 250, chance);
    // Darkens the lower sky and the houses. It has to come before the river, the boat and the
    // lanterns, which should shine.
    pen.beginPath();
    pen.rect(0, 0, width, height * 0.56);
    fill(pen, down(pen, height * 0.3, height * 0.56, ['#1b1f4400', '#1b1f4466']));
    river(pen, width, height * 0.56, height, ['#5c3f5c', '#2c2f58', '#141c3c'], chance, '#ffc778');
    boat(pen, 540, height * 0.68, 190);
    for (let index = 0; index < 22; index++) {
      const size = chance.between(12, 40);
      lantern(pen, chance() * width, height * chance.between(0.05, 0.46), size);
    }
    for (let index = 0; index < 12; index++) {
      const [x, y] = [chance() * width, height * chance.between(0.62, 0.95)];
      disc(pen, x, y, 40, 15);
      fill(pen, round(pen, x, y, 40, ['#ffc77899', '#ffc77800']));
      aside(pen, () => {
        pen.translate(x, y);
        // The turn 0 is the upright petal. Zero counts as false, so this petal gets the paler
        // colour.
        for (const turn of [-0.9, -0.45, 0, 0.45, 0.9]) {
          // Saving and restoring for each petal keeps the turns from adding up. Otherwise the
          // second petal would be turned by -0.9 - 0.45 = -1.35.
          pen.save();
          pen.rotate(turn);
          disc(pen, 0, -9, 5, 11);
          fill(pen, turn ? '#f28ba0' : '#ffd3d9');
          pen.restore();
        }
      });
    }
  },

  /** Gate of a mountain fortress in the snow. */
  snow(pen, width, height, chance) {
    const ground = height * 0.5;
    whole(pen, width, height, ['#8298b0', '#b4c4d1', '#e2e8eb', '#f4f4f0']);
    sun(pen, width * 0.22, height * 0.13, 40, ['#fffef6', '#f3ead2']);
    hills(pen, width, height * 0.33, 240, '#9fb2c2', chance, 0.9);
    hills(pen, width, height * 0.4, 190, '#eef3f5', chance, 1);
    mist(pen, width, height * 0.42, 70, '#f5f7f6');
    rampart(pen, width, ground, 150);
    houseAt(pen, width / 2, ground, 470, () => house(pen, chance, '雁门关', 2));
    // The snow starts 4 above the ground line and comes after the wall and the gatehouse, so it
    // covers their lower edges. The drifts and the people then go on top of it.
    box(pen, 0, ground - 4, width, height - ground + 4);
    fill(pen, down(pen, ground, height, ['#f6f8f8', '#e3eaee', '#bccad5']));
    for (const part of [0.6, 0.72, 0.86]) hills(pen, width, height * part, 46, '#fbfcfc', chance, 0.5);
    strollers(pen, [
      [250, 0.56],
      [292, 0.562],
      [505, 0.6],
    ]);
    // The flakes are drawn last, so they fall in front of the gate and the people too.
    for (let flake = 0; flake < 190; flake++) {
      disc(pen, chance() * width, chance() * height, chance.between(1.4, 5));
      fill(pen, faded('#ffffff', chance.between(0.5, 0.95)));
    }
  },

  /** Hall in a merchant's house. */
  room(pen, width, height, chance) {
    const floor = height * 0.68;
    whole(pen, width, height, ['#5d2619', '#8d4129', '#a65c39']);
    box(pen, 70, height * 0.16, width - 140, floor - height * 0.16);
    fill(pen, down(pen, height * 0.16, floor, ['#f8ead0', '#eed8b2', '#dcbc8b']));
    moonWindow(pen, width / 2, height * 0.36, 170, chance);
    bothSides(pen, width / 2, () => {
      box(pen, 96, height * 0.2, 100, height * 0.34, 3);
      fill(pen, down(pen, height * 0.2, height * 0.54, ['#fff8e4', '#fbe3ad']));
      lattice(pen, 96, height * 0.2, 100, height * 0.34, 33, lacquer.dark, 3);
      box(pen, 96, height * 0.2, 100, height * 0.34, 3);
      stroke(pen, lacquer.dark, 7);
      for (const x of [40, 200]) {
        box(pen, x, height * 0.1, 30, floor - height * 0.1);
        fill(pen, across(pen, x, x + 30, [lacquer.light, lacquer.base, lacquer.deep]));
      }
    });
    // The beam comes after the pillars and hides their upper ends: it spans 66 from 0.09 of the
    // height, and the pillars begin at 0.1. The lanterns are drawn later, so they hang in front of
    // it.
    box(pen, 0, height * 0.09, width, 66);
    fill(pen, down(pen, height * 0.09, height * 0.09 + 66, [jade.deep, jade.base, jade.deep]));
    for (let x = 14; x < width; x += 58) {
      cloud(pen, x + 20, height * 0.09 + 44, 42, gold.base);
    }
    pen.beginPath();
    pen.rect(0, floor, width, height - floor);
    fill(pen, down(pen, floor, height, ['#a9683f', '#7c432a', '#54291b']));
    for (let x = -8; x <= 8; x++) {
      lines(pen, [
        [width / 2 + x * 60, floor],
        [width / 2 + x * 170, height],
      ]);
      stroke(pen, '#3a170e66', 2.4);
    }
    carpet(pen, width, floor, height);
    for (const x of [150, width - 150]) lantern(pen, x, height * 0.12, 74);
  },

  /** Plain paper, for screens with much text or long lists. */
  paper(pen, width, height, chance) {
    whole(pen, width, height, ['#f7ecd6', paper.base, '#efdfc0']);
    hills(pen, width, height * 0.93, 210, '#d9c7a8', chance, 0.7);
    hills(pen, width, height * 0.97, 150, '#cbb694', chance, 0.9);
    // The band is centred on the lower edge of the page, so its upper half of 90 is visible and
    // the hills dissolve into the paper.
    mist(pen, width, height, 90, '#f3e5c9');
    grain(pen, width, height, chance);
    cloud(pen, 610, height * 0.12, 250, faded(paper.edge, 0.22), faded(paper.edge, 0.4));
    cloud(pen, 120, height * 0.2, 180, faded(paper.edge, 0.16), faded(paper.edge, 0.32));
    cranes(pen, 500, height * 0.87, 34, 3, faded('#b9a17a', 0.6));
  },

  /** Red lacquer with golden clouds, for festive screens. */
  lacquer(pen, width, height) {
    // Inside this method, `lacquer` still means the imported colours, because the short form of a
    // method does not hide the outer name.
    whole(pen, width, height, [lacquer.dark, lacquer.base, '#a8311f', lacquer.dark]);
    waves(pen, 0, height - 170, width, 170, 34, [
      faded(lacquer.deep, 0.9),
      faded(gold.dark, 0.5),
      faded(lacquer.dark, 0.95),
    ]);
    // The row number is counted along with the height. Odd rows start 100 further left, almost
    // half of the spacing of 210, which staggers the clouds. The loop stops above the waves.
    for (let y = 60, row = 0; y < height - 190; y += 116, row++) {
      for (let x = row % 2 ? 20 : 120; x < width + 60; x += 210) {
        cloud(pen, x, y, 104, faded(lacquer.bright, 0.4), faded(gold.base, 0.3));
      }
    }
    disc(pen, width / 2, height * 0.36, 430);
    fill(pen, round(pen, width / 2, height * 0.36, 430, ['#ff9a5a55', '#ff7a3a00']));
    bothSides(pen, width / 2, () => {
      for (const [x, y, size] of [
        [70, 0, 90],
        [170, -40, 64],
      ]) {
        lantern(pen, x, y, size);
      }
    });
  },

  /** Paved courtyard of a guild. The guild screen places the guild's buildings on it. */
  courtyard(pen, width, height, chance) {
    whole(pen, width, height, ['#a6d3dd', '#dff0e2', '#f5efd2', '#e7d2a8']);
    cloud(pen, 200, height * 0.14, 220, '#ffffffcc', '#ffffff');
    hills(pen, width, height * 0.28, 120, '#8ebcb0', chance, 0.8);
    roofs(pen, width, height * 0.33, 90, '#88a39b', chance);
    // The pavement starts just below the middle of the hedge and is drawn next, so it covers the
    // lower part of the bushes.
    hedge(pen, width, height * 0.345, 26, chance);
    pavement(pen, width, height * 0.35, height, ['#dccaa8', '#cfb994', '#b0966f']);
    for (const part of [0.02, 0.99]) willow(pen, width * part, height * 0.52, 260, chance, '#7da864');
    strollers(pen, [
      [250, 0.6],
      [300, 0.602],
      [505, 0.7],
      [215, 0.81],
      [470, 0.86],
      [515, 0.862],
    ]);
  },

  /** Terraced hills with tea bushes. */
  garden(pen, width, height, chance) {
    whole(pen, width, height, ['#a6d3dd', '#dff0e2', '#f5efd2', '#cfd9a3']);
    sun(pen, width * 0.7, height * 0.13, 48, ['#fffbe2', '#ffe7a4']);
    cloud(pen, 200, height * 0.14, 220, '#ffffffcc', '#ffffff');
    hills(pen, width, height * 0.32, 150, '#8ebcb0', chance, 0.8);
    mist(pen, width, height * 0.35, 50, '#f2f1da');
    // Works like the lawns of `estate`: each slope covers everything below its upper edge, so the
    // order from far to near must be kept.
    for (const [index, part] of [0.44, 0.52, 0.62, 0.74, 0.88].entries()) {
      const ground = ['#a5c884', '#8ab870', '#70a05e', '#578a50', '#447646'][index];
      hills(pen, width, height * part + 4, 26 + index * 10, ground, chance, 0.5);
      pen.beginPath();
      pen.rect(0, height * part, width, height);
      fill(pen, ground);
      // The pavilions belong to the farthest slope, index 0. Drawn here, they stand on it, while
      // its hedge and all nearer slopes can still cover their feet.
      if (!index) {
        for (const [x, scale] of [
          [200, 1.5],
          [585, 1.2],
        ]) {
          aside(pen, () => {
            pen.translate(x, height * 0.475);
            pen.scale(scale, scale);
            pavilion(pen, chance);
          });
        }
      }
      hedge(pen, width, height * (part + 0.055 + index * 0.006), 17 + index * 9, chance);
    }
    willow(pen, 30, height * 0.72, 400, chance, '#6c9a58');
  },
};

/**
 * `x` is the middle of the house and `y` its ground. `draw` works in units of which 300 make up
 * `size`, and the soft shadow uses them too, so it grows with the house.
 */
function houseAt(pen: Pen, x: number, y: number, size: number, draw: () => void) {
  aside(pen, () => {
    pen.translate(x, y);
    pen.scale(size / 300, size / 300);
    disc(pen, 0, 2, 138, 10);
    fill(pen, round(pen, 0, 2, 138, ['#2a120a55', '#2a120a00']));
    draw();
  });
}

/** Draws people on a street. The lower they are in the picture, the nearer and taller they are. */
function strollers(pen: Pen, places: readonly (readonly [x: number, part: number])[], height = 1624) {
  // People are drawn in the order of the list, so places should go from far to near. Otherwise
  // someone farther away would cover someone in front.
  for (const [x, part] of places) {
    // At half of the page the size is 52, and at 0.86 it is 52 + 0.36 * 330 = 170.8. Below a share
    // of about 0.343 it would be negative and turn the figure upside down.
    const size = 52 + (part - 0.5) * 330;
    aside(pen, () => {
      pen.translate(x, height * part);
      pen.scale(size / 1000, size / 1000);
      disc(pen, 0, -8, 190, 34);
      fill(pen, '#3a170e44');
      // The horizontal position is part of the name that is passed to `lookOf`. Moving a person
      // sideways asks for another look, and the people at 250 in the city, the snow and the
      // courtyard share one name.
      figure(pen, lookOf(`stroller ${x}`));
    });
  }
}

/** Draws a terrace by the water, with a red railing. */
function terrace(pen: Pen, width: number, height: number) {
  const top = height * 0.865;
  svg(pen, `M70 ${top}L${width - 70} ${top}L${width + 40} ${height}L-40 ${height}Z`);
  fill(pen, down(pen, top, height, ['#b9805c', '#8a5238', '#4d271c']));
  // The planks are 44 apart at the far edge and 62 apart at the near edge, so the floor seems to
  // come towards the viewer.
  for (let plank = -7; plank <= 7; plank++) {
    lines(pen, [
      [width / 2 + plank * 44, top],
      [width / 2 + plank * 62, height],
    ]);
    stroke(pen, '#3a170e66', 2);
  }
  bothSides(pen, width / 2, () => {
    for (const [x, size] of [
      [96, 1],
      [20, 1.35],
    ]) {
      // The outer post is nearer and therefore larger, and `(size - 1) * 130` moves it down. The
      // post with size 1 spans -92 to 12 around the far edge, the one with 1.35 about -79 to 62.
      box(pen, x - 7 * size, top - 92 * size + (size - 1) * 130, 14 * size, 104 * size, 3);
      fill(pen, across(pen, x - 7 * size, x + 7 * size, [lacquer.light, lacquer.dark]));
      disc(pen, x, top - 96 * size + (size - 1) * 130, 10 * size);
      fill(pen, gold.light);
    }
    // The railing falls towards the side of the picture and goes on past the outer post to -20.
    // Its end is hidden while the terrace fills the picture.
    lines(pen, [
      [96, top - 66],
      [20, top - 46],
      [-20, top - 36],
    ]);
    stroke(pen, lacquer.bright, 11);
  });
}

/** Draws the merchant woman of the loading screen. */
export function heroine(pen: Pen, x: number, y: number, scale: number) {
  aside(pen, () => {
    // `x` and `y` are the point between her feet, where the shadow lies, so scaling makes her grow
    // upwards from the floor.
    pen.translate(x, y);
    pen.scale(scale, scale);
    disc(pen, 0, -4, 190, 20);
    fill(pen, round(pen, 0, -4, 190, ['#2a120a88', '#2a120a00']));
    lady(pen);
  });
}

/** Draws a row of tea bushes, some of them with flowers. */
function hedge(pen: Pen, width: number, y: number, size: number, chance: Chance) {
  // The bushes are two sizes wide and 1.25 sizes apart, so they overlap and form a closed row.
  for (let x = -size; x < width + size; x += size * 1.25) {
    // The sine makes the row rise and fall gently by half a bush, with one wave every 817 or so.
    // It depends on `x` alone, so rows of different sizes swing together.
    const top = y + Math.sin(x / 130) * size * 0.5 + chance.between(-3, 3);
    disc(pen, x, top + size * 0.5, size * 0.95, size * 0.34);
    fill(pen, '#2f5a3a44');
    disc(pen, x, top, size, size * 0.72);
    // The centre of the gradient is up and to the left of the bush, so the light seems to come
    // from there.
    fill(pen, round(pen, x - size * 0.3, top - size * 0.4, size * 1.5, ['#cfe79b', '#86b866', '#4a7f49']));
    for (let sprig = 0; sprig < 5; sprig++) {
      const [dx, dy] = [chance.between(-0.7, 0.7) * size, chance.between(-0.5, 0.3) * size];
      leaf(pen, x + dx, top + dy, size * 0.24, -1.1, '#d9efab');
      leaf(pen, x + dx, top + dy, size * 0.24, -2, '#b7d987');
    }
    if (chance() < 0.3)
      blossom(pen, x + size * 0.2, top - size * 0.2, size * 0.3, chance.pick(['#f78f97', '#fff2f2', '#ffd06a']));
  }
}

const stallColors: readonly [string, string][] = [
  [lacquer.bright, '#fff1d6'],
  [jade.base, '#fff1d6'],
  ['#e0a23a', '#fff1d6'],
];

function stalls(pen: Pen, width: number, height: number, chance: Chance) {
  // The second stall stands lower in the picture and is drawn later, so it counts as the nearer
  // one.
  for (const [index, x] of [width * 0.2, width * 0.8].entries()) {
    const y = height * (0.78 + index * 0.035);
    // The number 3 must match the length of `stallColors`: a larger one could pick an entry that
    // doesn't exist, and taking it apart would fail.
    const [one, other] = stallColors[chance.below(3)];
    disc(pen, x, y + 4, 120, 15);
    fill(pen, '#3a170e44');
    for (const post of [-92, 86]) {
      box(pen, x + post, y - 150, 7, 150);
      fill(pen, '#7c432a');
    }
    // The order makes the stall believable: the seller stands in front of the posts, the counter
    // hides the lower body, and the awning comes last and covers the tops of the posts.
    aside(pen, () => {
      pen.translate(x + 22, y);
      pen.scale(0.124, 0.124);
      figure(pen, lookOf(`seller ${index}`));
    });
    box(pen, x - 98, y - 58, 196, 58, 3);
    fill(pen, down(pen, y - 58, y, ['#b4713f', '#6b3a22']));
    for (let goods = 0; goods < 9; goods++) {
      disc(pen, x - 84 + goods * 21, y - 64, 11, 9);
      fill(pen, chance.pick(['#e0553d', '#f2b64c', '#8fbf6a', '#f7d9b0', '#a978bd']));
    }
    for (let strip = 0; strip < 8; strip++) {
      const left = x - 112 + strip * 28;
      svg(
        pen,
        `M${left + 8} ${y - 176}L${left + 30} ${y - 176}L${left + 28} ${y - 130}C${left + 22} ${y - 118} ${left + 6} ${y - 118} ${left} ${y - 130}Z`,
      );
      fill(pen, strip % 2 ? one : other);
      stroke(pen, '#5b2a1255', 1.2);
    }
  }
}

function bridge(pen: Pen, x: number, y: number, size: number) {
  aside(pen, () => {
    pen.translate(x, y);
    pen.scale(size / 500, size / 500);
    // The outline goes around the arch, so the opening is not filled and the water drawn earlier
    // shows through it.
    svg(pen, 'M-250 20C-160 -40 -90 -96 0 -96C90 -96 160 -40 250 20L250 52L96 52C92 -36 -92 -36 -96 52L-250 52Z');
    fill(pen, down(pen, -96, 52, ['#f1e9da', '#c9bda8', '#94897a']));
    stroke(pen, '#6b6155', 2.4);
    svg(pen, 'M-250 6C-160 -56 -90 -114 0 -114C90 -114 160 -56 250 6');
    stroke(pen, lacquer.bright, 7);
    for (let post = -240; post <= 240; post += 40) {
      // Lets the posts follow the curve of the bridge. The rise is 96 in the middle, about 68 at
      // 120 and about 6 at the outer posts at 240.
      const rise = 96 * (1 - (Math.abs(post) / 250) ** 1.7);
      box(pen, post - 3, -rise - 20, 6, 36, 1);
      fill(pen, lacquer.base);
    }
  });
}

function lilies(pen: Pen, width: number, height: number, chance: Chance) {
  for (let index = 0; index < 16; index++) {
    const [x, y] = [chance() * width, height * chance.between(0.84, 0.99)];
    const size = chance.between(24, 54);
    disc(pen, x, y, size, size * 0.34);
    fill(pen, down(pen, y - 14, y + 14, ['#8cc08a', '#3f7a56']));
    if (chance() < 0.45) {
      // The upright petal with turn 0 comes last, so it lies on top of the others. Zero counts as
      // false and selects the paler colour.
      for (const turn of [-0.8, -0.4, 0.4, 0.8, 0]) {
        aside(pen, () => {
          pen.translate(x, y);
          pen.rotate(turn);
          disc(pen, 0, -15, 7, 18);
          fill(pen, turn ? '#f49bb0' : '#ffd7de');
        });
      }
    }
  }
}

/** Draws a round window with bamboo behind it. */
function moonWindow(pen: Pen, x: number, y: number, radius: number, chance: Chance) {
  disc(pen, x, y, radius);
  fill(pen, down(pen, y - radius, y + radius, ['#d5ebe2', '#f7f3da']));
  // The clip must stay inside `aside`, which takes it back. Otherwise everything drawn after the
  // window would be cut to its circle.
  aside(pen, () => {
    disc(pen, x, y, radius);
    pen.clip();
    // Hills begin at -40 and not at the window, so the width passed here is a position right of
    // the window. With x = 375 and radius 150 it is 555, and the window ends at 525. The clip
    // removes the rest.
    hills(pen, x + radius * 1.2, y + radius * 0.6, 110, '#9fc1b6', chance);
    for (const left of [-96, -58, 70, 112]) {
      lines(pen, [
        [x + left, y + radius],
        [x + left + 14, y - radius],
      ]);
      stroke(pen, '#5f9160', 9);
      for (let joint = -radius; joint < radius; joint += 44) {
        leaf(pen, x + left + 6, y + joint, 46, left < 0 ? 0.5 : 2.7, '#6fa566');
        leaf(pen, x + left + 6, y + joint, 40, left < 0 ? 0.1 : 3.1, '#86b878');
      }
    }
  });
  // The circle is set again, because the bamboo has replaced the path. The frame goes on last and
  // covers the cut edge of the view.
  disc(pen, x, y, radius);
  stroke(pen, lacquer.deep, 18);
  stroke(pen, lacquer.bright, 12);
  disc(pen, x, y, radius - 9);
  stroke(pen, gold.base, 2);
}

function carpet(pen: Pen, width: number, floor: number, height: number) {
  // The carpet keeps 50 from the wall and 60 from the lower edge. Its sides leave 190 at the far
  // end and 60 at the near end, so it widens towards the viewer.
  const [near, far] = [height - 60, floor + 50];
  const path = `M190 ${far}L${width - 190} ${far}L${width - 60} ${near}L60 ${near}Z`;
  svg(pen, path);
  fill(pen, down(pen, far, near, [lacquer.base, lacquer.bright]));
  stroke(pen, gold.base, 7);
  svg(pen, `M214 ${far + 18}L${width - 214} ${far + 18}L${width - 104} ${near - 26}L104 ${near - 26}Z`);
  stroke(pen, faded(gold.light, 0.6), 2.4);
  aside(pen, () => {
    pen.translate(width / 2, (near + far) / 2 + 10);
    // Halves the height of both flowers, so that they seem to lie flat on the carpet.
    pen.scale(1, 0.5);
    blossom(pen, 0, 0, 130, faded(gold.base, 0.8), lacquer.bright, 8);
    blossom(pen, 0, 0, 72, lacquer.light, gold.light, 8);
  });
}

/**
 * Every name here must be a key of `pages`, because `scene` calls the chosen page without checking
 * that it exists.
 */
const byChance = ['river', 'city', 'garden', 'night', 'room', 'harbour'];

/**
 * Draws the background `look`, which is 750 wide and 1624 high. If the picture has another shape, the edges are cut
 * off. Only the background "cover" becomes as wide as the picture.
 */
function scene(pen: Pen, { width, height, look, chance }: Job) {
  const fullHeight = 1624;
  // A wide cover is drawn wider and not cropped: a picture 1000 by 1000 gives a page 1624 wide at
  // scale 1. In a narrow one the width stays 750 and the sides are cut off.
  const fullWidth = look === 'cover' ? Math.max(750, (fullHeight * width) / height) : 750;
  // The larger scale fills the picture in both directions, and the other direction sticks out. The
  // smaller one would leave empty strips.
  const scale = Math.max(width / fullWidth, height / fullHeight);
  aside(pen, () => {
    // The sides are cut equally, but the top loses less than the bottom. A picture 750 by 1000 has
    // 624 too much, of which about 262 go at the top and 362 at the bottom.
    pen.translate((width - fullWidth * scale) / 2, (height - fullHeight * scale) * 0.42);
    pen.scale(scale, scale);
    // An unknown look gets a random page from the list. For a known look, `pick` is not called, so
    // the random sequence reaches the page untouched.
    (pages[look] ?? pages[chance.pick(byChance)])(pen, fullWidth, fullHeight, chance);
  });
}

/** Draws the background of a banner: a building in front of the sun, and a few clouds. */
function banner(pen: Pen, { width, height, chance }: Job) {
  // One draw decides between light shapes on red and reddish shapes on pale gold. Sky, sun and
  // clouds all follow it, so the tones keep matching.
  const warm = chance() < 0.55;
  whole(pen, width, height, warm ? [lacquer.bright, lacquer.base, lacquer.dark] : ['#f6e7c6', '#ecd19c']);
  const tone = warm ? faded(gold.light, 0.35) : faded(lacquer.bright, 0.28);
  disc(pen, width * 0.76, height * 0.5, height * 0.42);
  fill(pen, warm ? '#ffb75e66' : '#f07a4c88');
  for (let index = 0; index < 5; index++) {
    cloud(pen, chance() * width, height * chance.between(0.3, 1), height * chance.between(0.3, 0.6), tone, tone);
  }
  aside(pen, () => {
    // The building stands on the same vertical line as the sun, at 0.76 of the width, and
    // therefore in front of it. Its size depends on the height alone, so a wider banner does not
    // stretch it.
    pen.translate(width * 0.76, height * 0.98);
    pen.scale(height / 330, height / 330);
    if (chance() < 0.5) pavilion(pen, chance);
    else house(pen, chance);
  });
  curl(pen, width * 0.1, height * 0.3, height * 0.1);
  stroke(pen, tone, 3);
  // The frame is 2 inside the picture and its wider stroke is 4 thick, so it reaches the edge
  // exactly and nothing of it is cut off.
  box(pen, 2, 2, width - 4, height - 4, 10);
  stroke(pen, gold.deep, 4);
  stroke(pen, gold.light, 2.4);
}

/** Draws the name of the game. */
function logo(pen: Pen, { width, height }: Job) {
  aside(pen, () => {
    // The name is laid out on an area of 520 by 260. A picture that is not twice as wide as high
    // stretches the letters.
    pen.scale(width / 520, height / 260);
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.lineJoin = 'round';
    [...'锦绣商途'].forEach((letter, index) => {
      // Height and size come from lists with one entry for each letter, which makes the row look
      // lively. A longer name would need more entries, or its letters would get undefined values.
      const [x, y, size] = [72 + index * 124, 126 + [8, -12, 10, -6][index], [150, 128, 136, 144][index]];
      // The font `fz` must be loaded before this runs. A canvas does not wait for fonts and would
      // draw the letters in a substitute.
      pen.font = `${size}px fz`;
      pen.strokeStyle = '#5a160e';
      pen.lineWidth = 16;
      // The order builds up the letter: a wide dark outline moved down by 4 as a shadow, a
      // narrower golden one, and the filling last, which covers the inner half of the outlines.
      pen.strokeText(letter, x, y + 4);
      pen.strokeStyle = gold.light;
      pen.lineWidth = 9;
      pen.strokeText(letter, x, y);
      pen.fillStyle = down(pen, y - size / 2, y + size / 2, ['#4a2a22', ink.deep, '#7a1d12']) as string;
      pen.fillText(letter, x, y);
    });
  });
}

export const scenes: Record<string, Painter> = { scene, banner, logo };
