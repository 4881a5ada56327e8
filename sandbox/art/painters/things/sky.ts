/** Draws the sun, the moon and stars, and instruments that show the time or the position of stars. */
import { cloud } from '../../brush/ornaments';
import { type Dye, gold, ink, jade, lacquer } from '../../brush/palette';
import { around, aside, box, disc, down, faded, fill, lines, type Pen, round, stroke, svg } from '../../brush/pen';
import { body, goldDye, letters, lit, shine, star, type Thing, wood } from '../thingParts';
import { drawSign } from '../zodiacSigns';

const night: Dye = { deep: '#161d40', base: '#2f3f78', light: '#7d8fce' };

/** Draws a disc of night sky with a golden rim. */
function heaven(pen: Pen, dye = night, radius = 40) {
  // The golden disc is covered by a sky disc 6 units smaller, which leaves the rim. With the usual
  // radius of 40 the sky has a radius of 34, and drawings on it should stay within that.
  disc(pen, 0, 0, radius);
  body(pen, lit(pen, goldDye, radius), gold.deep, 2);
  disc(pen, 0, 0, radius - 6);
  body(pen, round(pen, -8, -12, radius * 1.2, [dye.light, dye.base, dye.deep]), gold.deep, 1.4);
}

/**
 * Draws dots at the given places, joined in that order unless `joined` is false. The line goes
 * first so that the dots cover it. Places with an even index get a larger yellow dot, odd ones a
 * smaller white dot.
 */
function stars(pen: Pen, places: readonly (readonly [x: number, y: number])[], joined = true) {
  if (joined) {
    lines(pen, places);
    stroke(pen, '#ffe9a888', 1.8);
  }
  for (const [index, [x, y]] of places.entries()) {
    disc(pen, x, y, index % 2 ? 2.8 : 3.8);
    fill(pen, index % 2 ? '#ffffff' : '#ffe08a');
  }
}

export const things = {
  // Calendar page with a tick. The two rings are drawn before the page, so their lower ends vanish
  // behind it.
  calendar(pen) {
    for (const x of [-18, 18]) {
      box(pen, x - 3, -44, 6, 14, 3);
      body(pen, gold.base, gold.deep, 1.4);
    }
    box(pen, -34, -36, 68, 76, 5);
    body(pen, down(pen, -36, 40, ['#fffdf5', '#f3e2bd']), '#6b3a22', 2);
    box(pen, -34, -36, 68, 20, [5, 5, 0, 0]);
    body(pen, lacquer.bright, lacquer.deep, 1.6);
    // Fills four columns and three rows from the running number. Day 5 falls in column 1 and row
    // 1, so its middle is at (-8, 9). The first seven days are darker than the rest.
    for (let day = 0; day < 12; day++) {
      const [x, y] = [-24 + (day % 4) * 16, -6 + Math.floor(day / 4) * 15];
      box(pen, x - 5, y - 5, 10, 10, 2);
      fill(pen, day < 7 ? '#e9a35a' : '#e6d3ad');
    }
    svg(pen, 'M4 22L11 30L26 10');
    pen.lineCap = 'round';
    // The pale stroke is wider by 3.6, so a border of 1.8 separates the green tick from the days
    // behind it.
    stroke(pen, '#fffdf5', 9);
    stroke(pen, jade.base, 5.4);
  },

  // Hourglass with sand in both halves and a thin stream between them. The bars come after the
  // glass and hide its flat ends at y -32 and 32. The posts come last and join the bars.
  hourglass(pen) {
    svg(pen, 'M-22 -32C-22 -10 -6 -6 -6 0C-6 6 -22 10 -22 32L22 32C22 10 6 6 6 0C6 -6 22 -10 22 -32Z');
    body(pen, '#e9f6fb', '#6b8896', 2);
    svg(pen, 'M-17 -16C-14 -8 -4 -4 0 2C4 -4 14 -8 17 -16Z');
    fill(pen, '#e8a63a');
    svg(pen, 'M-19 30C-16 18 -4 18 0 10C4 18 16 18 19 30Z');
    fill(pen, '#e8a63a');
    svg(pen, 'M0 0L0 14');
    stroke(pen, '#e8a63a', 2.4);
    for (const y of [-43, 31]) {
      box(pen, -29, y, 58, 12, 4);
      body(pen, down(pen, y, y + 12, [lacquer.light, lacquer.bright, lacquer.dark]), lacquer.deep);
      svg(pen, `M-25 ${y + 6}L25 ${y + 6}`);
      stroke(pen, gold.light, 1.8);
    }
    svg(pen, 'M-26 -31L-26 31M26 -31L26 31');
    stroke(pen, gold.dark, 4);
  },

  // Sundial on a stone foot, seen at a slant.
  sundial(pen) {
    svg(pen, 'M-14 16L-20 42L20 42L14 16Z');
    body(pen, down(pen, 16, 42, ['#d7c8b2', '#9a8973']), '#5a4a3a');
    aside(pen, () => {
      // Everything in this block is flattened to 72 percent of its height, so the round dial
      // becomes an ellipse and its marks and shadow lie flat with it.
      pen.scale(1, 0.72);
      disc(pen, 0, -8, 40);
      body(pen, down(pen, -48, 32, ['#fff6e2', '#dcc59c']), '#5a4a3a', 2.4);
      // Each third mark is red and 10 units long. The others are brown and 5 units long.
      around(pen, 0, -8, 12, (index) => {
        svg(pen, `M0 -36L0 ${index % 3 ? -31 : -26}`);
        stroke(pen, index % 3 ? '#8a745a' : lacquer.bright, 3);
      });
      svg(pen, 'M0 -8L24 6L6 -4Z');
      fill(pen, '#5a4a3a66');
    });
    // The pointer is drawn outside the flattened block because it stands upright on the dial.
    svg(pen, 'M-4 -4L0 -42L4 -4Z');
    body(pen, gold.light, gold.deep);
  },

  // Sun with twelve rays, alternately long and short. The rays start 27 units from the middle,
  // just outside the disc's radius of 25.
  sun(pen) {
    around(pen, 0, 0, 12, (index) => {
      svg(pen, `M-5 -27L0 ${index % 2 ? -40 : -45}L5 -27Z`);
      body(pen, index % 2 ? '#f9b23a' : '#ef7f2f', '#b35416', 1.2);
    });
    disc(pen, 0, 0, 25);
    body(pen, round(pen, -8, -8, 34, ['#fff8cf', '#ffcf4f', '#f0902c']), '#b35416', 1.8);
  },

  // Crescent that opens to the right, with two stars on its open side. The cloud comes last and
  // covers part of the lower end.
  moon(pen) {
    disc(pen, 0, 0, 40);
    fill(pen, round(pen, 0, 0, 40, ['#fff3c466', '#fff3c400']));
    svg(pen, 'M10 -38C-14 -34 -30 -16 -28 6C-26 30 -4 44 20 36C2 32 -10 18 -8 -2C-7 -18 0 -30 10 -38Z');
    body(pen, down(pen, -38, 40, ['#fffbe4', '#ffe08a', '#e8ac42']), '#a8702a', 2);
    star(pen, 18, -12, 11, goldDye);
    star(pen, 28, 14, 7, goldDye);
    cloud(pen, -10, 34, 46, '#ffffff', '#b9c6dd');
  },

  /** Circle of the twelve zodiac signs, with the dragon in its middle. */
  zodiac(pen) {
    heaven(pen, { deep: '#4d1a52', base: '#7f3f86', light: '#c99ad0' });
    // Marks the twelve places of the signs. Each third dot is larger, which sets off the top, the
    // bottom and the two sides.
    around(pen, 0, 0, 12, (index) => {
      svg(pen, 'M0 -33L0 -24');
      stroke(pen, '#ffe9a8aa', 1.6);
      disc(pen, 0, -29, index % 3 ? 2 : 3.2);
      fill(pen, '#ffe08a');
    });
    disc(pen, 0, 0, 20);
    stroke(pen, '#ffe9a8aa', 1.6);
    // The sign must be the last step, because this scale also applies to whatever follows it. At
    // 0.46, 40 units become 18.4, which fits the ring of radius 20. Sign 4 is the dragon when the
    // rat counts as 0.
    pen.scale(0.46, 0.46);
    drawSign(pen, 4);
  },

  /** Armillary sphere: a globe of metal rings that shows how the stars move. */
  armillary(pen) {
    svg(pen, 'M-18 42C-12 30 12 30 18 42Z');
    body(pen, wood.base, wood.deep);
    svg(pen, 'M0 34L0 22');
    stroke(pen, gold.deep, 7);
    // Each ring is the same circle, turned and pressed flat. A `flat` of 0.3 gives a half height
    // of 9.9, 1 leaves a full circle, and the turn of 1.57 sets the last ring upright.
    for (const [turn, flat] of [
      [0.5, 0.3],
      [-0.6, 0.34],
      [0, 1],
      [1.57, 0.24],
    ]) {
      disc(pen, 0, -8, 33, 33 * flat, turn);
      // Two strokes on one path give the ring dark edges. Each ring is finished before the next,
      // so later rings cross in front of earlier ones.
      stroke(pen, gold.deep, 6);
      stroke(pen, gold.light, 3.4);
    }
    disc(pen, 0, -8, 8);
    body(pen, lit(pen, { deep: '#2d5684', base: '#6f9fcb', light: '#e6f3fb' }, 10), '#22354f');
  },

  /** Night sky with the seven stars of the Big Dipper. */
  starChart(pen) {
    heaven(pen);
    // Eight places for seven stars: the last repeats (6, -2) to close the bowl. Both visits have
    // an odd index, 3 and 7, so the second dot looks the same as the first. Adding a star between
    // them would change that.
    stars(pen, [
      [-26, -12],
      [-14, -18],
      [-2, -12],
      [6, -2],
      [4, 14],
      [22, 18],
      [26, 2],
      [6, -2],
    ]);
  },

  // Compass in a square wooden case. Its eight marks alternate between long and short.
  compass(pen) {
    box(pen, -40, -40, 80, 80, 8);
    body(pen, lit(pen, wood, 48), wood.deep, 2);
    disc(pen, 0, 0, 32);
    body(pen, down(pen, -32, 32, ['#fff3cf', '#dcae5c']), gold.deep, 2);
    around(pen, 0, 0, 8, (index) => {
      svg(pen, `M0 -30L0 ${index % 2 ? -25 : -21}`);
      stroke(pen, ink.base, 2.4);
    });
    disc(pen, 0, 0, 16);
    stroke(pen, faded(gold.deep, 0.7), 1.4);
    // Only the needle turns, by about 40 degrees, while the dial and its marks stay straight.
    aside(pen, () => {
      pen.rotate(0.7);
      svg(pen, 'M0 -27L6 0L-6 0Z');
      body(pen, lacquer.bright, lacquer.deep, 1.4);
      svg(pen, 'M0 27L6 0L-6 0Z');
      body(pen, '#fffdf5', ink.base, 1.4);
    });
    // The pin covers the place where the two halves of the needle meet.
    disc(pen, 0, 0, 4);
    body(pen, gold.light, gold.deep, 1.2);
  },

  // Telescope on a tripod, with its wide end raised to the right and a star above it.
  spyglass(pen) {
    svg(pen, 'M-4 12L-20 44M4 12L20 44M0 12L0 44');
    stroke(pen, wood.deep, 5);
    stroke(pen, wood.light, 2.6);
    aside(pen, () => {
      pen.rotate(-0.55);
      // Each tube starts where the one before ends: -38 + 22 is -16, and -16 + 26 is 10. A new
      // width therefore moves the x of the tubes after it. Each tube also covers the last 2 units
      // of the golden collar before it.
      for (const [x, width, half] of [
        [-38, 22, 9],
        [-16, 26, 12],
        [10, 30, 16],
      ]) {
        box(pen, x, -half - 2, width, half * 2, 2);
        body(pen, down(pen, -half, half, [jade.light, jade.base, jade.deep]), jade.deep);
        box(pen, x + width - 5, -half - 4, 7, half * 2 + 4, 2);
        body(pen, gold.light, gold.deep, 1.4);
      }
    });
    star(pen, 34, -32, 9, goldDye);
  },

  /** Paper lantern that rises into the sky, with the Chinese character for a wish. */
  skyLantern(pen) {
    disc(pen, 0, 2, 46);
    fill(pen, round(pen, 0, 12, 46, ['#ffd97a88', '#ffd97a00']));
    svg(pen, 'M-22 26C-38 -10 -30 -42 0 -42C30 -42 38 -10 22 26Z');
    // The gradient starts at y 20, near the opening, so the paper is brightest just above the
    // flame.
    body(pen, round(pen, 0, 20, 66, ['#fff6c0', '#ffb152', '#d8542c']), '#8a2f14', 2);
    svg(pen, 'M-10 26C-20 -6 -14 -32 0 -42M10 26C20 -6 14 -32 0 -42');
    stroke(pen, '#8a2f1455', 2);
    letters(pen, '愿', 0, -8, 24, lacquer.base);
    svg(pen, 'M-23 26L23 26L20 33L-20 33Z');
    body(pen, wood.base, wood.deep, 1.6);
    svg(pen, 'M0 26C-7 32 -5 40 0 42C5 40 7 32 0 26Z');
    fill(pen, '#fff1a0');
  },

  /** Lantern with pictures of horses, which turn when its candle burns. */
  turningLantern(pen) {
    svg(pen, 'M0 -46L0 -34');
    stroke(pen, gold.deep, 3);
    svg(pen, 'M-34 -24L0 -40L34 -24Z');
    body(pen, lacquer.bright, gold.deep);
    box(pen, -28, -24, 56, 52, 2);
    body(pen, round(pen, 0, 2, 42, ['#fffbe0', '#ffd07a', '#e88a3a']), lacquer.deep, 2.4);
    svg(pen, 'M-10 -24L-10 28M10 -24L10 28');
    stroke(pen, lacquer.base, 2.4);
    for (const [x, y] of [
      [-19, 6],
      [0, -2],
      [19, 6],
    ]) {
      // The outline is relative to (x, y) and reaches from 7 units left to 8 right. The horse at x
      // -19 thus spans -26 to -11 and stays inside its panel, which ends at the bar at -10.
      svg(
        pen,
        `M${x - 7} ${y + 8}L${x - 6} ${y - 1}L${x + 3} ${y - 1}L${x + 5} ${y - 8}L${x + 8} ${y - 5}L${x + 5} ${y + 1}L${x + 6} ${y + 8}L${x + 3} ${y + 3}L${x - 4} ${y + 3}Z`,
      );
      fill(pen, '#7a2f1a');
    }
    svg(pen, 'M-32 28L32 28L26 37L-26 37Z');
    body(pen, lacquer.bright, gold.deep);
    for (const x of [-20, 0, 20]) {
      svg(pen, `M${x} 37L${x} 46`);
      stroke(pen, lacquer.light, 4);
    }
  },

  /** Planets on their orbits. */
  orbits(pen) {
    heaven(pen, { deep: '#0f3b44', base: '#1f6d70', light: '#7fd0c8' });
    for (const radius of [27, 18, 9]) {
      disc(pen, 0, 0, radius);
      stroke(pen, '#d8fff4aa', 1.8);
    }
    // The planets are placed by hand to sit on the rings: (-13, 13) is about 18.4 from the middle,
    // close to the ring of 18. If a radius changes, move its planets as well.
    for (const [x, y, size, color] of [
      [27, 0, 5, '#ffe08a'],
      [-13, 13, 4.4, '#ffb199'],
      [0, -9, 3.6, '#ffffff'],
      [-19, -19, 4, '#b4d8ff'],
    ] as const) {
      disc(pen, x, y, size);
      fill(pen, color);
    }
    disc(pen, 0, 0, 5);
    fill(pen, '#fff3c0');
  },

  // Comet that flies to the upper right. The star comes after the tail and covers its end.
  comet(pen) {
    svg(pen, 'M-44 34C-24 6 -6 -6 10 -20L24 -4C8 6 -12 16 -44 34Z');
    fill(pen, '#ffe08a99');
    svg(pen, 'M-34 14C-18 -4 -4 -14 8 -24M-26 38C-6 24 12 14 26 0');
    stroke(pen, '#ffc14faa', 3);
    star(pen, 18, -14, 24, goldDye);
    shine(pen, 34, 18, 9);
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  calendar: /日历|黄历/,
  hourglass: /沙漏/,
  moon: /月亮|明月/,
  armillary: /浑天|浑仪/,
  compass: /罗盘|司南/,
  skyLantern: /天灯|孔明灯/,
};
