/** Draws people, animals and gods. */
import { blossom, ruyi } from '../../brush/ornaments';
import { type Dye, gold, ink, jade, lacquer } from '../../brush/palette';
import { aside, bothSides, box, disc, down, fill, type Pen, round, stroke, svg } from '../../brush/pen';
import { body, goldDye, letters, lit, paperSheet, type Thing } from '../thingParts';

const skin: Dye = { deep: '#e3a489', base: '#fbdcc6', light: '#fff1e4' };

/** Draws a person from the shoulders up. The chin is at x, y. */
function bust(pen: Pen, x: number, y: number, size: number, dye: Dye, hair: (pen: Pen) => void) {
  aside(pen, () => {
    // All numbers below are for size 20. Moving comes before scaling, so x and y stay in the
    // caller's units. Size 18 shrinks everything by 0.9, line widths included, and the shoulders
    // then reach 23.4 units below y.
    pen.translate(x, y);
    pen.scale(size / 20, size / 20);
    svg(pen, 'M-25 26C-25 6 -12 3 0 3C12 3 25 6 25 26Z');
    body(pen, down(pen, 3, 26, [dye.light, dye.base, dye.deep]), dye.deep, 2);
    svg(pen, 'M-8 3L0 14L8 3');
    stroke(pen, '#fff8ec', 4);
    // The face is painted over the clothes, and its lower edge at y 5 covers the top of the
    // collar.
    disc(pen, 0, -13, 17, 18);
    body(pen, lit(pen, skin, 18), '#6b3a2c', 1.8);
    // The hair is drawn in the same scaled space, so a hairstyle fits a bust of any size. It goes
    // on top of the face but under the eyes and mouth.
    hair(pen);
    for (const side of [-7, 7]) {
      disc(pen, side, -10, 2.4, 3.2);
      fill(pen, '#2b1c1a');
    }
    svg(pen, 'M-4 -2C-2 1 2 1 4 -2');
    stroke(pen, '#b8413a', 2.2);
  });
}

const woman = (pen: Pen) => {
  // The buns are mirrored and come before the main hair, which overlaps them. The flower at the
  // end is outside this call, so it appears on one side.
  bothSides(pen, 0, () => {
    disc(pen, 15, -30, 9);
    fill(pen, '#2e2730');
  });
  svg(pen, 'M-19 -10C-21 -38 21 -38 19 -10C16 -20 10 -25 0 -26C-10 -25 -16 -20 -19 -10Z');
  fill(pen, '#2e2730');
  blossom(pen, 15, -31, 6, '#f08fae');
};

const man = (pen: Pen) => {
  // The topknot comes first, then the hair over its lower part, and the band last across the place
  // where they meet.
  disc(pen, 0, -38, 7);
  fill(pen, '#33261f');
  svg(pen, 'M-18 -12C-20 -38 20 -38 18 -12C14 -24 -14 -24 -18 -12Z');
  fill(pen, '#33261f');
  box(pen, -8, -35, 16, 4, 2);
  fill(pen, jade.base);
};

/**
 * The portrait words 画像 and 肖像 also match the expression for statue, which looks for 像 alone, so
 * the order of lookup matters for them.
 */
export const things = {
  friends(pen) {
    // The man is drawn first and a little smaller, so he stands behind the woman.
    bust(pen, 15, 8, 18, jade, man);
    bust(pen, -13, 13, 20, { deep: '#a8504a', base: '#e3968a', light: '#f8d4c8' }, woman);
  },

  /** Letter of application, with the person's portrait. */
  candidate(pen) {
    paperSheet(pen, -34, -40, 68, 80);
    aside(pen, () => {
      // Starting a new path keeps earlier shapes out of the clip. A canvas clip can't be widened
      // again except by restoring the saved state, so it has to stay inside aside; otherwise the
      // lines and the seal below would be cut off too.
      pen.beginPath();
      pen.rect(-34, -40, 68, 60);
      pen.clip();
      // At size 22 the shoulders would reach y 26.6. The clip ends at y 20, which keeps them off
      // the first written line at 26.
      bust(pen, 0, -2, 22, { deep: '#3d5c93', base: '#86a9de', light: '#e3eeff' }, man);
    });
    svg(pen, 'M-24 26L24 26M-24 33L6 33');
    stroke(pen, ink.soft, 2.6);
    disc(pen, 24, 26, 12);
    body(pen, lacquer.bright, lacquer.deep);
    letters(pen, '贤', 24, 27, 15, '#fff3d6');
  },

  /** Woman with a speech bubble, for customer service. */
  clerk(pen) {
    bust(pen, -6, 14, 23, { deep: '#6b4a8c', base: '#b496d8', light: '#eee3fb' }, woman);
    // The tail of the bubble ends at 16, -4, beside the woman's face. The bubble's middle is 26,
    // -28, and the three dots are spaced around it.
    svg(
      pen,
      'M12 -44L38 -44C44 -44 46 -40 46 -36L46 -20C46 -16 44 -12 38 -12L26 -12L16 -4L18 -12L12 -12C8 -12 6 -16 6 -20L6 -36C6 -40 8 -44 12 -44Z',
    );
    body(pen, '#fffdf5', '#6b3a22', 1.8);
    for (const x of [16, 26, 36]) {
      disc(pen, x, -28, 3);
      fill(pen, lacquer.bright);
    }
  },

  /** God of wealth, with a winged hat and a beard. */
  wealthGod(pen) {
    // The wings come before the head and hat, which cover their inner ends.
    bothSides(pen, 0, () => {
      svg(pen, 'M22 -26C36 -38 46 -34 44 -24C38 -20 30 -18 22 -18Z');
      body(pen, lacquer.bright, gold.deep, 1.8);
    });
    disc(pen, 0, -2, 25, 26);
    body(pen, lit(pen, skin, 26), '#6b3a2c');
    svg(pen, 'M-27 -14C-28 -32 -16 -34 -14 -44L14 -44C16 -34 28 -32 27 -14C10 -20 -10 -20 -27 -14Z');
    body(pen, down(pen, -44, -14, [lacquer.light, lacquer.bright, lacquer.base]), gold.deep, 2);
    disc(pen, 0, -28, 6);
    body(pen, gold.light, gold.deep, 1.6);
    // Brow, cheek and half of the moustache are described for one side and mirrored, so a change
    // here alters both halves.
    bothSides(pen, 0, () => {
      svg(pen, 'M5 -2C8 -7 14 -7 17 -2');
      stroke(pen, ink.deep, 2.8);
      disc(pen, 16, 6, 5, 3.4);
      fill(pen, '#f2817a99');
      svg(pen, 'M1 9C8 6 16 10 20 20C12 16 6 14 1 13Z');
      fill(pen, ink.deep);
    });
    svg(pen, 'M-16 16C-16 34 -8 42 0 45C8 42 16 34 16 16C8 24 -8 24 -16 16Z');
    fill(pen, ink.deep);
    // The mouth has to follow the beard, which would otherwise paint over it.
    svg(pen, 'M-6 14C-2 18 2 18 6 14Z');
    body(pen, lacquer.bright, lacquer.deep, 1.2);
  },

  /** Golden statue that sits on a lotus flower. */
  statue(pen) {
    // The halo lies behind everything else. Head and body are then layered from the shoulders
    // upwards, with the bun last.
    disc(pen, 0, -22, 26);
    body(pen, round(pen, 0, -22, 26, ['#fff8d8', '#ffe08a', '#e8ac4299']), gold.base, 1.8);
    svg(pen, 'M-30 26C-28 8 -20 -4 -10 -8L10 -8C20 -4 28 8 30 26C14 34 -14 34 -30 26Z');
    body(pen, lit(pen, goldDye, 40), gold.deep, 2);
    disc(pen, 0, -21, 12, 14);
    body(pen, lit(pen, goldDye, 16), gold.deep, 1.8);
    disc(pen, 0, -36, 6);
    body(pen, gold.base, gold.deep, 1.6);
    svg(pen, 'M-6 -21L-2 -21M2 -21L6 -21M-3 -14C-1 -12 1 -12 3 -14');
    stroke(pen, gold.deep, 1.8);
    svg(pen, 'M-14 2C-6 14 6 14 14 2M-22 22C-8 14 8 14 22 22');
    stroke(pen, gold.deep, 2.2);
    // Petals 20 units wide at steps of 14 overlap by 6, each one lying over its left neighbour.
    // They also hide the lower edge of the body.
    for (const x of [-28, -14, 0, 14, 28]) {
      svg(pen, `M${x - 10} 28C${x - 10} 42 ${x + 10} 42 ${x + 10} 28C${x + 4} 22 ${x - 4} 22 ${x - 10} 28Z`);
      body(pen, '#f4a3b0', '#a2434a', 1.4);
    }
  },

  /** Portrait in a golden frame. */
  portrait(pen) {
    box(pen, -34, -42, 68, 84, 4);
    body(pen, lit(pen, goldDye, 52), gold.deep, 2);
    // Leaves 8 units of golden frame on every side.
    box(pen, -26, -34, 52, 68, 2);
    body(pen, round(pen, 0, -8, 50, ['#fff3d6', '#f0b9a4', '#a8504a']), gold.deep, 1.6);
    aside(pen, () => {
      pen.beginPath();
      // The clip lies one unit inside the picture, so the bust can't paint over much of its
      // outline. At size 21 the shoulders would reach x 26.25 and y 41.3, and are cut at 25 and
      // 33.
      pen.rect(-25, -33, 50, 66);
      pen.clip();
      bust(pen, 0, 14, 21, { deep: lacquer.dark, base: lacquer.bright, light: lacquer.light }, woman);
    });
    // Drawn after the clipped block, because it rises above the frame.
    svg(pen, 'M-12 -46C-13 -54 13 -54 12 -46L0 -40Z');
    body(pen, gold.light, gold.deep, 1.4);
  },

  fortuneCat(pen) {
    svg(pen, 'M-24 8C-32 24 -30 40 -18 42L18 42C30 40 32 24 24 8Z');
    body(pen, down(pen, 8, 42, ['#ffffff', '#f0ddc4']), '#5a3a2c');
    // The raised arm stands outside the mirrored parts, so there is just one. The head comes later
    // and lies over it and over the roots of the ears.
    svg(pen, 'M22 14C36 12 40 -8 38 -24C36 -34 26 -32 26 -22C26 -10 22 0 16 6Z');
    body(pen, '#fffaf2', '#5a3a2c');
    bothSides(pen, 0, () => {
      svg(pen, 'M6 -30L24 -44L27 -18Z');
      body(pen, '#fffaf2', '#5a3a2c');
      svg(pen, 'M13 -31L21 -37L23 -24Z');
      fill(pen, '#f2a08e');
    });
    disc(pen, 0, -10, 27, 22);
    body(pen, round(pen, -8, -18, 40, ['#ffffff', '#fdf3e4', '#ecd6ba']), '#5a3a2c');
    bothSides(pen, 0, () => {
      svg(pen, 'M6 -11C9 -16 14 -16 17 -11');
      stroke(pen, ink.deep, 2.6);
      // Half of the mouth, starting at x 0 so that it joins its mirror image in the middle.
      svg(pen, 'M0 -3C2 1 6 1 8 -2');
      stroke(pen, '#5a3a2c', 1.8);
    });
    // The collar follows the lower edge of the head and hides where it meets the body.
    svg(pen, 'M-22 8C-10 14 10 14 22 8');
    stroke(pen, lacquer.bright, 5);
    box(pen, -13, 17, 26, 20, 8);
    body(pen, lit(pen, goldDye, 18), gold.deep, 1.6);
    letters(pen, '财', 0, 28, 16, lacquer.base);
  },

  paw(pen) {
    // The fur is fixed, so this drawing takes no dye.
    const fur: Dye = { deep: '#b3693a', base: '#eba05c', light: '#ffdcae' };
    disc(pen, 0, 14, 22, 19);
    body(pen, lit(pen, fur, 30), '#6b3a1c', 2.2);
    disc(pen, 0, 17, 13, 10);
    fill(pen, '#f7b9a6');
    // The third number tilts each toe outwards. Toe and pad share it, so that the pad stays in
    // line with its toe.
    for (const [x, y, turn] of [
      [-28, -4, -0.5],
      [-11, -20, -0.15],
      [11, -20, 0.15],
      [28, -4, 0.5],
    ]) {
      disc(pen, x, y, 10, 13, turn);
      body(pen, lit(pen, fur, 22), '#6b3a1c', 2.2);
      disc(pen, x, y - 1, 5, 6.4, turn);
      fill(pen, '#f7b9a6');
    }
  },

  egg(pen, dye) {
    // The nest has two parts: this back is drawn before the egg and the front after it, so the egg
    // seems to sit inside.
    disc(pen, 0, 34, 34, 10);
    body(pen, '#d9ac6a', '#7a4f22');
    svg(pen, 'M0 -44C24 -44 36 -8 34 8C32 30 16 38 0 38C-16 38 -32 30 -34 8C-36 -8 -24 -44 0 -44Z');
    body(pen, lit(pen, dye, 50), dye.deep, 2.2);
    for (const [x, y, size] of [
      [-14, -12, 8],
      [13, 2, 11],
      [-10, 20, 7],
      [10, -26, 5],
    ])
      blossom(pen, x, y, size, '#ffffffcc', gold.light);
    svg(pen, 'M-40 30C-28 40 28 40 40 30L34 44L-34 44Z');
    body(pen, down(pen, 30, 44, ['#eac489', '#b07a3a']), '#7a4f22');
  },

  /** Head of a stone lion, for the guild trial. */
  lion(pen) {
    // The curls of the mane go first, and the head covers their inner parts. A curl placed too
    // close to the middle would disappear.
    for (const [x, y] of [
      [-30, -16],
      [-34, 6],
      [-26, 26],
      [30, -16],
      [34, 6],
      [26, 26],
      [-14, -32],
      [14, -32],
      [0, -38],
    ]) {
      disc(pen, x, y, 12);
      body(pen, lit(pen, jade, 34), jade.deep, 1.8);
      disc(pen, x, y, 5);
      stroke(pen, jade.light, 2);
    }
    disc(pen, 0, 2, 29, 28);
    body(pen, round(pen, -8, -10, 44, ['#eafff5', '#8fcdb4', '#4c8c79']), jade.deep, 2);
    bothSides(pen, 0, () => {
      disc(pen, 12, -6, 8);
      body(pen, '#fffdf5', ink.deep, 1.8);
      // The pupil sits one unit nearer the nose than the eye. Mirroring makes both eyes look
      // slightly inwards.
      disc(pen, 11, -5, 3.6);
      fill(pen, ink.deep);
      svg(pen, 'M3 -16C10 -22 20 -20 24 -12');
      stroke(pen, gold.base, 5);
    });
    disc(pen, 0, 6, 8, 6);
    body(pen, gold.base, gold.deep, 1.6);
    svg(pen, 'M-20 14C-10 20 10 20 20 14C18 30 -18 30 -20 14Z');
    body(pen, lacquer.bright, lacquer.deep);
    for (const x of [-13, 13]) {
      svg(pen, `M${x - 4} 17L${x} 25L${x + 4} 18Z`);
      fill(pen, '#ffffff');
    }
  },

  /** Black hat of a government official. */
  officialHat(pen) {
    // The side flaps come before the hat, which covers the ends where they join it.
    bothSides(pen, 0, () => {
      svg(pen, 'M22 2C34 -10 46 -8 46 2C44 10 32 12 22 10Z');
      body(pen, '#3b3238', gold.base, 1.8);
    });
    svg(pen, 'M-32 20C-32 -2 -24 -8 -20 -10C-20 -42 20 -42 20 -10C24 -8 32 -2 32 20C12 10 -12 10 -32 20Z');
    body(pen, down(pen, -40, 20, ['#6b5c64', '#3b3238', '#1f181c']), '#15100f', 2);
    svg(pen, 'M-30 14C-12 4 12 4 30 14');
    stroke(pen, gold.base, 3.4);
    disc(pen, 0, -6, 8);
    body(pen, lit(pen, jade, 10), gold.base, 2.4);
    // The ornament call just sets the path here, so it needs the fill that follows.
    ruyi(pen, 0, -26, 14);
    fill(pen, gold.light);
  },

  redThread(pen) {
    // The const assertion makes each entry a fixed pair. Without it, x and dye would both have the
    // type number or object, and the calls below would not compile.
    for (const [x, dye] of [
      [-15, { deep: '#96193b', base: '#ea567a', light: '#ffd6df' }],
      [15, { deep: lacquer.dark, base: lacquer.bright, light: '#ffb199' }],
    ] as const)
      aside(pen, () => {
        // The left heart sits 10 units higher than the right one.
        pen.translate(x, x < 0 ? -4 : 6);
        pen.scale(0.62, 0.62);
        svg(pen, 'M0 38C-50 6 -42 -34 -18 -34C-8 -34 -2 -28 0 -20C2 -28 8 -34 18 -34C42 -34 50 6 0 38Z');
        body(pen, lit(pen, dye, 44), dye.deep, 3);
      });
    svg(pen, 'M-44 24C-30 6 -18 40 0 22C16 6 28 40 44 20');
    // The thread comes after both hearts so that it ties them together. Its path is stroked twice,
    // 5 wide and then 3, which leaves a dark edge of one unit on either side.
    stroke(pen, lacquer.deep, 5);
    stroke(pen, '#f0694a', 3);
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  wealthGod: /财神/,
  statue: /像|神龛/,
  portrait: /画像|肖像/,
  fortuneCat: /招财猫/,
  egg: /蛋/,
  officialHat: /乌纱|官帽/,
  redThread: /红线|缘分/,
};
