/** Draws money, jewels, and other things that players collect and spend. */
import { curl, ruyi, tassel } from '../../brush/ornaments';
import { type Dye, gold, jade, lacquer } from '../../brush/palette';
import { across, around, aside, box, disc, down, faded, fill, type Pen, round, stroke, svg } from '../../brush/pen';
import { body, coin, goldDye, lit, shine, silverDye, star, type Thing } from '../thingParts';

/**
 * Draws an ingot centred on x and y. The shape is 80 units wide before scaling, so size is half
 * the final width: 31 gives a scale of 0.775 and an ingot 62 wide. Line widths shrink by the same
 * factor. The dye changes the metal, but the brown edge stays the same for gold and silver.
 */
function ingot(pen: Pen, x: number, y: number, size: number, dye = goldDye) {
  aside(pen, () => {
    pen.translate(x, y);
    pen.scale(size / 40, size / 40);
    svg(pen, 'M-40 -12C-34 22 -18 27 0 27C18 27 34 22 40 -12C30 -6 20 -4 0 -4C-20 -4 -30 -6 -40 -12Z');
    body(pen, down(pen, -12, 27, [dye.light, dye.base, dye.deep]), '#7a4312');
    disc(pen, 0, -6, 24, 9);
    body(pen, down(pen, -16, 4, [dye.base, dye.deep]), '#7a4312', 1.4);
    disc(pen, 0, -10, 19, 11);
    body(pen, lit(pen, dye, 22), '#7a4312', 1.4);
    svg(pen, 'M-30 2C-26 14 -18 19 -8 21');
    stroke(pen, '#ffffffaa', 2.4);
  });
}

/**
 * Paints the whole stone with one gradient and lays white facets of different strength over it, so
 * any dye works without colours for each facet. The ridge lines come last and cover the seams
 * between the facets.
 */
function gem(pen: Pen, { deep, base, light }: Dye) {
  svg(pen, 'M-24 -28L24 -28L42 -8L0 40L-42 -8Z');
  body(pen, down(pen, -28, 40, [light, base, deep]), deep, 2.4);
  for (const [path, alpha] of [
    ['M-24 -28L-14 -8L-42 -8Z', 0.35],
    ['M-24 -28L0 -28L-14 -8Z', 0.7],
    ['M0 -28L14 -8L-14 -8Z', 0.45],
    ['M-14 -8L14 -8L0 40Z', 0.25],
  ] as const) {
    svg(pen, path);
    fill(pen, faded('#ffffff', alpha));
  }
  svg(pen, 'M-42 -8L42 -8M-24 -28L-14 -8L0 -28L14 -8L24 -28M-14 -8L0 40L14 -8');
  stroke(pen, faded(deep, 0.55), 1.2);
  shine(pen, 22, -20, 13);
}

/**
 * The smaller coin goes first, so the larger one at the upper left lies in front of it. Callers
 * change only the dye, which keeps all kinds of coins the same shape.
 */
function coins(pen: Pen, dye = goldDye) {
  coin(pen, 12, 14, 25, dye);
  coin(pen, -10, -6, 29, dye);
  shine(pen, -24, -24, 11);
}

/**
 * The three colours run from the top of the bolt to its point, so they have to be passed in that
 * order.
 */
function bolt(pen: Pen, edge: string, colors: [string, string, string]) {
  svg(pen, 'M10 -44L-27 8L-5 8L-12 43L28 -12L4 -12Z');
  body(pen, down(pen, -44, 43, colors), edge, 2.4);
  svg(pen, 'M5 -30L-16 2L-3 2');
  stroke(pen, '#ffffffbb', 2.4);
}

function shield(pen: Pen, { deep, base, light }: Dye) {
  svg(pen, 'M-31 -38L31 -38L31 10C31 26 14 34 0 43C-14 34 -31 26 -31 10Z');
  body(pen, down(pen, -38, 43, [light, base, deep]), gold.deep, 4);
  // The same outline is traced again for a thinner light line over the gold edge. Both copies must
  // change together or the line will leave the edge.
  svg(pen, 'M-31 -38L31 -38L31 10C31 26 14 34 0 43C-14 34 -31 26 -31 10Z');
  stroke(pen, gold.light, 2.4);
  star(pen, 0, -4, 21, goldDye);
}

function ring(pen: Pen, stone: Dye, edge: string) {
  svg(pen, 'M0 -42C-5 -36 -5 -32 0 -27C5 -32 5 -36 0 -42');
  stroke(pen, lacquer.bright, 3);
  pen.beginPath();
  pen.arc(0, 0, 28, 0, Math.PI * 2);
  // The inner circle runs the opposite way to the outer one. A canvas fill counts directions, so
  // the two cancel out inside radius 9 and the hole stays open.
  pen.arc(0, 0, 9, 0, Math.PI * 2, true);
  body(pen, lit(pen, stone, 28), edge, 2);
  // One curl is described above the centre and repeated six times around the ring, in the band
  // between the hole and the outer edge.
  around(pen, 0, 0, 6, () => {
    curl(pen, 0, -18.5, 5, 1.1, 0.5);
    stroke(pen, faded(stone.deep, 0.65), 1.6);
  });
  pen.beginPath();
  // The highlight covers 198 to 261 degrees, which is the upper left because y grows downward.
  pen.arc(0, 0, 23, Math.PI * 1.1, Math.PI * 1.45);
  stroke(pen, '#ffffffcc', 3);
  tassel(pen, 0, 26, 19, lacquer.bright);
}

/**
 * The dish is painted first so that the pearl rests in front of it. The four colours run outward
 * from a point up and to the left of the pearl's centre, so the lightest has to come first.
 */
function pearl(pen: Pen, colors: [string, string, string, string], edge: string) {
  svg(pen, 'M-42 10C-40 34 -18 40 0 40C18 40 40 34 42 10C24 18 -24 18 -42 10Z');
  body(pen, down(pen, 10, 40, ['#f8dccb', '#d59a8a', '#a5645e']));
  disc(pen, 0, -4, 25);
  body(pen, round(pen, -8, -13, 36, colors), edge, 1.6);
  disc(pen, -9, -14, 6, 4.4, -0.6);
  fill(pen, '#ffffff');
  shine(pen, 22, -26, 10);
}

const copper: Dye = { deep: '#8f4519', base: '#e8955a', light: '#fff1de' };
const bronze: Dye = { deep: '#41674f', base: '#8fb694', light: '#eaf6e2' };

/**
 * Many entries here share their name with a function above or an import. Inside an entry the bare
 * name still means that function or import, because a property name is not a variable. Variants of
 * one object differ only in the colours they pass, so a change to a shared function alters all of
 * them.
 */
export const things = {
  coin: (pen) => coins(pen),
  // Coins that can be spent in only one feature have their own colours.
  stallCoin: (pen) => coins(pen, copper),
  templeCoin: (pen) => coins(pen, bronze),
  wishCoin: (pen) => coins(pen, silverDye),

  silver(pen) {
    ingot(pen, 9, 18, 31, silverDye);
    ingot(pen, -7, -8, 35, silverDye);
    shine(pen, -26, -22, 11);
  },

  ingot(pen) {
    // This calls the function at the top and not the entry itself, so there is no endless
    // recursion. Writing it with this would cause one.
    ingot(pen, 0, 0, 42);
    shine(pen, 18, -20, 12);
  },

  pot(pen) {
    // The treasure is painted before the pot. The two side ingots reach down to about y -5, behind
    // the rim that covers -12 to -2, so they seem to stick out of it.
    for (const [x, y, size] of [
      [-20, -16, 16],
      [20, -16, 16],
      [0, -26, 19],
    ] as const) {
      ingot(pen, x, y, size);
    }
    coin(pen, -9, -12, 9);
    coin(pen, 12, -10, 8);
    svg(pen, 'M-40 -8C-46 14 -30 34 -16 37L16 37C30 34 46 14 40 -8Z');
    body(pen, down(pen, -8, 37, [lacquer.light, lacquer.bright, lacquer.deep]), '#4a120c', 2);
    svg(pen, 'M-43 -12L43 -12L39 -2L-39 -2Z');
    body(pen, down(pen, -12, -2, [gold.pale, gold.base, gold.dark]), gold.deep, 1.6);
    svg(pen, 'M-20 37L20 37L24 43L-24 43Z');
    body(pen, down(pen, 37, 43, [gold.light, gold.dark]), gold.deep, 1.4);
    pen.fillStyle = gold.light;
    pen.font = '26px fz';
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.fillText('宝', 0, 18);
    shine(pen, 26, -34, 9);
  },

  gem: (pen) => gem(pen, { deep: '#1e6ea8', base: '#52b9e8', light: '#d5f6ff' }),

  ruby: (pen) => gem(pen, { deep: '#96193b', base: '#ea567a', light: '#ffd6df' }),

  // Here jade is the palette colour, compared by identity. That very object is used as it is, and
  // any other dye is replaced by the fixed green, so the ring never takes on a foreign colour.
  jade: (pen, dye) => ring(pen, dye === jade ? dye : { deep: '#2e7a62', base: '#7ccfae', light: '#e4fff2' }, '#1f5a48'),
  whiteJade: (pen) => ring(pen, { deep: '#93957c', base: '#e6e8d4', light: '#ffffff' }, '#5f6149'),
  honeyJade: (pen) => ring(pen, { deep: '#a8661c', base: '#eebd70', light: '#fff3d0' }, '#6f3f10'),
  zodiacJade: (pen) => ring(pen, { deep: '#5a3a8c', base: '#a88ad8', light: '#f1e8ff' }, '#3f2768'),

  pearl: (pen) => pearl(pen, ['#ffffff', '#fdf1ee', '#e3c8d2', '#a99ac0'], '#8a7790'),
  seaPearl: (pen) => pearl(pen, ['#ffffff', '#d8f0ff', '#84badf', '#3b6c9c'], '#2a5278'),
  wishPearl: (pen) => pearl(pen, ['#ffffff', '#ffd3e2', '#f08db4', '#b8447c'], '#8c2f5c'),

  fame: (pen) => shield(pen, { deep: lacquer.base, base: lacquer.bright, light: lacquer.light }),
  guildMerit: (pen) => shield(pen, { deep: '#1d3a66', base: '#3f6fae', light: '#8fb9e6' }),

  energy: (pen) => bolt(pen, '#8a3d0d', ['#fffbd0', '#ffd447', '#ef8d1e']),
  trailEnergy: (pen) => bolt(pen, '#1d5a3c', ['#f2ffd8', '#9edb62', '#3f9a58']),
  stallEnergy: (pen) => bolt(pen, '#86203a', ['#ffeede', '#ff9f84', '#d8486a']),

  power(pen) {
    aside(pen, () => {
      for (const turn of [0.75, -0.75]) {
        // Each sword needs its own saved state, because turns add up. Without the restore, the
        // second turn of -0.75 would cancel the first 0.75 and the sword would stand upright.
        pen.save();
        pen.rotate(turn);
        svg(pen, 'M0 -44L6 -33L5 16L-5 16L-6 -33Z');
        body(pen, across(pen, -6, 6, ['#ffffff', '#c9d4dd', '#7f93a3']), '#3c4956', 1.8);
        box(pen, -14, 15, 28, 6, 3);
        body(pen, gold.base);
        box(pen, -3.5, 21, 7, 17, 2);
        body(pen, lacquer.base);
        pen.restore();
      }
    });
  },

  ticket(pen, dye) {
    aside(pen, () => {
      pen.rotate(-0.25);
      pen.beginPath();
      pen.moveTo(-40, -22);
      pen.lineTo(40, -22);
      // The last argument makes the arc run anticlockwise, through x 33, so it bites into the
      // ticket. Clockwise it would bulge out to 47. The pen draws the straight edge from the
      // corner to the start of the arc by itself.
      pen.arc(40, 0, 7, -Math.PI / 2, Math.PI / 2, true);
      pen.lineTo(40, 22);
      pen.lineTo(-40, 22);
      // The left notch swaps the two angles because the outline now runs upward. Its deepest point
      // is at x -33.
      pen.arc(-40, 0, 7, Math.PI / 2, -Math.PI / 2, true);
      pen.closePath();
      body(pen, down(pen, -22, 22, [dye.light, dye.base]), dye.deep, 2.4);
      box(pen, -29, -15, 58, 30, 3);
      stroke(pen, faded(dye.deep, 0.6), 1.4);
      ruyi(pen, 0, 0, 24);
      fill(pen, gold.light);
      // The ornament's path is still current after the fill, so the edge can be added without
      // tracing it again.
      stroke(pen, gold.deep, 1.4);
    });
  },

  heart(pen) {
    svg(pen, 'M0 38C-50 6 -42 -34 -18 -34C-8 -34 -2 -28 0 -20C2 -28 8 -34 18 -34C42 -34 50 6 0 38Z');
    body(pen, round(pen, -14, -18, 66, ['#ffd0cf', '#f0606f', '#b3263f']), '#8a1a32', 2);
    disc(pen, -19, -17, 8, 5.4, -0.7);
    fill(pen, '#ffffffaa');
  },

  bell(pen) {
    svg(pen, 'M-4 -44C-4 -50 4 -50 4 -44L4 -34L-4 -34Z');
    body(pen, gold.light, gold.deep, 2);
    // The ball covers the foot of the loop, which ends at y -34, just below the ball's top at -36.
    disc(pen, 0, 0, 36);
    body(pen, round(pen, -12, -14, 62, [gold.pale, '#f0c257', gold.dark]), gold.deep, 2.4);
    svg(pen, 'M-36 2C-20 10 20 10 36 2');
    stroke(pen, gold.deep, 3);
    svg(pen, 'M0 12L0 32');
    stroke(pen, gold.deep, 5);
    disc(pen, 0, 13, 6);
    fill(pen, gold.deep);
    disc(pen, -13, -15, 8, 5, -0.7);
    fill(pen, '#ffffffaa');
  },

  star: (pen) => star(pen, 0, 2, 42, goldDye),
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  coin: /铜钱|金币|贸易币/,
  stallCoin: /市井铜钱/,
  templeCoin: /功德铜钱/,
  wishCoin: /许愿银/,
  silver: /银/,
  ingot: /元宝|黄金|资金/,
  pot: /[宝财]盆/,
  gem: /钻/,
  ruby: /宝石/,
  jade: /玉|佩|璧/,
  whiteJade: /玉璧/,
  honeyJade: /美玉/,
  zodiacJade: /生肖玉/,
  pearl: /珠|珍珠/,
  seaPearl: /明珠/,
  wishPearl: /愿珠/,
  fame: /声望|荣誉|功勋|贡献/,
  guildMerit: /商会贡献/,
  energy: /体力|活力|精力|能量/,
  trailEnergy: /商队体力/,
  stallEnergy: /摆摊体力/,
  power: /战|武|势力|剑/,
  ticket: /券|票|帖/,
  bell: /铃/,
  heart: /情|爱|亲密/,
  star: /活跃|星/,
};
