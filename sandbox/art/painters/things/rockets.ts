/** Draws the fireworks that players set off to get a better rank in a contest (烟花盛会). Expensive ones are larger. */
import { type Dye, gold, lacquer } from '../../brush/palette';
import { across, around, aside, box, disc, down, fill, type Pen, stroke, svg } from '../../brush/pen';
import { body, goldDye, letters, type Thing, wood } from '../thingParts';

/**
 * The base is the bright lacquer, not `lacquer.base`, so that the rocket looks vivid.
 */
const red: Dye = { deep: lacquer.deep, base: lacquer.bright, light: lacquer.light };
const blue: Dye = { deep: '#22457a', base: '#4f86cc', light: '#cfe4ff' };
const violet: Dye = { deep: '#56307a', base: '#9a68c8', light: '#e8d5fa' };

/** Draws a firework rocket on its stick. */
function rocket(pen: Pen, x: number, turn: number, dye: Dye, size = 1) {
  // The pen moves before it turns, so the rocket leans around its own point at (x, 4). A positive
  // turn leans the tip to the right.
  aside(pen, () => {
    pen.translate(x, 4);
    pen.rotate(turn);
    pen.scale(size, size);
    // The stick runs from y -8 to 42. The case comes later and hides it down to y 14.
    box(pen, -1.6, -8, 3.2, 50, 1);
    body(pen, wood.light, wood.deep, 1);
    box(pen, -9, -22, 18, 36, 2);
    body(pen, across(pen, -9, 9, [dye.light, dye.base, dye.deep]), dye.deep, 1.6);
    box(pen, -9, -10, 18, 5);
    fill(pen, gold.light);
    svg(pen, 'M-12 -21L0 -44L12 -21Z');
    body(pen, down(pen, -44, -21, [goldDye.light, goldDye.base]), gold.deep, 1.6);
  });
}

/**
 * Draws eight rays that leave the middle empty. With size 16 each runs from 5.6 to 16 units out
 * and is about 2.6 wide.
 */
function sparks(pen: Pen, x: number, y: number, size: number, color: string) {
  around(pen, x, y, 8, () => {
    svg(pen, `M0 ${-size * 0.35}L0 ${-size}`);
    stroke(pen, color, size * 0.16);
  });
}

export const things = {
  smallRocket: (pen) => rocket(pen, 0, 0.3, red),

  // The side rockets are slightly smaller and lean outwards. The red one comes last, in front of
  // them.
  threeRockets(pen) {
    rocket(pen, -18, -0.34, blue, 0.9);
    rocket(pen, 18, 0.34, violet, 0.9);
    rocket(pen, 0, 0, red);
  },

  // Box with three firing tubes and a spark above each. The sparks come first, so the box covers
  // any ray that reaches below its top edge at y -6. The middle spark is red because its x of 0
  // counts as false.
  goldenRain(pen) {
    for (const [x, y, size] of [
      [-22, -24, 16],
      [22, -22, 17],
      [0, -32, 14],
    ] as const)
      sparks(pen, x, y, size, x ? '#f0b23a' : '#e8603a');
    box(pen, -32, -6, 64, 46, 4);
    body(pen, down(pen, -6, 40, [red.light, red.base, red.deep]), red.deep, 2);
    for (const x of [-20, 0, 20]) {
      disc(pen, x, -6, 8.5, 4);
      body(pen, '#3a1a12', gold.dark, 2);
    }
    disc(pen, 0, 18, 14);
    body(pen, gold.pale, gold.deep, 2);
    letters(pen, '雨', 0, 18, 18, lacquer.base);
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  smallRocket: /小烟花/,
  threeRockets: /五彩烟花/,
  goldenRain: /金雨烟花/,
};
