/** Draws make-up, flowers on the forehead, headdresses, earrings, necklaces and ornaments on the belt. */
import { blossom, leaf, tassel } from '../../brush/ornaments';
import { type Dye, gold, jade } from '../../brush/palette';
import { aside, bothSides, box, disc, down, faded, fill, type Pen, round, stroke, svg } from '../../brush/pen';
import { type Cloth, earrings, faceHeight, line, necklace } from '../figure';
import { jewels } from '../hair';
import type { Person } from '../head';
import { things } from '../things/finery';
import { things as gifts } from '../things/gifts';
import type { Draw } from './robes';

/** Moves the origin to the middle of the face before it draws. */
const atFace =
  (draw: Draw): Draw =>
  (pen, cloth) =>
    aside(pen, () => {
      // The figure's feet are at the origin and up is negative, so this lifts the origin to the
      // face. Drawings wrapped by atFace then use small offsets: the mouth lies near y 45 and the
      // forehead near -27.
      pen.translate(0, -faceHeight);
      draw(pen, cloth);
    });

const gem = (pen: Pen, x: number, y: number, radius: number, { light, base, deep }: Dye) => {
  disc(pen, x, y, radius);
  // The gradient starts half a radius up and to the left of the gem's centre (0.3 and 0.4 of the
  // radius), so light seems to fall from there and the deep shade gathers at the lower right.
  fill(pen, round(pen, x - radius * 0.3, y - radius * 0.4, radius * 1.3, [light, base, deep]));
  stroke(pen, gold.deep, 1);
};

/** Draws a string of beads that hangs down. */
const beads = (pen: Pen, x: number, y: number, count: number, dye: Dye, size = 3) => {
  // The thread goes first so that the beads cover it, and it ends at the centre of the last bead.
  // Nine beads of size 3 give 9 * 3 * 2.4 = 64.8 units.
  svg(pen, `M${x} ${y}L${x} ${y + count * size * 2.4}`);
  stroke(pen, gold.base, 1.2);
  // Counting from 1 puts the first bead one step below the starting point and makes beads 3, 6, 9
  // and so on gold. A string of one or two beads therefore has no gold. The step of 2.4 sizes
  // leaves a small gap between beads, which are 2 sizes wide.
  for (let index = 1; index <= count; index++) gem(pen, x, y + index * size * 2.4, size, index % 3 ? dye : gold);
};

// ---- make-up, and flowers on the forehead

const lips = (pen: Pen, color: string) => {
  svg(pen, 'M-11 45C-6 41 -3 41 0 43.6C3 41 6 41 11 45C6 54 -6 54 -11 45Z');
  fill(pen, color);
  svg(pen, 'M-10 45.6C-4 48 4 48 10 45.6');
  stroke(pen, '#6d1820', 1.2);
};

/** Draws eye shadow. */
const shadow = (pen: Pen, color: string) =>
  bothSides(pen, 0, () => {
    svg(pen, 'M6 2C14 -10 30 -12 44 -2C36 -4 20 -4 6 2Z');
    fill(pen, faded(color, 0.75));
  });

/**
 * The map call at the end wraps each painter in atFace, so the coordinates here are measured from
 * the middle of the face. A map also passes an index and the array, which atFace ignores.
 */
export const makeups: readonly Draw[] = [
  // Rouge.
  (pen: Pen) => {
    bothSides(pen, 0, () => {
      disc(pen, 30, 28, 17, 12);
      // Both stops have the same red and differ only in opacity, so the blush fades into the skin
      // without changing hue.
      fill(pen, round(pen, 30, 28, 17, ['#f0566acc', '#f0566a00']));
    });
    shadow(pen, '#e87f86');
    lips(pen, '#c81f3a');
  },
  // Red crescents beside the eyes.
  (pen: Pen) => {
    bothSides(pen, 0, () => {
      svg(pen, 'M42 -14C52 0 50 22 38 32C46 20 46 0 42 -14Z');
      fill(pen, '#d4273a');
    });
    shadow(pen, '#c9374a');
    lips(pen, '#a8152c');
  },
  // Orange blush beside the eyes.
  (pen: Pen) => {
    bothSides(pen, 0, () => {
      disc(pen, 36, 12, 18, 24, -0.4);
      fill(pen, round(pen, 36, 12, 22, ['#ff9a5acc', '#ff9a5a00']));
    });
    shadow(pen, '#f08a3c');
    lips(pen, '#e0603c');
  },
  // Small gems below the eyes.
  (pen: Pen, { dye }: Cloth) => {
    shadow(pen, dye.base);
    // The gems are listed one by one, not drawn with bothSides, because the sides differ: two on
    // the right and one on the left.
    for (const [x, y] of [
      [26, 30],
      [31, 34],
      [-28, 31],
    ])
      gem(pen, x, y, 2.4, { light: '#ffffff', base: '#bfe6ff', deep: '#6da8d0' });
    lips(pen, '#b0305a');
  },
].map(atFace);

/** Flowers and gems between the eyebrows. */
export const marks: readonly Draw[] = [
  // Plum blossom.
  (pen: Pen) => blossom(pen, 0, -27, 10, '#d8242f', '#ffd98a'),
  // Lotus.
  (pen: Pen, { dye }: Cloth) => {
    // An angle of -π/2 points straight up, and the turns spread five petals about 40 degrees to
    // either side of it. They share one base point, which the gem drawn next covers.
    for (const turn of [-0.7, -0.35, 0, 0.35, 0.7]) leaf(pen, 0, -18, 18, -Math.PI / 2 + turn, dye.base);
    gem(pen, 0, -18, 2.6, gold);
  },
  // Flame.
  (pen: Pen) => {
    svg(pen, 'M0 -44C8 -32 9 -22 0 -14C-9 -22 -8 -32 0 -44ZM-9 -32C-14 -26 -12 -19 -6 -16ZM9 -32C14 -26 12 -19 6 -16Z');
    fill(pen, down(pen, -44, -14, ['#ffb43c', '#e0301f']));
  },
  // Gems.
  (pen: Pen, { dye }: Cloth) => {
    gem(pen, 0, -26, 5, dye);
    for (const x of [-10, 10]) gem(pen, x, -24, 2.4, gold);
  },
  // Butterfly.
  (pen: Pen, { dye }: Cloth) =>
    bothSides(pen, 0, () => {
      svg(pen, 'M0 -26C6 -40 18 -40 16 -30C15 -24 6 -22 0 -24C6 -20 10 -14 4 -13C1 -13 0 -20 0 -26Z');
      fill(pen, dye.base);
      stroke(pen, gold.base, 1);
    }),
].map(atFace);

// ---- headdresses and earrings

/** Draws the ornaments that belong to a hairstyle. */
const pinned = (style: number): Draw => atFace((pen, { dye }) => jewels(pen, { style, ornament: dye } as Person));

/**
 * Entries apply atFace themselves here, directly or through pinned, because the array has no map
 * at its end. A new entry needs the same wrapper, or it would be drawn around the feet.
 */
export const headdresses: readonly Draw[] = [
  pinned(0),
  // Wreath of flowers.
  atFace((pen, { dye, trim }) => {
    for (let index = 0; index <= 10; index++) {
      // The angle runs from π to 2π, which is the upper half of a circle because y grows
      // downwards. Index 0 lands at (-52, -14), index 5 at (0, -60) and index 10 at (52, -14), so
      // the wreath goes from left to right over the head.
      const angle = Math.PI * (1 + index / 10);
      const [x, y] = [Math.cos(angle) * 52, -14 + Math.sin(angle) * 46];
      leaf(pen, x, y, 20, angle, jade.base);
      blossom(pen, x, y, index % 2 ? 10 : 15, index % 2 ? trim.light : dye.base, gold.light);
    }
  }),
  // Phoenix with spread wings, and strings of beads on both sides.
  atFace((pen, { dye }) => {
    bothSides(pen, 0, () => {
      // Four long feathers fan out from one point, from almost level (-0.15) to steep (-1.2). The
      // crest is painted after both wings so that it hides where they start.
      for (const [turn, length] of [
        [-0.15, 74],
        [-0.5, 80],
        [-0.85, 76],
        [-1.2, 68],
      ])
        leaf(pen, 10, -64, length, turn, gold.base);
      leaf(pen, 12, -64, 44, -0.6, dye.base);
      for (const x of [44, 52, 60]) beads(pen, x, -52, 9, dye);
    });
    svg(pen, 'M-14 -54C-20 -90 -8 -104 0 -116C8 -104 20 -90 14 -54Z');
    fill(pen, down(pen, -116, -54, [gold.pale, gold.base, gold.dark]));
    stroke(pen, gold.deep, 1.6);
    gem(pen, 0, -78, 8, dye);
  }),
  // Ribbon with a bow at the side.
  atFace((pen, { dye }) => {
    svg(pen, 'M-50 -18C-46 -62 46 -62 50 -18L48 -30C40 -70 -40 -70 -48 -30Z');
    // The dark stroke is 2 units wider than the coloured one above it, which leaves an outline of
    // 1 unit on either side.
    stroke(pen, faded(line, 0.7), 10);
    stroke(pen, dye.base, 8);
    // Positive angles point downwards, so these two are the hanging ends, while the shorter leaves
    // below form the bow. The gem comes last and covers the point where they meet.
    for (const [turn, length] of [
      [0.7, 116],
      [1.05, 90],
    ])
      leaf(pen, 46, -34, length, turn, dye.base);
    leaf(pen, 46, -34, 36, -0.7, dye.light);
    leaf(pen, 46, -34, 34, 0.1, dye.light);
    gem(pen, 46, -34, 6, gold);
  }),
  // Wide hat with a veil.
  atFace((pen, { dye }) => {
    // The veil comes before the hat so that the brim overlaps its upper edge. Its two halves stay
    // outside x = ±46, which leaves the face uncovered.
    svg(
      pen,
      'M-100 -38C-96 60 -84 120 -66 190L-46 180C-56 100 -58 30 -54 -40ZM100 -38C96 60 84 120 66 190L46 180C56 100 58 30 54 -40Z',
    );
    fill(pen, down(pen, -40, 190, [faded('#ffffff', 0.85), faded(dye.light, 0.35)]));
    svg(
      pen,
      'M-112 -34C-80 -66 -40 -70 -22 -106C-8 -118 8 -118 22 -106C40 -70 80 -66 112 -34C50 -52 -50 -52 -112 -34Z',
    );
    fill(pen, down(pen, -116, -34, [dye.light, dye.base, dye.deep]));
    stroke(pen, faded(line, 0.8), 2);
    for (const x of [-70, -36, 0, 36, 70]) {
      // Ribs spread from the crown to the brim: the one for x = 70 starts at 15.4 and ends at 70.
      svg(pen, `M${x * 0.22} -108L${x} -48`);
      stroke(pen, faded(dye.deep, 0.5), 1.6);
    }
  }),
  // Comb.
  atFace((pen, { dye }) =>
    aside(pen, () => {
      // The comb is drawn around its own origin. Moving before scaling keeps the offset in face
      // units; the other way round, -72 would shrink to about -45 and the comb would sit too low.
      pen.translate(8, -72);
      pen.scale(0.62, 0.62);
      things.comb(pen, dye);
    }),
  ),
  // Long hairpins with strings of beads.
  atFace((pen, { dye }) => {
    // The cast lets an object with just a style and an ornament pass as a Person, so jewels finds
    // undefined in any other field it reads.
    jewels(pen, { style: 3, ornament: dye } as Person);
    bothSides(pen, 0, () => {
      svg(pen, 'M20 -74L72 -92');
      stroke(pen, gold.deep, 5);
      stroke(pen, gold.light, 3);
      blossom(pen, 72, -92, 12, dye.base, gold.light);
      beads(pen, 66, -84, 10, dye);
      beads(pen, 76, -84, 13, dye);
    });
  }),
];

/** Draws the same earring at both ears. */
const atEars = (draw: Draw): Draw => atFace((pen, cloth) => bothSides(pen, 0, () => draw(pen, cloth)));

/**
 * The first entry gets the pen unmoved and has to find the ears itself. The others go through
 * atEars, so they describe one earring relative to the face.
 */
export const earringCuts: readonly Draw[] = [
  earrings,
  // Gold rings.
  atEars((pen) => {
    disc(pen, 51, 34, 9, 12);
    stroke(pen, gold.deep, 5);
    stroke(pen, gold.light, 3);
  }),
  // Strings of beads.
  atEars((pen, { dye }) => {
    for (const [x, length] of [
      [47, 5],
      [51, 8],
      [55, 5],
    ])
      beads(pen, x, 22, length, dye, 2.2);
  }),
  // Feathers.
  atEars((pen, { dye }) => {
    leaf(pen, 50, 24, 40, 1.45, dye.base);
    leaf(pen, 52, 24, 30, 1.1, dye.light);
    gem(pen, 50, 24, 3.4, gold);
  }),
];

// ---- necklaces and belt ornaments

export const necklaces: readonly Draw[] = [
  // Pendant with strings of beads.
  (pen, cloth) => {
    necklace(pen, cloth);
    // Necklaces use the figure's own coordinates, measured from the feet. The outer strings start
    // higher, at -779.8 for x = ±26 against -776.2 for ±14, to follow the curve of the necklace.
    for (const x of [-26, -14, 14, 26]) beads(pen, x, -772 + Math.abs(x) * -0.3, 4, cloth.dye, 2.6);
  },
  // Two rows of pearls.
  (pen, { dye }) => {
    for (const [rx, ry, size] of [
      [32, 36, 4],
      [40, 62, 5],
    ])
      for (let index = 0; index <= 16; index++) {
        // From 0 to π the sine is positive, which is downwards, so each row hangs in an arc.
        // Pearls 0, 4, 8, 12 and 16 take the dye, which colours both ends and the middle.
        const angle = (index / 16) * Math.PI;
        gem(
          pen,
          Math.cos(angle) * rx,
          -806 + Math.sin(angle) * ry,
          size,
          index % 4 ? { light: '#ffffff', base: '#f3e8dc', deep: '#c9b6a5' } : dye,
        );
      }
  },
  // Necklace with a silver pendant in the shape of a lock.
  (pen, { dye }) => {
    // An ellipse is added to the current path, so a new path must begin here or the strokes could
    // repaint an earlier shape. The angles stop 0.2 short of level, which keeps the ring open at
    // the neck.
    pen.beginPath();
    pen.ellipse(0, -800, 34, 40, 0, 0.2, Math.PI - 0.2);
    stroke(pen, '#6d6a68', 7);
    stroke(pen, '#f1ede6', 4.5);
    svg(pen, 'M-24 -762C-24 -746 -14 -736 0 -734C14 -736 24 -746 24 -762C14 -754 -14 -754 -24 -762Z');
    fill(pen, down(pen, -762, -734, ['#ffffff', '#c5c0ba']));
    stroke(pen, '#6d6a68', 1.8);
    gem(pen, 0, -748, 4, dye);
    for (const x of [-14, 0, 14]) beads(pen, x, -738, 2, { light: '#ffffff', base: '#d5d0ca', deep: '#8b8783' }, 2.6);
  },
  // Fur collar.
  (pen, { dye }) => {
    for (let index = 0; index <= 11; index++) {
      const angle = (index / 11) * Math.PI;
      const [x, y] = [Math.cos(angle) * 42, -806 + Math.sin(angle) * 30];
      disc(pen, x, y, 16, 14);
      fill(pen, round(pen, x - 3, y - 5, 17, ['#ffffff', '#fbf3ec', dye.light]));
    }
    blossom(pen, 0, -772, 12, dye.base, gold.base);
  },
];

export const girdles: readonly Draw[] = [
  // Cords with tassels.
  (pen, { dye, trim }) => {
    // With `as const` these stay tuples, so `end` is typed as a number and `dyed` as a string
    // instead of a mixture of both.
    for (const [x, end, dyed] of [
      [-32, -430, dye.base],
      [-18, -470, trim.base],
    ] as const) {
      svg(pen, `M-25 -636C${x - 14} -580 ${x + 14} -520 ${x} ${end}`);
      stroke(pen, faded(line, 0.6), 9);
      stroke(pen, dyed, 7);
      tassel(pen, x, end, 54, dyed);
    }
    blossom(pen, -25, -636, 14, dye.light, gold.base);
  },
  // Scented pouch.
  (pen, { dye, trim }) => hung(pen, trim.base, () => gifts.pouch(pen, dye), 0.55),
  // Jade rings on a cord.
  (pen, { trim }) => {
    for (const [index, y] of [-600, -552, -500].entries()) {
      svg(pen, `M34 ${y - 30}L34 ${y}`);
      stroke(pen, trim.base, 3);
      // The rings shrink downwards, with radii of 16, 14 and 12. They are stroked without a fill,
      // so their centres stay open.
      disc(pen, 34, y, 16 - index * 2);
      stroke(pen, jade.deep, 9);
      stroke(pen, jade.light, 6);
    }
    tassel(pen, 34, -486, 110, trim.base);
  },
  // Embroidered bag.
  (pen, { dye, trim }) =>
    hung(
      pen,
      dye.base,
      () => {
        box(pen, -30, -20, 60, 66, 16);
        fill(pen, down(pen, -20, 46, [dye.light, dye.base, dye.deep]));
        stroke(pen, gold.base, 4);
        blossom(pen, 0, 14, 18, trim.light, gold.base);
      },
      0.7,
    ),
];

/** Draws a thing that hangs from the belt, with a tassel below it. */
function hung(pen: Pen, cord: string, draw: () => void, scale: number) {
  // The cord and the tassel are drawn outside the scaled part, so they keep their size whatever
  // `scale` is. Only the hanging thing shrinks, around its own origin at (36, -546).
  svg(pen, 'M32 -640L36 -570');
  stroke(pen, cord, 4);
  aside(pen, () => {
    pen.translate(36, -546);
    pen.scale(scale, scale);
    draw();
  });
  tassel(pen, 36, -520, 70, cord);
}
