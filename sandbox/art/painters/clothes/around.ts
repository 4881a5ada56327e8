/** Draws shoes, stockings, the things in a character's hand, and the scenery behind and in front of the character. */
import { blossom, cloud, lantern, lattice, leaf } from '../../brush/ornaments';
import { gold, jade } from '../../brush/palette';
import { aside, bothSides, box, disc, down, faded, fill, type Pen, round, stroke, svg } from '../../brush/pen';
import { chanceOf } from '../../brush/random';
import { line, piece, shoes, stockings } from '../figure';
import { things as finery } from '../things/finery';
import { things as flowers } from '../things/flowers';
import { things as study } from '../things/study';
import type { Draw } from './robes';

/** Draws a thing in the character's right hand, enlarged by `scale`, rotated by `turn` and raised by `up`. */
const inHand =
  (draw: Draw, scale = 1.5, turn = 0, up = 30): Draw =>
  (pen, cloth) =>
    aside(pen, () => {
      // Moving comes before turning and scaling, so `turn` and `scale` act around the thing's own
      // origin and leave its place alone. Up is negative y: the default `up` of 30 puts the origin
      // at -566, while the basket's -20 lowers it to -516.
      pen.translate(-102, -536 - up);
      pen.rotate(turn);
      pen.scale(scale, scale);
      draw(pen, cloth);
    });

export const heldThings: readonly Draw[] = [
  // Round fan.
  inHand((pen, { dye }) => finery.fan(pen, dye), 1.7, -0.25, 60),
  // Handle of the umbrella. `umbrellaBehind` draws the rest behind the character.
  (pen) => {
    // Uses the character's coordinates instead of `inHand`, because the pole must meet the
    // umbrella, which is placed separately. Its upper end lies within the outline of the canopy;
    // move one and the other has to follow.
    svg(pen, 'M-98 -500L-126 -1000');
    // Stroking one path twice, wide and dark, then narrow and light, leaves a dark rim: (8 - 5) /
    // 2 = 1.5 units on either side. Swapping the two would hide the light stroke. Tails, necks and
    // frames below use the same method.
    stroke(pen, '#4d2f20', 8);
    stroke(pen, '#a8754c', 5);
  },
  // Flower basket.
  inHand(
    (pen, { dye, trim }) => {
      svg(pen, 'M-34 0C-34 -54 34 -54 34 0');
      stroke(pen, '#8a5a30', 6);
      // The flowers come before the basket's body, which then covers their lower parts. `x % 3` is
      // 0 for x = 0 and x = 12, which take the trim colour; -20, 20 and -8 leave a remainder and
      // take the dye.
      for (const [x, y] of [
        [-20, -6],
        [0, -14],
        [20, -6],
        [-8, 0],
        [12, 2],
      ])
        blossom(pen, x, y, 13, x % 3 ? dye.base : trim.light, gold.light);
      svg(pen, 'M-38 0L38 0L28 38L-28 38Z');
      fill(pen, down(pen, 0, 38, ['#e0ae6c', '#a8703a']));
      stroke(pen, '#6b4322', 2);
      svg(pen, 'M-36 12L36 12M-32 25L32 25M-16 2L-12 36M0 2L0 36M16 2L12 36');
      stroke(pen, '#8a5a30', 1.8);
    },
    1.3,
    0,
    -20,
  ),
  // Book.
  inHand((pen, { dye }) => study.book(pen, dye), 1.1, 0.2, 20),
  // Lantern.
  inHand(
    (pen) => {
      svg(pen, 'M-50 -40L30 -54');
      stroke(pen, '#6b4322', 4);
      svg(pen, 'M-46 -40L-46 -14');
      stroke(pen, '#a8292a', 2);
      lantern(pen, -46, 20, 62);
    },
    1.25,
    0,
    -10,
  ),
  // Jade flute.
  inHand(
    (pen, { dye }) => {
      box(pen, -84, -5, 168, 10, 5);
      fill(pen, down(pen, -5, 5, [jade.light, jade.base, jade.deep]));
      stroke(pen, faded(line, 0.8), 1.4);
      for (const x of [-40, -24, -8, 8, 24]) {
        disc(pen, x, -1, 2);
        fill(pen, jade.deep);
      }
      svg(pen, 'M78 4C84 30 76 46 82 66');
      stroke(pen, dye.base, 4);
    },
    1.1,
    -0.6,
    10,
  ),
  // Sword.
  inHand(
    (pen, { dye }) => {
      // The grip runs from y = -14 to 26 around the origin, so that with `up` at 20 it spans the
      // hand's height. Blade, guard and grip overlap slightly in this order, which hides the seams
      // between them.
      svg(pen, 'M-5 -20L-6 -214L0 -232L6 -214L5 -20Z');
      fill(pen, down(pen, -232, -20, ['#ffffff', '#c9d3dc', '#97a5b2']));
      stroke(pen, '#56626e', 1.6);
      svg(pen, 'M0 -222L0 -22');
      stroke(pen, '#8d9aa6', 1.2);
      box(pen, -24, -22, 48, 9, 4);
      fill(pen, gold.base);
      stroke(pen, gold.deep, 1.4);
      box(pen, -5, -14, 10, 40, 4);
      fill(pen, dye.deep);
      svg(pen, 'M0 26C-8 50 6 60 -2 90');
      stroke(pen, dye.base, 5);
    },
    1,
    -0.2,
    20,
  ),
];

/** Draws the umbrella without its handle. */
export const umbrellaBehind: Draw = (pen, { dye }) =>
  aside(pen, () => {
    pen.translate(-70, -930);
    pen.rotate(-0.08);
    svg(pen, 'M-170 30C-150 -90 -60 -130 0 -136C60 -130 150 -90 170 30C110 6 60 10 0 22C-60 10 -110 6 -170 30Z');
    fill(pen, down(pen, -136, 30, [dye.light, dye.base, dye.deep]));
    stroke(pen, faded(line, 0.8), 2.4);
    // The control point sits at 0.7 of the rib's final x, not at half, so the ribs bulge outwards
    // with the canopy. For x = 112 it is at 78.4, where a straight rib would have 56.
    for (const x of [-112, -56, 0, 56, 112]) {
      svg(pen, `M0 -134Q${x * 0.7} -80 ${x} 12`);
      stroke(pen, faded(dye.deep, 0.7), 2);
    }
    for (const x of [-90, -10, 80]) blossom(pen, x, -34, 17, '#fff6ee', gold.base);
  });

// ---- shoes and stockings

/** Draws a shoe or a stocking with its decoration on both feet. */
const onFeet =
  (path: string, deco: Draw): Draw =>
  (pen, cloth) =>
    bothSides(pen, 0, () => {
      // The decoration is drawn inside the same callback as the piece, so both get the same
      // placement on each foot. Paths and decorations therefore describe one foot only, at
      // positive x. The decoration comes last to lie on top.
      piece(pen, path, cloth, 120, -4);
      deco(pen, cloth);
    });

/**
 * The order matches `shoeSides` in alone.ts, which is indexed by the cloth's `cut`. Insert or
 * reorder shoes in both lists together, or an icon shows a different shoe from the one worn.
 */
export const shoeCuts: readonly Draw[] = [
  shoes,
  // Shoe with a toe that curls up.
  onFeet('M8 -30C6 -12 6 2 16 5C32 9 46 5 48 -6C58 -16 52 -34 40 -26C34 -20 16 -22 8 -30Z', (pen, { trim }) => {
    disc(pen, 48, -24, 9);
    fill(pen, trim.base);
    stroke(pen, gold.base, 2);
  }),
  // Boot.
  onFeet('M8 -118C7 -70 6 -20 8 -4C16 6 42 7 46 -6C46 -20 36 -30 36 -48L40 -118Z', (pen, { trim }) => {
    box(pen, 6, -120, 36, 15, 4);
    fill(pen, trim.base);
    stroke(pen, gold.base, 2);
    svg(pen, 'M9 -52L36 -52M9 -44L36 -44');
    stroke(pen, trim.deep, 3);
  }),
  // Wooden sandal.
  (pen, { dye }) =>
    bothSides(pen, 0, () => {
      box(pen, 6, -6, 42, 8, 3);
      fill(pen, '#b07a48');
      stroke(pen, '#5e3b20', 1.6);
      for (const x of [12, 34]) {
        box(pen, x, 2, 8, 8, 1);
        fill(pen, '#8a5a30');
      }
      svg(pen, 'M14 -8L28 -26L42 -8');
      stroke(pen, dye.base, 6);
    }),
];

export const stockingCuts: readonly Draw[] = [
  stockings,
  // Leg wraps.
  onFeet('M9 -150L38 -150L31 -40L11 -40Z', (pen, { trim }) => {
    // Gives six bands, starting at y = -142, -122 and so on down to -42. A band drops 12 units
    // across the leg and the next starts 20 lower, so the wrap shows between them.
    for (let y = -142; y < -40; y += 20) {
      svg(pen, `M10 ${y}L36 ${y + 12}`);
      stroke(pen, trim.base, 4);
    }
  }),
  // Stockings with flowers.
  (pen, cloth) => {
    stockings(pen, cloth);
    bothSides(pen, 0, () => {
      for (const y of [-130, -100, -70]) blossom(pen, 24, y, 8, cloth.trim.base, gold.light);
    });
  },
];

// ---- scenery behind the character

export const sceneries: readonly Draw[] = [
  // Moon.
  (pen) => {
    disc(pen, 40, -760, 240);
    fill(pen, round(pen, 0, -800, 260, ['#fffdf0', '#fdf0c4', '#f4d98e']));
    for (const [x, y, radius] of [
      [120, -700, 40],
      [-40, -640, 26],
      [90, -860, 30],
    ]) {
      disc(pen, x, y, radius);
      fill(pen, faded('#dfbd72', 0.35));
    }
    cloud(pen, -170, -600, 150, faded('#ffffff', 0.9), '#c9b68a');
    cloud(pen, 170, -560, 120, faded('#ffffff', 0.9), '#c9b68a');
  },
  // Blossoming tree.
  (pen, { dye }) => {
    svg(pen, 'M-250 20C-220 -200 -250 -420 -180 -620C-120 -780 20 -860 180 -940');
    stroke(pen, '#4d3226', 34);
    svg(pen, 'M-210 -520C-260 -640 -270 -740 -230 -840M-110 -740C-80 -840 -100 -920 -60 -1000');
    stroke(pen, '#4d3226', 16);
    const chance = chanceOf('tree');
    for (let index = 0; index < 90; index++) {
      // One number sets both coordinates, so the blossoms follow the leaning crown instead of
      // filling a rectangle: 0 centres a blossom near (-250, -660) and 1 near (220, -950). The
      // extra random offsets then spread them around that line.
      const part = chance();
      const [x, y] = [-250 + part * 470 + chance.between(-60, 60), -660 - part * 290 + chance.between(-110, 90)];
      blossom(pen, x, y, chance.between(12, 26), index % 3 ? dye.light : dye.base, gold.light);
    }
  },
  // Folding screen.
  (pen, { dye, trim }) => {
    // The panels are 193 wide and stand edge to edge. The second ends at 96 and the third starts
    // at 97, a gap that the 12 unit frame covers. A new width needs new x values.
    for (const [index, x] of [-290, -97, 97].entries()) {
      box(pen, x, -860, 193, 860, 6);
      fill(pen, down(pen, -860, 0, ['#fff8e6', '#f4e3c0']));
      stroke(pen, '#6b3a22', 12);
      stroke(pen, gold.base, 3);
      leaf(pen, x + 60, -300, 160, -1.2 - index * 0.1, jade.base);
      blossom(pen, x + 96, -520 + index * 70, 52, index % 2 ? trim.light : dye.base, gold.base, 6);
      blossom(pen, x + 130, -300, 34, dye.light, gold.base);
    }
  },
  // Bamboo.
  (pen) => {
    const chance = chanceOf('bamboo');
    // The space between -160 and 170 keeps the stems to both sides of the character.
    for (const x of [-270, -220, -160, 170, 220, 280]) {
      // Builds a stem from eight segments, with y running from 0 to -875. A segment is 120 high
      // but the step is 125, which leaves a gap of 5 as the joint. The top ends at -997.
      for (let y = 0; y > -1000; y -= 125) {
        box(pen, x - 10, y - 122, 20, 120, 6);
        fill(pen, down(pen, y - 122, y, ['#b9d893', '#6fa061', '#4a7c4a']));
        stroke(pen, '#31583a', 1.6);
        for (const turn of [0.5, 2.4])
          leaf(pen, x, y - 120, chance.between(50, 90), turn + chance.between(-0.4, 0.4), '#5d9152');
      }
    }
  },
  // Pairs of clouds, one pair above the other.
  (pen) => {
    // Goes from the lowest pair to the highest, so upper clouds overlap lower ones. They shrink
    // from 330 to 210 while moving outwards from 120 to 210.
    for (const [index, y] of [-40, -150, -270, -420].entries()) {
      const size = 330 - index * 40;
      for (const side of [-1, 1])
        cloud(pen, side * (120 + index * 30), y, size, index % 2 ? '#e9f1fb' : '#ffffff', '#9db6d6');
    }
  },
  // Round window.
  (pen, { dye }) => {
    disc(pen, 0, -620, 300);
    fill(pen, round(pen, 0, -620, 300, ['#fffaf0', '#f7e6cb']));
    // The clip keeps the square lattice inside the round window. It must be undone before the
    // frame is drawn, or the part of the frame beyond radius 290 would be cut off. The frame, 30
    // wide at radius 296, covers 281 to 311 and so hides the clipped ends.
    pen.save();
    disc(pen, 0, -620, 290);
    pen.clip();
    lattice(pen, -300, -920, 600, 600, 60, '#a8512f', 7);
    pen.restore();
    disc(pen, 0, -620, 296);
    stroke(pen, dye.deep, 30);
    stroke(pen, gold.base, 5);
  },
];

// ---- decorations in front of the character

/** Calls `draw` at random positions on both sides of the character. */
const scatter = (seed: string, count: number, draw: (x: number, y: number, size: number, index: number) => void) => {
  // A new generator is made from the seed on each call, so drawings share no random state. Even
  // indexes go left and odd ones right: 34 petals make 17 a side. The minimum distance of 70 keeps
  // their positions out of a strip 140 wide around the middle.
  const chance = chanceOf(seed);
  for (let index = 0; index < count; index++) {
    const side = index % 2 ? 1 : -1;
    draw(side * chance.between(70, 280), -chance.between(20, 960), chance.between(0.6, 1.3), index);
  }
};

/** Draws an animal beside the character. */
const pet = (pen: Pen, draw: () => void, x = 190) =>
  aside(pen, () => {
    // Only x moves, so animals are drawn around their own x = 0 and stand on the character's
    // ground at y = 0.
    pen.translate(x, 0);
    draw();
  });

/**
 * Positions count: `handful` in alone.ts has icons under the keys 0, 3 and 4 for the petals, lotus
 * lamps and fireflies here. For other numbers the icon uses the worn layers themselves, so
 * reordering this list means changing those keys.
 */
export const foregrounds: readonly Draw[] = [
  // Falling petals.
  (pen, { dye }) =>
    scatter('petals', 34, (x, y, size, index) => leaf(pen, x, y, 30 * size, index, index % 3 ? dye.base : dye.light)),
  // White rabbit.
  (pen) =>
    pet(pen, () => {
      // The ears come first because the head covers their lower ends: they reach down to y = -96,
      // and the head starts at -105. The -14 is also the x of the head's centre, so change both
      // together.
      bothSides(pen, -14, () => {
        disc(pen, 4, -132, 10, 36, 0.15);
        fill(pen, '#ffffff');
        stroke(pen, '#b5a49a', 2.4);
        disc(pen, 4, -130, 4, 24, 0.15);
        fill(pen, '#f7bcc0');
      });
      disc(pen, 10, -36, 54, 38);
      fill(pen, round(pen, 0, -50, 60, ['#ffffff', '#f2e8e2']));
      stroke(pen, '#b5a49a', 2.4);
      disc(pen, -14, -78, 31, 27);
      fill(pen, '#ffffff');
      stroke(pen, '#b5a49a', 2.4);
      for (const x of [-25, -4]) {
        disc(pen, x, -80, 4, 5);
        fill(pen, '#c5283a');
      }
      svg(pen, 'M-18 -70L-14 -66L-10 -70');
      stroke(pen, '#d97a80', 2.4);
    }),
  // Cat.
  (pen) =>
    pet(pen, () => {
      // The tail is drawn before the body, which overlaps its root.
      svg(pen, 'M52 -10C110 -20 110 -90 78 -110');
      stroke(pen, '#7a4a22', 19);
      stroke(pen, '#e39a4c', 15);
      disc(pen, 14, -38, 48, 40);
      fill(pen, round(pen, 4, -56, 60, ['#ffd59a', '#e39a4c']));
      stroke(pen, '#7a4a22', 2.6);
      // Both ears are one shape whose lower edge disappears behind the head drawn next. The head's
      // top is at -126, so the tips at -142 stand out.
      svg(pen, 'M-46 -104L-44 -142L-18 -122L4 -122L28 -142L30 -104Z');
      fill(pen, '#e39a4c');
      stroke(pen, '#7a4a22', 2.6);
      disc(pen, -8, -94, 39, 32);
      fill(pen, round(pen, -14, -106, 44, ['#ffe4bc', '#eeac62']));
      stroke(pen, '#7a4a22', 2.6);
      for (const x of [-22, 7]) {
        disc(pen, x, -96, 5, 7);
        fill(pen, '#2b2a1c');
      }
      svg(pen, 'M-14 -82L-8 -78L-2 -82M-52 -88L-30 -84M36 -88L14 -84');
      stroke(pen, '#7a4a22', 2.2);
    }),
  // Lotus lamps.
  (pen) => {
    for (const [x, scale] of [
      [-200, 1.2],
      [200, 1.5],
      [-270, 0.8],
    ])
      aside(pen, () => {
        pen.translate(x, -44);
        pen.scale(scale, scale);
        // The glow lies under the flower. Its last colour is fully transparent, so the light fades
        // out without a visible rim.
        disc(pen, 0, -14, 70, 60);
        fill(pen, round(pen, 0, -14, 70, ['#ffd97acc', '#ffd97a00']));
        flowers.lotus(pen);
      });
  },
  // Fireflies.
  (pen) =>
    scatter('fireflies', 30, (x, y, size) => {
      // Sizes from 0.6 to 1.3 give a radius of 12 to 26. Disc and gradient need the same radius
      // for the glow to fade out exactly at the edge.
      disc(pen, x, y, 20 * size);
      fill(pen, round(pen, x, y, 20 * size, ['#ffffd8', '#e8f56a99', '#c4e03a00']));
    }),
  // Crane.
  (pen) =>
    pet(
      pen,
      () => {
        // The legs reach up to y = -130, inside the body, which is drawn over their upper ends.
        svg(pen, 'M-8 0L0 -130M18 0L12 -130');
        stroke(pen, '#4a3a36', 6);
        svg(pen, 'M-34 -150C-30 -210 40 -220 80 -170C100 -150 108 -130 120 -110C70 -104 -10 -106 -34 -150Z');
        fill(pen, down(pen, -214, -104, ['#ffffff', '#f2efec', '#d5d2d0']));
        stroke(pen, '#5a5350', 2.4);
        svg(pen, 'M50 -150C90 -146 120 -120 132 -92C100 -100 70 -112 50 -150Z');
        fill(pen, '#2b2a2d');
        // The neck starts on the body's outline and is drawn after it, so the white stroke covers
        // the line there and joins both.
        svg(pen, 'M-20 -176C-60 -220 0 -270 -34 -320');
        stroke(pen, '#5a5350', 18);
        stroke(pen, '#ffffff', 14);
        disc(pen, -36, -326, 15, 13);
        fill(pen, '#ffffff');
        stroke(pen, '#5a5350', 2.2);
        disc(pen, -36, -338, 9, 5);
        fill(pen, '#d2303a');
        svg(pen, 'M-48 -328L-92 -318L-48 -320Z');
        fill(pen, '#4a4446');
        disc(pen, -40, -328, 2.4);
        fill(pen, '#1d1a1b');
      },
      170,
    ),
];
