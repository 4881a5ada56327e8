/** Draws cloth, clothes and accessories. */
import { blossom, cloud, leaf, tassel } from '../../brush/ornaments';
import { type Dye, gold, jade, lacquer, paper } from '../../brush/palette';
import { across, aside, box, disc, down, faded, fill, type Pen, round, stroke, svg } from '../../brush/pen';
import { body, goldDye, lit, type Thing, wood } from '../thingParts';

/** Draws a roll of cloth. */
function bolt(pen: Pen, x: number, y: number, { light, base, deep }: Dye) {
  // The roll reaches from x - 34 to x + 28. The end face drawn later is centred at x + 29 and has
  // the same height of 20, so it closes the right end.
  box(pen, x - 34, y - 10, 62, 20, 5);
  body(pen, down(pen, y - 10, y + 10, [light, base, deep]));
  // The shift of -6 centres the flowers on the visible cloth. The last one sits at x + 12 and
  // stays clear of the end face, which begins at x + 22.
  for (const part of [-18, 0, 18]) {
    blossom(pen, x + part - 6, y, 4.6, faded('#ffffff', 0.55), light);
  }
  disc(pen, x + 29, y, 7, 10);
  body(pen, base);
  // A ring and a dark core inside the end face make the cloth look wound around a stick.
  disc(pen, x + 29, y, 4, 6.5);
  stroke(pen, light, 1.6);
  disc(pen, x + 29, y, 1.6, 2.6);
  fill(pen, wood.deep);
}

/**
 * The caller's dye colours the cloth or some detail, while metal, wood and paper keep fixed
 * colours. In words, 团扇 matches both fan and foldingFan, so the order of lookup decides between
 * them.
 */
export const things = {
  silk(pen, dye) {
    // The rolls lie 21 units apart and are 20 high, so they almost touch. The middle one shows the
    // caller's dye between two fixed colours.
    bolt(pen, -2, 24, { deep: lacquer.dark, base: lacquer.bright, light: '#f0a184' });
    bolt(pen, 4, 3, dye);
    bolt(pen, -4, -18, { deep: '#9a7433', base: '#e8c677', light: '#fff1c8' });
  },

  garment(pen, dye) {
    svg(pen, 'M-12 -36L12 -36L22 -30L44 6L30 14L20 0L24 40L-24 40L-20 0L-30 14L-44 6L-22 -30Z');
    body(pen, lit(pen, dye, 50));
    svg(pen, 'M-12 -36L6 -4L12 -36M6 -4L4 40');
    stroke(pen, gold.light, 4);
    // The belt is painted over the lapels and the front seam. Its ends at x -20 and 20 meet the
    // points where the sleeves join the body.
    box(pen, -20, 0, 40, 8, 1);
    body(pen, dye.light, dye.deep, 1.2);
    blossom(pen, -12, 24, 6, faded('#ffffff', 0.8));
    blossom(pen, 13, 28, 5, faded('#ffffff', 0.8));
  },

  shoe(pen, dye) {
    for (const [x, y] of [
      [7, -13],
      [-5, 13],
    ]) {
      aside(pen, () => {
        // Path and gradient are both given in the moved space, so each shoe gets the full shading
        // from y -16 to 12 wherever it stands.
        pen.translate(x, y);
        svg(pen, 'M-34 -7C-32 -14 -20 -14 -12 -8C0 -3 14 -4 26 -13C36 -18 42 -10 36 1C33 11 14 13 -34 12Z');
        body(pen, down(pen, -16, 12, [dye.light, dye.base, dye.deep]));
        svg(pen, 'M-34 13L30 13');
        stroke(pen, paper.light, 4.4);
        blossom(pen, 17, 0, 7, faded('#ffffff', 0.9), gold.light);
      });
    }
  },

  hairpin(pen, dye) {
    aside(pen, () => {
      // The pin is drawn upright and turned about 40 degrees to the left as a whole, so the
      // strings below stay parallel to it.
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
        // Beads sit 6 units apart and stop before the end of the string. Length 22 gives beads at
        // -3, 3 and 9; length 30 gives five, the last at 21. The red bead then goes 2 units past
        // the string's end.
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
      box(pen, -3, 10, 6, 34, 2.5);
      body(pen, wood.base);
      // The disc reaches down to y 17 and covers the top of the handle, which starts at 10.
      disc(pen, 0, -12, 31, 29);
      body(pen, round(pen, -8, -20, 44, ['#fffdf5', '#f9edd4', '#e8d0a3']), wood.deep, 4.4);
      // The same disc again, for a thin gold line along the middle of the wooden rim.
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
    // Half of the opening angle in radians. The fan spreads about 66 degrees to each side of
    // straight up, which is -Math.PI / 2.
    const turn = 1.15;
    aside(pen, () => {
      pen.translate(0, 26);
      pen.scale(0.82, 0.82);
      pen.beginPath();
      pen.arc(0, 0, 62, -Math.PI / 2 - turn, -Math.PI / 2 + turn);
      // The inner arc runs back from right to left, and the final true makes it go over the top.
      // Without that it would sweep around below the pivot and spoil the ring shape.
      pen.arc(0, 0, 26, -Math.PI / 2 + turn, -Math.PI / 2 - turn, true);
      pen.closePath();
      body(pen, round(pen, 0, 0, 62, ['#fffaf0', '#fffaf0', dye.light, dye.base]), dye.deep, 2);
      // Thirteen ribs, numbered 0 to 12, with number 6 pointing straight up. The first and last
      // give 0 for rib % 12 and become the thick outer sticks.
      for (let rib = 0; rib <= 12; rib++) {
        const angle = -Math.PI / 2 - turn + (rib / 12) * turn * 2;
        pen.beginPath();
        pen.moveTo(0, 6);
        pen.lineTo(Math.cos(angle) * 62, Math.sin(angle) * 62);
        stroke(pen, rib % 12 ? faded(wood.base, 0.5) : wood.deep, rib % 12 ? 1.2 : 4);
      }
      cloud(pen, -4, -36, 32, faded(dye.base, 0.6));
      // Covers the point at 0, 6 where the ribs meet.
      disc(pen, 0, 5, 4);
      body(pen, gold.base);
    });
  },

  comb(pen, dye) {
    // Nine teeth from x -28 to 28. The length shrinks from 38 in the middle to 29.6 at the sides.
    // They start at y -4, so the back drawn afterwards, which ends at y 2, hides their tops.
    for (let tooth = -28; tooth <= 28; tooth += 7) {
      box(pen, tooth - 2, -4, 4, 38 - Math.abs(tooth) * 0.3, 2);
      body(pen, wood.light, wood.deep, 1);
    }
    svg(pen, 'M-36 2C-36 -30 -16 -36 0 -36C16 -36 36 -30 36 2Z');
    body(pen, lit(pen, wood, 40));
    blossom(pen, 0, -15, 11, dye.base);
    leaf(pen, 9, -12, 17, 0.2, jade.base);
    // 2.94 is about pi - 0.2, the mirror image of the leaf on the right.
    leaf(pen, -9, -12, 17, 2.94, jade.base);
  },

  mirror(pen, dye) {
    box(pen, -4, 16, 8, 28, 3);
    body(pen, lit(pen, dye, 30));
    // The frame overlaps the top of the handle. The glass has a radius of 24 against 32 here,
    // which leaves a golden rim 8 units wide.
    disc(pen, 0, -10, 32);
    body(pen, lit(pen, goldDye, 32), gold.deep, 2);
    disc(pen, 0, -10, 24);
    body(pen, round(pen, -8, -20, 40, ['#ffffff', '#d9edf3', '#8fb3c4']), gold.deep, 1.6);
    svg(pen, 'M-16 -8L2 -28M-10 2L12 -22');
    stroke(pen, '#ffffffcc', 4);
  },

  perfume(pen, dye) {
    box(pen, -7, -42, 14, 12, 3);
    body(pen, gold.base);
    // Cap, collar and bottle overlap by one unit each, so no gap shows between them.
    box(pen, -10, -31, 20, 8, 2);
    body(pen, gold.light, gold.deep);
    svg(pen, 'M-10 -24C-36 -16 -38 26 -20 36L20 36C38 26 36 -16 10 -24Z');
    body(pen, lit(pen, dye, 42));
    svg(pen, 'M-24 4C-24 20 -20 28 -14 31');
    stroke(pen, '#ffffffaa', 3.4);
    blossom(pen, 2, 7, 13, faded('#ffffff', 0.85), gold.light);
  },

  umbrella(pen, dye) {
    aside(pen, () => {
      pen.rotate(0.3);
      // The shaft comes first, and the canopy hides its upper part.
      box(pen, -2, -20, 4, 62, 2);
      body(pen, wood.base);
      svg(
        pen,
        'M-43 2C-36 -24 -14 -38 0 -40C14 -38 36 -24 43 2C32 -4 24 -4 14 2C6 -4 -6 -4 -14 2C-24 -4 -32 -4 -43 2Z',
      );
      body(pen, down(pen, -40, 4, [dye.light, dye.base, dye.deep]));
      // The ribs run from the tip to x -14 and 14 at y 2, where the scallops of the lower edge
      // meet. Move them together with the canopy.
      svg(pen, 'M0 -40C-10 -28 -14 -10 -14 2M0 -40C10 -28 14 -10 14 2');
      stroke(pen, faded(dye.deep, 0.7), 1.6);
      blossom(pen, -24, -12, 6, faded('#ffffff', 0.8));
      blossom(pen, 3, -18, 7, faded('#ffffff', 0.8));
      blossom(pen, 27, -10, 5, faded('#ffffff', 0.8));
    });
  },

  crown(pen, dye) {
    svg(pen, 'M-38 24C-40 0 -38 -16 -36 -22L-18 -2L0 -38L18 -2L36 -22C38 -16 40 0 38 24C20 32 -20 32 -38 24Z');
    body(pen, lit(pen, goldDye, 44), gold.deep, 2);
    for (const [x, y, size] of [
      [-36, -23, 4],
      [0, -38, 5],
      [36, -23, 4],
    ]) {
      disc(pen, x, y, size);
      body(pen, '#fffdf5', gold.deep, 1.2);
    }
    for (const x of [-20, 0, 20]) {
      // Zero counts as false, so the middle stone gets y 13 and radius 7, and the outer ones get
      // 15 and 4.6.
      disc(pen, x, x ? 15 : 13, x ? 4.6 : 7);
      body(pen, lit(pen, dye, 10), gold.deep, 1.4);
    }
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  silk: /绸|缎|布|纱|锦|丝|绫/,
  garment: /衣|裙|袍|衫|服/,
  shoe: /鞋|靴|履/,
  hairpin: /钗|簪|步摇/,
  fan: /团扇/,
  foldingFan: /扇/,
  comb: /梳/,
  mirror: /镜/,
  perfume: /脂|粉|露|膏/,
  umbrella: /伞/,
  crown: /VIP|贵族|冠/i,
};
