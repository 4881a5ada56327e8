/** Draws things for games, festivals and the theatre, and prizes for winners. */
import { blossom, tassel } from '../../brush/ornaments';
import { gold, ink, jade, lacquer } from '../../brush/palette';
import {
  across,
  around,
  aside,
  bothSides,
  box,
  disc,
  down,
  faded,
  fill,
  type Pen,
  round,
  stroke,
  svg,
} from '../../brush/pen';
import { body, coin, goldDye, letters, lit, shine, silverDye, star, type Thing, wood } from '../thingParts';

/** Draws a die in perspective. `pips` are the numbers of dots on its top, left and right side. */
function die(pen: Pen, x: number, y: number, size: number, pips: readonly [number, number, number], turn = 0) {
  // The paths are laid out for a size of 30, where the die is 60 high and 52 wide; a size of 28
  // makes it 56 high. Position, turn and scale apply within `aside`, so the caller's coordinates
  // stay as they were.
  aside(pen, () => {
    pen.translate(x, y);
    pen.rotate(turn);
    pen.scale(size / 30, size / 30);
    pen.lineJoin = 'round';
    // The rows must follow the order of `pips`: top, left, right. Their index `side` picks both
    // the number of dots and the matching transform below.
    for (const [side, [path, paint]] of [
      ['M0 -30L26 -15L0 0L-26 -15Z', '#ffffff'],
      ['M-26 -15L0 0L0 30L-26 15Z', '#f3e6d2'],
      ['M26 -15L0 0L0 30L26 15Z', '#dcc8ac'],
    ].entries()) {
      svg(pen, path);
      body(pen, paint, '#6b4a38', 2);
      aside(pen, () => {
        // Tilts the dots so that they lie on this side of the die.
        if (side === 0) pen.transform(0.87, 0.5, -0.87, 0.5, 0, -15);
        // Slants the axes along the left side and moves the origin to its centre (-13, 7.5), the
        // mean of its four corners. A dot at (8, 8) ends up near (-6, 19.5).
        if (side === 1) pen.transform(0.87, 0.5, 0, 1, -13, 7.5);
        if (side === 2) pen.transform(0.87, -0.5, 0, 1, 13, 7.5);
        // A number outside 1 to 6 has no entry in `spots`, and looping over undefined would throw.
        // The type of `pips` does not rule this out.
        for (const [px, py] of spots[pips[side]]) {
          disc(pen, px * 8, py * 8, pips[side] === 1 ? 6 : 3.6);
          fill(pen, pips[side] === 1 || pips[side] === 4 ? lacquer.bright : ink.base);
        }
      });
    }
  });
}

/**
 * Positions of the dots for the numbers 1 to 6, from -1 to 1 on both axes with the side's centre
 * at 0. `die` multiplies them by 8, so a 6 becomes two columns at x = -8 and x = 8.
 */
const spots: Readonly<Record<number, readonly (readonly [number, number])[]>> = {
  1: [[0, 0]],
  2: [
    [-1, -1],
    [1, 1],
  ],
  3: [
    [-1, -1],
    [0, 0],
    [1, 1],
  ],
  4: [
    [-1, -1],
    [1, 1],
    [-1, 1],
    [1, -1],
  ],
  5: [
    [-1, -1],
    [1, 1],
    [-1, 1],
    [1, -1],
    [0, 0],
  ],
  6: [
    [-1, -1],
    [1, 1],
    [-1, 1],
    [1, -1],
    [-1, 0],
    [1, 0],
  ],
};

/**
 * Paints a blank card and then runs `draw` in the card's own coordinates, so the decoration tilts
 * with it. The card reaches from (-19, -34) to (19, 26), so its centre lies at (0, -4), which is
 * where the callers put their main figure.
 */
function playingCard(pen: Pen, x: number, turn: number, draw: () => void) {
  aside(pen, () => {
    pen.translate(x, 6);
    pen.rotate(turn);
    box(pen, -19, -34, 38, 60, 5);
    body(pen, down(pen, -34, 26, ['#fffdf4', '#f4e2bf']), '#6b3a22', 2);
    draw();
  });
}

export const things = {
  dice(pen) {
    die(pen, -13, -6, 28, [5, 1, 3], -0.12);
    die(pen, 17, 16, 24, [4, 6, 2], 0.16);
  },

  cards(pen, dye) {
    playingCard(pen, -17, -0.3, () => {
      box(pen, -14, -29, 28, 50, 3);
      fill(pen, dye.base);
      blossom(pen, 0, -4, 12, dye.light);
    });
    playingCard(pen, 17, 0.3, () => {
      box(pen, -14, -29, 28, 50, 3);
      fill(pen, dye.deep);
      blossom(pen, 0, -4, 12, dye.light);
    });
    playingCard(pen, 0, 0, () => {
      star(pen, 0, -4, 15, goldDye);
      for (const [px, py] of [
        [-13, -28],
        [13, 20],
      ]) {
        disc(pen, px, py, 3);
        fill(pen, lacquer.bright);
      }
    });
  },

  /** Prize wheel with a pointer. */
  wheel(pen) {
    svg(pen, 'M-16 30L-26 44L26 44L16 30Z');
    body(pen, wood.base, wood.deep);
    disc(pen, 0, -3, 40);
    body(pen, goldDown(pen), gold.deep, 2);
    // One colour per slice, so the list needs as many entries as the 8 passed to `around`. Cream
    // on the odd places keeps two coloured slices from touching, also where the last slice meets
    // the first.
    const slices = [lacquer.bright, '#fff0cf', jade.base, '#fff0cf', '#e0a23a', '#fff0cf', '#6f9fcb', '#fff0cf'];
    around(pen, 0, -3, 8, (index) => {
      pen.beginPath();
      pen.moveTo(0, 0);
      // Covers an eighth of the circle centred on the upward direction, from -112.5 to -67.5
      // degrees. The radius of 34 leaves a gold rim of 6 around the slices.
      pen.arc(0, 0, 34, -Math.PI / 2 - Math.PI / 8, -Math.PI / 2 + Math.PI / 8);
      pen.closePath();
      body(pen, slices[index], '#8f5a2a', 1.2);
    });
    disc(pen, 0, -3, 9);
    body(pen, lit(pen, goldDye, 10), gold.deep, 1.6);
    svg(pen, 'M-8 -50L8 -50L0 -32Z');
    body(pen, lacquer.bright, lacquer.deep, 1.8);
  },

  /** Fortune sticks in a cylinder, which is shaken until one stick falls out. */
  lots(pen) {
    for (const [x, turn] of [
      [-14, -0.22],
      [-5, -0.08],
      [5, 0.1],
      [14, 0.26],
    ])
      aside(pen, () => {
        pen.translate(x, 0);
        pen.rotate(turn);
        box(pen, -4.5, -44, 9, 50, 3);
        body(pen, '#f6dfa8', '#8a5a30', 1.4);
        box(pen, -4.5, -44, 9, 12, 3);
        fill(pen, lacquer.bright);
      });
    // The cylinder is painted after the sticks and hides their lower ends, which reach to about 6,
    // well below its upper edge at -8.
    svg(pen, 'M-25 -8L25 -8L21 42L-21 42Z');
    body(pen, across(pen, -25, 25, [lacquer.light, lacquer.bright, lacquer.dark]), lacquer.deep, 2);
    for (const y of [-2, 36]) {
      svg(pen, `M-24 ${y}L24 ${y}`);
      stroke(pen, gold.light, 3);
    }
    disc(pen, 0, 17, 13);
    body(pen, gold.light, gold.deep, 1.6);
    letters(pen, '签', 0, 18, 17, lacquer.base);
  },

  /** Plastic ball from a toy vending machine, with a surprise inside. */
  capsule(pen, dye) {
    disc(pen, 0, 0, 38);
    body(pen, round(pen, -12, -14, 62, ['#ffffff', '#fdf4e4', '#e9d4b4']), '#6b3a22', 2);
    // `clip` stays in force until the drawing state is restored, so it is confined to this
    // `aside`. It cuts the coloured box down to the lower half of a disc; the radius of 37 leaves
    // the ball's outline uncovered.
    aside(pen, () => {
      disc(pen, 0, 0, 37);
      pen.clip();
      box(pen, -40, 0, 80, 40);
      fill(pen, down(pen, 0, 38, [dye.light, dye.base, dye.deep]));
    });
    svg(pen, 'M-38 0L38 0');
    stroke(pen, '#6b3a22', 3);
    star(pen, 0, 0, 13, goldDye);
    disc(pen, -15, -20, 9, 5, -0.7);
    fill(pen, '#ffffffcc');
  },

  puzzle(pen, dye) {
    // The outline has knobs at the top and right and notches at the bottom and left, so copies 36
    // apart fit together, as the first three do: -19 to 17 across and -14 to 22 down. The
    // outline's colour comes from the `dye` of the enclosing method.
    const piece = (x: number, y: number, color: string) => {
      aside(pen, () => {
        pen.translate(x, y);
        svg(
          pen,
          'M-18 -18L-6 -18C-10 -30 10 -30 6 -18L18 -18L18 -6C30 -10 30 10 18 6L18 18L6 18C10 8 -10 8 -6 18L-18 18L-18 6C-8 10 -8 -10 -18 -6Z',
        );
        body(pen, color, dye.deep, 2);
      });
    };
    piece(-19, -14, dye.light);
    piece(-19, 22, goldDye.base);
    piece(17, 22, dye.base);
    // The rotation turns about the picture's origin before `piece` moves, so it shifts the loose
    // piece as well as tilting it: (18, -26) ends up near (23.9, -20.7).
    aside(pen, () => {
      pen.rotate(0.25);
      piece(18, -26, lacquer.light);
    });
  },

  kite(pen, dye) {
    svg(pen, 'M0 18C-12 28 10 34 -4 46');
    stroke(pen, '#8a5a30', 2);
    svg(
      pen,
      'M0 -36C10 -34 16 -26 42 -30C38 -6 24 4 8 6L14 26L0 16L-14 26L-8 6C-24 4 -38 -6 -42 -30C-16 -26 -10 -34 0 -36Z',
    );
    body(pen, down(pen, -36, 26, [dye.light, dye.base, dye.deep]), dye.deep, 2);
    bothSides(pen, 0, () => {
      disc(pen, 22, -16, 7);
      fill(pen, gold.light);
      disc(pen, 22, -16, 3);
      fill(pen, lacquer.bright);
    });
    svg(pen, 'M0 -32L0 12');
    stroke(pen, faded('#ffffff', 0.7), 2.4);
    disc(pen, -4, -26, 2);
    fill(pen, ink.deep);
    disc(pen, 4, -26, 2);
    fill(pen, ink.deep);
  },

  /** Painted mask of a theatre actor. */
  mask(pen) {
    svg(pen, 'M-32 -26C-34 -44 34 -44 32 -26C36 4 26 30 0 42C-26 30 -36 4 -32 -26Z');
    body(pen, round(pen, -6, -16, 66, ['#ffffff', '#fff4e6', '#ecd2b4']), '#6b2a1c', 2.2);
    svg(pen, 'M-6 -39L6 -39L4 -14L0 -6L-4 -14Z');
    fill(pen, lacquer.bright);
    // The callback draws the right half of the face with positive x, and `bothSides` repeats it
    // mirrored at x = 0. Patch, eye and pupil have to follow in this order because they lie on top
    // of each other.
    bothSides(pen, 0, () => {
      svg(pen, 'M5 -8C10 -26 28 -28 31 -20C34 -4 22 10 10 6Z');
      fill(pen, lacquer.bright);
      svg(pen, 'M8 -5C14 -14 24 -14 28 -9C22 -2 14 -1 8 -5Z');
      body(pen, '#fffdf5', ink.deep, 2.4);
      disc(pen, 18, -7, 3.4);
      fill(pen, ink.deep);
      svg(pen, 'M8 -18C16 -30 28 -28 32 -32');
      stroke(pen, ink.deep, 5);
      svg(pen, 'M12 18C20 16 24 10 25 4');
      stroke(pen, '#3f6187', 4);
    });
    svg(pen, 'M-10 22C-4 19 4 19 10 22C6 30 -6 30 -10 22Z');
    body(pen, lacquer.bright, lacquer.deep, 1.6);
  },

  /** Theatre stage with an open curtain. */
  stage(pen) {
    box(pen, -40, -36, 80, 68, 4);
    body(pen, round(pen, 0, 0, 56, ['#fff3c0', '#f2b45c', '#8d4413']), wood.deep, 2);
    box(pen, -44, 26, 88, 14, 3);
    body(pen, down(pen, 26, 40, [wood.light, wood.deep]), wood.deep);
    star(pen, 0, 2, 17, goldDye);
    bothSides(pen, 0, () => {
      svg(pen, 'M42 -38L8 -38C14 -16 24 2 34 8C28 16 32 24 34 27L42 27Z');
      body(pen, across(pen, 8, 42, [lacquer.light, lacquer.bright, lacquer.dark]), lacquer.deep, 2);
      svg(pen, 'M18 -36C22 -18 28 -4 36 4M30 -36C32 -20 36 -8 40 0');
      stroke(pen, lacquer.deep, 1.8);
      disc(pen, 33, 8, 4);
      body(pen, gold.light, gold.deep, 1.2);
    });
    svg(pen, 'M-44 -42L44 -42L44 -32C32 -22 22 -24 14 -31C6 -22 -6 -22 -14 -31C-22 -24 -32 -22 -44 -32Z');
    body(pen, lacquer.bright, gold.base, 2);
  },

  drum(pen) {
    svg(pen, 'M-34 -14C-42 4 -42 18 -30 30L30 30C42 18 42 4 34 -14Z');
    body(pen, across(pen, -38, 38, [lacquer.light, lacquer.bright, lacquer.dark]), lacquer.deep, 2);
    disc(pen, 0, -14, 35, 13);
    body(pen, '#fff1d3', '#7a4a22', 2.4);
    for (const x of [-30, -18, -6, 6, 18, 30]) {
      // The nails follow the curve of the skin's front edge, with y = 7 - 0.006x²: 1.6 at x = ±30,
      // about 5.1 at ±18 and 6.8 at ±6.
      disc(pen, x, 2 - x * x * 0.006 + 5, 2.6);
      fill(pen, gold.light);
    }
    bothSides(pen, 0, () => {
      svg(pen, 'M8 -18L36 -44');
      stroke(pen, wood.deep, 7);
      // `stroke` leaves the path in place, so a second, thinner stroke on it turns the first into
      // an outline: 7 minus 4 leaves 1.5 on both sides.
      stroke(pen, wood.light, 4);
      disc(pen, 7, -17, 6);
      body(pen, lacquer.light, lacquer.deep, 1.6);
    });
  },

  gong(pen) {
    svg(pen, 'M-36 42L-32 -40L32 -40L36 42');
    stroke(pen, wood.deep, 8);
    stroke(pen, wood.base, 5);
    svg(pen, 'M-12 -38L-12 -24M12 -38L12 -24');
    stroke(pen, lacquer.bright, 3);
    disc(pen, 0, 2, 29);
    body(pen, lit(pen, goldDye, 32), gold.deep, 2.4);
    disc(pen, 0, 2, 21);
    stroke(pen, faded(gold.deep, 0.6), 2);
    disc(pen, 0, 2, 9);
    body(pen, gold.light, gold.deep, 1.6);
  },

  /** Megaphone. */
  horn(pen, dye) {
    aside(pen, () => {
      pen.rotate(-0.3);
      box(pen, -40, -7, 18, 14, 5);
      body(pen, gold.base, gold.deep);
      svg(pen, 'M-24 -9L22 -32L22 32L-24 9Z');
      body(pen, down(pen, -32, 32, [dye.light, dye.base, dye.deep]), dye.deep, 2);
      disc(pen, 22, 0, 9, 33);
      body(pen, down(pen, -32, 32, [gold.pale, gold.base, gold.dark]), gold.deep, 2);
      disc(pen, 23, 0, 5, 24);
      fill(pen, dye.deep);
      svg(pen, 'M-14 9L-8 30L2 28L0 16');
      body(pen, dye.base, dye.deep);
    });
    svg(pen, 'M34 -28L42 -36M40 -12L50 -14');
    stroke(pen, gold.base, 4);
  },

  trophy(pen) {
    // The handles end at x = 22 and x = 18, inside the cup's wall, and the cup painted afterwards
    // covers those ends.
    bothSides(pen, 0, () => {
      svg(pen, 'M22 -30C46 -36 44 -2 18 -2');
      stroke(pen, gold.deep, 8);
      stroke(pen, gold.light, 4.6);
    });
    svg(pen, 'M-26 -38L26 -38C28 -8 18 10 6 14L6 26L-6 26L-6 14C-18 10 -28 -8 -26 -38Z');
    body(pen, lit(pen, goldDye, 44), gold.deep, 2);
    disc(pen, 0, -38, 26, 6);
    body(pen, gold.light, gold.deep, 1.8);
    star(pen, 0, -14, 13, { deep: lacquer.dark, base: lacquer.bright, light: lacquer.light });
    box(pen, -20, 26, 40, 14, 3);
    body(pen, down(pen, 26, 40, [wood.light, wood.deep]), wood.deep);
    shine(pen, -22, -28, 9);
  },

  medal(pen, dye) {
    bothSides(pen, 0, () => {
      svg(pen, 'M-2 2L-26 -44L-8 -44L8 -8Z');
      body(pen, down(pen, -44, 2, [dye.light, dye.base]), dye.deep, 1.8);
    });
    // Twelve discs on a circle of radius 24 are about 12.4 apart, slightly less than their width
    // of 12.8, so they form a closed edge. The disc of radius 25 then covers their inner parts.
    around(pen, 0, 14, 12, () => {
      disc(pen, 0, -24, 6.4);
      body(pen, gold.base, gold.deep, 1.2);
    });
    disc(pen, 0, 14, 25);
    body(pen, lit(pen, goldDye, 26), gold.deep, 2);
    disc(pen, 0, 14, 18);
    stroke(pen, faded(gold.deep, 0.7), 1.8);
    star(pen, 0, 14, 14, goldDye);
  },

  /** Podium for the best three, with a crown on the highest step. */
  podium(pen) {
    // The first place comes last because its block, from -15 to 15, overlaps the neighbours' inner
    // edges at -13 and 13. `top` is the upper edge, so a smaller value means a higher step: 40 -
    // (-8) = 48 against 34 and 26.
    for (const [x, top, number, dye] of [
      [-28, 6, '二', silverDye],
      [28, 14, '三', { deep: '#7c4220', base: '#d08a55', light: '#ffdcb8' }],
      [0, -8, '一', goldDye],
    ] as const) {
      box(pen, x - 15, top, 30, 40 - top, 2);
      body(pen, down(pen, top, 40, [dye.light, dye.base, dye.deep]), '#5a3a22', 1.8);
      letters(pen, number, x, top + 14, 19, '#5a2a12');
    }
    svg(pen, 'M-14 -14C-16 -30 -13 -34 -12 -36L-5 -27L0 -42L5 -27L12 -36C13 -34 16 -30 14 -14Z');
    body(pen, lit(pen, goldDye, 20), gold.deep, 1.6);
    disc(pen, 0, -20, 3.4);
    fill(pen, lacquer.bright);
  },

  target(pen) {
    svg(pen, 'M-18 20L-28 44M18 20L28 44');
    stroke(pen, wood.deep, 6);
    // Largest first, since the discs are filled completely and a smaller one painted earlier would
    // vanish.
    for (const [radius, color] of [
      [36, '#fff6df'],
      [28, lacquer.bright],
      [19, '#fff6df'],
      [10, lacquer.bright],
    ] as const) {
      disc(pen, -2, -2, radius);
      body(pen, color, '#6b2a1c', 1.6);
    }
    svg(pen, 'M-2 -2L34 -34');
    stroke(pen, wood.deep, 5);
    stroke(pen, wood.light, 2.6);
    svg(pen, 'M28 -38L30 -30L40 -28L46 -38L38 -40L36 -48Z');
    body(pen, jade.base, jade.deep, 1.6);
  },

  fireworks(pen) {
    for (const [x, y, size, color, light] of [
      [-14, -12, 28, lacquer.bright, '#ffc9a0'],
      [20, 10, 22, '#e0a23a', '#fff0b0'],
      [14, -28, 14, '#7a5fb0', '#dccbf6'],
    ] as const)
      around(pen, x, y, 10, () => {
        // Lengths are fractions of `size`, measured upwards from the burst's centre: for 28 the
        // ray runs from 7 to 21 and the dot sits at about 25.8 with a radius of 3.1.
        svg(pen, `M0 ${-size * 0.25}L0 ${-size * 0.75}`);
        stroke(pen, color, size * 0.12);
        disc(pen, 0, -size * 0.92, size * 0.11);
        body(pen, light, color, 1);
      });
    svg(pen, 'M-14 16C-16 28 -12 36 -16 44M20 32C20 38 22 42 20 46');
    stroke(pen, gold.dark, 2.4);
  },

  /** Red paper square with the Chinese character for luck. */
  fortune(pen) {
    aside(pen, () => {
      pen.rotate(Math.PI / 4);
      box(pen, -30, -30, 60, 60, 3);
      body(pen, round(pen, -10, -10, 60, ['#f0694a', lacquer.bright, lacquer.base]), gold.deep, 4);
      box(pen, -26, -26, 52, 52, 2);
      stroke(pen, gold.light, 2);
    });
    // Drawn outside the rotation so that the character stands upright on the tilted square.
    letters(pen, '福', 0, 1, 44, gold.pale);
  },

  /** Three cards with Chinese characters, for the word collection, an activity where players collect such cards. */
  wordCards(pen) {
    for (const [x, y, turn, word] of [
      [-22, 6, -0.25, '吉'],
      [22, 6, 0.25, '如'],
      [0, -4, 0, '意'],
    ] as const)
      aside(pen, () => {
        pen.translate(x, y);
        pen.rotate(turn);
        box(pen, -18, -26, 36, 52, 4);
        body(pen, down(pen, -26, 26, [lacquer.light, lacquer.bright, lacquer.base]), gold.deep, 2.4);
        box(pen, -14, -22, 28, 44, 3);
        stroke(pen, gold.light, 1.4);
        letters(pen, word, 0, 0, 26, gold.pale);
      });
  },

  /** Scratch card, with a coin to scratch it. */
  scratchCard(pen) {
    aside(pen, () => {
      pen.rotate(-0.12);
      box(pen, -40, -27, 80, 54, 5);
      body(pen, down(pen, -27, 27, ['#f3c55c', '#e08b2c']), '#8a4512', 2);
      box(pen, -32, -10, 64, 28, 3);
      body(pen, '#fff8e4', '#8a4512', 1.4);
      letters(pen, '中', -16, 4, 22, lacquer.bright);
      // The grey layer starts at a ragged edge between x = -2 and x = 8, so the character around x
      // = -16 stays visible as the part already scratched.
      svg(pen, 'M-2 -10L32 -10L32 18L4 18L8 10L0 4L8 -2Z');
      fill(pen, '#b9bcc4');
      letters(pen, '刮刮乐', 0, -18, 12, lacquer.deep);
    });
    coin(pen, 26, 22, 15);
  },

  ribbonCut(pen) {
    svg(pen, 'M-44 -4C-20 8 20 8 44 -4L44 8C20 20 -20 20 -44 8Z');
    body(pen, lacquer.bright, lacquer.deep);
    blossom(pen, 0, 8, 30, lacquer.light, gold.light, 8);
    blossom(pen, 0, 8, 18, lacquer.bright, gold.light, 6);
    tassel(pen, -8, 22, 24, lacquer.bright);
    tassel(pen, 8, 22, 24, lacquer.bright);
  },
} satisfies Record<string, Thing>;

/**
 * Declared after `things`, which works because `wheel` reads it when it is called, not while the
 * module loads; drawing a wheel before this line has run would throw. The range from -44 to 38
 * spans the wheel's disc, which reaches from -43 to 37.
 */
const goldDown = (pen: Pen) => down(pen, -44, 38, [gold.pale, gold.base, gold.dark]);

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  dice: /骰/,
  cards: /翻牌|纸牌/,
  wheel: /转盘|轮盘/,
  lots: /签筒|灵签/,
  capsule: /扭蛋/,
  puzzle: /拼图/,
  kite: /风筝|纸鸢/,
  mask: /面具|脸谱/,
  drum: /鼓|热闹/,
  gong: /锣/,
  horn: /喇叭|唢呐|芳名/,
  trophy: /奖杯/,
  medal: /奖牌|勋章|徽章|成就/,
  fireworks: /焰火|庆典积分/,
  scratchCard: /刮刮/,
};
