/** Draws buildings, vehicles, animals and signs that can be seen in a street or on a journey. */
import { cloud, lantern, tassel } from '../../brush/ornaments';
import { type Dye, gold, ink, jade, lacquer } from '../../brush/palette';
import { across, aside, bothSides, box, disc, down, faded, fill, type Pen, round, stroke, svg } from '../../brush/pen';
import { body, coin, goldDye, letters, lit, type Thing, wood } from '../thingParts';

/**
 * Colours of roof tiles. They are the default for `roof`, and the factory uses them directly.
 */
const tiles: Dye = { deep: '#1f3d4a', base: '#3b6a78', light: '#8fb9c0' };

/** Draws a roof with raised corners. Its lower edge is at `y`, and `half` is half its width. */
function roof(pen: Pen, y: number, half: number, height: number, dye = tiles) {
  // The roof is centred on x 0 and its corners reach 6 units beyond `half`. The shop's roof, with
  // y -6, half 42 and height 32, spans -48 to 48, has its ridge at y -38, and the ridge is 0.42 as
  // wide as `half`. The lower edge curves slightly below `y`, which hides the top of a wall drawn
  // earlier.
  svg(
    pen,
    `M${-half - 6} ${y - 5}C${-half * 0.7} ${y - 4} ${-half * 0.5} ${y - height * 0.7} ${-half * 0.42} ${y - height}L${half * 0.42} ${y - height}C${half * 0.5} ${y - height * 0.7} ${half * 0.7} ${y - 4} ${half + 6} ${y - 5}C${half * 0.6} ${y + 5} ${-half * 0.6} ${y + 5} ${-half - 6} ${y - 5}Z`,
  );
  body(pen, down(pen, y - height, y + 2, [dye.light, dye.base, dye.deep]), dye.deep, 1.6);
}

/**
 * Draws a plain wall. Here `x` and `y` are its upper left corner, while `roof` takes its lower
 * edge and is centred on 0.
 */
function wall(pen: Pen, x: number, y: number, width: number, height: number) {
  box(pen, x, y, width, height, 1);
  body(pen, down(pen, y, y + height, ['#fff4dd', '#f0d9ae']), '#6b3a22', 1.6);
}

export const things = {
  /** Market stall with an awning. */
  booth(pen) {
    // The stall is drawn from back to front: posts, goods, counter, awning. The awning hides the
    // tops of the posts.
    for (const x of [-34, 30]) {
      box(pen, x, -24, 5, 66, 1);
      body(pen, wood.base, wood.deep, 1.2);
    }
    // Four heaps share three colours, so the fourth is golden again like the first. The counter,
    // whose top is at y 8, later covers their lower parts.
    for (const [index, x] of [-26, -9, 8, 25].entries()) {
      disc(pen, x, 4, 10, 9);
      body(
        pen,
        lit(pen, [goldDye, jade, { deep: '#a2434a', base: '#e8766a', light: '#fbc7b0' }][index % 3], 12),
        '#5a3a22',
        1.2,
      );
    }
    box(pen, -38, 8, 76, 30, 3);
    body(pen, down(pen, 8, 38, [wood.light, wood.base]), wood.deep);
    svg(pen, 'M-38 20L38 20');
    stroke(pen, faded(wood.deep, 0.5), 2);
    // Six strips, 14 units apart, alternate between red and pale. Their lower corners touch: the
    // first goes from -42 to -28, where the second starts.
    for (let strip = 0; strip < 6; strip++) {
      const x = -42 + strip * 14;
      svg(pen, `M${x + 3} -40L${x + 15} -40L${x + 14} -16C${x + 11} -9 ${x + 3} -9 ${x} -16Z`);
      body(pen, strip % 2 ? '#fff6e2' : lacquer.bright, '#7a2416', 1.2);
    }
  },

  // Shop with a door, two windows and a name board. The roof comes after the wall to cover its
  // top, and the board after the roof because it overlaps the lower edge.
  shop(pen) {
    wall(pen, -34, -8, 68, 46);
    // The window is described once, for the right side, and drawn again as a mirror image on the
    // left.
    bothSides(pen, 0, () => {
      box(pen, 11, 6, 19, 20, 1);
      body(pen, '#ffd98a', '#7a2f1a', 2);
      svg(pen, 'M20.5 6L20.5 26M11 16L30 16');
      stroke(pen, '#7a2f1a', 1.6);
    });
    box(pen, -9, 8, 18, 30, 1);
    body(pen, lacquer.base, lacquer.deep);
    roof(pen, -6, 42, 32);
    box(pen, -20, -13, 40, 15, 2);
    body(pen, ink.base, gold.base, 2);
    letters(pen, '旺铺', 0, -5, 13, gold.light);
  },

  /** House with a courtyard. */
  court(pen) {
    roof(pen, -10, 24, 22);
    wall(pen, -17, -10, 34, 14);
    bothSides(pen, 0, () => {
      wall(pen, 20, 4, 20, 26);
      roof(pen, 7, 15, 15);
    });
    svg(pen, 'M-38 30L38 30L42 41L-42 41Z');
    body(pen, down(pen, 30, 41, ['#e9d6b2', '#b99a6b']));
    // The upper corner radius of 12 is half the width of 24, so the gate ends in a full round
    // arch. The inner opening does the same with 7 and 14.
    box(pen, -12, 14, 24, 26, [12, 12, 0, 0]);
    body(pen, '#fff4dd', '#6b3a22');
    box(pen, -7, 19, 14, 21, [7, 7, 0, 0]);
    body(pen, '#8fb96f', '#6b3a22', 1.4);
    disc(pen, 0, 12, 3);
    fill(pen, lacquer.bright);
  },

  // Tower of four storeys, drawn from the bottom up.
  pagoda(pen) {
    // Each storey gets narrower, and its wall hides the ridge of the roof below. The lowest roof
    // has its ridge at y 15, and the next wall reaches from y 6 down to 20. Drawing from the top
    // down would put the ridges over the walls.
    for (const [y, half] of [
      [34, 28],
      [14, 23],
      [-5, 18],
      [-22, 13],
    ]) {
      wall(pen, -half * 0.68, y - 8, half * 1.36, 14);
      box(pen, -3.5, y - 5, 7, 10, [3, 3, 0, 0]);
      fill(pen, lacquer.base);
      roof(pen, y - 7, half + 5, 12);
    }
    svg(pen, 'M0 -42L0 -52');
    stroke(pen, gold.deep, 4);
    disc(pen, 0, -45, 4);
    body(pen, gold.light, gold.deep, 1.2);
  },

  /** Gate in the city wall. */
  gate(pen) {
    svg(pen, 'M-42 40L-38 -6L38 -6L42 40Z');
    body(pen, down(pen, -6, 40, ['#cdb9a0', '#8f7a66']), '#4f4035', 2);
    // A few scattered outlines are enough to suggest brickwork, so the rest of the wall stays
    // plain.
    for (const [x, y] of [
      [-28, 6],
      [-12, 0],
      [14, 2],
      [30, 10],
      [-32, 24],
      [32, 28],
    ]) {
      box(pen, x - 6, y, 12, 6, 1);
      stroke(pen, '#6b5a4a88', 1.4);
    }
    box(pen, -14, 6, 28, 34, [14, 14, 0, 0]);
    body(pen, down(pen, 6, 40, [lacquer.bright, lacquer.dark]), lacquer.deep, 2);
    svg(pen, 'M0 6L0 40');
    stroke(pen, lacquer.deep, 2);
    // The gatehouse stands on the wall: its lower edge, -22 + 16, is the y of -6 where the
    // stonework begins.
    wall(pen, -22, -22, 44, 16);
    roof(pen, -20, 32, 20);
  },

  /** Large flag on a pole, with the Chinese character for trade. */
  flag(pen, dye) {
    box(pen, -34, -44, 5, 88, 2);
    body(pen, across(pen, -34, -29, [wood.light, wood.deep]), wood.deep, 1.2);
    // The cloth starts at x -29, the right edge of the pole. It is the part that takes the
    // caller's dye, while the pole, disc and character keep their colours.
    svg(pen, 'M-29 -38C-10 -46 6 -28 40 -38L32 -14L40 10C6 20 -10 2 -29 10Z');
    body(pen, down(pen, -40, 14, [dye.light, dye.base, dye.deep]), dye.deep, 2);
    svg(pen, 'M-25 -32C-8 -39 8 -23 33 -31');
    stroke(pen, faded(gold.light, 0.9), 2.4);
    disc(pen, 2, -13, 12);
    body(pen, '#fff6df', gold.deep, 1.6);
    letters(pen, '商', 2, -12, 17, lacquer.base);
    disc(pen, -31.5, -45, 4);
    body(pen, gold.light, gold.deep, 1.2);
  },

  /** Small flags on a string. */
  pennants(pen, dye) {
    svg(pen, 'M-44 -28C-20 -12 20 -12 44 -28');
    stroke(pen, wood.deep, 2.6);
    // The y values follow the sagging string, which is lowest in the middle at y -16, so the flags
    // appear to hang from it. Even flags use the given dye and odd ones are golden.
    for (const [index, [x, y]] of [
      [-30, -20],
      [-10, -16],
      [10, -16],
      [30, -20],
    ].entries()) {
      svg(pen, `M${x - 10} ${y}L${x + 10} ${y}L${x + 9} ${y + 40}L${x} ${y + 30}L${x - 9} ${y + 40}Z`);
      const { light, base, deep } = index % 2 ? goldDye : dye;
      body(pen, down(pen, y, y + 40, [light, base]), deep, 1.6);
    }
  },

  /** Public notice with a portrait and a seal. */
  poster(pen, dye) {
    // The sheet and all that is printed on it tilt together. The pin is drawn after this block, so
    // it stays upright at the top.
    aside(pen, () => {
      pen.rotate(-0.05);
      box(pen, -31, -42, 62, 84, 2);
      body(pen, down(pen, -42, 42, ['#fffbef', '#f3e2bd']), '#8f6a40', 2);
      box(pen, -27, -38, 54, 13, 1);
      body(pen, lacquer.bright, lacquer.deep, 1);
      letters(pen, '告示', 0, -31, 11, '#fff6df');
      disc(pen, 0, -4, 12);
      body(pen, '#fbdcc6', '#6b3a2c', 1.4);
      svg(pen, 'M-13 -6C-14 -24 14 -24 13 -6C6 -14 -6 -14 -13 -6Z');
      fill(pen, '#2e2730');
      disc(pen, 0, -21, 5);
      fill(pen, '#2e2730');
      svg(pen, 'M-18 22C-16 8 16 8 18 22Z');
      body(pen, dye.base, dye.deep, 1.4);
      for (const y of [28, 34]) {
        // The line at y 34 stops at x 4 to leave room for the seal, which starts at x 11. The line
        // at y 28 runs on to x 20, and the seal's outline crosses it.
        svg(pen, `M-20 ${y}L${y === 34 ? 4 : 20} ${y}`);
        stroke(pen, ink.soft, 2);
      }
      box(pen, 11, 27, 12, 12, 2);
      stroke(pen, lacquer.bright, 2);
    });
    disc(pen, 0, -42, 4);
    body(pen, lacquer.bright, lacquer.deep, 1.2);
  },

  /** Board with golden Chinese characters, which hangs above a door. */
  plaque(pen) {
    svg(pen, 'M-26 -30L-18 -42L18 -42L26 -30');
    stroke(pen, gold.deep, 2.6);
    box(pen, -43, -30, 86, 52, 5);
    // The golden frame is a larger box that shows around the dark panel, 7 units wide on each
    // side.
    body(pen, goldDown3(pen), gold.deep, 2);
    box(pen, -36, -23, 72, 38, 3);
    body(pen, down(pen, -23, 15, ['#3f5b52', '#20372f']), gold.deep, 1.8);
    letters(pen, '流芳', 0, -3, 30, gold.light);
    bothSides(pen, 0, () => tassel(pen, 36, 20, 22, lacquer.bright));
  },

  // Saddled horse that faces right.
  horse(pen) {
    svg(
      pen,
      'M-30 8C-30 -8 -12 -8 2 -8C8 -22 12 -34 24 -40L26 -46L31 -39C40 -36 44 -26 44 -20L36 -17C30 -20 26 -18 24 -8C24 2 22 10 18 14L20 42L12 42L8 18L-12 18L-18 42L-26 42L-24 20C-30 18 -30 14 -30 8Z',
    );
    // Body, legs and head are one outline, so a single gradient darkens them towards the hooves.
    // Mane, saddle, eye and bridle are laid over it.
    body(pen, down(pen, -46, 42, ['#d8a06a', '#9c5f35', '#6b3c20']), '#3f2114', 2);
    // One path holds two closed shapes, first the mane and then the tail, so both get the same
    // fill and outline.
    svg(pen, 'M26 -44C12 -40 4 -22 2 -6C-2 -16 6 -40 26 -46ZM-30 6C-44 8 -44 28 -36 34C-34 24 -34 18 -28 14Z');
    body(pen, '#3f2114', '#2a140c', 1);
    svg(pen, 'M-14 -9C-12 4 4 4 6 -9Z');
    body(pen, lacquer.bright, gold.deep, 1.6);
    disc(pen, 34, -30, 2.2);
    fill(pen, '#1d0f0a');
    svg(pen, 'M30 -20L40 -24');
    stroke(pen, gold.light, 2);
  },

  // Red carriage with a jade roof and a shaft to the right, where a horse would go. The wheels
  // come last, in front of the body.
  carriage(pen) {
    box(pen, -34, -22, 62, 34, 4);
    body(pen, down(pen, -22, 12, [lacquer.light, lacquer.bright, lacquer.dark]), lacquer.deep);
    box(pen, -22, -14, 18, 18, 2);
    body(pen, '#ffe2a0', gold.deep, 1.8);
    box(pen, 4, -14, 18, 18, 2);
    body(pen, '#ffe2a0', gold.deep, 1.8);
    roof(pen, -20, 38, 20, jade);
    svg(pen, 'M28 6L44 2');
    stroke(pen, wood.deep, 5);
    for (const x of [-20, 16]) {
      disc(pen, x, 24, 16);
      body(pen, '#fff0cf', wood.deep, 4.4);
      // Each spoke is a whole diameter, so four turns of about 45 degrees make eight spokes. At
      // turn 0 the line runs from x - 14 to x + 14, inside the wheel's radius of 16. The hub then
      // covers the crossing.
      for (const turn of [0, 0.79, 1.57, 2.36]) {
        svg(
          pen,
          `M${x - Math.cos(turn) * 14} ${24 - Math.sin(turn) * 14}L${x + Math.cos(turn) * 14} ${24 + Math.sin(turn) * 14}`,
        );
        stroke(pen, wood.base, 2.6);
      }
      disc(pen, x, 24, 4);
      body(pen, gold.base, gold.deep, 1);
    }
  },

  // Camel with two humps that faces right, carrying a red blanket. As with the horse, the body is
  // one outline and the details go on top.
  camel(pen) {
    svg(
      pen,
      'M-34 4C-34 -12 -28 -14 -22 -26C-16 -30 -12 -20 -8 -14C-4 -26 2 -32 8 -26C12 -20 12 -12 16 -8C22 -6 26 -14 27 -26C27 -38 34 -40 42 -36C46 -34 44 -28 38 -28C36 -14 34 4 18 12L20 42L12 42L9 16L-16 16L-20 42L-28 42L-26 14C-32 14 -34 10 -34 4Z',
    );
    body(pen, down(pen, -40, 42, ['#f3d19a', '#d19c58', '#9b6a34']), '#5d3a1c', 2);
    svg(pen, 'M-18 -16C-8 -8 0 -8 10 -14L14 8L-18 8Z');
    body(pen, lacquer.bright, lacquer.deep, 1.6);
    svg(pen, 'M-18 0L14 0');
    stroke(pen, gold.light, 2.4);
    // The tassels start at y 8, the lower edge of the blanket, and hang 6 units below it.
    for (const x of [-14, -6, 2, 10]) {
      svg(pen, `M${x} 8L${x} 14`);
      stroke(pen, gold.base, 2);
    }
    disc(pen, 37, -33, 1.8);
    fill(pen, '#2b160c');
  },

  // Sailing boat above two waves. Hull, mast and sails follow in that order, so the mast stands in
  // front of the hull.
  boat(pen) {
    // Both waves have the same shape at different heights, and the upper one is darker.
    for (const y of [34, 40]) {
      svg(
        pen,
        `M-42 ${y}C-30 ${y - 7} -22 ${y + 5} -10 ${y}C0 ${y - 6} 10 ${y + 5} 20 ${y}C30 ${y - 5} 36 ${y + 3} 42 ${y}`,
      );
      stroke(pen, y === 34 ? '#5fa6bf' : '#9fd0dd', 4);
    }
    svg(pen, 'M-42 14C-30 32 30 32 44 8C20 18 -20 20 -42 14Z');
    body(pen, down(pen, 8, 32, [wood.light, wood.base, wood.deep]), wood.deep, 2);
    box(pen, -2, -42, 4, 60, 1);
    body(pen, wood.base, wood.deep, 1.2);
    svg(pen, 'M4 -40C30 -36 36 -8 30 10L4 12Z');
    body(pen, down(pen, -40, 12, ['#fff9e8', '#f0d7a4']), '#9b6a34', 2);
    svg(pen, 'M5 -26L27 -24M5 -12L32 -12M5 0L32 -1');
    stroke(pen, '#b98a4a', 2);
    svg(pen, 'M-4 -34C-24 -24 -28 -6 -26 10L-4 12Z');
    body(pen, down(pen, -34, 12, [lacquer.light, lacquer.bright]), lacquer.deep, 2);
  },

  /** Three lanterns on a string. */
  lanterns(pen) {
    svg(pen, 'M-44 -36C-20 -26 20 -26 44 -36');
    stroke(pen, wood.deep, 2.4);
    // The middle lantern is the largest and comes last, so it hangs in front of its neighbours.
    // The y values follow the sag of the string.
    for (const [x, y, size] of [
      [-27, -32, 26],
      [27, -32, 26],
      [0, -29, 34],
    ])
      lantern(pen, x, y, size, false);
  },

  /** Map with mountains, and a route that ends at a red cross. */
  map(pen) {
    aside(pen, () => {
      pen.rotate(-0.08);
      svg(pen, 'M-42 -26L-15 -34L13 -26L42 -34L42 28L13 36L-15 28L-42 36Z');
      body(pen, across(pen, -42, 42, ['#fff6dc', '#ecd4a1', '#fff6dc', '#ecd4a1']), '#8f6a40', 2);
      // The folds join the corners of the outline at x -15 and 13, where the edge of the sheet
      // changes direction. Move the corners and the folds together.
      svg(pen, 'M-15 -34L-15 28M13 -26L13 36');
      stroke(pen, '#b3915e', 1.6);
      svg(pen, 'M-36 -6L-28 -20L-20 -6ZM-26 -6L-19 -16L-12 -6Z');
      body(pen, jade.base, jade.deep, 1.2);
      svg(pen, 'M-32 22C-14 4 0 26 14 6C20 -4 24 -8 28 -14');
      pen.setLineDash([6, 5]);
      stroke(pen, lacquer.bright, 3.4);
      // The dash pattern stays on the pen until it is changed. Without this reset the red cross
      // would be dashed too.
      pen.setLineDash([]);
      svg(pen, 'M22 -22L34 -10M34 -22L22 -10');
      stroke(pen, lacquer.base, 4.4);
    });
  },

  /** Factory with a smoking chimney. */
  factory(pen) {
    for (const [x, y, size] of [
      [-20, -34, 16],
      [-6, -42, 20],
    ])
      cloud(pen, x, y + 6, size * 1.5, '#f5efe6', '#b9aa98');
    svg(pen, 'M-30 -6L-27 -32L-17 -32L-14 -6Z');
    body(pen, down(pen, -32, 0, ['#d98a5c', '#9b4a2c']), '#5a2312');
    wall(pen, -36, -2, 72, 42);
    // The three teeth of the roof are 24 units wide and 26 apart, so they cover -38 to 38 with
    // small gaps. Each rises to the right and drops straight down.
    for (const x of [-18, 8, 34]) {
      svg(pen, `M${x - 20} 0L${x - 20} -6L${x + 4} -18L${x + 4} 0Z`);
      body(pen, tiles.base, tiles.deep, 1.6);
    }
    for (const x of [-28, 12]) {
      box(pen, x, 12, 15, 12, 1);
      body(pen, '#ffd98a', '#7a2f1a', 1.6);
    }
    box(pen, -8, 16, 14, 24, [7, 7, 0, 0]);
    // The gradient is centred low in the doorway, at y 34, so the light seems to come from a fire
    // near the floor.
    body(pen, round(pen, 0, 34, 20, ['#fff3a8', '#ff9d3c', '#b33a1c']), lacquer.deep, 1.6);
  },

  // Arched bridge over water with a full moon. The moon is drawn first and so stays behind the
  // railing.
  bridge(pen) {
    disc(pen, 14, -24, 13);
    body(pen, '#fff3c4', '#e0bc6c', 1.4);
    svg(pen, 'M-44 26C-26 -14 26 -14 44 26L30 26C20 4 -20 4 -30 26Z');
    body(pen, down(pen, -10, 26, ['#f7ead2', '#c9ad84']), '#6b5137', 2);
    svg(pen, 'M-40 8C-24 -22 24 -22 40 8');
    stroke(pen, lacquer.bright, 4);
    for (const x of [-26, -9, 9, 26]) {
      // The posts follow the arch through x squared. At x 9 a post runs from about y -14.5 to
      // -0.4, and at x 26 from about -3.8 to 11.5. Each thus reaches from the railing down to the
      // deck.
      svg(pen, `M${x} ${-16 + x * x * 0.018}L${x} ${-2 + x * x * 0.02}`);
      stroke(pen, lacquer.base, 3);
    }
    svg(pen, 'M-42 32C-20 26 20 38 42 32M-34 40C-14 34 14 44 34 40');
    stroke(pen, '#6fb1c6', 3.4);
  },

  // Cloth bundle with a knot on top and a coin on its front. All of the cloth takes the given dye.
  parcel(pen, dye) {
    svg(pen, 'M-36 -6C-50 50 50 50 36 -6C24 -14 -24 -14 -36 -6Z');
    body(pen, lit(pen, dye, 44));
    // The two ears of the knot are written as mirror images in one path. The small disc that
    // follows covers the place where they come together.
    svg(pen, 'M-8 -8C-30 -30 -42 -34 -34 -18C-28 -10 -16 -8 -4 -4ZM8 -8C30 -30 42 -34 34 -18C28 -10 16 -8 4 -4Z');
    body(pen, down(pen, -34, -4, [dye.light, dye.base]), dye.deep, 1.8);
    disc(pen, 0, -7, 9, 7);
    body(pen, dye.base, dye.deep, 1.8);
    svg(pen, 'M-6 0C-14 10 -16 20 -14 26M6 0C14 10 16 20 14 26');
    stroke(pen, faded(dye.deep, 0.7), 2);
    coin(pen, 0, 18, 10);
  },
} satisfies Record<string, Thing>;

/**
 * Golden gradient for the frame of `plaque`, fitted to its box from y -30 to 22. It can stand
 * below `things` because it is looked up only when `plaque` runs, after the module has loaded. A
 * drawing made while the module loads could not use it.
 */
const goldDown3 = (pen: Pen) => down(pen, -30, 22, [gold.pale, gold.base, gold.dark]);

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  booth: /摊|集市/,
  court: /宅|庄园|家园/,
  pagoda: /塔/,
  flag: /旗/,
  poster: /海报|告示|招贤/,
  plaque: /匾/,
  horse: /马/,
  camel: /骆驼|商队/,
  boat: /船|舟/,
  map: /地图|舆图|藏宝图/,
  parcel: /包裹|行李/,
};
