/**
 * Placeholder pictures for the observatory, drawn by code. Players collect stars there.
 * Each theme of the observatory has its own landscape and colours.
 */
import { chartOf } from '../../../src/model/observatory/starCharts';
import { blossom, cloud, lantern, leaf, waves } from '../brush/ornaments';
import { type Dye, gold, lacquer } from '../brush/palette';
import {
  around,
  aside,
  box,
  cast,
  curve,
  disc,
  down,
  faded,
  fill,
  goldDown,
  type Job,
  type Painter,
  type Pen,
  round,
  stroke,
  svg,
  within,
} from '../brush/pen';
import type { Chance } from '../brush/random';
import { body, goldDye, letters, lit, star, type Thing } from './thingParts';
import { things as finery } from './things/finery';
import { things as flowers } from './things/flowers';
import { things as gifts } from './things/gifts';
import { things as play } from './things/play';
import { things as sky } from './things/sky';
import { things as study } from './things/study';
import { things as trade } from './things/trade';

/**
 * The position of an entry in `themes` is what ties it to a theme number, so nothing in here names
 * it. `land` is called once the sky is painted, while the painters of buttons, titles and charts
 * call `sign` at their own scale around 0, 0.
 */
interface Theme {
  /** Colours of the sky, from top to bottom. */
  sky: readonly string[];
  /**
   * Also passed to `sign`, and used by the panels, rows and buttons for fills and edges, so a
   * change here recolours far more than the landscape.
   */
  dye: Dye;
  /** Draws the landscape below the sky. The picture is 750 wide, and `top` is the horizon. */
  land: (pen: Pen, top: number, height: number, chance: Chance) => void;
  /** Symbol of the theme, such as a lotus. */
  sign: Thing;
  /** Discs around each button, like petals: their number, their distance from the button's centre, and their radius. */
  petals: readonly [count: number, out: number, size: number];
}

/**
 * Draws a row of hills across the picture. Eleven peaks, at x 0, 74 and so on to 740, each rise by
 * 20 to 100 percent of `rise` above `y`. The ends at -40 and 800 lie outside the picture, so the
 * slopes down to `y` stay out of sight. The lines to `bottom` close the shape, so a ridge covers
 * what was drawn behind it: draw the far ones first.
 */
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

/** Draws branches that reach into the picture from both sides. `grow` draws the leaves or flowers on them. */
function boughs(pen: Pen, y: number, bark: string, chance: Chance, grow: (x: number, y: number, size: number) => void) {
  for (const side of [0, 1])
    aside(pen, () => {
      // For the right side, the origin moves to x 750 and x is flipped, so the same path grows
      // inwards from the other edge. The leaves still differ between the sides, because `chance`
      // runs on.
      pen.translate(side * 750, y);
      pen.scale(side ? -1 : 1, 1);
      pen.lineCap = 'round';
      svg(pen, 'M-30 260C40 200 80 120 190 90M70 150C90 80 150 30 230 10M40 190C110 180 170 190 230 170');
      stroke(pen, bark, 13);
      for (let index = 0; index < 46; index++) {
        const part = chance();
        // The position follows the branches: a `part` of 0 lies near 10, 220 at the edge, and a
        // `part` of 1 near 240, 30 at the tips. The random offsets spread the growth around the
        // bark.
        grow(
          10 + part * 230 + chance.between(-26, 26),
          220 - part * 190 + chance.between(-60, 60),
          chance.between(10, 22),
        );
      }
    });
}

/**
 * Fills the area below `top` with water and draws wave lines that get farther apart towards the
 * viewer.
 */
function water(pen: Pen, top: number, height: number, colors: string[]) {
  box(pen, 0, top, 750, height - top);
  fill(pen, down(pen, top, height, colors));
  // Each gap is 16 percent wider than the one before, which gives depth: the lines lie at 14, 30,
  // 48.56 and about 70 below `top`.
  for (let y = top + 14, step = 16; y < height; y += step, step *= 1.16) {
    svg(pen, `M0 ${y}C120 ${y - 7} 250 ${y + 7} 380 ${y}C500 ${y - 7} 640 ${y + 7} 750 ${y}`);
    stroke(pen, '#ffffff33', 2.4);
  }
}

/**
 * The order is the numbering: the first entry is theme 1 and the last is theme 8. Moving an entry
 * changes the look of every picture that names its number.
 */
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
    petals: [5, 30, 23],
    // This is the one sign that passes on the dye it is given. The other themes draw theirs in
    // fixed colours, so a caller can't recolour them.
    sign: (pen, dye) => flowers.blossom(pen, dye),
  },
  // Lotus on a summer night.
  {
    sky: ['#071f2e', '#0f4a57', '#1f7a78', '#7cc2ab'],
    dye: { deep: '#0f4a57', base: '#3f9c96', light: '#c9f0e2' },
    land(pen, top, height, chance) {
      water(pen, top, height, ['#2f8a86', '#0f4a57', '#08242e']);
      for (let index = 0; index < 13; index++)
        aside(pen, () => {
          // Keeps the centre of each lotus on the water, from 50 below the horizon to 40 above the
          // lower edge.
          pen.translate(chance() * 750, top + 50 + chance() * (height - top - 90));
          const size = chance.between(0.9, 1.9);
          pen.scale(size, size);
          flowers.lotus(pen);
        });
    },
    petals: [8, 35, 15],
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
          // Leaves one of the five places empty, so each cluster has four leaves and a gap.
          if (index !== 2) leaf(pen, 0, 0, size * 1.1, -1.57, chance.pick(['#e2572b', '#f29a35', '#c43a22']));
        }),
      );
    },
    petals: [6, 33, 18],
    sign(pen) {
      around(pen, 0, 6, 5, (index) => leaf(pen, 0, 0, index === 0 ? 46 : 38, -1.57, index % 2 ? '#e2572b' : '#f29a35'));
      svg(pen, 'M0 6L4 44');
      stroke(pen, '#7a3420', 4);
    },
  },
  // Snow in the mountains.
  {
    sky: ['#1f3357', '#4f7aa8', '#a8c9e2', '#f4fafd'],
    dye: { deep: '#3d5c93', base: '#9dbfe6', light: '#ffffff' },
    land(pen, top, height, chance) {
      ridge(pen, top, 150, '#b9d3e8', chance, height);
      ridge(pen, top + 90, 100, '#e6f1f8', chance, height);
      ridge(pen, top + 170, 40, '#ffffff', chance, height);
      // The flakes use the full height instead of starting at `top`, and come after the ridges, so
      // snow falls in front of both the sky and the mountains.
      for (let flake = 0; flake < 120; flake++) {
        disc(pen, chance() * 750, chance() * height, chance.between(1.5, 5));
        fill(pen, faded('#ffffff', chance.between(0.4, 0.95)));
      }
    },
    petals: [6, 38, 12],
    sign(pen) {
      around(pen, 0, 0, 6, () => {
        svg(pen, 'M0 0L0 -40M0 -26L-10 -35M0 -26L10 -35M0 -14L-7 -20M0 -14L7 -20');
        pen.lineCap = 'round';
        // Both strokes follow the same path. The wide dark one goes first, and 1.5 of it stays
        // visible on each side of the narrow light one as an outline.
        stroke(pen, '#3d5c93', 7);
        stroke(pen, '#e6f3ff', 4);
      });
    },
  },
  // Sea under a large moon.
  {
    sky: ['#0a1440', '#1f3f8a', '#4f7fc2', '#c2dcf2'],
    dye: { deep: '#1f3f8a', base: '#5b8fd6', light: '#dcecff' },
    land(pen, top, height) {
      // The centre of the moon is just 20 above the horizon, so much of its disc reaches below it.
      // The sea is painted afterwards and hides that part, which makes the moon appear to rise
      // from the water.
      disc(pen, 375, top - 20, 190);
      fill(pen, round(pen, 375, top - 20, 190, ['#fffbe2', '#fff3c0', '#ffe9a800']));
      box(pen, 0, top, 750, height - top);
      fill(pen, '#1f3f8a');
      waves(pen, 0, top + 20, 750, height - top, 46, ['#3f6fbf', '#8fb8ea', '#2a4f9c']);
    },
    petals: [16, 40, 9],
    sign: (pen) => sky.moon(pen),
  },
  // Dunes in the evening.
  {
    sky: ['#3a2350', '#8a4a5c', '#e0965a', '#ffe3a0'],
    dye: { deep: '#a8661c', base: '#e8b64f', light: '#fff3c4' },
    land(pen, top, height, chance) {
      ridge(pen, top + 10, 80, '#d99a52', chance, height);
      // The nearer dune starts 110 lower and is drawn second, so it overlaps the farther one. Both
      // shapes run down to the lower edge.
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
    petals: [12, 40, 9],
    sign: (pen) => sky.sun(pen),
  },
  // The Milky Way.
  {
    sky: ['#0b0824', '#2a1a5a', '#5a3a9c', '#a878d0'],
    dye: { deep: '#3a2478', base: '#8a66cc', light: '#e6d8fb' },
    land(pen, top, height, chance) {
      for (let index = 0; index < 60; index++) {
        const share = index / 60;
        // The band climbs from the lower left, at 95 percent of the height, to the upper right, at
        // about 21 percent. Its discs are 12.5 apart but have a radius of 110, so many faint
        // layers overlap and add up to a soft glow.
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
    petals: [4, 31, 22],
    sign: (pen) => sky.comet(pen),
  },
  // Fireflies in a bamboo forest.
  {
    sky: ['#0b2a1c', '#1f5a3a', '#4f9458', '#cfe6a0'],
    dye: { deep: '#1f5a3a', base: '#6aa860', light: '#def0c0' },
    land(pen, top, height, chance) {
      ridge(pen, top + 60, 60, '#2f6b42', chance, height);
      // Three stalks stand at each side, and the middle stays free. Every stalk is built upwards
      // from the lower edge in steps of 96. A segment is 92 high, so a gap of 4 shows as the
      // joint.
      for (const x of [-10, 42, 96, 640, 700, 754])
        for (let y = height; y > top - 420; y -= 96) {
          box(pen, x - 12, y - 94, 24, 92, 8);
          fill(pen, down(pen, y - 94, y, ['#b9d893', '#5f9a55', '#356b3c']));
          // The angle 2.7 is close to half a turn minus 0.4, so the leaves on the right mirror
          // those on the left.
          leaf(pen, x, y - 92, chance.between(50, 90), x < 300 ? 0.4 : 2.7, '#4f8f4a');
        }
      for (let fly = 0; fly < 34; fly++) {
        const [x, y] = [chance() * 750, top - 300 + chance() * (height - top + 260)];
        disc(pen, x, y, 16);
        fill(pen, round(pen, x, y, 16, ['#ffffc8', '#e8f56a88', '#e8f56a00']));
      }
    },
    petals: [3, 27, 27],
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

/**
 * Turns a theme number into an index. `parseInt` stops at the first character that isn't a digit,
 * so "3 story locked" gives 3, and (3 + 7) % 8 is 2, the maples. Number 9 wraps around to the
 * first theme. A text without a number gives NaN, finds no entry and falls back to the first
 * theme. The 7 is the count of themes minus one, so it must change together with the list.
 */
const themeOf = (look: string) => themes[(Number.parseInt(look, 10) + 7) % themes.length] ?? themes[0];

/**
 * Draws the background of an observatory screen: a starry sky above a landscape. `look` is the number of the
 * observatory's theme.
 */
function observatorySky(pen: Pen, { width, height, look, chance }: Job) {
  const { sky: colors, land } = themeOf(look);
  // The larger factor makes the 750 by 1624 scene cover the whole picture. What is too much runs
  // off at the right or at the bottom, because the origin stays at the upper left. At 900 by 1624
  // the factor is 1.2, and the lowest 271 units of the scene are cut off.
  const scale = Math.max(width / 750, height / 1624);
  pen.scale(scale, scale);
  const [full, horizon] = [1624, 1624 * 0.76];
  box(pen, 0, 0, 750, full);
  fill(pen, down(pen, 0, horizon + 60, colors));
  for (let index = 0; index < 320; index++) {
    // The exponent crowds the stars towards the top: a middle value of 0.5 becomes about 0.33,
    // which is y 407 instead of 617. `y` is kept in a variable because the opacity below depends
    // on it too.
    const y = chance() ** 1.6 * horizon;
    disc(pen, chance() * 750, y, chance.between(0.7, 2.8));
    // Stars fade towards the horizon, where they keep 30 percent of their random opacity.
    fill(pen, faded('#fff8e0', chance.between(0.25, 0.95) * (1 - (y / horizon) * 0.7)));
  }
  for (let index = 0; index < 14; index++)
    star(pen, chance() * 750, chance() * horizon * 0.7, chance.between(4, 9), goldDye);
  // The landscape comes last so that it hides the stars and the sky behind it.
  land(pen, horizon, full, chance);
}

/**
 * Draws the button of a stage in the observatory. `look` is "3 story" for a story scene of theme 3, or "3 look" for an
 * outfit contest. The button is grey if "locked" follows, as in "3 story locked".
 */
function observatoryStage(pen: Pen, { width, height, look }: Job) {
  const { dye, sign } = themeOf(look);
  const isLocked = look.includes('locked');
  // A locked stage swaps the theme's dye for greys. Everything below takes its colours from `tone`
  // or checks `isLocked`, so the theme doesn't show on a locked button.
  const tone = isLocked ? { deep: '#4f5260', base: '#8b8f9c', light: '#d0d3da' } : dye;
  pen.translate(width / 2, height / 2);
  pen.scale(width / 124, height / 124);
  disc(pen, 0, 0, 61);
  fill(pen, round(pen, 0, 0, 61, [faded(tone.light, 0.7), faded(tone.light, 0)]));
  around(pen, 0, 0, 8, (index) => {
    // The points alternate between 58 and 50 in length. Their inner ends, at 42, disappear under
    // the disc of radius 43 that is drawn next.
    svg(pen, `M-6 -42L0 ${index % 2 ? -50 : -58}L6 -42Z`);
    body(pen, isLocked ? '#b4b8c2' : gold.light, isLocked ? '#5a5e6a' : gold.deep, 1.4);
  });
  disc(pen, 0, 0, 43);
  body(pen, lit(pen, isLocked ? tone : goldDye, 46), isLocked ? '#4f5260' : gold.deep, 2);
  disc(pen, 0, 0, 36);
  body(pen, round(pen, -8, -12, 50, [tone.light, tone.base, tone.deep]), tone.deep, 2);
  // The limit on opacity and scale matters here: the badge that follows must start again from the
  // full size and opacity of the button.
  aside(pen, () => {
    if (isLocked) pen.globalAlpha = 0.6;
    pen.scale(0.56, 0.56);
    if (look.includes('story')) study.book(pen, { deep: lacquer.dark, base: lacquer.bright, light: lacquer.light });
    else finery.garment(pen, { deep: '#b98a4a', base: '#fff0cf', light: '#ffffff' });
  });
  // Only an open stage gets the small badge with the theme's sign at the lower right.
  if (isLocked) return;
  pen.translate(36, 34);
  disc(pen, 0, 0, 17);
  body(pen, '#fffaf0', gold.deep, 2);
  pen.scale(0.32, 0.32);
  sign(pen, dye);
}

/** Draws the symbol of one of the observatory's themes, such as a lotus. */
function observatorySign(pen: Pen, { width, height, look }: Job) {
  const { dye, sign } = themeOf(look);
  pen.translate(width / 2, height / 2);
  pen.scale(width / 104, height / 104);
  sign(pen, dye);
}

/**
 * Draws a panel of any size. Nothing is scaled, so the edge and the round corners keep their
 * thickness when the panel grows.
 */
function observatoryPanel(pen: Pen, { width, height, look }: Job) {
  const { dye, sky: colors } = themeOf(look);
  const frame = () => box(pen, 4, 4, width - 8, height - 8, 16);
  within(pen, frame, () => {
    box(pen, 0, 0, width, height);
    fill(pen, down(pen, 0, height, [faded(colors[0], 0.92), faded(colors[1], 0.92)]));
  });
  // The fill above replaced the current path, so the frame has to be traced again before its two
  // strokes.
  frame();
  stroke(pen, dye.deep, 6);
  stroke(pen, dye.light, 2.6);
}

/** Things on the buttons of the observatory's main screen, by the name of the button. */
const entries: Readonly<Record<string, Thing>> = {
  welfare: sky.calendar,
  rank: play.trophy,
  building: trade.banquet,
  astrology: sky.armillary,
  gift: gifts.gift,
};

/** Draws a button of the observatory's main screen: `look` "3 rank" is the button "rank" in the colours of theme 3. */
function observatoryEntry(pen: Pen, { width, height, look }: Job) {
  const { dye, petals } = themeOf(look);
  const [count, out, size] = petals;
  pen.translate(width / 2, height / 2);
  pen.scale(width / 108, height / 108);
  // Draws the whole flower shape in one colour, with every disc enlarged by `more`. Calling it
  // from large to small leaves a dark and a light gold rim around the outer shape only. Giving
  // each petal its own outline would show lines where petals overlap.
  const ground = (more: number, color: string) => {
    for (let index = 0; index < count; index++) {
      // Subtracting a quarter turn puts the first petal at the top.
      const angle = (index / count) * Math.PI * 2 - Math.PI / 2;
      disc(pen, Math.cos(angle) * out, Math.sin(angle) * out, size + more);
      fill(pen, color);
    }
    disc(pen, 0, 0, 38 + more);
    fill(pen, color);
  };
  ground(3, gold.deep);
  ground(1.6, gold.light);
  ground(-1, dye.base);
  disc(pen, 0, 0, 36);
  fill(pen, round(pen, -6, -12, 46, ['#ffffff', dye.light, dye.base]));
  pen.scale(0.72, 0.72);
  // The word after the number selects the picture: "3 rank" draws the trophy. A name that isn't in
  // `entries` leaves the button empty instead of failing.
  entries[look.split(' ')[1]]?.(pen, { deep: lacquer.dark, base: lacquer.bright, light: lacquer.light });
}

/** Draws the constellation of an observatory theme into the given rectangle. Each star is a stage. */
function constellation(pen: Pen, theme: number, x: number, y: number, width: number, height: number) {
  // Each star is a text with two numbers, such as "12#40" for x 12 and y 40. `chartOf` gets the
  // theme number as it is, without the wrapping that `themeOf` does.
  const spots = chartOf(theme).map((spot) => spot.split('#').map(Number) as [number, number]);
  const [left, top] = [0, 1].map((axis) => Math.min(...spots.map((spot) => spot[axis])));
  const [across, tall] = [0, 1].map((axis) => Math.max(...spots.map((spot) => spot[axis])) - [left, top][axis]);
  // The smaller factor keeps the shape undistorted and inside the rectangle. This needs at least
  // two stars at different places, since the extent is the divisor.
  const scale = Math.min(width / across, height / tall);
  // Moves the upper left star limit to zero, scales, and centres what is left over. Stars that
  // span 100 by 50 in a rectangle of 200 by 200 get scale 2, fill the width, and have 50 free
  // above and below.
  const shown = spots.map(([a, b]): [number, number] => [
    x + (width - across * scale) / 2 + (a - left) * scale,
    y + (height - tall * scale) / 2 + (b - top) * scale,
  ]);
  pen.lineCap = pen.lineJoin = 'round';
  pen.beginPath();
  // On an empty path the first `lineTo` only sets the starting point. The line then joins the
  // stars in the order of the chart, so that order decides the figure.
  for (const spot of shown) pen.lineTo(...spot);
  stroke(pen, '#fff3c455', 7);
  stroke(pen, '#fff3c4', 2.4);
  for (const [a, b] of shown) {
    disc(pen, a, b, 17);
    fill(pen, round(pen, a, b, 17, ['#fff8e0cc', '#fff8e000']));
    star(pen, a, b, 11, goldDye);
  }
}

/**
 * Draws a framed night sky with the constellation of an observatory theme. In wide pictures, the constellation is at
 * the right.
 */
function observatoryChart(pen: Pen, { width, height, look, chance }: Job) {
  const { sky: colors, dye, sign } = themeOf(look);
  const frame = () => box(pen, 5, 5, width - 10, height - 10, 24);
  frame();
  cast(pen, colors[0], 5, 3);
  within(pen, frame, () => {
    box(pen, 0, 0, width, height);
    fill(pen, down(pen, 0, height, colors.slice(0, 3)));
    // The number of stars grows with the area, so the density stays equal: a picture of 300 by 300
    // gets 100.
    for (let index = 0; index < (width * height) / 900; index++) {
      disc(pen, chance() * width, chance() * height, chance.between(0.6, 1.8));
      fill(pen, faded('#fff8e0', chance.between(0.3, 0.9)));
    }
    aside(pen, () => {
      pen.globalAlpha = 0.5;
      pen.translate(width > height ? width * 0.62 : width * 0.24, height * 0.8);
      pen.scale(0.8, 0.8);
      sign(pen, dye);
    });
    // `room` is the shorter side, and the constellation gets a square of that size at the right,
    // with a margin of 26. In a picture of 600 by 300, that is 248 by 248 from x 326. Pictures
    // that aren't wider than high use the full width and keep 70 free at the bottom instead of 26.
    const room = Math.min(width, height);
    const theme = Number.parseInt(look, 10);
    constellation(pen, theme, width - room + 26, 26, room - 52, height - (width > height ? 52 : 96));
  });
  frame();
  stroke(pen, gold.deep, 7);
  stroke(pen, goldDown(pen, 0, height), 4);
}

/** Draws a round star chart, which turns behind the character on the observatory's main screen. */
function observatoryRing(pen: Pen, { width, height, look }: Job) {
  const { dye, sign } = themeOf(look);
  pen.translate(width / 2, height / 2);
  pen.scale(width / 600, height / 600);
  disc(pen, 0, 0, 296);
  fill(pen, round(pen, 0, 0, 296, [faded(dye.light, 0.05), faded(dye.light, 0.4), faded(dye.light, 0)], 120));
  for (const [radius, line] of [
    [270, 3],
    [256, 1.6],
    [212, 2],
    [150, 1.6],
  ]) {
    disc(pen, 0, 0, radius);
    stroke(pen, faded(gold.light, 0.85), line);
  }
  // Of the 28 marks, every seventh is longer and thicker, which gives the four quarters. Seven
  // small stars, at marks 2, 6, 10 and so on, sit between the circles of radius 256 and 212.
  around(pen, 0, 0, 28, (index) => {
    svg(pen, `M0 -256L0 ${index % 7 ? -246 : -226}`);
    stroke(pen, faded(gold.light, 0.9), index % 7 ? 2 : 4);
    if (index % 4 === 2) star(pen, 0, -232, 8, goldDye);
  });
  // The four medallions sit on the long marks. The callback moves and scales the pen without
  // undoing it, so it depends on `around` to restore the pen for each turn.
  around(pen, 0, 0, 4, () => {
    pen.translate(0, -262);
    disc(pen, 0, 0, 30);
    body(pen, round(pen, -6, -8, 34, ['#ffffff', dye.light, dye.base]), gold.deep, 3);
    pen.scale(0.5, 0.5);
    sign(pen, dye);
  });
}

/** Draws a text on a ribbon, with the theme's symbol before it. `look` is the theme and the text, such as "3 枫垣". */
function observatoryTitle(pen: Pen, { width, height, look }: Job) {
  const { dye, sign } = themeOf(look);
  // Takes the part between the first and the second space, so the text itself must not contain
  // spaces, and it must be present because its length is read below.
  const text = look.split(' ')[1];
  svg(
    pen,
    `M14 10L${width - 14} 10L${width - 34} ${height / 2}L${width - 14} ${height - 10}L14 ${height - 10}L34 ${height / 2}Z`,
  );
  cast(pen, down(pen, 8, height - 8, [dye.base, dye.deep]), 4, 3);
  stroke(pen, gold.deep, 5);
  stroke(pen, goldDown(pen, 8, height - 8), 2.6);
  aside(pen, () => {
    // The medallion moves 22 to the left for each character, so it stays in front of longer texts.
    // For the two characters of "枫垣", it is 78 left of the middle.
    pen.translate(width / 2 - text.length * 22 - 34, height / 2);
    disc(pen, 0, 0, 25);
    body(pen, '#fffaf0', gold.deep, 2);
    pen.scale(0.48, 0.48);
    sign(pen, dye);
  });
  letters(pen, text, width / 2 + 18, height / 2, 42, '#fff6dc');
}

/** Draws the light background of a list entry, with an edge in the theme's colour. */
function observatoryRow(pen: Pen, { width, height, look }: Job) {
  const { dye } = themeOf(look);
  box(pen, 3, 3, width - 6, height - 6, 14);
  fill(pen, down(pen, 0, height, ['#fffdf6', dye.light]));
  stroke(pen, dye.base, 3);
}

/** Draws the progress bar of the star track, a row of rewards that the player earns with stars. */
function observatoryBeam(pen: Pen, { width, height, look }: Job) {
  const { dye } = themeOf(look);
  // The corner radius is half the width, so the ends of an upright bar are fully round.
  box(pen, 0, 0, width, height, width / 2);
  fill(pen, dye.light);
  box(pen, width * 0.2, 1, width * 0.35, height - 2, width * 0.17);
  fill(pen, '#ffffff');
}

/**
 * Draws a close button: a disc in the theme's colours with a gold rim and a cross, designed on a
 * square of 64.
 */
function observatoryClose(pen: Pen, { width, height, look }: Job) {
  const { dye } = themeOf(look);
  pen.translate(width / 2, height / 2);
  pen.scale(width / 64, height / 64);
  disc(pen, 0, 0, 28);
  cast(pen, lit(pen, dye, 28), 3, 2);
  stroke(pen, gold.deep, 5);
  stroke(pen, gold.light, 3);
  pen.lineCap = 'round';
  svg(pen, 'M-10 -10L10 10M10 -10L-10 10');
  stroke(pen, '#fff6dc', 6);
}

/**
 * Draws the background for a feast at an observatory: a terrace with lanterns under a starry sky. `look` is the number
 * of the observatory's theme.
 */
function observatoryFeast(pen: Pen, job: Job) {
  const { width, height, look } = job;
  const { dye } = themeOf(look);
  // The sky painter changes the scale of the pen and leaves it changed. Without `aside`, the
  // terrace would be scaled twice.
  aside(pen, () => observatorySky(pen, job));
  // Width and height are scaled separately here, unlike in the sky, so the terrace and its
  // lanterns fit the picture exactly but stretch with its shape.
  pen.scale(width / 750, height / 1624);
  const floor = 1230;
  box(pen, 0, floor, 750, 394);
  fill(pen, down(pen, floor, 1624, [dye.deep, '#2a1420']));
  // The floor lines are 70 apart at the far edge and 190 apart at the near one, so they spread
  // towards the viewer. The outer ones leave the picture at the sides.
  for (let index = -6; index <= 6; index++) {
    svg(pen, `M${375 + index * 70} ${floor}L${375 + index * 190} 1624`);
    stroke(pen, '#ffffff1c', 3);
  }
  for (const y of [floor - 76, floor - 8]) {
    box(pen, 0, y, 750, 14, 4);
    fill(pen, down(pen, y, y + 14, [lacquer.light, lacquer.dark]));
  }
  // The posts come after the two rails and cover them where they cross.
  for (let x = 24; x < 750; x += 78) {
    box(pen, x - 6, floor - 84, 12, 92, 4);
    fill(pen, lacquer.bright);
    disc(pen, x, floor - 88, 9);
    fill(pen, goldDown(pen, floor - 98, floor - 80));
  }
  for (const [from, to, top, sag] of [
    [-40, 430, 230, 150],
    [320, 790, 190, 170],
  ]) {
    // A quadratic curve reaches only half of the way to its control point, so the control point
    // lies at twice the sag.
    svg(pen, `M${from} ${top}Q${(from + to) / 2} ${top + sag * 2} ${to} ${top}`);
    stroke(pen, '#4a1a14', 4);
    for (let index = 1; index < 6; index++) {
      const part = index / 6;
      // This is the height of the rope's curve at `part`, so each lantern hangs on the rope. On
      // the first rope, the middle lantern is at x 195 and y 386: 230, plus the sag of 150, plus
      // 6.
      lantern(pen, from + (to - from) * part, top + sag * 4 * part * (1 - part) + 6, 50);
    }
  }
}

/** Pictures of the directions and times of day. The player chooses one of them before reading the stars. */
const views: Readonly<
  Record<string, { sky: readonly string[]; sign: Thing; place: readonly [y: number, size: number] }>
> = {
  east: { sky: ['#3f6fb0', '#8fc0e0', '#ffe3b8'], sign: sky.sun, place: [196, 1.5] },
  south: { sky: ['#a3372c', '#e8783c', '#ffd98a'], sign: flowers.lotus, place: [170, 1.7] },
  west: { sky: ['#3a2350', '#a8566a', '#f0b070'], sign: sky.comet, place: [140, 1.6] },
  dawn: { sky: ['#5a4a8b', '#d98aa0', '#ffe0b0'], sign: sky.sun, place: [226, 1.9] },
  night: { sky: ['#0a0f33', '#233a7a', '#5a6ab0'], sign: sky.moon, place: [130, 1.6] },
};

/**
 * Draws one of the `views` as a framed card, designed at 216 by 340. An unknown `look` shows the
 * night.
 */
function starView(pen: Pen, { width, height, look, chance }: Job) {
  const { sky: colors, sign, place } = views[look] ?? views.night;
  pen.scale(width / 216, height / 340);
  const frame = () => box(pen, 5, 5, 206, 330, 26);
  frame();
  cast(pen, colors[0], 6, 4);
  within(pen, frame, () => {
    box(pen, 0, 0, 216, 340);
    fill(pen, down(pen, 0, 340, colors));
    for (let index = 0; index < 40; index++) {
      // Stars stay in the upper half of the card, and the sign is drawn over them.
      disc(pen, chance() * 216, chance() * 170, chance.between(0.7, 2));
      fill(pen, faded('#fff8e0', chance.between(0.3, 0.9)));
    }
    aside(pen, () => {
      pen.translate(108, place[0]);
      pen.scale(place[1], place[1]);
      sign(pen, goldDye);
    });
    for (let index = 0; index < 3; index++)
      cloud(pen, 20 + index * 88, 268 + (index % 2) * 16, 84, '#ffffff88', '#ffffff');
    // This shade is drawn over the clouds and darkens the card towards its lower edge. It must
    // stay inside `within`, because its box reaches beyond the frame.
    box(pen, 0, 262, 216, 80);
    fill(pen, down(pen, 250, 330, ['#1a102400', '#1a1024cc']));
  });
  frame();
  stroke(pen, gold.deep, 8);
  stroke(pen, goldDown(pen, 0, 340), 4.6);
}

/**
 * The keys come from the function names, so renaming a function also renames its picture.
 * `constellation` is missing on purpose of its signature: it takes a rectangle instead of a job.
 */
export const observatories: Record<string, Painter> = {
  observatorySky,
  observatoryStage,
  observatorySign,
  observatoryPanel,
  observatoryEntry,
  observatoryChart,
  observatoryRing,
  observatoryTitle,
  observatoryRow,
  observatoryBeam,
  observatoryClose,
  observatoryFeast,
  starView,
};
