/** Draws hairstyles, hats and hair ornaments. The middle of the face is at (0, 0). */
import { blossom, leaf } from '../brush/ornaments';
import { type Dye, gold, jade } from '../brush/palette';
import {
  aside,
  bothSides,
  box,
  curve,
  disc,
  down,
  faded,
  fill,
  type Paint,
  type Pen,
  round,
  stroke,
  svg,
} from '../brush/pen';
import type { Person } from './head';

/**
 * `from` and `to` are heights in the picture, with the lightest shade at `from`. They should span
 * the shape that is filled, or part of the shading is lost.
 */
function strand(pen: Pen, { deep, base, light }: Dye, from: number, to: number): Paint {
  return down(pen, from, to, [light, base, deep]);
}

// ---- hair behind the face

export function hairBehind(pen: Pen, person: Person) {
  const { hair, man, style } = person;
  pen.lineJoin = 'round';
  // The hat has to be known already here, because two of the men's styles also need long hair
  // behind the shoulders.
  const hat = hatOf(person);
  if (man) {
    // The ponytail comes first, so the hair at the back of the head covers its root. Its ribbon is
    // drawn much later, by `hairBefore`.
    if (person.tail) ponytail(pen, hair);
    svg(pen, 'M-50 -20C-60 -74 60 -74 50 -20C52 10 48 34 40 46L-40 46C-48 34 -52 10 -50 -20Z');
    fill(pen, strand(pen, hair, -90, 40));
    // Only these two let the hair fall to 150. With the others it ends near the neck, at 46.
    if (hat === 'ribbon' || hat === 'band') {
      svg(pen, 'M-44 10C-58 60 -60 110 -46 150C-20 160 20 160 46 150C60 110 58 60 44 10Z');
      fill(pen, strand(pen, hair, -40, 150));
    }
    return;
  }
  // How far down the hair reaches, by hairstyle. The entries run parallel to `buns`, so a new
  // hairstyle needs one in both lists, and a woman's `style` must be a whole number from 0 to 7.
  const long = [170, 120, 190, 60, 210, 90, 60, 80][style];
  // Both sides hang down to about `long`, while the gap between them starts at half of it. Style
  // 2, for example, ends near 190 and is open below 95.
  svg(
    pen,
    `M-50 -10C-66 40 -66 ${long * 0.6} -52 ${long}C-36 ${long + 14} -24 ${long - 4} -18 ${long * 0.5}L18 ${long * 0.5}C24 ${long - 4} 36 ${long + 14} 52 ${long}C66 ${long * 0.6} 66 40 50 -10Z`,
  );
  fill(pen, strand(pen, hair, -60, long));
  pen.lineCap = 'round';
  // Fine bright strands follow each side and stop 8 above the tips, so they stay inside the hair
  // even in the short styles.
  bothSides(pen, 0, () => {
    for (const x of [34, 44]) {
      curve(pen, [
        [x, 20],
        [x + 8, long * 0.5],
        [x + 1, long - 8],
      ]);
      stroke(pen, faded(hair.light, 0.35), 1.6);
    }
  });
  // Buns are part of the layer behind the face, so the face and the front hair cover their lower
  // edges. They are drawn even if the woman wears a hat.
  buns[style](pen, hair);
}

function ponytail(pen: Pen, hair: Dye) {
  svg(pen, 'M-6 -86C40 -118 92 -84 96 -20C100 50 74 92 92 150C54 124 40 70 52 10C56 -34 34 -58 -8 -64Z');
  fill(pen, down(pen, -110, 150, [hair.light, hair.base, hair.deep]));
  stroke(pen, hair.deep, 1.6);
}

/** Draws the ribbon of a ponytail. */
function tailRibbon(pen: Pen, { deep, base, light }: Dye) {
  svg(pen, 'M-16 -70C-8 -80 12 -80 20 -72L18 -60C8 -66 -8 -66 -16 -60Z');
  fill(pen, down(pen, -80, -60, [light, base, deep]));
  svg(pen, 'M16 -70C40 -66 52 -40 74 -26C58 -26 36 -44 14 -60Z');
  fill(pen, base);
  stroke(pen, faded(deep, 0.8), 1.2);
}

/** Draws a bun of hair with a few bright strands. */
function bun(pen: Pen, hair: Dye, x: number, y: number, rx: number, ry: number, turn = 0) {
  disc(pen, x, y, rx, ry, turn);
  // The light comes from the upper left, so the centre of the shading is moved there. A bun at (0,
  // -82) with radii 32 and 27 is brightest at (-9.6, -95.5).
  fill(pen, round(pen, x - rx * 0.3, y - ry * 0.5, Math.max(rx, ry) * 1.4, [hair.light, hair.base, hair.deep]));
  stroke(pen, hair.deep, 1.4);
  // The strands are arcs of narrower ellipses with the same middle. Their angles cover most of the
  // upper half, because angles on a canvas run clockwise from the right.
  for (const part of [0.35, 0.65]) {
    pen.beginPath();
    pen.ellipse(x, y, rx * part, ry * 0.86, turn, Math.PI * 1.05, Math.PI * 1.8);
    stroke(pen, faded(hair.light, 0.55), 1.4);
  }
}

/** Draws a ring of hair. */
function loop(pen: Pen, hair: Dye, x: number, y: number, rx: number, ry: number, turn: number) {
  // One ellipse is stroked three times, from wide to narrow. The 17 under the 14 leaves a dark
  // edge of 1.5 on either side, and the middle stays open.
  disc(pen, x, y, rx, ry, turn);
  stroke(pen, hair.deep, 17);
  stroke(pen, hair.base, 14);
  stroke(pen, faded(hair.light, 0.5), 2);
}

/** Hairstyles of women. */
const buns: readonly ((pen: Pen, hair: Dye) => void)[] = [
  // High bun.
  (pen, hair) => {
    // The lower, larger bun comes first, so that the small one sits on top of it.
    bun(pen, hair, 0, -82, 32, 27);
    bun(pen, hair, 0, -103, 20, 16);
  },
  // Bun over each ear.
  (pen, hair) =>
    bothSides(pen, 0, () => {
      bun(pen, hair, 46, -60, 22, 24, 0.4);
    }),
  // Two loops that stand up like wings.
  (pen, hair) => {
    // The loops come before the bun, which hides the place where they meet.
    bothSides(pen, 0, () => loop(pen, hair, 24, -92, 15, 31, 0.35));
    bun(pen, hair, 0, -70, 27, 18);
  },
  // Large bun on one side.
  (pen, hair) => {
    bun(pen, hair, 16, -84, 40, 26, -0.28);
    bun(pen, hair, -20, -76, 24, 18, 0.3);
  },
  // Three buns on top of the head.
  (pen, hair) => {
    bun(pen, hair, -26, -74, 23, 21, -0.3);
    bun(pen, hair, 26, -74, 23, 21, 0.3);
    // The middle bun is last and overlaps the inner edges of the other two.
    bun(pen, hair, 0, -90, 26, 27);
  },
  // Low loops beside the cheeks.
  (pen, hair) =>
    bothSides(pen, 0, () => {
      loop(pen, hair, 62, 26, 13, 34, -0.2);
      bun(pen, hair, 50, -44, 15, 13);
    }),
  // Braid over one shoulder.
  (pen, hair) => {
    bun(pen, hair, -40, 30, 20, 18);
    // Nine buns, 25 apart and 30 high, overlap to form the braid. It runs from 54 down to 254,
    // narrows from 17 to 11.4 and sways by up to 8. The tilt changes sides with each one, which
    // makes it look plaited.
    for (let index = 0; index < 9; index++)
      bun(pen, hair, -56 - Math.sin(index * 0.5) * 8, 54 + index * 25, 17 - index * 0.7, 15, index % 2 ? 0.5 : -0.5);
  },
  // Ponytail that falls to one side.
  (pen, hair) => {
    svg(pen, 'M-6 -92C40 -124 96 -90 100 -20C104 60 84 120 104 190C70 150 60 90 68 20C70 -40 40 -66 -4 -70Z');
    fill(pen, strand(pen, hair, -110, 190));
    stroke(pen, hair.deep, 1.6);
    svg(pen, 'M10 -84C60 -96 86 -50 84 0C82 60 76 110 90 160');
    stroke(pen, faded(hair.light, 0.6), 2);
    // Drawn last to cover the upper end of the ponytail and of its bright strand.
    bun(pen, hair, 0, -76, 20, 16);
  },
];

// ---- hair, hats and ornaments in front of the face

export function hairBefore(pen: Pen, person: Person) {
  const { hair, man, style } = person;
  // One gradient serves both men and women. It runs from top to bottom, so it also fits the
  // mirrored half in `bothSides`.
  const paint = strand(pen, hair, -66, 10);
  pen.lineJoin = pen.lineCap = 'round';
  if (man) {
    svg(pen, 'M-51 -2C-62 -72 62 -72 51 -2C48 -22 40 -38 2 -44C-38 -38 -47 -22 -51 -2Z');
    fill(pen, paint);
    // Hair in front of the ears.
    bothSides(pen, 0, () => {
      svg(pen, 'M44 -24C52 -6 52 14 48 34C46 16 45 0 40 -18Z');
      fill(pen, hair.base);
    });
    // A man whose `style` is beyond the list and who has no `hat` gets the crown.
    hats[hatOf(person) ?? 'crown'](pen, person);
    // The ribbon comes after the hat, since it lies across the foot of the bun that many of the
    // hats draw.
    if (person.tail) tailRibbon(pen, person.tail);
    return;
  }
  // Hair that is parted in the middle.
  bothSides(pen, 0, () => {
    svg(pen, 'M0 -60C34 -70 62 -40 52 16C50 34 47 44 45 52C45 30 46 6 38 -12C30 -28 12 -36 0 -42Z');
    fill(pen, paint);
    // Two bright strands follow the curve of the hair away from the parting.
    curve(pen, [
      [6, -52],
      [30, -44],
      [46, -14],
    ]);
    stroke(pen, faded(hair.light, 0.6), 1.6);
    curve(pen, [
      [8, -57],
      [40, -48],
      [51, -10],
    ]);
    stroke(pen, faded(hair.light, 0.35), 1.4);
  });
  if (style === 1 || style === 4) {
    // Hair over the forehead.
    svg(
      pen,
      'M-30 -36C-24 -22 -18 -15 -10 -12C-12 -20 -10 -28 -6 -36C-2 -26 4 -18 12 -15C10 -24 12 -30 16 -37C20 -28 26 -20 33 -16C32 -28 20 -46 0 -48C-16 -47 -26 -42 -30 -36Z',
    );
    // The fringe has a shorter gradient of its own, so that it shows all three shades and stands
    // out from the hair around it.
    fill(pen, strand(pen, hair, -48, -8));
  }
}

/** Draws the ornaments that belong to a woman's hairstyle, or a hat instead of them. */
export function jewels(pen: Pen, person: Person) {
  const { style, ornament, hat } = person;
  // A hat replaces all ornaments, whatever the hairstyle.
  if (hat) return hats[hat](pen, person);
  // The pin starts at (x, y) and turns around that end, with its flower at the other. A negative
  // `turn` lifts the flower, because y grows downwards.
  const pin = (x: number, y: number, turn: number, length = 40) =>
    aside(pen, () => {
      pen.translate(x, y);
      pen.rotate(turn);
      box(pen, 0, -1.6, length, 3.2, 1.6);
      fill(pen, gold.base);
      stroke(pen, gold.deep, 0.8);
      blossom(pen, length, 0, 9, ornament.base, gold.light);
    });
  // Strings hang 5 apart, to the right of `x`, and are longest in the middle: three of them
  // measure 20, 26 and 20, and two measure 23 each. Their beads alternate between white and the
  // ornament's dye.
  const strings = (x: number, y: number, count: number) => {
    for (let index = 0; index < count; index++) {
      const left = x + index * 5;
      const length = 26 - Math.abs(index - (count - 1) / 2) * 6;
      pen.beginPath();
      pen.moveTo(left, y);
      pen.lineTo(left, y + length);
      stroke(pen, gold.base, 1);
      disc(pen, left, y + length, 2.4);
      fill(pen, index % 2 ? ornament.base : '#fffaf0');
      stroke(pen, gold.deep, 0.6);
    }
  };
  // The places below match the buns of the same style, so moving a bun in `buns` means moving its
  // ornaments here too.
  if (style === 0) {
    blossom(pen, -24, -66, 15, ornament.base);
    blossom(pen, -8, -70, 9, ornament.light);
    leaf(pen, -34, -60, 20, 2.6, jade.base);
    pin(14, -84, -0.25, 34);
    strings(40, -88, 3);
  } else if (style === 1) {
    bothSides(pen, 0, () => {
      blossom(pen, 42, -40, 11, ornament.base);
      pen.beginPath();
      pen.moveTo(44, -32);
      pen.quadraticCurveTo(56, -8, 52, 18);
      stroke(pen, ornament.base, 4);
      stroke(pen, ornament.light, 1.4);
    });
  } else if (style === 2) {
    crown(pen, ornament);
  } else if (style === 3) {
    blossom(pen, -30, -58, 17, ornament.base);
    blossom(pen, -44, -42, 10, ornament.light);
    pin(26, -76, 0.15, 34);
    strings(54, -70, 2);
  } else if (style === 5) {
    bothSides(pen, 0, () => blossom(pen, 48, -46, 12, ornament.base));
    blossom(pen, 0, -62, 9, ornament.light);
  } else if (style === 6) {
    // The flowers shrink towards the parting, and only the smallest, of size 8, gets the lighter
    // shade.
    for (const [x, y, size] of [
      [-44, -34, 13],
      [-30, -50, 10],
      [-13, -59, 8],
    ])
      blossom(pen, x, y, size, size > 9 ? ornament.base : ornament.light);
  } else if (style === 7) {
    // This band lies over the foot of the bun, where the ponytail starts.
    svg(pen, 'M-20 -70C-8 -80 12 -80 22 -70L20 -60C8 -67 -8 -67 -18 -60Z');
    fill(pen, down(pen, -80, -60, [ornament.light, ornament.base, ornament.deep]));
    pin(16, -72, -0.3, 36);
  } else {
    // Style 4 ends up here, and so would a style without a branch of its own.
    crown(pen, ornament);
    bothSides(pen, 0, () => strings(46, -58, 2));
  }
}

/**
 * This is the crown for women's hairstyles. It has no hair of its own, unlike the `crown` in
 * `hats`, which draws a bun first.
 */
function crown(pen: Pen, ornament: Dye) {
  svg(pen, 'M-30 -56C-26 -70 -16 -66 -12 -72C-8 -82 8 -82 12 -72C16 -66 26 -70 30 -56C16 -62 -16 -62 -30 -56Z');
  fill(pen, down(pen, -80, -56, [gold.pale, gold.base, gold.dark]));
  stroke(pen, gold.deep, 1.2);
  disc(pen, 0, -69, 4.6);
  fill(pen, round(pen, -1, -71, 6, [ornament.light, ornament.base, ornament.deep]));
  stroke(pen, gold.deep, 0.8);
  for (const x of [-18, 18]) {
    disc(pen, x, -62, 2.6);
    fill(pen, ornament.base);
  }
  // A jewel on the forehead, below the crown and not joined to it.
  disc(pen, 0, -45, 3);
  fill(pen, ornament.base);
  stroke(pen, gold.base, 1.2);
}

/**
 * Hairstyles for men, and hats for everybody. A man's `style` is a number: 0 means the first entry here, 1 the second.
 */
const hats = {
  /** Bun with a small crown. */
  crown(pen, { hair, ornament }) {
    bun(pen, hair, 0, -74, 17, 18);
    svg(pen, 'M-17 -62L-14 -82L-6 -74L0 -88L6 -74L14 -82L17 -62Z');
    fill(pen, down(pen, -88, -62, [gold.pale, gold.base, gold.dark]));
    stroke(pen, gold.deep, 1.2);
    disc(pen, 0, -70, 3.4);
    fill(pen, ornament.base);
    // The pin comes last, so it passes in front of the crown and sticks out on both sides.
    box(pen, -30, -72, 60, 3, 1.5);
    fill(pen, gold.base);
  },
  /** Long hair with a bun and a ribbon. */
  ribbon(pen, { hair, ornament }) {
    bun(pen, hair, 0, -70, 15, 15);
    box(pen, -12, -62, 24, 7, 3);
    fill(pen, ornament.base);
    svg(pen, 'M10 -58C30 -56 40 -34 60 -26C50 -38 44 -58 10 -62Z');
    fill(pen, ornament.base);
  },
  /** Black hat of an official, with two wings. */
  official(pen) {
    // The wings come first, so that the hat covers their inner ends.
    bothSides(pen, 0, () => {
      svg(pen, 'M34 -54C56 -64 84 -60 92 -50C80 -44 54 -44 36 -46Z');
      fill(pen, '#2b2529');
      stroke(pen, gold.base, 1);
    });
    svg(pen, 'M-48 -30C-48 -56 -36 -62 -30 -62C-30 -92 30 -92 30 -62C36 -62 48 -56 48 -30C20 -46 -20 -46 -48 -30Z');
    fill(pen, down(pen, -90, -30, ['#5a4f56', '#2b2529', '#1b1619']));
    svg(pen, 'M-46 -34C-20 -50 20 -50 46 -34');
    stroke(pen, gold.base, 2);
    disc(pen, 0, -50, 4.6);
    fill(pen, jade.light);
    stroke(pen, gold.base, 1.4);
  },
  /** Soft cap of a merchant. */
  cap(pen, { ornament }) {
    svg(pen, 'M-50 -26C-54 -80 54 -80 50 -26C26 -44 -26 -44 -50 -26Z');
    fill(pen, down(pen, -76, -26, [ornament.light, ornament.base, ornament.deep]));
    stroke(pen, ornament.deep, 1.4);
    // The dark rim covers the lower edge of the cap and its outline.
    svg(pen, 'M-50 -27C-24 -46 24 -46 50 -27L50 -36C26 -54 -26 -54 -50 -36Z');
    fill(pen, '#2b2529');
    box(pen, -7, -52, 14, 14, 3);
    fill(pen, jade.light);
    stroke(pen, gold.base, 1.6);
  },
  /** Bamboo hat against sun and rain. */
  straw(pen) {
    // The strings under the chin come first, so that the hat hides their upper ends.
    bothSides(pen, 0, () => {
      svg(pen, 'M44 -28C46 10 34 52 10 72');
      stroke(pen, '#8a5a30', 2);
    });
    // The outline is needed three times: to fill the hat, to clip the weave and to draw the edge.
    const path = 'M-106 -38C-66 -62 -24 -104 0 -112C24 -104 66 -62 106 -38C66 -20 -66 -20 -106 -38Z';
    svg(pen, path);
    fill(pen, down(pen, -112, -26, ['#f7dfa6', '#dcb469', '#a9783a']));
    // Clipping keeps the weave inside the hat. It happens within `aside` so that it ends there;
    // otherwise it would cut off the outer half of the edge drawn afterwards, and whatever
    // follows.
    aside(pen, () => {
      svg(pen, path);
      pen.clip();
      // Canes spread from the tip of the hat to points just below the brim.
      for (const x of [-96, -72, -48, -24, 0, 24, 48, 72, 96]) {
        svg(pen, `M0 -112L${x} -24`);
        stroke(pen, '#8f632e88', 1.6);
      }
      // Each `y` is the top of a ring, since the middle is 30 lower and the ring's vertical radius
      // is 30. For -90 the ring is 51.2 wide to either side, for -52 it is 112, which reaches past
      // the brim and is clipped.
      for (const y of [-90, -70, -52]) {
        disc(pen, 0, y + 30, (y + 122) * 1.6, 30);
        stroke(pen, '#8f632e77', 1.6);
      }
    });
    svg(pen, path);
    stroke(pen, '#6b4322', 2.2);
  },
  /** Cloth around the head, with a knot above one ear. */
  scarf(pen, { ornament }) {
    svg(pen, 'M-53 -8C-62 -82 62 -82 53 -8C46 -30 24 -42 0 -42C-24 -42 -46 -30 -53 -8Z');
    fill(pen, down(pen, -70, -8, [ornament.light, ornament.base, ornament.deep]));
    stroke(pen, ornament.deep, 1.6);
    for (const [x, y] of [
      [-30, -46],
      [-6, -56],
      [20, -50],
      [38, -36],
      [-44, -28],
    ]) {
      disc(pen, x, y, 2.6);
      fill(pen, faded('#ffffff', 0.75));
    }
    // The knot comes after the dots and covers the edge of the cloth. The small disc ties its two
    // ends together.
    svg(pen, 'M40 -46C58 -66 76 -58 70 -46C84 -44 82 -28 64 -30C54 -32 46 -38 40 -46Z');
    fill(pen, ornament.base);
    stroke(pen, ornament.deep, 1.6);
    disc(pen, 46, -42, 5);
    fill(pen, ornament.deep);
  },
  /** Hat with a fur rim, as people in the north wear it. */
  fur(pen, { ornament }) {
    svg(pen, 'M-50 -30C-50 -92 -12 -100 0 -104C12 -100 50 -92 50 -30Z');
    fill(pen, down(pen, -104, -30, [ornament.light, ornament.base, ornament.deep]));
    stroke(pen, ornament.deep, 1.6);
    svg(pen, 'M0 -104C-16 -84 -22 -56 -22 -36M0 -104C16 -84 22 -56 22 -36');
    stroke(pen, gold.base, 2);
    disc(pen, 0, -104, 7);
    fill(pen, gold.light);
    stroke(pen, gold.deep, 1.4);
    // Thirteen tufts form the rim. `part` runs from -1 to 1, and its square bends the row down at
    // the ends: the middle tuft is at (0, -44), the outer ones at (-55, -18) and (55, -18). They
    // are 9 apart and 24 wide, so no gaps show.
    for (let index = 0; index <= 12; index++) {
      const part = index / 6 - 1;
      const [x, y] = [part * 55, -44 + part * part * 26];
      disc(pen, x, y, 12, 11);
      fill(pen, round(pen, x - 3, y - 4, 14, ['#fffaf2', '#e3cfb8', '#a98a6e']));
    }
  },
  /** Bun with a wooden pin. */
  pin(pen, { hair }) {
    bun(pen, hair, 0, -76, 20, 17);
    // The pin is wider than the bun, so both of its ends stick out.
    box(pen, -36, -78, 72, 5, 2.5);
    fill(pen, '#8a5330');
    stroke(pen, '#4d2a19', 1);
    box(pen, -15, -63, 30, 6, 3);
    fill(pen, '#4d3a34');
  },
  /** Headband in front of a bun. */
  band(pen, { hair, ornament }) {
    bun(pen, hair, 4, -74, 18, 15, -0.3);
    // The headband comes after the bun and lies over the hairline, with its stone in the middle of
    // the forehead.
    svg(pen, 'M-51 -20C-30 -44 30 -44 51 -20L50 -9C28 -33 -28 -33 -50 -9Z');
    fill(pen, down(pen, -40, -10, [ornament.light, ornament.base, ornament.deep]));
    stroke(pen, ornament.deep, 1.4);
    disc(pen, 0, -32, 5.4);
    fill(pen, jade.light);
    stroke(pen, gold.base, 2);
  },
} satisfies Record<string, (pen: Pen, person: Person) => void>;
/**
 * The names come from the keys of `hats`, so a new entry there extends this type by itself.
 */
export type Hat = keyof typeof hats;

/**
 * The order of the keys in `hats` gives the numbers of the men's styles: 0 is `crown`, 2 is
 * `official`, 8 is `band`. Add new hats at the end, because one in between would change the look
 * of men with higher numbers.
 */
const hatsOfMen = Object.keys(hats) as Hat[];
/**
 * A `hat` that is set wins for men and women alike. Without one, a man's style decides, and a
 * woman gets `undefined`, which means that she wears no hat.
 */
const hatOf = ({ man, hat, style }: Person) => hat ?? (man ? hatsOfMen[style] : undefined);
