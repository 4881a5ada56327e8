/** Draws flowers, fruit and herbs. */
import { blossom, leaf, peony } from '../../brush/ornaments';
import { amber, type Dye, dyes, peach, plum } from '../../brush/palette';
import { aside, curve, disc, down, fill, type Pen, round, stroke, svg } from '../../brush/pen';
import { body, type Thing } from '../thingParts';

/**
 * Taken by position, so a new order in dyes would change which colour petals lets through.
 */
const [lacquerDye] = dyes;
const crimson: Dye = { deep: '#8a1230', base: '#d8304f', light: '#f79aa6' };
const rose: Dye = { deep: '#c2527a', base: '#f29ab8', light: '#ffe6ee' };

/** Returns colours for a flower. Colours that flowers don't have, such as blue, are replaced. */
const petals = (dye: Dye) => ([plum, amber, lacquerDye].some(({ base }) => base === dye.base) ? dye : peach);

/**
 * The leaves come first and point down and outwards, so that the flower covers the place where
 * they meet.
 */
function fullFlower(pen: Pen, dye: Dye) {
  leaf(pen, -6, 16, 42, 2.5, '#4f8552');
  leaf(pen, 6, 16, 42, 0.6, '#3c7046');
  leaf(pen, 0, 20, 30, 1.5, '#5c965c');
  peony(pen, 0, -6, 36, dye);
}

/**
 * Here too a name can match two expressions: 桃花 fits both blossom and peach.
 */
export const things = {
  peony: (pen) => fullFlower(pen, crimson),
  rose: (pen) => fullFlower(pen, rose),

  // A method's name is not in scope inside its own body, so the blossom calls below reach the
  // imported ornament and do not recurse.
  blossom(pen, silk) {
    const dye = petals(silk);
    curve(pen, [
      [-40, 36],
      [-16, 14],
      [6, 8],
      [34, -30],
    ]);
    stroke(pen, '#5d3a26', 5);
    blossom(pen, -14, -10, 25, dye.base);
    blossom(pen, 20, 14, 19, dye.light);
    disc(pen, 31, -26, 6);
    fill(pen, dye.base);
    disc(pen, -30, 24, 5);
    fill(pen, dye.light);
  },

  lotus(pen) {
    disc(pen, 0, 28, 42, 12);
    body(pen, down(pen, 16, 40, ['#84b878', '#3f7a52']), '#2b5a3c');
    // The petals go from the outside inwards, in mirrored pairs, and the longest one in the middle
    // lies on top.
    for (const [turn, reach] of [
      [-1.15, 34],
      [1.15, 34],
      [-0.62, 42],
      [0.62, 42],
      [-0.25, 46],
      [0.25, 46],
      [0, 48],
    ]) {
      aside(pen, () => {
        pen.translate(0, 22);
        pen.rotate(turn);
        // The control points are shares of the length, so petals of any reach keep their form. For
        // 48 the tip is at -48, with controls at -16.8 and -38.4.
        svg(
          pen,
          `M0 4C-15 ${-reach * 0.35} -10 ${-reach * 0.8} 0 ${-reach}C10 ${-reach * 0.8} 15 ${-reach * 0.35} 0 4Z`,
        );
        body(pen, down(pen, -reach, 0, ['#ee8aa2', '#fbd0d6', '#fff3f0']), '#b4586f', 1.2);
      });
    }
  },

  peach(pen) {
    leaf(pen, 2, 26, 38, -0.2, '#4f8552');
    // 3.34 is about pi + 0.2, which mirrors the leaf on the right.
    leaf(pen, -2, 26, 38, 3.34, '#3c7046');
    svg(pen, 'M0 -40C8 -32 38 -22 36 6C34 28 14 34 0 32C-14 34 -34 28 -36 6C-38 -22 -8 -32 0 -40Z');
    body(pen, round(pen, 2, -26, 66, ['#e85a5c', '#f8a58d', '#fde3bd']), '#a2434a', 1.8);
    svg(pen, 'M0 -40C-9 -20 -9 10 0 31');
    stroke(pen, '#c9606288', 2.4);
  },

  herb(pen) {
    for (const [turn, length] of [
      [-2.4, 34],
      [-0.75, 34],
      [-1.57, 42],
      [-2, 36],
      [-1.15, 36],
    ]) {
      // The upright leaf is found by its exact angle. If -1.57 changes in the list, it must change
      // here as well, or no leaf gets the lighter green.
      leaf(pen, 0, -2, length, turn, turn === -1.57 ? '#6fa262' : '#48804f');
    }
    svg(pen, 'M-7 -2C-14 12 -10 24 -18 40M7 -2C14 12 10 22 19 38M0 -2C-3 14 3 28 0 42');
    // One path stroked twice: 8 wide in brown, then 5 wide in a lighter colour, which leaves an
    // outline of 1.5 units on either side.
    stroke(pen, '#8a5d2b', 8);
    stroke(pen, '#e5c083', 5);
    disc(pen, 0, -2, 5);
    fill(pen, '#d9564a');
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  peony: /牡丹|山茶/,
  rose: /芍药|月季|玫瑰/,
  blossom: /花|梅|桃花|樱|兰|桂/,
  lotus: /莲|荷/,
  peach: /桃/,
  herb: /草药?|参|芝|种子|苗|千年归/,
};
