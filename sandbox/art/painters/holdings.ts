/** Draws the things that characters hold. The hand is at (0, 0). */
import { blossom, lantern, leaf, tassel } from '../brush/ornaments';
import { gold, jade, lacquer } from '../brush/palette';
import { across, around, aside, box, disc, down, fill, type Pen, stroke, svg } from '../brush/pen';
import { body, type Thing, wood } from './thingParts';
import { things as finery } from './things/finery';
import { things as flowers } from './things/flowers';
import { things as house } from './things/house';
import { things as play } from './things/play';
import { things as study } from './things/study';
import { things as table } from './things/table';
import { things as treasure } from './things/treasure';

/** Returns a function that draws an item larger or smaller, with its handle in the character's hand. */
const small =
  (draw: Thing, scale: number, x: number, y: number, turn = 0): Thing =>
  (pen, dye) =>
    aside(pen, () => {
      // The order matters: the item is scaled first, then shifted, then turned around the hand.
      // The shift is therefore not scaled, but it turns with the item. The brush has a turn of
      // 3.3, almost upside down, so its shift of 4 downwards ends up as about 4 upwards.
      pen.rotate(turn);
      pen.translate(x, y);
      pen.scale(scale, scale);
      draw(pen, dye);
    });

/** Draws a pole that is as tall as a person. `up` and `low` are its lengths above and below the hand. */
function pole(pen: Pen, up: number, low = 712, width = 9) {
  // The box starts above the hand, so its height is the sum of both lengths. The crook's pole runs
  // from y = -250 to y = 712 and is 962 long.
  box(pen, -width / 2, -up, width, up + low, width / 2);
  fill(pen, across(pen, -width / 2, width / 2, [wood.light, wood.base, wood.deep]));
  stroke(pen, wood.deep, 1.6);
}

/**
 * Each entry draws with the hand at (0, 0) and may ignore the dye. `satisfies` checks the entries
 * but keeps their names, from which Holding is made.
 */
export const holdings = {
  fan: small(finery.fan, 1.5, 0, -44),
  foldingFan: small(finery.foldingFan, 1.55, 0, -34, 0.15),
  abacus: small(study.abacus, 1.5, -8, -26, -0.12),
  book: small(study.book, 1.35, 0, -26, 0.1),
  scroll: small(study.scroll, 1.25, 0, -30, -0.1),
  letter: small(study.letter, 1.2, 0, -22),
  brush: small(study.brush, 1.4, 0, 4, 3.3),
  blossom: small(flowers.blossom, 1.4, 20, -34),
  lotus: small(flowers.lotus, 1.2, 0, -42),
  tea: small(table.tea, 1.05, -4, -24),
  bowl: small(house.vase, 1.1, 0, -30),
  wine: small(table.wine, 1.4, 0, -20, -0.2),
  mirror: small(finery.mirror, 1.25, 0, -34),
  horn: small(play.horn, 1.2, 26, -12),
  silk: small(finery.silk, 1.4, 0, -14),
  coin: small(treasure.coin, 1.1, 0, -28),

  basket(pen) {
    svg(pen, 'M-44 52C-44 -20 44 -20 44 52');
    // Two strokes along the same path, the wide dark one first, leave a dark edge of 1.5 on both
    // sides of the light one. The crook and the scissors use the same trick.
    stroke(pen, wood.deep, 8);
    stroke(pen, wood.light, 5);
    for (const [x, y, size] of [
      [-26, 44, 19],
      [2, 34, 22],
      [28, 44, 18],
      [-10, 52, 16],
      [16, 54, 16],
    ]) {
      // The turn depends on x, so the leaves spread like a fan: -2.64 at x = -26 and -0.48 at x =
      // 28.
      leaf(pen, x, y, 30, x * 0.04 - 1.6, jade.base);
      // Adding 60 keeps the index from becoming negative, since % keeps the sign in JavaScript.
      // For x = -26, 34 % 3 is 1, which gives the pale colour.
      blossom(pen, x, y, size, ['#f27d8a', '#fff3ea', '#f6b04e'][(x + 60) % 3], gold.light);
    }
    // Drawn after the flowers, so that the basket hides their lower parts.
    svg(pen, 'M-50 54L50 54L38 104L-38 104Z');
    body(pen, down(pen, 54, 104, ['#e8bd7c', '#a8703a']), '#6b4322', 2);
    svg(pen, 'M-48 70L48 70M-44 87L44 87M-24 56L-18 102M0 56L0 102M24 56L18 102');
    stroke(pen, '#8a5a30', 2.2);
  },

  lantern(pen) {
    svg(pen, 'M-34 10L52 -16');
    stroke(pen, wood.deep, 7);
    svg(pen, 'M50 -14L50 8');
    stroke(pen, lacquer.bright, 3);
    // Calls the imported function, not this method. The name of a method is not a variable inside
    // its own body.
    lantern(pen, 50, 6, 66);
  },

  /** Lute. */
  pipa(pen) {
    aside(pen, () => {
      // Turns the whole lute around the hand, so the parts below can be drawn as if it stood
      // upright.
      pen.rotate(-0.5);
      box(pen, -7, -150, 14, 120, 4);
      body(pen, wood.deep);
      svg(pen, 'M-8 -40C-44 0 -52 60 -34 88C-18 106 18 106 34 88C52 60 44 0 8 -40Z');
      body(pen, down(pen, -40, 100, ['#f3cf96', '#c98a4a', '#8f5526']), wood.deep, 2.4);
      svg(pen, 'M-12 -158C-12 -176 12 -176 12 -158L8 -146L-8 -146Z');
      body(pen, jade.light, jade.deep);
      for (const x of [-5, -1.8, 1.8, 5]) {
        // The strings spread towards the bottom, from x = 5 at the neck to x = 8. Their lower ends
        // at y = 74 disappear under the bar that is drawn last, from y = 70 to y = 78.
        svg(pen, `M${x} -146L${x * 1.6} 74`);
        stroke(pen, '#fff6dc', 1.2);
      }
      box(pen, -18, 70, 36, 8, 3);
      body(pen, wood.deep);
    });
  },

  flute(pen, dye) {
    aside(pen, () => {
      pen.rotate(-0.62);
      box(pen, -104, -6, 208, 12, 6);
      body(pen, down(pen, -6, 6, [jade.light, jade.base, jade.deep]), jade.deep);
      for (const x of [-60, -40, -20, 20, 40]) {
        disc(pen, x, -1, 2.6);
        fill(pen, '#1f4a3c');
      }
      tassel(pen, 92, 6, 60, dye.base);
    });
  },

  sword(pen, dye) {
    aside(pen, () => {
      pen.rotate(0.28);
      svg(pen, 'M-7 -22L-6 -250L0 -274L6 -250L7 -22Z');
      body(pen, across(pen, -7, 7, ['#ffffff', '#dbe3ea', '#93a2b0']), '#56626e', 1.8);
      // The guard covers the lower end of the blade at y = -22. The grip reaches from y = -14 to y
      // = 32, so the hand is on it.
      box(pen, -27, -24, 54, 10, 5);
      body(pen, gold.base, gold.deep);
      box(pen, -6, -14, 12, 46, 5);
      body(pen, dye.deep);
      tassel(pen, 0, 30, 74, dye.base);
    });
  },

  hammer(pen) {
    aside(pen, () => {
      pen.rotate(0.5);
      box(pen, -6, -92, 12, 128, 5);
      body(pen, wood.base, wood.deep);
      // Has to follow the handle, whose top 12 units it covers.
      box(pen, -32, -112, 64, 32, 5);
      body(pen, down(pen, -112, -80, ['#c9d0d8', '#7d8894', '#4d5763']), '#333b45', 2);
    });
  },

  scissors(pen) {
    aside(pen, () => {
      pen.rotate(0.3);
      // `side` mirrors one half of the scissors. A blade starts on its own side at the handle and
      // has its tip on the other side, so the two blades cross.
      for (const side of [-1, 1]) {
        svg(pen, `M${side * 12} 14L${side * -9} -74L${side * 2} -30Z`);
        body(pen, '#d5dde4', '#56626e');
        disc(pen, side * 15, 26, 12, 16, side * 0.3);
        stroke(pen, '#2b2529', 7);
        stroke(pen, lacquer.bright, 4);
      }
    });
  },

  needle(pen, dye) {
    disc(pen, 0, -30, 50);
    body(pen, '#fffaf0', wood.deep, 2);
    disc(pen, 0, -30, 50);
    stroke(pen, wood.base, 8);
    blossom(pen, -12, -34, 18, dye.base);
    blossom(pen, 16, -14, 13, dye.light);
    leaf(pen, -4, -8, 24, 0.5, jade.base);
    svg(pen, 'M14 -44C40 -70 60 -40 74 -76');
    stroke(pen, dye.base, 2.4);
  },

  bird(pen) {
    svg(pen, 'M-34 -8C-40 -40 -6 -52 10 -40C26 -48 40 -36 34 -26C40 -2 4 10 -34 -8Z');
    body(pen, down(pen, -50, 4, ['#efc78a', '#b97d43']), wood.deep, 2);
    svg(pen, 'M-30 -10L-66 4L-56 -14L-68 -24Z');
    body(pen, wood.base, wood.deep);
    svg(pen, 'M34 -34L52 -30L36 -24Z');
    body(pen, gold.base, gold.deep);
    disc(pen, 22, -36, 4);
    fill(pen, '#2b1a14');
    around(pen, -4, -18, 6, () => {
      box(pen, -2, -15, 4, 6, 1);
      fill(pen, wood.deep);
    });
    // The ring covers the radius from 8.5 to 11.5 and so hides the inner ends of the teeth, which
    // start at 9.
    disc(pen, -4, -18, 10);
    stroke(pen, wood.deep, 3);
  },

  // ---- things that are as tall as a person

  crook(pen) {
    pole(pen, 250);
    // Begins 4 units below the top of the pole, so that no gap shows between pole and hook.
    svg(pen, 'M0 -246C0 -312 -66 -312 -62 -256C-60 -236 -44 -232 -38 -244');
    pen.lineCap = 'round';
    stroke(pen, wood.deep, 13);
    stroke(pen, wood.base, 9);
  },

  bamboo(pen) {
    // Ends at y = 712 like the default pole, so the foot is at the same height as that of the
    // other tall things.
    box(pen, -8, -300, 16, 1012, 7);
    fill(pen, across(pen, -8, 8, ['#dcebaa', '#8fb35c', '#557c3c']));
    stroke(pen, '#3c5a2b', 1.8);
    // Gives ten joints, the last one at y = 624.
    for (let y = -240; y < 700; y += 96) {
      svg(pen, `M-9 ${y}L9 ${y}`);
      stroke(pen, '#3c5a2b', 4);
    }
    leaf(pen, 4, -240, 54, -0.6, '#5d9152');
    leaf(pen, -4, -150, 46, 3.8, '#5d9152');
  },

  oar(pen) {
    pole(pen, 120);
    svg(pen, 'M-5 -110C-30 -180 -30 -270 0 -306C30 -270 30 -180 5 -110Z');
    body(pen, across(pen, -28, 28, [wood.light, wood.base, wood.deep]), wood.deep, 2);
    svg(pen, 'M0 -296L0 -120');
    stroke(pen, wood.deep, 2);
  },

  glaive(pen, dye) {
    pole(pen, 120, 712, 11);
    svg(pen, 'M-7 -112C-20 -160 -10 -260 48 -300C36 -250 60 -200 40 -150C34 -132 20 -116 8 -112Z');
    body(pen, across(pen, -16, 50, ['#ffffff', '#cfd9e2', '#8796a5']), '#4d5763', 2.2);
    // The collar hides the place where the blade meets the pole. Its range, from y = -118 to y =
    // -104, includes the blade's lower edge at -112.
    box(pen, -14, -118, 28, 14, 5);
    body(pen, gold.base, gold.deep);
    tassel(pen, 0, -106, 90, dye.base);
  },
} satisfies Record<string, Thing>;

export type Holding = keyof typeof holdings;
