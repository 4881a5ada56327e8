/** Draws papers and cards, plants, tools, food and other things that merchants use or sell. */
import { blossom, leaf, ruyi, tassel } from '../../brush/ornaments';
import { gold, ink, jade, lacquer } from '../../brush/palette';
import { across, around, aside, bothSides, box, disc, down, faded, fill, round, stroke, svg } from '../../brush/pen';
import { body, coin, goldDye, letters, lit, paperSheet, shine, silverDye, type Thing, wood } from '../thingParts';

/**
 * Each entry paints one object around 0,0, back parts first, by tracing a path and then giving it
 * a fill, an edge or both. Tilted objects are described straight and turned inside an aside
 * callback, while parts that should not tilt are painted outside it. Several entries loop over
 * small tables of positions, where the order of the rows decides which copy covers which. Some
 * take the dye they are given, and the rest have fixed colours. The names also limit the keys that
 * words may use.
 */
export const things = {
  /** Price tag with the Chinese character for a discount. */
  priceTag(pen) {
    aside(pen, () => {
      pen.rotate(-0.35);
      svg(pen, 'M-40 0L-20 -24L40 -24L40 24L-20 24Z');
      body(pen, down(pen, -24, 24, [lacquer.light, lacquer.bright, lacquer.base]), lacquer.deep, 2.2);
      disc(pen, -22, 0, 6);
      body(pen, '#fff6df', gold.deep, 2);
      // The character is centred at x 12, halfway between the right side of the hole at -16 and
      // the end of the tag at 40.
      letters(pen, '惠', 12, 1, 34, gold.pale);
    });
    // The string is outside the turned callback, so its start is worked out by hand. The hole at
    // -22,0 turned by -0.35 lands near -21,7.5, close to the start at -22,8. If the angle or the
    // hole changes, this point must follow.
    svg(pen, 'M-22 8C-40 14 -44 30 -34 40');
    stroke(pen, gold.dark, 2.6);
  },

  contract(pen) {
    aside(pen, () => {
      pen.rotate(0.08);
      paperSheet(pen, -30, -40, 60, 78);
      letters(pen, '契', 0, -25, 19, ink.base);
      for (const y of [-8, 1, 10]) {
        // The last line stops at x 4 instead of 21, as the end of a paragraph does, and leaves
        // room for the stamp that starts at y 13.
        svg(pen, `M-21 ${y}L${y === 10 ? 4 : 21} ${y}`);
        stroke(pen, ink.soft, 2.4);
      }
      box(pen, 2, 13, 20, 20, 2);
      body(pen, lacquer.bright, lacquer.deep, 1.6);
      letters(pen, '信', 12, 23, 14, '#fff3d6');
    });
    // The pen has a callback of its own, so it does not take on the slight tilt of the sheet.
    // Moving before turning makes it spin about -18,20.
    aside(pen, () => {
      pen.translate(-18, 20);
      pen.rotate(0.7);
      box(pen, -3, -28, 6, 36, 2);
      body(pen, '#c99a5a', wood.deep, 1.4);
      svg(pen, 'M-4 8L0 24L4 8Z');
      body(pen, ink.base, ink.deep, 1);
    });
  },

  /** Membership card. */
  privilegeCard(pen, dye) {
    aside(pen, () => {
      pen.rotate(-0.16);
      box(pen, -42, -28, 84, 56, 7);
      body(pen, down(pen, -28, 28, [dye.light, dye.base, dye.deep]), gold.deep, 3.4);
      // The inner frame keeps 5 units from the card's edge on every side, so both measures shrink
      // by 10: 84 to 74 and 56 to 46.
      box(pen, -37, -23, 74, 46, 5);
      stroke(pen, gold.light, 1.8);
      ruyi(pen, -19, 0, 28);
      body(pen, lit(pen, goldDye, 20), gold.deep, 1.6);
      for (const y of [-8, 2]) {
        svg(pen, `M4 ${y}L30 ${y}`);
        stroke(pen, '#fff8e0', 4);
      }
      svg(pen, 'M4 12L20 12');
      stroke(pen, '#fff8e0', 4);
    });
    shine(pen, 30, -26, 10);
  },

  /** Small tree on which coins grow. */
  coinTree(pen) {
    svg(pen, 'M-26 30L26 30L20 44L-20 44Z');
    body(pen, down(pen, 30, 44, [lacquer.light, lacquer.base]), lacquer.deep);
    // All three branches share one path. The dark stroke is finished for the whole tree before the
    // lighter one goes on, so no dark edge cuts across the fork.
    svg(pen, 'M-3 32C-2 10 -14 0 -24 -8M2 32C2 8 0 -10 0 -26M3 30C6 10 16 2 26 -6');
    stroke(pen, wood.deep, 8);
    stroke(pen, wood.base, 4.6);
    // The third value is an angle in radians. Values near 3.6 to 3.9 belong to the left side and
    // small negative ones to the right.
    for (const [x, y, turn] of [
      [-10, 4, 3.6],
      [10, 2, -0.5],
      [-4, -12, 3.9],
      [5, -10, -0.8],
    ])
      leaf(pen, x, y, 18, turn, jade.base);
    // The three large coins sit just past the branch ends and hide them: the left branch stops at
    // -24,-8 and its coin is at -27,-14. Coins come after the leaves, so they stay in front.
    for (const [x, y, size] of [
      [-27, -14, 13],
      [27, -12, 13],
      [0, -31, 14],
      [-12, 12, 8],
      [14, 14, 8],
    ])
      coin(pen, x, y, size);
  },

  sprout(pen) {
    svg(pen, 'M-40 32C-30 18 30 18 40 32C30 46 -30 46 -40 32Z');
    body(pen, down(pen, 20, 44, ['#b57a48', '#6b4126']), '#3f2412', 2);
    svg(pen, 'M0 28C-2 12 2 0 0 -12');
    stroke(pen, '#3c7046', 6);
    leaf(pen, 0, -8, 42, -0.7, '#6fb064');
    // The angle 3.84 is about pi plus 0.7, the mirror image of -0.7, so the two large leaves
    // spread evenly from the same point on the stem.
    leaf(pen, 0, -8, 42, 3.84, '#4f9052');
    leaf(pen, 0, 8, 22, -0.2, '#8cc878');
    for (const x of [-26, 24]) {
      svg(pen, `M${x} 28L${x} 20`);
      stroke(pen, '#3c7046', 3);
      leaf(pen, x, 21, 12, -0.8, '#8cc878');
      leaf(pen, x, 21, 12, 3.9, '#6fb064');
    }
  },

  /** Tree with red ribbons: whoever makes a wish ties one to it. */
  wishTree(pen) {
    svg(pen, 'M-7 44C-4 26 -8 14 -18 4L-10 0L0 12L10 -2L17 3C8 14 5 26 8 44Z');
    body(pen, wood.base, wood.deep);
    // The crown is made of overlapping clouds painted over the trunk, so the ends of the branches
    // disappear into it. Later rows lie in front of earlier ones.
    for (const [x, y, size] of [
      [-24, -8, 18],
      [24, -8, 18],
      [0, -2, 18],
      [-12, -26, 18],
      [13, -26, 18],
    ]) {
      disc(pen, x, y, size, size * 0.86);
      // The centre of the gradient is tied to the cloud, 5 left and 7 up, so each cloud is lit
      // from the same side wherever it stands.
      body(pen, round(pen, x - 5, y - 7, size * 1.5, ['#ffe2e6', '#f6a3ae', '#d66f84']), '#a84c62', 1.4);
    }
    // Each ribbon starts inside the crown, the outer ones at y 2 and the inner ones at 8 where the
    // crown hangs lower, and falls 20 units. No ribbon seems to float.
    for (const [x, y] of [
      [-26, 2],
      [-8, 8],
      [10, 8],
      [27, 2],
    ]) {
      box(pen, x - 3, y, 6, 20, 1);
      body(pen, lacquer.bright, lacquer.deep, 1.2);
      fill(pen, lacquer.bright);
    }
    for (const [x, y] of [
      [-20, -16],
      [2, -18],
      [20, -20],
    ])
      blossom(pen, x, y, 8, '#fff3f4', gold.light);
  },

  /** Wooden puzzle: its bars lock into each other. */
  lockToy(pen) {
    // The offset is measured across the bar after turning, so two bars with the same turn stay
    // parallel. Offsets -9 and 9 with a thickness of 16 cover -17 to -1 and 1 to 17, which leaves
    // a gap of 2.
    const bar = (turn: number, offset: number, dye: readonly string[]) =>
      aside(pen, () => {
        pen.rotate(turn);
        box(pen, -40, offset - 8, 80, 16, 3);
        body(pen, down(pen, offset - 8, offset + 8, dye), wood.deep, 2);
      });
    bar(-0.5, -9, [wood.light, wood.base, wood.deep]);
    bar(-0.5, 9, [wood.light, wood.base, wood.deep]);
    // The second pair is turned 1.55 radians from the first, nearly a right angle, and lies over
    // it.
    bar(1.05, -9, ['#fbe3a9', '#e0a04c', '#9c5a1e']);
    bar(1.05, 9, ['#fbe3a9', '#e0a04c', '#9c5a1e']);
    // The upright bar is painted after both pairs and covers the middle where they cross.
    box(pen, -11, -44, 22, 88, 3);
    body(pen, across(pen, -11, 11, [lacquer.light, lacquer.bright, lacquer.base]), lacquer.deep, 2);
    around(pen, 0, 0, 1, () => {
      box(pen, -11, -11, 22, 22, 2);
      body(pen, gold.light, gold.deep, 2);
    });
  },

  /** Mallet of an auctioneer. */
  mallet(pen) {
    aside(pen, () => {
      pen.translate(4, -6);
      pen.rotate(-0.6);
      // The handle goes first because the head hides its upper end: the handle starts at y 4 and
      // the head reaches down to 6.
      box(pen, -4, 4, 9, 44, 4);
      body(pen, lit(pen, wood, 40), wood.deep);
      box(pen, -30, -20, 60, 26, 5);
      body(pen, down(pen, -20, 6, [wood.light, wood.base, wood.deep]), wood.deep, 2);
      for (const x of [-25, 17]) {
        // The gold bands stand out 1 unit above and below the head, from y -21 to 7 against -20 to
        // 6, so they look wrapped around it.
        box(pen, x, -21, 8, 28, 2);
        body(pen, gold.light, gold.deep, 1.4);
      }
    });
    // The sounding block is outside the turned callback, so it lies flat while the mallet is
    // tilted.
    disc(pen, -16, 36, 26, 8);
    body(pen, lit(pen, wood, 30), wood.deep, 2);
  },

  spool(pen, dye) {
    for (const y of [-36, 26]) {
      disc(pen, -4, y + 5, 27, 8);
      body(pen, lit(pen, wood, 30), wood.deep, 2);
    }
    box(pen, -24, -28, 40, 54, 5);
    body(pen, across(pen, -24, 16, [dye.light, dye.base, dye.deep]), dye.deep, 2);
    // Draws seven turns of thread, at y -22, -15 and so on to 20. Each sags by almost 4 units in
    // the middle, so the last one still ends above the lower edge at 26.
    for (let y = -22; y < 24; y += 7) {
      svg(pen, `M-24 ${y}C-10 ${y + 5} 4 ${y + 5} 16 ${y}`);
      stroke(pen, faded(dye.light, 0.75), 2);
    }
    // The loose thread leaves the spool at its right edge, x 16, and ends at 32,-20. The needle is
    // painted afterwards and covers that end.
    svg(pen, 'M16 10C36 14 40 -6 32 -20');
    stroke(pen, dye.base, 2.8);
    svg(pen, 'M30 -38L34 30L37 -38C36 -44 31 -44 30 -38Z');
    body(pen, silverDye.light, '#56626e', 1.6);
  },

  chair(pen) {
    svg(pen, 'M-26 44L-22 6M26 44L22 6M-24 30L24 30');
    stroke(pen, wood.deep, 7);
    stroke(pen, lacquer.base, 4);
    svg(pen, 'M-24 4C-30 -20 -26 -42 0 -42C26 -42 30 -20 24 4');
    stroke(pen, wood.deep, 8);
    stroke(pen, lacquer.bright, 5);
    box(pen, -9, -36, 18, 40, 3);
    body(pen, down(pen, -36, 4, [lacquer.light, lacquer.base]), wood.deep, 1.8);
    ruyi(pen, 0, -19, 13);
    fill(pen, gold.light);
    svg(pen, 'M-32 -14C-36 -4 -32 4 -26 6M32 -14C36 -4 32 4 26 6');
    stroke(pen, lacquer.base, 5);
    // The cushion comes last because it hides where the other parts meet: the back and its middle
    // board end at y 4, the legs and arms at 6, and the cushion covers 4 to 15.
    svg(pen, 'M-30 4L30 4L26 15L-26 15Z');
    body(pen, down(pen, 4, 15, [jade.light, jade.base]), jade.deep, 2);
  },

  /** Bamboo steamer full of buns. */
  steamer(pen) {
    // Buns are painted before the basket. The first two reach down to y -8 and -10, below the
    // upper tier's edge at -12, so they seem to sit inside. The third is painted over both.
    for (const [x, y] of [
      [-14, -20],
      [12, -22],
      [0, -26],
    ]) {
      svg(pen, `M${x - 15} ${y + 12}C${x - 16} ${y - 10} ${x + 16} ${y - 10} ${x + 15} ${y + 12}Z`);
      body(pen, round(pen, x - 4, y - 2, 20, ['#ffffff', '#fff3e0', '#e3c8a6']), '#8f6a40', 1.6);
      svg(pen, `M${x} ${y - 3}L${x - 4} ${y + 3}M${x} ${y - 3}L${x + 4} ${y + 3}`);
      stroke(pen, '#b98a5a', 1.6);
    }
    // The tiers are 24 high and start at -12 and 14, which leaves a gap of 2 between them. The
    // gradient has to use the same y, because it is set in the pen's coordinates and not in those
    // of the box.
    for (const y of [-12, 14]) {
      box(pen, -38, y, 76, 24, 4);
      body(pen, down(pen, y, y + 24, ['#f3d59a', '#c98f4a']), '#6b4322', 2);
      svg(pen, `M-38 ${y + 8}L38 ${y + 8}`);
      stroke(pen, '#8f5a2a', 2);
    }
    svg(pen, 'M-24 -32C-30 -38 -20 -42 -26 -48M26 -34C20 -40 30 -44 24 -50');
    stroke(pen, '#ffffffcc', 3.4);
  },

  /** Round table with dishes for many guests. */
  banquet(pen) {
    svg(pen, 'M-40 0L-34 42C-12 48 12 48 34 42L40 0Z');
    body(pen, down(pen, 0, 46, [lacquer.bright, lacquer.dark]), lacquer.deep, 2);
    for (const x of [-24, -8, 8, 24]) {
      // The folds lean inward by a tenth, so x 24 becomes 21.6 at the hem, in keeping with a cloth
      // that narrows from 40 to 34. Their upper ends at y 14 are covered by the table top.
      svg(pen, `M${x} 14L${x * 0.9} 44`);
      stroke(pen, lacquer.deep, 2);
    }
    disc(pen, 0, 0, 42, 17);
    body(pen, down(pen, -17, 17, ['#fff0cf', '#eccb8c']), gold.deep, 2.4);
    // With as const, each row keeps its type of two numbers and a colour. Without it, TypeScript
    // would type every value as string or number, and x and y could no longer be used as plain
    // numbers.
    for (const [x, y, color] of [
      [-22, -1, '#e0553d'],
      [20, -1, '#8fbf6a'],
      [-2, 8, '#f2b64c'],
    ] as const) {
      disc(pen, x, y, 11, 5.4);
      body(pen, '#ffffff', '#6b8896', 1.4);
      // The food is smaller than the plate and 2 units higher, so a white rim shows and the dish
      // looks heaped.
      disc(pen, x, y - 2, 8, 4);
      fill(pen, color);
    }
    svg(pen, 'M-14 -10C-16 -26 16 -26 14 -10Z');
    body(pen, lit(pen, goldDye, 20), gold.deep, 1.8);
    // The knob's centre at y -23 rests on the lid, whose curve peaks at -22 although its control
    // points lie at -26.
    disc(pen, 0, -23, 4);
    body(pen, lacquer.bright, lacquer.deep, 1.2);
    svg(pen, 'M-6 -30C-10 -36 -2 -38 -6 -44M6 -30C2 -36 10 -38 6 -44');
    stroke(pen, '#ffffffcc', 3);
  },

  honey(pen) {
    svg(pen, 'M-20 -22C-40 -10 -38 34 -18 40L18 40C38 34 40 -10 20 -22Z');
    body(pen, lit(pen, { deep: '#b3560f', base: '#f0a02c', light: '#ffe3a0' }, 46), '#7a3a0c', 2.2);
    box(pen, -22, -34, 44, 14, 5);
    body(pen, lacquer.bright, lacquer.deep, 2);
    // The dripping honey starts at y -22, 2 units above the lid's lower edge, and is painted over
    // it, so no gap shows between them.
    svg(pen, 'M-14 -22C-12 -8 -4 -10 -2 -20C2 -2 12 -6 12 -22Z');
    fill(pen, '#ffd25a');
    box(pen, -18, 2, 36, 24, 3);
    body(pen, '#fff6df', '#7a3a0c', 1.6);
    letters(pen, '蜜', 0, 15, 19, lacquer.base);
  },

  /** Questionnaire with ticked boxes. */
  form(pen) {
    box(pen, -31, -40, 62, 82, 4);
    body(pen, lit(pen, wood, 50), wood.deep, 2);
    paperSheet(pen, -25, -31, 50, 68);
    box(pen, -12, -44, 24, 13, 3);
    body(pen, gold.base, gold.deep);
    for (const [index, y] of [-18, 0, 18].entries()) {
      box(pen, -19, y - 5, 11, 11, 2);
      stroke(pen, ink.soft, 2);
      svg(pen, `M-2 ${y}L18 ${y}`);
      stroke(pen, ink.soft, 3);
      // Only the first two rows get a tick. The check comes after the box and the line, so the
      // third row still has both and reads as a question not yet answered.
      if (index === 2) continue;
      svg(pen, `M-18 ${y - 1}L-14 ${y + 4}L-6 ${y - 8}`);
      stroke(pen, lacquer.bright, 3.4);
    }
  },

  /** Notice board with a small roof. */
  noticeboard(pen) {
    // The posts go first: the board covers their middle and the roof hides their tops, so only the
    // legs below y 30 stay in view.
    for (const x of [-32, 27]) {
      box(pen, x, -20, 6, 64, 1);
      body(pen, wood.base, wood.deep, 1.4);
    }
    box(pen, -36, -16, 72, 46, 2);
    body(pen, down(pen, -16, 30, ['#d9a66a', '#a8703a']), wood.deep, 2);
    for (const [x, y, color] of [
      [-28, -10, '#fff8e4'],
      [-4, -8, '#ffd9d0'],
      [14, 6, '#dcefd8'],
      [-24, 12, '#e3eeff'],
    ] as const) {
      box(pen, x, y, 17, 15, 1);
      body(pen, color, '#8f6a40', 1.2);
      // The writing is placed from the corner of its note, with a line of 10 units and a shorter
      // one of 7, so it moves along when a note is moved.
      svg(pen, `M${x + 3} ${y + 6}L${x + 13} ${y + 6}M${x + 3} ${y + 10}L${x + 10} ${y + 10}`);
      stroke(pen, ink.soft, 1.4);
    }
    svg(pen, 'M-44 -16L0 -42L44 -16Z');
    body(pen, down(pen, -42, -16, [jade.light, jade.base, jade.deep]), jade.deep, 2);
  },

  /** Red invitation card. */
  invitation(pen) {
    aside(pen, () => {
      pen.rotate(-0.1);
      box(pen, -36, -30, 72, 60, 3);
      body(pen, down(pen, -30, 30, ['#f0694a', lacquer.bright, lacquer.base]), lacquer.deep, 2);
      box(pen, -31, -25, 62, 50, 2);
      stroke(pen, gold.light, 1.8);
      letters(pen, '请', -11, 1, 36, gold.pale);
      blossom(pen, 19, -9, 10, gold.light, lacquer.bright);
      blossom(pen, 21, 11, 7, gold.light, lacquer.bright);
    });
    // The tassel is painted outside the turned callback, so it does not share the tilt of the
    // card.
    tassel(pen, 32, 18, 28, gold.base, lacquer.bright);
  },

  /** Gift box inside a round arrow. It stands for second chances, such as claiming missed rewards later. */
  recall(pen) {
    box(pen, -22, -6, 44, 34, 4);
    body(pen, down(pen, -6, 28, ['#b98fd6', '#7a5fb0']), '#3f2a66', 2);
    box(pen, -26, -15, 52, 14, 3);
    body(pen, '#dccbf6', '#3f2a66', 2);
    // The ribbon runs from y -15 to 28, the full height of lid and box together, so it must be
    // painted after both.
    box(pen, -5, -15, 10, 43, 1);
    body(pen, gold.light, gold.deep, 1.4);
    pen.lineCap = 'round';
    // The arc is added straight to the pen's path, so a new path is needed here. Otherwise the arc
    // would be joined to the ribbon's outline.
    pen.beginPath();
    pen.arc(0, 4, 38, -2.5, 1.9);
    stroke(pen, jade.deep, 9);
    stroke(pen, jade.base, 5.4);
    // The arrowhead sits over the start of the arc: 38 units from 0,4 at angle -2.5 is about
    // -30,-19. A change to the radius or that angle means moving the triangle too.
    svg(pen, 'M-42 -30L-34 -8L-18 -25Z');
    body(pen, jade.base, jade.deep, 1.8);
  },

  heap(pen) {
    // The rows build the pile from the bottom up, three coins, then two, then one, so each higher
    // coin overlaps those under it.
    for (const [x, y, size] of [
      [-24, 22, 17],
      [0, 26, 18],
      [24, 22, 17],
      [-12, 4, 17],
      [13, 4, 17],
      [0, -17, 18],
    ])
      coin(pen, x, y, size);
    shine(pen, -10, -26, 11);
  },

  shield(pen, dye) {
    svg(pen, 'M0 -44C14 -34 28 -32 36 -32C38 4 26 30 0 44C-26 30 -38 4 -36 -32C-28 -32 -14 -34 0 -44Z');
    body(pen, down(pen, -44, 44, [gold.pale, gold.base, gold.dark]), gold.deep, 2);
    // A smaller outline of the same form lies inside the first one and leaves the gold visible as
    // a rim. Only this inner field takes the dye.
    svg(pen, 'M0 -34C12 -26 22 -24 28 -24C30 2 20 22 0 34C-20 22 -30 2 -28 -24C-22 -24 -12 -26 0 -34Z');
    body(pen, lit(pen, dye, 44), dye.deep, 1.8);
    ruyi(pen, 0, 0, 28);
    body(pen, gold.light, gold.deep, 1.4);
  },

  inkstone(pen) {
    svg(pen, 'M-42 8C-42 -16 42 -16 42 8C42 34 -42 34 -42 8Z');
    body(pen, down(pen, -12, 30, ['#6f6a72', '#3f3b43', '#211e24']), '#151317', 2);
    disc(pen, 0, 4, 32, 13);
    body(pen, '#17141b', '#57515c', 2);
    disc(pen, -6, 2, 18, 6);
    // The last two digits of the colour are its opacity, about two thirds, so the dark well shows
    // through the sheen.
    fill(pen, '#4d5a78aa');
    aside(pen, () => {
      // The ink stick is moved into place and then turned about that point. Its character is
      // written in the same callback and therefore leans with it.
      pen.translate(20, -14);
      pen.rotate(0.35);
      box(pen, -8, -28, 16, 42, 3);
      body(pen, across(pen, -8, 8, ['#4a444c', '#1d1a1f']), '#0f0d10', 1.6);
      letters(pen, '墨', 0, -12, 13, gold.light);
    });
    bothSides(pen, 0, () => {
      disc(pen, 38, 8, 3);
      fill(pen, gold.dark);
    });
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  contract: /契约|合同|研制次数/,
  privilegeCard: /特权|月卡|周卡|会员/,
  coinTree: /摇钱树/,
  wishTree: /愿树|许愿/,
  chair: /椅|凳/,
  steamer: /包子|蒸笼|早点/,
  honey: /蜜|糖/,
  invitation: /请帖|请柬/,
  shield: /盾|护/,
  inkstone: /墨|砚/,
};
