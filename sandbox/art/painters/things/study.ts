/** Draws books, letters, writing tools and other things from a merchant's desk. */
import { ruyi } from '../../brush/ornaments';
import { gold, ink, lacquer, paper } from '../../brush/palette';
import { across, aside, bothSides, box, disc, down, faded, fill, round, stroke, svg } from '../../brush/pen';
import { body, lit, paperSheet, type Thing, wood } from '../thingParts';

/**
 * Each entry traces an outline with box, disc or svg and then colours it with body, fill or
 * stroke. Parts are painted from back to front, since later paint covers earlier paint.
 * Coordinates are centred on 0,0 with y growing downward and reach about 45 units each way. The
 * entries keep no state of their own, but they do change settings on the pen they are given. Their
 * names are also the only keys that words accepts, so an entry and its pattern must be renamed
 * together.
 */
export const things = {
  scroll(pen, dye) {
    paperSheet(pen, -27, -27, 54, 56);
    for (const x of [-15, -5, 5, 15]) {
      // Chinese columns run from right to left, so the leftmost one is the end of the text and
      // stops early, at y 8 instead of 18.
      svg(pen, `M${x} -17L${x} ${x === -15 ? 8 : 18}`);
      // Dashes turn one line into a column of marks. A full column is 35 units long and a mark
      // with its gap takes 7.4, which gives five marks.
      pen.setLineDash([5, 2.4]);
      stroke(pen, ink.base, 2.6);
      // The dash pattern stays on the pen until it is cleared. Without this reset, the outlines of
      // the rollers below would be dashed too.
      pen.setLineDash([]);
    }
    // The rollers come after the sheet so that they cover its ends. The sheet spans y -27 to 29,
    // and the rollers span -34 to -23 and 26 to 37.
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
      box(pen, -24, -32, 56, 68, 2);
      body(pen, paper.shade);
      // The cover has the same size as the page block but lies 6 units left and 5 up, so the pages
      // show only along the right and bottom edges.
      box(pen, -30, -37, 56, 68, 2);
      body(pen, lit(pen, dye, 44));
      box(pen, -14, -31, 16, 40, 1);
      body(pen, paper.light, gold.deep, 1.2);
      pen.fillStyle = ink.base;
      pen.font = '13px fz';
      pen.textAlign = 'center';
      // fillText writes sideways, so each character of the upright title gets its own call. The x
      // of -6 is the middle of the label: -14 plus half of 16.
      pen.fillText('秘', -6, -15);
      pen.fillText('录', -6, 2);
      for (const y of [-30, -12, 6, 24]) {
        svg(pen, `M18 ${y}L26 ${y}`);
        stroke(pen, paper.light, 2);
      }
      svg(pen, 'M18 -37L18 31');
      stroke(pen, paper.light, 1.6);
    });
  },

  letter(pen) {
    aside(pen, () => {
      pen.rotate(-0.12);
      paperSheet(pen, -38, -25, 76, 52);
      svg(pen, 'M-38 -25L0 8L38 -25');
      stroke(pen, '#8f6a40', 1.8);
      // The wax disc is centred at y 7 to hide the tip of the flap, which ends at y 8.
      disc(pen, 0, 7, 11);
      body(pen, round(pen, -3, 3, 14, [lacquer.light, lacquer.base]), lacquer.deep, 1.4);
      ruyi(pen, 0, 7, 11);
      fill(pen, gold.light);
    });
  },

  seal(pen, dye) {
    svg(pen, 'M-14 -22C-24 -42 24 -42 14 -22C24 -20 22 -8 16 -6L-16 -6C-22 -8 -24 -20 -14 -22Z');
    body(pen, lit(pen, dye, 36));
    // The block starts at y -8 and overlaps the foot of the handle at -6, which hides the joint.
    box(pen, -25, -8, 50, 36, 4);
    body(pen, down(pen, -8, 28, [dye.light, dye.base, dye.deep]));
    box(pen, -25, 26, 50, 11, 2);
    body(pen, lacquer.bright);
    ruyi(pen, 0, 9, 22);
    stroke(pen, faded('#ffffff', 0.75), 2);
  },

  brush(pen, dye) {
    aside(pen, () => {
      // The brush is described upright and turned as a whole by 0.6 radians, so the gradients can
      // simply run across the shaft and down the bristles.
      pen.rotate(0.6);
      box(pen, -4, -44, 8, 58, 3);
      body(pen, across(pen, -4, 4, ['#d8b878', '#8f6734']));
      box(pen, -5, 8, 10, 8, 1);
      body(pen, dye.base);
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
      // Gives one bead above the beam at y -6 and three below, shifted by column so that the rods
      // differ. Column 0 gets -20, 2, 11 and 20; column 1 gets -12, 5, 14 and 20.
      for (const y of [index % 2 ? -12 : -20, 2 + (index % 3) * 3, 11 + (index % 3) * 3, 20]) {
        disc(pen, x, y, 5.8, 3.9);
        body(pen, lacquer.bright, lacquer.deep, 1);
      }
    }
    svg(pen, 'M-38 -6L38 -6');
    stroke(pen, wood.base, 3.6);
  },

  scales(pen) {
    svg(pen, 'M0 -36L0 32M-32 -24L32 -24');
    stroke(pen, gold.deep, 6);
    // The second stroke reuses the same path. At 3.6 over 6 units it leaves a dark rim of 1.2 on
    // either side, so the wide stroke has to come first.
    stroke(pen, gold.base, 3.6);
    box(pen, -20, 30, 40, 8, 3);
    body(pen, wood.base);
    bothSides(pen, 0, () => {
      svg(pen, 'M-30 -24L-42 6M-30 -24L-18 6');
      stroke(pen, gold.dark, 1.6);
      svg(pen, 'M-45 6L-15 6C-17 18 -43 18 -45 6Z');
      body(pen, gold.light, gold.deep, 1.6);
    });
    disc(pen, 0, -36, 5);
    body(pen, lacquer.bright);
  },

  token(pen, dye) {
    svg(pen, 'M0 -44L0 -36');
    stroke(pen, lacquer.bright, 4);
    svg(
      pen,
      'M-20 -34L20 -34C22 -26 30 -24 30 -18L30 22C30 34 12 34 0 40C-12 34 -30 34 -30 22L-30 -18C-30 -24 -22 -26 -20 -34Z',
    );
    body(pen, lit(pen, dye, 42), gold.deep, 4.4);
    // This path must stay equal to the one above. The light line of 2.2 runs along the middle of
    // the dark edge of 4.4, and a change to just one path would pull them apart.
    svg(
      pen,
      'M-20 -34L20 -34C22 -26 30 -24 30 -18L30 22C30 34 12 34 0 40C-12 34 -30 34 -30 22L-30 -18C-30 -24 -22 -26 -20 -34Z',
    );
    stroke(pen, gold.light, 2.2);
    pen.fillStyle = gold.pale;
    pen.font = '38px fz';
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.fillText('令', 0, 2);
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  scroll: /卷|图|画|契|榜/,
  book: /经验|阅历|秘|册|书|典|谱/,
  letter: /信|笺|柬/,
  seal: /印|章/,
  brush: /笔/,
  abacus: /算盘|账|营销|经营/,
  scales: /秤|公平/,
  token: /令|牌/,
};
