/** Draws medicine, lamps and materials that players collect. */
import { blossom, leaf } from '../../brush/ornaments';
import { type Dye, gold, jade, lacquer } from '../../brush/palette';
import { around, bothSides, box, disc, down, faded, fill, round, stroke, svg } from '../../brush/pen';
import { body, goldDye, letters, lit, shine, star, type Thing, wood } from '../thingParts';

const glass: Dye = { deep: '#5f8fa8', base: '#bfe3ef', light: '#ffffff' };

/**
 * Drawings that take `dye` use the caller's colours, and the others have fixed ones. Shapes drawn
 * later cover earlier ones, so the order of the steps runs from back to front.
 */
export const things = {
  /** Medicine powder in folded paper, tied with a red string. */
  powder(pen, dye) {
    svg(pen, 'M-34 26L0 -36L34 26C20 36 -20 36 -34 26Z');
    body(pen, down(pen, -36, 34, ['#fffaf0', '#efdcb8']), '#8f6a40', 2);
    svg(pen, 'M0 -36L-8 30M0 -36L12 31');
    stroke(pen, '#c9a97a', 2);
    svg(pen, 'M-25 8C-8 16 8 16 25 8');
    stroke(pen, lacquer.bright, 4);
    disc(pen, 0, 14, 5);
    fill(pen, lacquer.bright);
    // Only this disc takes the item's dye. The paper, the string and the leaf look the same for
    // every powder.
    disc(pen, 0, -12, 9);
    body(pen, dye.light, dye.deep, 1.6);
    leaf(pen, -5, -9, 12, -0.7, jade.base);
  },

  /** Pills in a lacquer bowl. */
  pills(pen, dye) {
    svg(pen, 'M-40 6C-40 40 40 40 40 6Z');
    body(pen, down(pen, 6, 34, [lacquer.bright, lacquer.dark]), lacquer.deep, 2);
    disc(pen, 0, 6, 40, 15);
    body(pen, '#fff6e2', gold.deep, 3);
    // The order builds the heap: the two pills at y -9 come last, so they lie on top of the rows
    // below them.
    for (const [x, y] of [
      [-22, 4],
      [-7, 0],
      [9, 0],
      [23, 4],
      [-14, 9],
      [1, 10],
      [16, 9],
      [-4, -9],
      [10, -9],
    ]) {
      disc(pen, x, y, 8.5);
      // The gradient starts 3 units up and to the left of the pill's middle, which puts the
      // highlight there and makes the pill look round.
      body(pen, round(pen, x - 3, y - 3, 11, [dye.light, dye.base, dye.deep]), dye.deep, 1.4);
    }
    svg(pen, 'M-28 22C-10 30 10 30 28 22');
    stroke(pen, gold.light, 2.4);
  },

  /** Dried slices of a root on a plate. */
  slices(pen) {
    disc(pen, 0, 16, 42, 18);
    body(pen, down(pen, 0, 34, ['#ffffff', '#cfe0e6']), '#5f8fa8', 2);
    disc(pen, 0, 13, 32, 12);
    stroke(pen, '#6f9fcb', 2);
    for (const [x, y, size] of [
      [-18, 6, 14],
      [16, 6, 14],
      [-2, -4, 15],
      [2, 14, 13],
    ]) {
      disc(pen, x, y, size, size * 0.72);
      body(pen, '#f6dfa8', '#a8702a', 1.8);
      disc(pen, x, y, size * 0.5, size * 0.34);
      stroke(pen, '#c9974a', 1.6);
      // Six short rays inside the slice, written relative to its middle. With size 14 each runs
      // from 2.8 to 7 units out, and 7 is also half the width of the inner ring.
      around(pen, x, y, 6, () => {
        svg(pen, `M0 ${-size * 0.2}L0 ${-size * 0.5}`);
        stroke(pen, '#c9974a', 1);
      });
    }
  },

  /** Floating lamp in the shape of a lotus flower. */
  lotusLamp(pen) {
    disc(pen, 0, -4, 44);
    // The last colour is the first one with no opacity, so the glow fades out and shows no edge.
    fill(pen, round(pen, 0, -4, 44, ['#ffe08a99', '#ffe08a00']));
    svg(pen, 'M-44 32C-28 24 -14 38 0 32C14 26 28 38 44 32');
    stroke(pen, '#6fb1c6', 4);
    // Petals go from the outer pair to the middle one, which covers the rest. A tip lies at 26 -
    // height * 1.3, so height 32 reaches -15.6. The shared gradient starts at -16 to fit that
    // tallest pair, and lower petals begin further into the pink.
    for (const [x, height] of [
      [-26, 22],
      [26, 22],
      [-14, 32],
      [14, 32],
      [0, 24],
    ]) {
      svg(
        pen,
        `M${x} 28C${x - 15} 18 ${x - 9} ${28 - height * 1.1} ${x} ${26 - height * 1.3}C${x + 9} ${28 - height * 1.1} ${x + 15} 18 ${x} 28Z`,
      );
      body(pen, down(pen, -16, 28, ['#f79aa6', '#ffe4e2']), '#b4586f', 1.6);
    }
    // The candle is drawn after the petals and so stands in front of them. Its top at y -20 is
    // where the flame starts.
    box(pen, -4, -20, 8, 18, 2);
    body(pen, '#fffaf0', gold.deep, 1.2);
    svg(pen, 'M0 -42C-8 -30 -6 -22 0 -20C6 -22 8 -30 0 -42Z');
    body(pen, '#ffd25a', '#e2762a', 1.4);
  },

  // Lamp with a golden foot and bowl, built from the bottom up over a soft glow. The flame comes
  // last, and its foot at y -13 overlaps the dark oil, so it seems to rise from the surface.
  oilLamp(pen) {
    disc(pen, 0, -24, 30);
    fill(pen, round(pen, 0, -24, 30, ['#ffe08acc', '#ffe08a00']));
    svg(pen, 'M-22 42L22 42L10 32L5 6L-5 6L-10 32Z');
    body(pen, lit(pen, goldDye, 40), gold.deep, 2);
    svg(pen, 'M-34 -10C-28 10 28 10 34 -10C20 -2 -20 -2 -34 -10Z');
    body(pen, lit(pen, goldDye, 40), gold.deep, 2);
    disc(pen, 0, -9, 33, 6);
    body(pen, '#8d5420', gold.deep, 1.6);
    svg(pen, 'M0 -46C-11 -30 -9 -16 0 -13C9 -16 11 -30 0 -46Z');
    body(pen, round(pen, 0, -20, 26, ['#fffbd8', '#ffc23e', '#ee6c23']), '#c2491a', 1.6);
  },

  /** Lantern of coloured glass. */
  glassLamp(pen) {
    svg(pen, 'M0 -46L0 -36');
    stroke(pen, gold.deep, 3);
    svg(pen, 'M-20 -30L20 -30L34 0L20 30L-20 30L-34 0Z');
    body(pen, round(pen, 0, 4, 44, ['#fffbe0', '#ffca7a', '#ef7c4b']), gold.deep, 2.4);
    // The panes are about half transparent, so the glow of the body shines through them. The
    // middle strip has no pane and stays the brightest part.
    for (const [path, color] of [
      ['M-20 -30L-7 -30L-11 0L-34 0Z', '#6fc4c488'],
      ['M7 -30L20 -30L34 0L11 0Z', '#e7688a88'],
      ['M-34 0L-11 0L-7 30L-20 30Z', '#8f7ad088'],
      ['M11 0L34 0L20 30L7 30Z', '#6fb06a88'],
    ]) {
      svg(pen, path);
      fill(pen, color);
    }
    // These ribs run along the edges of the panes and must follow them, because they hide the
    // seams.
    svg(pen, 'M-7 -30L-11 0L-7 30M7 -30L11 0L7 30M-34 0L34 0');
    stroke(pen, gold.deep, 2);
    for (const y of [-37, 29]) {
      box(pen, -16, y, 32, 8, 2);
      body(pen, gold.light, gold.deep, 1.6);
    }
  },

  /** Goblet of coloured glass. */
  glassCup(pen) {
    svg(pen, 'M-28 -34C-28 0 -12 10 -5 14L-5 30L5 30L5 14C12 10 28 0 28 -34Z');
    body(pen, down(pen, -34, 30, ['#ffd9e6', '#b7a6f0', '#6fc4d8']), '#5a4f9c', 2.2);
    // The rim's half width of 28 equals that of the cup's opening at y -34. Change both together,
    // or the rim no longer meets the sides.
    disc(pen, 0, -34, 28, 7);
    body(pen, '#ffffffaa', '#5a4f9c', 2);
    disc(pen, 0, 34, 20, 7);
    body(pen, lit(pen, glass, 22), '#5a4f9c', 2);
    svg(pen, 'M-20 -24C-19 -8 -14 0 -8 5');
    stroke(pen, '#ffffffcc', 4);
    shine(pen, 18, -18, 12);
  },

  /** Bottle with sand and small stars. */
  starSand(pen) {
    box(pen, -9, -44, 18, 12, 3);
    body(pen, wood.light, wood.deep);
    svg(pen, 'M-11 -32L11 -32L11 -22C36 -12 36 40 0 40C-36 40 -36 -12 -11 -22Z');
    body(pen, lit(pen, glass, 46), '#4b7a93', 2);
    svg(pen, 'M-28 12C-14 4 12 18 28 8C28 28 16 38 0 38C-16 38 -28 28 -28 12Z');
    fill(pen, down(pen, 6, 38, ['#ffe9a8', '#e8b23c']));
    star(pen, -8, 22, 7, goldDye);
    star(pen, 10, 26, 5.4, goldDye);
    star(pen, 4, -6, 8, goldDye);
    // This highlight lies over the sand and the stars, so they appear to be behind the glass.
    svg(pen, 'M-20 -2C-22 10 -18 22 -12 28');
    stroke(pen, '#ffffffcc', 3.4);
  },

  /** Dark rock with glowing cracks: the core of a fallen star. */
  starCore(pen) {
    disc(pen, 0, 0, 44);
    fill(pen, round(pen, 0, 0, 44, ['#ffd97acc', '#f08a2a44', '#f08a2a00']));
    svg(pen, 'M-6 -36L18 -30L34 -8L28 20L6 36L-20 30L-34 8L-28 -18Z');
    body(pen, lit(pen, { deep: '#2c2238', base: '#5a466e', light: '#a58fc0' }, 46), '#1d1626', 2.2);
    // The cracks branch at three inner points and run out to corners of the rock's outline, so a
    // change to the outline must be repeated here.
    svg(pen, 'M-28 -18L-6 -6L-6 -36M-6 -6L18 2L18 -30M18 2L28 20M18 2L4 18L6 36M4 18L-20 30M4 18L-6 -6L-34 8');
    // Both strokes use the same path. The wide orange one must come first, because the narrow pale
    // one then leaves a glowing edge on each side.
    stroke(pen, '#ffb84a', 4);
    stroke(pen, '#fff3c0', 1.8);
    disc(pen, 2, 2, 7);
    fill(pen, '#fff8d8');
  },

  // Flowers with leaves in a paper wrapper. The wrapper comes after the flowers and hides their
  // lower parts, and the bow goes on top of it.
  bouquet(pen) {
    for (const [x, y, size, color] of [
      [-22, -14, 15, '#f27d8a'],
      [22, -14, 15, '#f6b04e'],
      [0, -26, 16, '#ffd0d6'],
      [-10, -2, 14, '#fff3ea'],
      [12, -2, 14, '#e0553d'],
    ] as const) {
      // The angle is that of a line from the point (0, -20) to the flower, so each leaf gets its
      // own direction. The flower at (22, -14) gives about 0.27 radians, and the one at (0, -26)
      // gives -1.57.
      leaf(pen, x, y, 24, Math.atan2(y + 20, x), jade.base);
      blossom(pen, x, y, size, color, gold.light);
    }
    svg(pen, 'M-24 4L24 4L9 44L-9 44Z');
    body(pen, down(pen, 4, 44, ['#fbe3ea', '#e8a4b8']), '#a34a6c', 2);
    svg(pen, 'M-12 6L-4 42M12 6L4 42');
    stroke(pen, faded('#a34a6c', 0.6), 1.8);
    bothSides(pen, 0, () => {
      svg(pen, 'M0 24C8 14 20 16 18 24C20 32 8 32 0 24Z');
      body(pen, lacquer.bright, lacquer.deep, 1.4);
    });
  },

  /** Three dark bars of silver, a material for vehicles. */
  darkSilver(pen) {
    // Draws one bar, 32 units wide at its top and 48 at its foot, with `y` 9 units below the top
    // edge.
    const bar = (x: number, y: number) => {
      svg(pen, `M${x - 24} ${y + 11}L${x - 16} ${y - 9}L${x + 16} ${y - 9}L${x + 24} ${y + 11}Z`);
      body(pen, down(pen, y - 9, y + 11, ['#b6bccb', '#5b6273', '#343947']), '#1d2029', 2);
      svg(pen, `M${x - 14} ${y - 5}L${x + 8} ${y - 5}`);
      stroke(pen, '#ffffff99', 2.4);
    };
    bar(-19, 24);
    bar(20, 24);
    // The upper bar ends at y 14, and the lower two begin at y 15, so it rests on them. It comes
    // last because the character is written on it.
    bar(0, 3);
    letters(pen, '乌', 0, 4, 15, '#e6ebf5');
    shine(pen, 18, -16, 11);
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  powder: /散/,
  pills: /丸|丹/,
  slices: /片/,
  lotusLamp: /河灯/,
  oilLamp: /长明灯/,
  glassLamp: /琉璃灯|落霞灯/,
  glassCup: /琉璃盏|琉璃樽/,
  starSand: /星砂/,
  starCore: /星核/,
  bouquet: /魅力|花束/,
  darkSilver: /乌银/,
};
