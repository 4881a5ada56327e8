/** Draws tokens, cards, tickets and papers. Most have a Chinese character on them that says what they are for. */
import { blossom, leaf, ruyi } from '../../brush/ornaments';
import { type Dye, gold, ink, jade, lacquer, paper } from '../../brush/palette';
import { aside, box, disc, down, faded, fill, type Pen, stroke, svg } from '../../brush/pen';
import { body, letters, lit, paperSheet, type Thing, wood } from '../thingParts';

/**
 * Each trio runs from dark to light. Cards and tickets outline with deep and use the others as
 * gradient stops, so a trio out of order would turn the shading round.
 */
const red: Dye = { deep: lacquer.dark, base: lacquer.bright, light: lacquer.light };
/**
 * The token maker compares against this very object to choose its letter colour, so a copy with
 * equal colours would not count as gilt.
 */
const gilt: Dye = { deep: '#a8661c', base: '#f0bd4e', light: '#fff3c4' };
const iron: Dye = { deep: '#23242b', base: '#4b4e5a', light: '#9aa0ae' };
const blue: Dye = { deep: '#22354f', base: '#3f6187', light: '#a8c2d6' };
const plum: Dye = { deep: '#512744', base: '#894a73', light: '#d3a5c4' };
const amber: Dye = { deep: '#8d4413', base: '#dd8431', light: '#f9c77c' };

/**
 * Outlines centred near 0, 0. At x = 0 each one reaches up to y -34 or higher, which is where the
 * token's cord ends. A shape with a lower top would leave a gap under the cord.
 */
const shapes = {
  shield:
    'M-20 -34L20 -34C22 -26 30 -24 30 -18L30 22C30 34 12 34 0 40C-12 34 -30 34 -30 22L-30 -18C-30 -24 -22 -26 -20 -34Z',
  round: 'M0 -36C46 -36 46 38 0 38C-46 38 -46 -36 0 -36Z',
  cloud: 'M-16 -34C-8 -42 8 -42 16 -34C30 -36 36 -22 28 -14L26 34L-26 34L-28 -14C-36 -22 -30 -36 -16 -34Z',
  bar: 'M-16 -38L16 -38L20 -32L20 36L-20 36L-20 -32Z',
};

/**
 * The outer call runs once, when the table of things is built. The function it returns does the
 * drawing and ignores the dye a caller may pass, because the colours are fixed here.
 */
const token =
  (letter: string, dye: Dye, shape: keyof typeof shapes): Thing =>
  (pen) => {
    // The cord comes first so that the body covers its lower end.
    svg(pen, 'M0 -46L0 -34');
    stroke(pen, lacquer.bright, 4);
    svg(pen, shapes[shape]);
    body(pen, lit(pen, dye, 44), gold.deep, 4.6);
    // The same outline again, for a 2.2 line along the middle of the 4.6 border. About 1.2 units
    // of dark gold stay visible on either side of it.
    svg(pen, shapes[shape]);
    stroke(pen, gold.light, 2.2);
    // The bar is 40 units wide where the shield is 60, so its letter is smaller. Pale gold would
    // hardly show on a gilt body, so that one gets a red letter.
    letters(pen, letter, 0, 2, shape === 'bar' ? 30 : 35, dye === gilt ? lacquer.base : gold.pale);
  };

/** Folded card with a Chinese character on its front. */
const card =
  (letter: string, dye: Dye, deco?: (pen: Pen) => void): Thing =>
  (pen) =>
    aside(pen, () => {
      pen.rotate(-0.1);
      // The back leaf has the size of the front one but sits 6 units to the right and 2 down, so a
      // strip of it shows as the thickness of the card.
      box(pen, -25, -38, 56, 76, 2);
      body(pen, paper.shade, '#8f6a40', 1.6);
      box(pen, -31, -40, 56, 76, 2);
      // The gradient ends match the front leaf: it starts at y -40 and is 76 high, which gives 36.
      // Change them together with the box.
      body(pen, down(pen, -40, 36, [dye.light, dye.base, dye.deep]), dye.deep, 2);
      box(pen, -26, -35, 46, 66, 2);
      stroke(pen, faded(gold.light, 0.9), 1.6);
      // The label spans x -15 to 9 and y -27 to 15. Its middle is -3, -6, where the letter goes,
      // and x -3 is also the middle of the front leaf.
      box(pen, -15, -27, 24, 42, 1);
      body(pen, '#fff8e8', gold.deep, 1.4);
      letters(pen, letter, -3, -6, 23, ink.base);
      // A decoration takes the place of the gold ornament below. It draws in the card's tilted
      // space and has the strip under the label, from y 15 down to the frame at 31.
      if (deco) return deco(pen);
      ruyi(pen, -3, 23, 13);
      fill(pen, gold.light);
    });

/** Ticket with a notch at both ends, and a Chinese character in a circle. */
const ticket =
  (letter: string, dye: Dye): Thing =>
  (pen) =>
    aside(pen, () => {
      pen.rotate(-0.25);
      // The notches are curves whose control points lie at x 33. The curve itself reaches x 35.25,
      // so each notch is nearly 7 units deep.
      svg(pen, 'M-42 -23L42 -23L42 -8C33 -8 33 8 42 8L42 23L-42 23L-42 8C-33 8 -33 -8 -42 -8Z');
      body(pen, down(pen, -23, 23, [dye.light, dye.base]), dye.deep, 2.4);
      svg(pen, 'M14 -20L14 20');
      // The dash pattern stays on the pen until it is changed. Without the reset after this
      // stroke, the outline of the circle would be dashed too.
      pen.setLineDash([4, 4]);
      stroke(pen, dye.deep, 2);
      pen.setLineDash([]);
      disc(pen, -12, 0, 17);
      body(pen, '#fff8e8', gold.deep, 2);
      letters(pen, letter, -12, 1, 23, dye.deep);
      blossom(pen, 25, 0, 8, '#fff8e8', gold.light);
    });

/**
 * Decoration for a card. Its coordinates fit the free strip below the label, so moving the label
 * means moving these as well.
 */
const twig = (pen: Pen) => {
  svg(pen, 'M-20 30C-10 20 4 24 16 16');
  stroke(pen, wood.deep, 2.4);
  blossom(pen, -8, 23, 7, '#f79aa6');
  blossom(pen, 8, 20, 6, '#ffd0d6');
  leaf(pen, 14, 18, 10, -0.6, jade.base);
};

/** Draws a construction plan on a scroll. `drawing` is an SVG path. */
function plan(pen: Pen, drawing: string) {
  paperSheet(pen, -36, -30, 72, 62);
  // One number serves both directions: -24 gives a vertical line at x -24 and a horizontal one at
  // y -24. Four passes make a grid with steps of 16.
  for (const x of [-24, -8, 8, 24]) {
    svg(pen, `M${x} -26L${x} 28M-32 ${x}L32 ${x}`);
    stroke(pen, '#7ba3c455', 1.4);
  }
  svg(pen, drawing);
  stroke(pen, blue.base, 3);
  // The rollers come last to hide the top and bottom edges of the sheet. They cover y -37 to -26
  // and 27 to 38, while the sheet ends at -30 and 32, and they stick out 6 units at each side.
  for (const y of [-37, 27]) {
    box(pen, -42, y, 84, 11, 5);
    body(pen, down(pen, y, y + 11, [wood.light, wood.base, wood.deep]), wood.deep, 1.6);
  }
}

/**
 * The satisfies check at the end keeps the exact keys, so a misspelt key in words fails to
 * compile. A thing without an expression is allowed. Some names match two expressions: 泥金聘书 fits
 * both offerLetter and gildedOffer, so the order of lookup matters.
 */
export const things = {
  recruitToken: token('募', red, 'shield'),
  contestToken: token('武', blue, 'round'),
  masterToken: token('宗', iron, 'shield'),
  journeyToken: token('程', gilt, 'cloud'),
  flipToken: token('翻', plum, 'bar'),
  goodsToken: token('换', jade, 'cloud'),

  visitingCard: card('拜', red),
  duelCard: card('战', iron),
  flowerCard: card('花', { deep: '#a34a6c', base: '#f08fae', light: '#ffe0ea' }, twig),
  guestCard: card('客', jade),
  offerLetter: card('聘', red),
  gildedOffer: card('聘', gilt),
  reference: card('荐', blue),

  tradeTicket: ticket('商', amber),
  dressTicket: ticket('裳', plum),
  petTicket: ticket('灵', jade),
  playTicket: ticket('戏', red),
  giftTicket: ticket('礼', gilt),

  bookmark(pen) {
    aside(pen, () => {
      pen.rotate(0.22);
      box(pen, -14, -38, 28, 74, 3);
      body(pen, down(pen, -38, 36, ['#eafff5', jade.light, jade.base]), jade.deep, 2);
      svg(pen, 'M-6 26C-10 4 6 -6 2 -26');
      stroke(pen, jade.deep, 2.4);
      blossom(pen, 2, -20, 8, '#fff6f4', gold.base);
      blossom(pen, -4, 2, 7, '#fff6f4', gold.base);
      // The hole is painted before the cord, whose path starts inside it, so the cord seems to
      // pass through.
      disc(pen, 0, -32, 3);
      fill(pen, '#fff8e8');
      svg(pen, 'M0 -33C10 -48 22 -40 18 -22');
      stroke(pen, lacquer.bright, 3);
    });
  },

  /** Plan of a house. */
  blueprint: (pen) => plan(pen, 'M-26 -4L0 -22L26 -4M-18 -8L-18 20L18 20L18 -8M-5 20L-5 4L5 4L5 20'),
  furniturePlan: (pen) => plan(pen, 'M-14 -22L-14 24M-14 2L16 2L16 24M-14 12L16 12M-14 -22C-8 -26 -4 -26 0 -22L0 2'),

  /** Sewing pattern of a dress, with scissors. */
  pattern(pen) {
    paperSheet(pen, -34, -38, 68, 76);
    svg(pen, 'M-8 -28L8 -28L24 -14L17 -6L11 -10L18 28L-18 28L-11 -10L-17 -6L-24 -14Z');
    fill(pen, '#f7c9cf88');
    // Outlines the path that was just filled, with no new path in between. The dashes are switched
    // off again before the scissors, which need solid lines.
    pen.setLineDash([5, 3]);
    stroke(pen, lacquer.bright, 2.4);
    pen.setLineDash([]);
    svg(pen, 'M26 8L34 28M40 12L24 26');
    stroke(pen, '#6d7a88', 4);
    for (const [x, y] of [
      [22, 30],
      [36, 32],
    ]) {
      // The blades end at 34, 28 and 24, 26, about 4.5 units from the ring centres. With a radius
      // of 5 the rings just reach them.
      disc(pen, x, y, 5);
      stroke(pen, lacquer.base, 3);
    }
  },

  ledger(pen) {
    aside(pen, () => {
      pen.rotate(-0.08);
      box(pen, -28, -30, 64, 64, 2);
      body(pen, paper.shade, '#6b4a2a');
      box(pen, -34, -36, 64, 64, 2);
      body(pen, lit(pen, blue, 48), blue.deep, 2);
      box(pen, -24, -28, 18, 44, 1);
      body(pen, '#fff8e8', gold.deep, 1.4);
      // The two characters stand 18 units apart around y -6, the middle of the label.
      letters(pen, '账', -15, -15, 16, ink.base);
      letters(pen, '簿', -15, 3, 16, ink.base);
      svg(pen, 'M20 -36L20 28M20 -26L30 -26M20 -8L30 -8M20 10L30 10');
      stroke(pen, '#fff8e8', 2);
    });
    // The coins are drawn outside the tilted block, so they stay upright. The second overlaps the
    // first.
    for (const [x, y] of [
      [24, 30],
      [34, 22],
    ]) {
      disc(pen, x, y, 9);
      body(pen, lit(pen, gilt, 10), gold.deep, 1.4);
      box(pen, x - 2.5, y - 2.5, 5, 5);
      fill(pen, '#5d2f12');
    }
  },

  brushPot(pen) {
    // The brushes come before the pot, so that its front hides the lower ends of their handles.
    for (const [x, turn] of [
      [-12, -0.25],
      [0, 0],
      [13, 0.28],
    ])
      aside(pen, () => {
        // Moving before turning makes each brush lean around its own foot. In the other order it
        // would swing around the middle of the picture.
        pen.translate(x, 4);
        pen.rotate(turn);
        box(pen, -3, -30, 6, 34, 2);
        body(pen, '#d8b878', wood.deep, 1.4);
        svg(pen, 'M-5 -29C-7 -38 -3 -42 0 -48C3 -42 7 -38 5 -29Z');
        body(pen, down(pen, -48, -29, ['#1c1616', '#f7eedd']), ink.base, 1.4);
      });
    svg(pen, 'M-24 -2L24 -2L21 42L-21 42Z');
    body(pen, lit(pen, { deep: '#4d7a5a', base: '#8fb98a', light: '#dff0cf' }, 44), '#34563e', 2);
    for (const y of [2, 38]) {
      svg(pen, `M-23 ${y}L23 ${y}`);
      stroke(pen, '#34563e88', 2);
    }
    leaf(pen, -4, 30, 24, -1.2, '#34563e');
    leaf(pen, -2, 24, 20, -2.2, '#34563e');
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  recruitToken: /招募令/,
  contestToken: /功牌/,
  masterToken: /宗师令/,
  journeyToken: /锦程令/,
  flipToken: /翻牌令/,
  goodsToken: /换货令/,
  visitingCard: /拜帖/,
  duelCard: /切磋帖/,
  flowerCard: /花神帖|花签/,
  guestCard: /访客帖?/,
  offerLetter: /聘书/,
  gildedOffer: /泥金聘书/,
  reference: /荐书/,
  tradeTicket: /商盟票/,
  dressTicket: /霓裳券/,
  petTicket: /寻灵券/,
  playTicket: /戏票/,
  giftTicket: /礼券/,
  bookmark: /书签/,
  blueprint: /营造图|图纸/,
  furniturePlan: /家具图纸/,
  pattern: /裁衣图样|图样/,
  ledger: /账[簿册]/,
  brushPot: /笔筒/,
};
