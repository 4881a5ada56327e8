/** Things one can own, each drawn about a middle at 0, 0 and 44 points far. */
import { blossom, cloud, curl, leaf, peony, ruyi, tassel } from '../brush/ornaments';
import { type Dye, gold, ink, jade, lacquer, paper, peach, silver } from '../brush/palette';
import {
  across,
  around,
  aside,
  bothSides,
  box,
  cast,
  curve,
  disc,
  down,
  faded,
  fill,
  lines,
  type Paint,
  type Pen,
  round,
  stroke,
  svg,
} from '../brush/pen';

/**
 * The pen arrives with its origin at the middle of the thing. A drawing whose colours are fixed
 * can leave out `dye`, since TypeScript accepts a function with fewer parameters.
 */
export type Thing = (pen: Pen, dye: Dye) => void;

const rim = '#4a2214';

/** A body with light from the upper left and a thin dark edge. */
function body(pen: Pen, paint: Paint, edge = rim, width = 1.8) {
  // These two settings outlast the call, so open lines stroked later in the same drawing can
  // inherit the round ends. Only an enclosing save and restore takes them back.
  pen.lineJoin = pen.lineCap = 'round';
  fill(pen, paint);
  stroke(pen, edge, width);
}

/**
 * The bright point is fixed at -14, -18 rather than derived from the shape, so it suits shapes
 * drawn about 0, 0. `radius` is about the size of the shape, and the gradient reaches half as far
 * again: 28 gives 42.
 */
const lit = (pen: Pen, { light, base, deep }: Dye, radius = 48): Paint =>
  round(pen, -14, -18, radius * 1.5, [light, base, deep]);

const goldDye: Dye = { deep: '#a8661c', base: '#f0bd4e', light: '#fff3c4' };
const wood: Dye = { deep: '#4d2a19', base: '#8a5330', light: '#c78f5c' };
const silverDye: Dye = { deep: '#7f8087', base: '#c9cbd0', light: '#ffffff' };

/**
 * The ray is a narrow spike with slightly hollow sides, pointing up from the origin. `around`
 * repeats it four times about x, y to form the sparkle, so `size` is the distance from the middle
 * to a tip.
 */
function shine(pen: Pen, x: number, y: number, size: number) {
  around(pen, x, y, 4, () => {
    svg(
      pen,
      `M0 ${-size}Q${size * 0.12} ${-size * 0.12} ${size * 0.2} 0L${-size * 0.2} 0Q${-size * 0.12} ${-size * 0.12} 0 ${-size}Z`,
    );
    fill(pen, '#ffffff');
  });
}

function coin(pen: Pen, x: number, y: number, radius: number, dye = goldDye) {
  aside(pen, () => {
    pen.translate(x, y);
    // Lets the coin keep one set of measures for a radius of 30. Edges scale too: a radius of 14
    // makes the outer edge of 2 about 0.9 wide, so small coins stay fine.
    pen.scale(radius / 30, radius / 30);
    disc(pen, 0, 0, 30);
    body(pen, lit(pen, dye, 30), '#7a4312', 2);
    disc(pen, 0, 0, 25);
    stroke(pen, faded(dye.deep, 0.8), 1.6);
    box(pen, -7.5, -7.5, 15, 15, 1);
    // The square hole is painted dark, not cut out, so whatever lies behind the coin does not show
    // through it. The wide dark stroke goes first and the narrow light one on top, which leaves a
    // raised frame.
    fill(pen, '#5d2f12');
    stroke(pen, dye.deep, 3);
    stroke(pen, dye.light, 1.2);
    for (const [dx, dy] of [
      [0, -16],
      [16, 0],
      [0, 16],
      [-16, 0],
    ]) {
      box(pen, dx - 4, dy - 3.4, 8, 6.8, 1.6);
      stroke(pen, faded(dye.deep, 0.9), 1.8);
    }
  });
}

/**
 * `size` is half the width, because the outline runs from -40 to 40 before scaling. The
 * boat-shaped body comes first, then the hollow of its opening, then the dome that rises from it,
 * each covering part of the one before.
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
 * Builds the stone from one outline, white facets and cut lines, in that order. The three shades
 * come from the caller, so gems of different colours share the same cut.
 */
function gem(pen: Pen, { deep, base, light }: Dye) {
  svg(pen, 'M-24 -28L24 -28L42 -8L0 40L-42 -8Z');
  body(pen, down(pen, -28, 40, [light, base, deep]), deep, 2.4);
  // The facets differ only in how much white they add. The upper left one gets 0.7 and the lower
  // middle 0.25, while those on the right get none, so the light seems to come from the left.
  for (const [path, alpha] of [
    ['M-24 -28L-14 -8L-42 -8Z', 0.35],
    ['M-24 -28L0 -28L-14 -8Z', 0.7],
    ['M0 -28L14 -8L-14 -8Z', 0.45],
    ['M-14 -8L14 -8L0 40Z', 0.25],
  ] as const) {
    svg(pen, path);
    fill(pen, faded('#ffffff', alpha));
  }
  // The cut lines come after the facets so that the white does not dull them. Their corners repeat
  // those of the outline and facets, so a change to one shape has to be made in all three.
  svg(pen, 'M-42 -8L42 -8M-24 -28L-14 -8L0 -28L14 -8L24 -28M-14 -8L0 40L14 -8');
  stroke(pen, faded(deep, 0.55), 1.2);
  shine(pen, 22, -20, 13);
}

function paperSheet(pen: Pen, x: number, y: number, width: number, height: number) {
  box(pen, x, y, width, height, 2);
  body(pen, down(pen, y, y + height, [paper.light, paper.shade]), '#8f6a40', 1.4);
}

/** A roll of cloth seen from its end. */
function bolt(pen: Pen, x: number, y: number, { light, base, deep }: Dye) {
  // The cloth ends at x + 28, and the ellipse at x + 29 is drawn later to hide that straight edge
  // and make it look like the end of a roll. The two smaller ellipses then suggest the layers and
  // the core.
  box(pen, x - 34, y - 10, 62, 20, 5);
  body(pen, down(pen, y - 10, y + 10, [light, base, deep]));
  // Puts flowers at x - 24, x - 6 and x + 12, which leaves room for the round end on the right.
  for (const part of [-18, 0, 18]) {
    blossom(pen, x + part - 6, y, 4.6, faded('#ffffff', 0.55), light);
  }
  disc(pen, x + 29, y, 7, 10);
  body(pen, base);
  disc(pen, x + 29, y, 4, 6.5);
  stroke(pen, light, 1.6);
  disc(pen, x + 29, y, 1.6, 2.6);
  fill(pen, wood.deep);
}

/**
 * Keys are the names that `byWord` refers to, and their order is the order of `names`. Some keys
 * match a helper, such as `coin` or `star`. A method written this way does not bind its own name,
 * so `coin(...)` inside the method `coin` calls the helper and does not recurse.
 */
export const things: Record<string, Thing> = {
  silk(pen, dye) {
    // The rolls are stacked from the bottom up at 24, 3 and -18. Each is 20 high, so about one
    // point stays between them. Only the middle one takes the dye; the other two keep fixed
    // colours for contrast.
    bolt(pen, -2, 24, { deep: lacquer.dark, base: lacquer.bright, light: '#f0a184' });
    bolt(pen, 4, 3, dye);
    bolt(pen, -4, -18, { deep: '#9a7433', base: '#e8c677', light: '#fff1c8' });
  },

  coin(pen) {
    // The lower right coin goes first, so that the larger one overlaps it.
    coin(pen, 12, 14, 25);
    coin(pen, -10, -6, 29);
    shine(pen, -24, -24, 11);
  },

  silver(pen) {
    ingot(pen, 9, 18, 31, silverDye);
    ingot(pen, -7, -8, 35, silverDye);
    shine(pen, -26, -22, 11);
  },

  ingot(pen) {
    ingot(pen, 0, 0, 42);
    shine(pen, 18, -20, 12);
  },

  gem: (pen) => gem(pen, { deep: '#1e6ea8', base: '#52b9e8', light: '#d5f6ff' }),

  ruby: (pen) => gem(pen, { deep: '#96193b', base: '#ea567a', light: '#ffd6df' }),

  jade(pen, dye) {
    // Compares the object itself, not its colours: only the palette's own `jade` is used as it is.
    // Every other dye, even a copy with the same values, gives the fixed green stone.
    const stone = dye === jade ? dye : { deep: '#2e7a62', base: '#7ccfae', light: '#e4fff2' };
    svg(pen, 'M0 -42C-5 -36 -5 -32 0 -27C5 -32 5 -36 0 -42');
    stroke(pen, lacquer.bright, 3);
    disc(pen, 0, 0, 28);
    disc(pen, 0, 0, 9);
    pen.fillStyle = lit(pen, stone, 28) as string;
    pen.beginPath();
    pen.arc(0, 0, 28, 0, Math.PI * 2);
    // The inner circle runs the opposite way to the outer one. Under the canvas's default fill
    // rule the two cancel out inside radius 9, which leaves a real hole in the ring. With both in
    // the same direction the disc would be solid.
    pen.arc(0, 0, 9, 0, Math.PI * 2, true);
    body(pen, lit(pen, stone, 28), '#1f5a48', 2);
    around(pen, 0, 0, 6, () => {
      // The curls sit at 18.5, halfway between the hole at 9 and the outer edge at 28.
      curl(pen, 0, -18.5, 5, 1.1, 0.5);
      stroke(pen, faded(stone.deep, 0.65), 1.6);
    });
    pen.beginPath();
    // A highlight from 198 to 261 degrees. As y grows downwards on a canvas, that is the upper
    // left part of the ring.
    pen.arc(0, 0, 23, Math.PI * 1.1, Math.PI * 1.45);
    stroke(pen, '#ffffffcc', 3);
    tassel(pen, 0, 26, 19, lacquer.bright);
  },

  fame(pen) {
    svg(pen, 'M-31 -38L31 -38L31 10C31 26 14 34 0 43C-14 34 -31 26 -31 10Z');
    body(pen, down(pen, -38, 43, [lacquer.light, lacquer.bright, lacquer.base]), gold.deep, 4);
    svg(pen, 'M-31 -38L31 -38L31 10C31 26 14 34 0 43C-14 34 -31 26 -31 10Z');
    // Runs along the same outline as the edge of 4 below it. At 2.4 wide it leaves about 0.8 of
    // the darker gold visible on each side, so it has to come second.
    stroke(pen, gold.light, 2.4);
    star(pen, 0, -4, 21, goldDye);
  },

  energy(pen) {
    svg(pen, 'M10 -44L-27 8L-5 8L-12 43L28 -12L4 -12Z');
    body(pen, down(pen, -44, 43, ['#fffbd0', '#ffd447', '#ef8d1e']), '#8a3d0d', 2.4);
    svg(pen, 'M5 -30L-16 2L-3 2');
    stroke(pen, '#ffffffbb', 2.4);
  },

  ticket(pen, dye) {
    aside(pen, () => {
      pen.rotate(-0.25);
      pen.beginPath();
      pen.moveTo(-40, -22);
      pen.lineTo(40, -22);
      // Runs anticlockwise from the top through the left to the bottom, so the half circle bites
      // into the ticket as far as x = 33. Clockwise it would bulge outwards. The arc at -40
      // mirrors it, and the canvas joins both to the corners with straight lines.
      pen.arc(40, 0, 7, -Math.PI / 2, Math.PI / 2, true);
      pen.lineTo(40, 22);
      pen.lineTo(-40, 22);
      pen.arc(-40, 0, 7, Math.PI / 2, -Math.PI / 2, true);
      pen.closePath();
      body(pen, down(pen, -22, 22, [dye.light, dye.base]), dye.deep, 2.4);
      box(pen, -29, -15, 58, 30, 3);
      stroke(pen, faded(dye.deep, 0.6), 1.4);
      // The ornament is filled and then stroked on the same path, so nothing may begin another
      // path between the two.
      ruyi(pen, 0, 0, 24);
      fill(pen, gold.light);
      stroke(pen, gold.deep, 1.4);
    });
  },

  power(pen) {
    aside(pen, () => {
      for (const turn of [0.75, -0.75]) {
        // Each sword is saved and restored by itself, so the second turn starts from upright
        // again. Without that, 0.75 and -0.75 would add up to 0 and the blades would not cross.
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

  // Layers go from back to front: box, lid, ribbon, bow, knot. The lid reaches down to -2 while
  // the box starts at -6, so it hides the top edge of the box.
  gift(pen, dye) {
    box(pen, -32, -6, 64, 44, 4);
    body(pen, down(pen, -6, 38, [dye.base, dye.deep]));
    box(pen, -37, -20, 74, 18, 4);
    body(pen, down(pen, -20, -2, [dye.light, dye.base]));
    // Starts at the top of the lid and is 58 high, so one strip covers lid and box down to 38
    // without a seam.
    box(pen, -7, -20, 14, 58, 1);
    body(pen, down(pen, -20, 38, [gold.pale, gold.base]), gold.deep, 1.2);
    bothSides(pen, 0, () => {
      svg(pen, 'M0 -21C-10 -44 -36 -42 -30 -28C-27 -20 -10 -19 0 -21Z');
      body(pen, down(pen, -42, -19, [gold.pale, gold.base]), gold.deep, 1.6);
    });
    // Comes after the loops to cover the point at 0, -21 where they meet.
    disc(pen, 0, -22, 7);
    body(pen, gold.light, gold.deep, 1.6);
  },

  scroll(pen, dye) {
    paperSheet(pen, -27, -27, 54, 56);
    for (const x of [-15, -5, 5, 15]) {
      // Each dashed line stands for a column of writing. The leftmost stops at 8 instead of 18,
      // like a last column that is not full, since such text runs from right to left.
      svg(pen, `M${x} -17L${x} ${x === -15 ? 8 : 18}`);
      pen.setLineDash([5, 2.4]);
      stroke(pen, ink.base, 2.6);
      // The dash pattern stays on the pen until it is cleared. Without this the rollers drawn next
      // would get broken outlines.
      pen.setLineDash([]);
    }
    // The rollers overlap the ends of the sheet, which runs from -27 to 29, so its top and bottom
    // edges are hidden. The knobs at -41 and 33 are 8 wide and touch the roller's ends at -33 and
    // 33.
    for (const y of [-34, 26]) {
      box(pen, -33, y, 66, 11, 5);
      body(pen, down(pen, y, y + 11, [dye.light, dye.base, dye.deep]));
      for (const x of [-41, 33]) {
        box(pen, x, y + 2, 8, 7, 2);
        body(pen, gold.base, gold.deep, 1.2);
      }
    }
  },

  book(pen, dye) {
    aside(pen, () => {
      pen.rotate(-0.12);
      // The same size as the cover but 6 further right and 5 lower. Once the cover is drawn over
      // it, a strip at the right and bottom remains as the pages.
      box(pen, -24, -32, 56, 68, 2);
      body(pen, paper.shade);
      box(pen, -30, -37, 56, 68, 2);
      body(pen, lit(pen, dye, 44));
      box(pen, -14, -31, 16, 40, 1);
      body(pen, paper.light, gold.deep, 1.2);
      pen.fillStyle = ink.base;
      pen.font = '13px fz';
      pen.textAlign = 'center';
      // `fillText` writes across, so each character of the upright title gets its own call, 17
      // points apart.
      pen.fillText('秘', -6, -15);
      pen.fillText('录', -6, 2);
      // Short stitches between the binding line at x = 18 and the cover's right edge at 26. The
      // book is bound on the right.
      for (const y of [-30, -12, 6, 24]) {
        svg(pen, `M18 ${y}L26 ${y}`);
        stroke(pen, paper.light, 2);
      }
      svg(pen, 'M18 -37L18 31');
      stroke(pen, paper.light, 1.6);
    });
  },

  tea(pen, dye) {
    // The steam is drawn before the cup, which then covers anything that reaches down to it.
    for (const x of [-10, 4]) {
      curve(pen, [
        [x, -18],
        [x + 5, -26],
        [x - 2, -34],
        [x + 4, -42],
      ]);
      stroke(pen, '#ffffffbb', 3);
    }
    disc(pen, 0, 33, 38, 8);
    body(pen, lit(pen, dye, 40));
    svg(pen, 'M-31 -10C-30 20 -18 30 0 30C18 30 30 20 31 -10Z');
    body(pen, across(pen, -31, 31, ['#ffffff', '#eef3f0', '#b9c9c4']));
    disc(pen, 0, -10, 31, 8);
    body(pen, '#dfe8e4');
    // The tea is 26 by 5.6 inside a rim of 31 by 8, so a band of china remains visible all round.
    disc(pen, 0, -9, 26, 5.6);
    fill(pen, round(pen, 0, -9, 26, ['#c98a3a', '#8d5420']));
    blossom(pen, 0, 12, 9, dye.base, gold.light);
  },

  wine(pen, dye) {
    svg(pen, 'M-9 -34L9 -34L8 -20C30 -12 34 10 24 34L-24 34C-34 10 -30 -12 -8 -20Z');
    body(pen, lit(pen, { deep: '#5f3a22', base: '#a9703f', light: '#ecc78f' }, 40));
    box(pen, -12, -43, 24, 13, 5);
    body(pen, lacquer.bright);
    svg(pen, 'M-11 -29C-4 -25 4 -25 11 -29');
    stroke(pen, gold.light, 3);
    aside(pen, () => {
      pen.translate(0, 10);
      // Turns the square label by 45 degrees about its own middle. The character is written after
      // `aside` has ended, so it stays upright.
      pen.rotate(Math.PI / 4);
      box(pen, -14, -14, 28, 28, 2);
      body(pen, dye.base === peach.base ? lacquer.bright : lacquer.bright, gold.deep, 1.6);
    });
    pen.fillStyle = gold.pale;
    pen.font = '20px fz';
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.fillText('酒', 0, 11);
  },

  peony(pen, dye) {
    // The leaves go first so that the bloom covers the points they grow from.
    leaf(pen, -6, 16, 42, 2.5, '#4f8552');
    leaf(pen, 6, 16, 42, 0.6, '#3c7046');
    leaf(pen, 0, 20, 30, 1.5, '#5c965c');
    peony(pen, 0, -6, 36, dye);
  },

  blossom(pen, dye) {
    curve(pen, [
      [-40, 36],
      [-16, 14],
      [6, 8],
      [34, -30],
    ]);
    stroke(pen, '#5d3a26', 5);
    // Compares the base colour, so any dye that shares silver's base counts as silver. The large
    // flower then turns peach, while the small flower and the buds still follow the dye.
    blossom(pen, -14, -10, 25, dye.base === silver.base ? peach.base : dye.base);
    blossom(pen, 20, 14, 19, dye.light);
    disc(pen, 31, -26, 6);
    fill(pen, dye.base);
    disc(pen, -30, 24, 5);
    fill(pen, dye.light);
  },

  lotus(pen) {
    disc(pen, 0, 28, 42, 12);
    body(pen, down(pen, 16, 40, ['#84b878', '#3f7a52']), '#2b5a3c');
    // Petals are listed from the outermost pair to the single middle one, which therefore lies on
    // top. They also grow longer towards the middle, from 34 to 48. Reordering the list changes
    // which petals overlap.
    for (const [turn, reach] of [
      [-1.15, 34],
      [1.15, 34],
      [-0.62, 42],
      [0.62, 42],
      [-0.25, 46],
      [0.25, 46],
      [0, 48],
    ]) {
      aside(pen, () => {
        // Moving before turning makes every petal swing about its foot at 0, 22. The upright one,
        // 48 long, ends at y = -26.
        pen.translate(0, 22);
        pen.rotate(turn);
        svg(
          pen,
          `M0 4C-15 ${-reach * 0.35} -10 ${-reach * 0.8} 0 ${-reach}C10 ${-reach * 0.8} 15 ${-reach * 0.35} 0 4Z`,
        );
        body(pen, down(pen, -reach, 0, ['#ee8aa2', '#fbd0d6', '#fff3f0']), '#b4586f', 1.2);
      });
    }
  },

  hairpin(pen, dye) {
    aside(pen, () => {
      pen.rotate(-0.7);
      svg(pen, 'M-2.4 -14L0 45L2.4 -14Z');
      body(pen, across(pen, -3, 3, [gold.pale, gold.base]), gold.deep, 1.2);
      blossom(pen, 0, -22, 20, dye.base);
      for (const [x, length] of [
        [-13, 22],
        [0, 30],
        [13, 22],
      ]) {
        svg(pen, `M${x} -8L${x} ${length - 8}`);
        stroke(pen, gold.base, 1.2);
        // Beads sit 6 apart and stop before the string ends at `length - 8`. A length of 22 gives
        // three, at -3, 3 and 9; a length of 30 gives five, the last at 21. The red drop below
        // then covers the end of the string.
        for (let y = -3; y < length - 8; y += 6) {
          disc(pen, x, y, 2.3);
          body(pen, '#fffaf0', gold.dark, 0.8);
        }
        disc(pen, x, length - 6, 3.4);
        body(pen, lacquer.bright, gold.deep, 0.8);
      }
    });
  },

  fan(pen, dye) {
    aside(pen, () => {
      pen.rotate(0.35);
      // The handle starts at 10, inside the face, which is drawn next and hides its upper end.
      box(pen, -3, 10, 6, 34, 2.5);
      body(pen, wood.base);
      disc(pen, 0, -12, 31, 29);
      body(pen, round(pen, -8, -20, 44, ['#fffdf5', '#f9edd4', '#e8d0a3']), wood.deep, 4.4);
      disc(pen, 0, -12, 31, 29);
      stroke(pen, gold.base, 1.8);
      svg(pen, 'M-22 4C-10 -2 -2 -14 12 -24');
      stroke(pen, '#6d4a34', 2.2);
      blossom(pen, -3, -13, 9, dye.base);
      blossom(pen, 13, -25, 6, dye.base);
      disc(pen, -16, -2, 2.6);
      fill(pen, dye.base);
      tassel(pen, 0, 36, 20, lacquer.bright);
    });
  },

  foldingFan(pen, dye) {
    // Half of the opening angle: the fan spreads 1.15, about 66 degrees, to each side of straight
    // up. The outline and the ribs both use it, so they stay aligned when it changes.
    const turn = 1.15;
    aside(pen, () => {
      pen.translate(0, 26);
      pen.scale(0.82, 0.82);
      pen.beginPath();
      pen.arc(0, 0, 62, -Math.PI / 2 - turn, -Math.PI / 2 + turn);
      // Goes back along the inner edge in the opposite direction, so the path closes into a band
      // from 26 to 62 rather than a full wedge.
      pen.arc(0, 0, 26, -Math.PI / 2 + turn, -Math.PI / 2 - turn, true);
      pen.closePath();
      body(pen, round(pen, 0, 0, 62, ['#fffaf0', '#fffaf0', dye.light, dye.base]), dye.deep, 2);
      // Thirteen ribs divide the spread into twelve steps, and rib 6 points straight up. For ribs
      // 0 and 12 the remainder is 0, which makes them the thick dark guards; the others are thin
      // and half clear.
      for (let rib = 0; rib <= 12; rib++) {
        const angle = -Math.PI / 2 - turn + (rib / 12) * turn * 2;
        pen.beginPath();
        pen.moveTo(0, 6);
        pen.lineTo(Math.cos(angle) * 62, Math.sin(angle) * 62);
        stroke(pen, rib % 12 ? faded(wood.base, 0.5) : wood.deep, rib % 12 ? 1.2 : 4);
      }
      cloud(pen, -4, -36, 32, faded(dye.base, 0.6));
      // The rivet is drawn last, over the point near 0, 6 where the ribs start.
      disc(pen, 0, 5, 4);
      body(pen, gold.base);
    });
  },

  lantern(pen) {
    svg(pen, 'M0 -44L0 -34');
    stroke(pen, gold.deep, 2.6);
    disc(pen, 0, -3, 36, 29);
    body(pen, round(pen, -6, -4, 40, ['#ffe9a8', '#fb9246', '#c93a24']));
    // The narrower ellipses keep the full height of 29, so they meet at top and bottom and look
    // like ribs bent around a globe.
    for (const part of [12, 25]) {
      disc(pen, 0, -3, part, 29);
      stroke(pen, '#8a1d1355', 1.6);
    }
    // The caps cover -36 to -28 and 23 to 31, and so hide the top and bottom of the globe at -32
    // and 26.
    for (const y of [-36, 23]) {
      box(pen, -15, y, 30, 8, 2);
      body(pen, gold.base, gold.deep, 1.4);
    }
    tassel(pen, 0, 30, 16, lacquer.bright);
  },

  seal(pen, dye) {
    svg(pen, 'M-14 -22C-24 -42 24 -42 14 -22C24 -20 22 -8 16 -6L-16 -6C-22 -8 -24 -20 -14 -22Z');
    body(pen, lit(pen, dye, 36));
    box(pen, -25, -8, 50, 36, 4);
    body(pen, down(pen, -8, 28, [dye.light, dye.base, dye.deep]));
    // Overlaps the block by 2 points, so no gap shows between the stone and its red foot.
    box(pen, -25, 26, 50, 11, 2);
    body(pen, lacquer.bright);
    ruyi(pen, 0, 9, 22);
    stroke(pen, faded('#ffffff', 0.75), 2);
  },

  letter(pen) {
    aside(pen, () => {
      pen.rotate(-0.12);
      paperSheet(pen, -38, -25, 76, 52);
      svg(pen, 'M-38 -25L0 8L38 -25');
      stroke(pen, '#8f6a40', 1.8);
      // The wax is centred almost on 0, 8, where the folds of the flap meet, and covers that
      // corner.
      disc(pen, 0, 7, 11);
      body(pen, round(pen, -3, 3, 14, [lacquer.light, lacquer.base]), lacquer.deep, 1.4);
      ruyi(pen, 0, 7, 11);
      fill(pen, gold.light);
    });
  },

  umbrella(pen, dye) {
    aside(pen, () => {
      pen.rotate(0.3);
      // The shaft is drawn first and begins at -20, under the canopy, so it seems to come out from
      // inside.
      box(pen, -2, -20, 4, 62, 2);
      body(pen, wood.base);
      svg(
        pen,
        'M-43 2C-36 -24 -14 -38 0 -40C14 -38 36 -24 43 2C32 -4 24 -4 14 2C6 -4 -6 -4 -14 2C-24 -4 -32 -4 -43 2Z',
      );
      body(pen, down(pen, -40, 4, [dye.light, dye.base, dye.deep]));
      // Both seams run from the tip at 0, -40 to the points at -14 and 14 on the lower edge. They
      // have to move along with the canopy's outline.
      svg(pen, 'M0 -40C-10 -28 -14 -10 -14 2M0 -40C10 -28 14 -10 14 2');
      stroke(pen, faded(dye.deep, 0.7), 1.6);
      blossom(pen, -24, -12, 6, faded('#ffffff', 0.8));
      blossom(pen, 3, -18, 7, faded('#ffffff', 0.8));
      blossom(pen, 27, -10, 5, faded('#ffffff', 0.8));
    });
  },

  incense(pen, dye) {
    curve(pen, [
      [0, -20],
      [7, -28],
      [-5, -35],
      [3, -44],
    ]);
    stroke(pen, '#ffffffaa', 3.4);
    // Legs and handles come before the bowl, which covers the places where they join it. The paths
    // hold just the left leg and handle; `bothSides` is relied on for the right.
    bothSides(pen, 0, () => {
      svg(pen, 'M-20 26L-25 40L-15 40L-11 28Z');
      body(pen, '#8d6a2e');
      svg(pen, 'M-30 -2C-42 -10 -42 -22 -31 -22');
      stroke(pen, '#7a5720', 5);
    });
    svg(pen, 'M-34 -4C-32 24 -18 32 0 32C18 32 32 24 34 -4Z');
    body(pen, down(pen, -4, 32, ['#f0d28a', '#b98a3c', '#7a5720']));
    svg(pen, 'M-32 -6C-26 -26 26 -26 32 -6Z');
    body(pen, down(pen, -22, -6, ['#f8e3a8', '#b98a3c']));
    ruyi(pen, 0, 11, 22);
    // The dye shows only in this ornament, as the bronze colours of the burner are fixed.
    fill(pen, faded(dye.base, 0.85));
  },

  vase(pen, dye) {
    svg(
      pen,
      'M-12 -42L12 -42C8 -30 8 -24 11 -20C30 -8 30 16 14 40L-14 40C-30 16 -30 -8 -11 -20C-8 -24 -8 -30 -12 -42Z',
    );
    body(pen, across(pen, -28, 28, ['#ffffff', '#f3f6f7', '#aebfcb']), '#41566b', 2);
    // A dye with the bright lacquer base paints the vase in red. Every other dye gives the same
    // blue, so most choices make no difference here.
    const blue = dye.base === lacquer.bright ? lacquer.bright : '#31608f';
    for (const y of [-30, -20, 32]) {
      // Bands above -25 lie on the narrow neck and reach 9 to each side. Those at -20 and 32 reach
      // 13.
      svg(pen, `M${y < -25 ? -9 : -13} ${y}L${y < -25 ? 9 : 13} ${y}`);
      stroke(pen, blue, 2.4);
    }
    blossom(pen, -2, 6, 14, blue, '#ffffff');
    leaf(pen, 8, 14, 12, 0.7, blue);
    leaf(pen, -12, 14, 10, 2.5, blue);
  },

  knot(pen) {
    aside(pen, () => {
      pen.translate(0, -8);
      pen.rotate(Math.PI / 4);
      // Four upright bands, 6 wide and 9 apart, then four level ones over them in a lighter red.
      // The gaps of 3 form the lattice, and the turn of 45 degrees makes it a diamond.
      for (const step of [-14, -5, 4, 13]) {
        box(pen, step - 2, -22, 6, 44, 3);
        body(pen, lacquer.bright, lacquer.deep, 1);
      }
      for (const step of [-14, -5, 4, 13]) {
        box(pen, -22, step - 2, 44, 6, 3);
        body(pen, lacquer.light, lacquer.deep, 1);
      }
    });
    svg(pen, 'M0 -38L0 -44');
    stroke(pen, lacquer.bright, 3);
    // Outside the `aside`, so the middle of the lattice is again given as 0, -8.
    disc(pen, 0, -8, 5.4);
    body(pen, gold.light, gold.deep, 1.4);
    tassel(pen, -6, 18, 25, lacquer.bright);
    tassel(pen, 6, 18, 25, lacquer.bright);
  },

  pearl(pen) {
    svg(pen, 'M-42 10C-40 34 -18 40 0 40C18 40 40 34 42 10C24 18 -24 18 -42 10Z');
    body(pen, down(pen, 10, 40, ['#f8dccb', '#d59a8a', '#a5645e']));
    around(pen, 0, 14, 9, (index) => {
      if (index > 4) return;
    });
    // Comes after the shell and reaches down to 21, past the shell's upper edge at 10, so the
    // pearl seems to lie on it.
    disc(pen, 0, -4, 25);
    body(pen, round(pen, -8, -13, 36, ['#ffffff', '#fdf1ee', '#e3c8d2', '#a99ac0']), '#8a7790', 1.6);
    disc(pen, -9, -14, 6, 4.4, -0.6);
    fill(pen, '#ffffff');
    shine(pen, 22, -26, 10);
  },

  comb(pen, dye) {
    // Nine teeth from -28 to 28. Their length falls from 38 in the middle to 29.6 at the ends,
    // which rounds the lower edge. They start at -4, and the back drawn afterwards covers them
    // down to 2.
    for (let tooth = -28; tooth <= 28; tooth += 7) {
      box(pen, tooth - 2, -4, 4, 38 - Math.abs(tooth) * 0.3, 2);
      body(pen, wood.light, wood.deep, 1);
    }
    svg(pen, 'M-36 2C-36 -30 -16 -36 0 -36C16 -36 36 -30 36 2Z');
    body(pen, lit(pen, wood, 40));
    blossom(pen, 0, -15, 11, dye.base);
    leaf(pen, 9, -12, 17, 0.2, jade.base);
    leaf(pen, -9, -12, 17, 2.94, jade.base);
  },

  mirror(pen, dye) {
    // The handle goes first so that the frame covers its upper end. The glass of radius 24 then
    // leaves 8 points of the gold frame of 32.
    box(pen, -4, 16, 8, 28, 3);
    body(pen, lit(pen, dye, 30));
    disc(pen, 0, -10, 32);
    body(pen, lit(pen, goldDye, 32), gold.deep, 2);
    disc(pen, 0, -10, 24);
    body(pen, round(pen, -8, -20, 40, ['#ffffff', '#d9edf3', '#8fb3c4']), gold.deep, 1.6);
    svg(pen, 'M-16 -8L2 -28M-10 2L12 -22');
    stroke(pen, '#ffffffcc', 4);
  },

  perfume(pen, dye) {
    // Stopper, collar and bottle each overlap the one above by a point, so the background does not
    // show between them.
    box(pen, -7, -42, 14, 12, 3);
    body(pen, gold.base);
    box(pen, -10, -31, 20, 8, 2);
    body(pen, gold.light, gold.deep);
    svg(pen, 'M-10 -24C-36 -16 -38 26 -20 36L20 36C38 26 36 -16 10 -24Z');
    body(pen, lit(pen, dye, 42));
    svg(pen, 'M-24 4C-24 20 -20 28 -14 31');
    stroke(pen, '#ffffffaa', 3.4);
    blossom(pen, 2, 7, 13, faded('#ffffff', 0.85), gold.light);
  },

  medicine(pen) {
    svg(pen, 'M-9 -34C-22 -30 -20 -14 -11 -10C-36 -2 -34 38 0 38C34 38 36 -2 11 -10C20 -14 22 -30 9 -34Z');
    body(pen, lit(pen, { deep: '#9c5a1e', base: '#e0a04c', light: '#fbe3a9' }, 42));
    // The cord lies across the waist, where the outline narrows to 11 on each side at y = -10. It
    // follows that curve, so it has to move with the gourd.
    svg(pen, 'M-14 -12C-5 -7 5 -7 14 -12');
    stroke(pen, lacquer.bright, 5);
    svg(pen, 'M6 -10C14 -4 16 6 12 14');
    stroke(pen, lacquer.bright, 3);
    box(pen, -5, -42, 10, 9, 3);
    body(pen, lacquer.bright);
  },

  brush(pen, dye) {
    aside(pen, () => {
      pen.rotate(0.6);
      box(pen, -4, -44, 8, 58, 3);
      body(pen, across(pen, -4, 4, ['#d8b878', '#8f6734']));
      box(pen, -5, 8, 10, 8, 1);
      body(pen, dye.base);
      // The hair starts at 15, inside the collar that ends at 16, and darkens towards the tip as
      // if dipped in ink.
      svg(pen, 'M-6 15C-10 26 -5 34 0 45C5 34 10 26 6 15Z');
      body(pen, down(pen, 15, 45, ['#f7eedd', '#4a3a35', '#1c1616']));
    });
  },

  abacus(pen) {
    box(pen, -40, -28, 80, 56, 4);
    body(pen, '#f3dfb4', wood.deep, 6);
    box(pen, -40, -28, 80, 56, 4);
    stroke(pen, wood.base, 4);
    for (const [index, x] of [-27, -13.5, 0, 13.5, 27].entries()) {
      svg(pen, `M${x} -26L${x} 26`);
      stroke(pen, wood.deep, 1.8);
      // The first bead sits above the bar at -6, at -20 on even rods and -12 on odd ones; the
      // other three sit below. The shift repeats every three rods: rod 0 has beads at 2, 11 and
      // 20, and rod 1 at 5, 14 and 20.
      for (const y of [index % 2 ? -12 : -20, 2 + (index % 3) * 3, 11 + (index % 3) * 3, 20]) {
        disc(pen, x, y, 5.8, 3.9);
        body(pen, lacquer.bright, lacquer.deep, 1);
      }
    }
    svg(pen, 'M-38 -6L38 -6');
    stroke(pen, wood.base, 3.6);
  },

  shoe(pen, dye) {
    // The shoe listed first is further back, so the second one overlaps it.
    for (const [x, y] of [
      [7, -13],
      [-5, 13],
    ]) {
      aside(pen, () => {
        pen.translate(x, y);
        svg(pen, 'M-34 -7C-32 -14 -20 -14 -12 -8C0 -3 14 -4 26 -13C36 -18 42 -10 36 1C33 11 14 13 -34 12Z');
        body(pen, down(pen, -16, 12, [dye.light, dye.base, dye.deep]));
        svg(pen, 'M-34 13L30 13');
        stroke(pen, paper.light, 4.4);
        blossom(pen, 17, 0, 7, faded('#ffffff', 0.9), gold.light);
      });
    }
  },

  chest(pen) {
    svg(pen, 'M-38 -6C-38 -38 38 -38 38 -6Z');
    body(pen, down(pen, -32, -6, ['#d9824c', lacquer.bright, lacquer.base]));
    box(pen, -38, -6, 76, 40, 3);
    body(pen, down(pen, -6, 34, [lacquer.bright, lacquer.dark]));
    // The straps run from -27 to 33 across lid and box. The gold rim and the lock come later so
    // that they lie over the straps and the seam at -6.
    for (const x of [-29, 22]) {
      box(pen, x, -27, 7, 60, 1);
      body(pen, gold.base, gold.deep, 1.2);
    }
    box(pen, -38, -9, 76, 7, 1);
    body(pen, gold.light, gold.deep, 1.2);
    disc(pen, 0, 0, 10);
    body(pen, lit(pen, goldDye, 10), gold.deep, 1.6);
    svg(pen, 'M0 -3L0 5');
    stroke(pen, ink.deep, 3.4);
  },

  pouch(pen, dye) {
    svg(pen, 'M-14 -20C-44 0 -40 40 0 40C40 40 44 0 14 -20Z');
    body(pen, lit(pen, dye, 42));
    svg(pen, 'M-14 -20C-26 -34 -14 -38 -6 -32C-2 -40 2 -40 6 -32C14 -38 26 -34 14 -20Z');
    body(pen, down(pen, -38, -20, [dye.light, dye.base]));
    // The cord covers the line where neck and bag meet, between -14 and 14 at y = -20.
    svg(pen, 'M-16 -20C-6 -15 6 -15 16 -20');
    stroke(pen, gold.light, 4.4);
    coin(pen, 0, 13, 14);
  },

  firecracker(pen) {
    svg(pen, 'M0 -44L0 40');
    stroke(pen, ink.base, 2);
    // Five rows from -30 to 26, with one cracker on each side, make ten.
    for (let y = -30; y < 34; y += 14) {
      for (const side of [-1, 1]) {
        aside(pen, () => {
          pen.translate(side * 3, y);
          // The sign of `side` mirrors the turn, so the outer ends point upwards on both sides.
          // The boxes begin at the string and extend to 24 or -24, and the gold band sits near the
          // outer end.
          pen.rotate(side * -0.5);
          box(pen, side > 0 ? 0 : -24, -5, 24, 10, 2);
          body(pen, down(pen, -5, 5, [lacquer.light, lacquer.bright, lacquer.base]), lacquer.deep, 1.2);
          box(pen, side > 0 ? 18 : -23, -5, 4, 10);
          fill(pen, gold.light);
        });
      }
    }
  },

  redPacket(pen) {
    aside(pen, () => {
      pen.rotate(0.12);
      box(pen, -29, -40, 58, 80, 5);
      body(pen, down(pen, -40, 40, [lacquer.light, '#cf3a26', lacquer.base]), lacquer.deep, 2);
      svg(pen, 'M-29 -20C-14 -2 14 -2 29 -20');
      stroke(pen, gold.base, 2.4);
      // Sits on the lowest part of the flap's curve, about y = -6.5, like a clasp.
      coin(pen, 0, -5, 13);
      cloud(pen, -3, 30, 34, faded(gold.light, 0.8));
    });
  },

  peach(pen) {
    // Both leaves start beneath the fruit, which is drawn over their stems.
    leaf(pen, 2, 26, 38, -0.2, '#4f8552');
    leaf(pen, -2, 26, 38, 3.34, '#3c7046');
    svg(pen, 'M0 -40C8 -32 38 -22 36 6C34 28 14 34 0 32C-14 34 -34 28 -36 6C-38 -22 -8 -32 0 -40Z');
    body(pen, round(pen, 2, -26, 66, ['#e85a5c', '#f8a58d', '#fde3bd']), '#a2434a', 1.8);
    svg(pen, 'M0 -40C-9 -20 -9 10 0 31');
    stroke(pen, '#c9606288', 2.4);
  },

  cake(pen) {
    // The darker lower disc is the side of the cake. The top, 20 points higher, covers most of it,
    // and what remains gives the cake its thickness.
    disc(pen, 0, 18, 40, 15);
    body(pen, down(pen, 4, 34, ['#d08a3c', '#8a4d1b']));
    disc(pen, 0, -2, 40, 24);
    body(pen, round(pen, -10, -14, 54, ['#ffe6ae', '#eeb25a', '#c67a2c']), '#7b4415', 2);
    around(pen, 0, -2, 12, () => {
      disc(pen, 0, -20, 4.4);
      stroke(pen, '#a8621f88', 1.8);
    });
    pen.fillStyle = '#8f4f17';
    pen.font = '25px fz';
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.fillText('福', 0, -2);
  },

  key(pen) {
    aside(pen, () => {
      pen.rotate(0.7);
      box(pen, -4, -12, 8, 52, 2);
      body(pen, across(pen, -4, 4, [gold.pale, gold.dark]), gold.deep);
      for (const y of [22, 32]) {
        box(pen, 3, y, 13, 6, 1);
        body(pen, gold.base, gold.deep, 1.4);
      }
      // The ornate head comes after the shaft and hides its upper end. The red disc is painted on
      // the head and is not a hole.
      ruyi(pen, 0, -25, 38);
      body(pen, lit(pen, goldDye, 26), gold.deep);
      disc(pen, 0, -26, 6);
      body(pen, lacquer.bright, gold.deep, 1.4);
    });
  },

  token(pen, dye) {
    svg(pen, 'M0 -44L0 -36');
    stroke(pen, lacquer.bright, 4);
    svg(
      pen,
      'M-20 -34L20 -34C22 -26 30 -24 30 -18L30 22C30 34 12 34 0 40C-12 34 -30 34 -30 22L-30 -18C-30 -24 -22 -26 -20 -34Z',
    );
    body(pen, lit(pen, dye, 42), gold.deep, 4.4);
    svg(
      pen,
      'M-20 -34L20 -34C22 -26 30 -24 30 -18L30 22C30 34 12 34 0 40C-12 34 -30 34 -30 22L-30 -18C-30 -24 -22 -26 -20 -34Z',
    );
    // The light line of 2.2 runs inside the edge of 4.4, with about 1.1 of the darker gold left on
    // each side. Both paths have to stay the same.
    stroke(pen, gold.light, 2.2);
    pen.fillStyle = gold.pale;
    pen.font = '38px fz';
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.fillText('令', 0, 2);
  },

  heart(pen) {
    svg(pen, 'M0 38C-50 6 -42 -34 -18 -34C-8 -34 -2 -28 0 -20C2 -28 8 -34 18 -34C42 -34 50 6 0 38Z');
    body(pen, round(pen, -14, -18, 66, ['#ffd0cf', '#f0606f', '#b3263f']), '#8a1a32', 2);
    disc(pen, -19, -17, 8, 5.4, -0.7);
    fill(pen, '#ffffffaa');
  },

  scales(pen) {
    svg(pen, 'M0 -36L0 32M-32 -24L32 -24');
    stroke(pen, gold.deep, 6);
    // Strokes the same path again, so the wider dark line remains as an edge of 1.2 on either
    // side.
    stroke(pen, gold.base, 3.6);
    box(pen, -20, 30, 40, 8, 3);
    body(pen, wood.base);
    bothSides(pen, 0, () => {
      // Two cords run from the end of the beam at -30, -24 to the pan. The pan is drawn next, over
      // their lower ends.
      svg(pen, 'M-30 -24L-42 6M-30 -24L-18 6');
      stroke(pen, gold.dark, 1.6);
      svg(pen, 'M-45 6L-15 6C-17 18 -43 18 -45 6Z');
      body(pen, gold.light, gold.deep, 1.6);
    });
    disc(pen, 0, -36, 5);
    body(pen, lacquer.bright);
  },

  crown(pen, dye) {
    svg(pen, 'M-38 24C-40 0 -38 -16 -36 -22L-18 -2L0 -38L18 -2L36 -22C38 -16 40 0 38 24C20 32 -20 32 -38 24Z');
    body(pen, lit(pen, goldDye, 44), gold.deep, 2);
    // The pearls sit on the three points of the crown's outline, so they have to follow any change
    // to it.
    for (const [x, y, size] of [
      [-36, -23, 4],
      [0, -38, 5],
      [36, -23, 4],
    ]) {
      disc(pen, x, y, size);
      body(pen, '#fffdf5', gold.deep, 1.2);
    }
    for (const x of [-20, 0, 20]) {
      // Zero counts as false, so the middle stone is the larger one, 7 instead of 4.6, and sits 2
      // higher.
      disc(pen, x, x ? 15 : 13, x ? 4.6 : 7);
      body(pen, lit(pen, dye, 10), gold.deep, 1.4);
    }
  },

  // Moved down by 2 because a star reaches its full radius at the top but only about 34 of 42 at
  // the bottom.
  star: (pen) => star(pen, 0, 2, 42, goldDye),

  garment(pen, dye) {
    svg(pen, 'M-12 -36L12 -36L22 -30L44 6L30 14L20 0L24 40L-24 40L-20 0L-30 14L-44 6L-22 -30Z');
    body(pen, lit(pen, dye, 50));
    svg(pen, 'M-12 -36L6 -4L12 -36M6 -4L4 40');
    stroke(pen, gold.light, 4);
    // The sash comes after the collar and the front edge, so the line of the opening passes
    // beneath it.
    box(pen, -20, 0, 40, 8, 1);
    body(pen, dye.light, dye.deep, 1.2);
    blossom(pen, -12, 24, 6, faded('#ffffff', 0.8));
    blossom(pen, 13, 28, 5, faded('#ffffff', 0.8));
  },

  herb(pen) {
    for (const [turn, length] of [
      [-2.4, 34],
      [-0.75, 34],
      [-1.57, 42],
      [-2, 36],
      [-1.15, 36],
    ]) {
      // Turns the longest leaf brighter by comparing with the exact number in the list. Changing
      // -1.57 there without changing it here would lose the colour. The last two leaves are drawn
      // over it.
      leaf(pen, 0, -2, length, turn, turn === -1.57 ? '#6fa262' : '#48804f');
    }
    svg(pen, 'M-7 -2C-14 12 -10 24 -18 40M7 -2C14 12 10 22 19 38M0 -2C-3 14 3 28 0 42');
    // The roots are stroked twice on one path: 8 wide in brown, then 5 wide in a pale colour,
    // which leaves a dark edge of 1.5.
    stroke(pen, '#8a5d2b', 8);
    stroke(pen, '#e5c083', 5);
    disc(pen, 0, -2, 5);
    fill(pen, '#d9564a');
  },
};

/**
 * Declared as a function, so the drawings above can use it before this point. `radius` is the
 * distance from the middle to a tip; the outline's width is a tenth of it.
 */
export function star(pen: Pen, x: number, y: number, radius: number, dye: Dye) {
  aside(pen, () => {
    pen.translate(x, y);
    const points = Array.from({ length: 10 }, (_, index): [number, number] => {
      const angle = (index / 10) * Math.PI * 2 - Math.PI / 2;
      // Half the radius for the notches gives a plump star. A smaller factor makes the arms
      // thinner.
      const reach = index % 2 ? radius * 0.5 : radius;
      return [Math.cos(angle) * reach, Math.sin(angle) * reach];
    });
    pen.lineJoin = 'round';
    lines(pen, points, true);
    cast(pen, down(pen, -radius, radius, [dye.light, dye.base, dye.deep]), 1, 1, '#2a0d0855');
    stroke(pen, dye.deep, radius * 0.1);
    for (let index = 0; index < 10; index += 2) {
      // Each pass takes a tip and the notch after it, so one half of every arm becomes lighter and
      // the star looks folded.
      lines(pen, [[0, 0], points[index], points[(index + 1) % 10]], true);
      fill(pen, '#ffffff38');
    }
  });
}

/** What words in a name make one think of; the first that fits counts. */
const byWord: readonly [words: RegExp, thing: string][] = [
  [/铜钱|金币/, 'coin'],
  [/银/, 'silver'],
  [/元宝|黄金/, 'ingot'],
  [/钻|宝石/, 'gem'],
  [/玉|佩|璧/, 'jade'],
  [/声望|荣誉|功勋|成就|贡献/, 'fame'],
  [/体力|活力|精力|能量/, 'energy'],
  [/战|武|势力|剑/, 'power'],
  [/令|牌/, 'token'],
  [/券|票|帖/, 'ticket'],
  [/缘分|情|爱|亲密|魅力/, 'heart'],
  [/灯/, 'lantern'],
  [/信|笺|柬/, 'letter'],
  [/经验|阅历|秘|册|书|典|谱/, 'book'],
  [/卷|图|画|契|榜/, 'scroll'],
  [/钱袋|荷包|香囊|袋/, 'pouch'],
  [/红包|利是/, 'redPacket'],
  [/宝箱|箱|匣/, 'chest'],
  [/礼|盒/, 'gift'],
  [/绸|缎|布|纱|锦|丝|绫/, 'silk'],
  [/牡丹|芍药|月季|玫瑰|山茶/, 'peony'],
  [/莲|荷/, 'lotus'],
  [/花|梅|桃花|樱|兰|桂/, 'blossom'],
  [/钗|簪|步摇/, 'hairpin'],
  [/团扇/, 'fan'],
  [/扇/, 'foldingFan'],
  [/印|章/, 'seal'],
  [/伞/, 'umbrella'],
  [/香|炉/, 'incense'],
  [/瓶|瓷|陶/, 'vase'],
  [/茶/, 'tea'],
  [/酒|酿/, 'wine'],
  [/结/, 'knot'],
  [/珠|珍珠/, 'pearl'],
  [/梳/, 'comb'],
  [/镜/, 'mirror'],
  [/脂|粉|露|膏/, 'perfume'],
  [/丹|药|葫芦/, 'medicine'],
  [/笔|墨/, 'brush'],
  [/算盘|账|营销|经营/, 'abacus'],
  [/鞋|靴|履/, 'shoe'],
  [/爆竹|鞭炮|烟花/, 'firecracker'],
  [/桃/, 'peach'],
  [/糕|饼|点心|食|面|包子/, 'cake'],
  [/钥/, 'key'],
  [/VIP|贵族|冠/i, 'crown'],
  [/活跃|星/, 'star'],
  [/衣|裙|袍|衫|服/, 'garment'],
  [/草|参|芝|种子|苗/, 'herb'],
  [/秤|公平/, 'scales'],
];

/**
 * Holds the keys in the order in which `things` lists them. A `pick` that goes by position may
 * therefore give another thing for the same name once a drawing is added or moved.
 */
const names = Object.keys(things);

/** The thing that a name speaks of, or one that chance gives. */
export function thingOf(name: string, pick: (from: readonly string[]) => string): Thing {
  // Rows are tried from the top, so narrow words must stand before broad ones: "荷包" finds `pouch`
  // before 荷 can give `lotus`, and "团扇" finds `fan` before 扇 gives `foldingFan`. Keys are not
  // looked up directly, so "lantern" fits no row and goes to `pick`. Both `byWord` and `pick` deal
  // in plain strings, so the compiler does not notice a name that is not a key of `things`; the
  // result would then be undefined.
  return things[byWord.find(([words]) => words.test(name))?.[1] ?? pick(names)];
}
