/** Draws hammers, planks, a broom and waste. */
import type { Dye } from '../../brush/palette';
import { aside, box, disc, down, fill, type Pen, stroke, svg } from '../../brush/pen';
import { block, Light, onFace } from '../solids';
import { body, goldDye, type Thing, wood } from '../thingParts';

function hammer(pen: Pen, head: Dye) {
  // The hammer is drawn upright and turned as a whole by 0.6 radians, about 34 degrees. The head
  // covers the top 8 units of the handle, so it must come second.
  aside(pen, () => {
    pen.rotate(0.6);
    box(pen, -5, -18, 10, 60, 4);
    body(pen, down(pen, -18, 42, [wood.light, wood.base, wood.deep]), wood.deep, 2);
    box(pen, -30, -38, 60, 28, 5);
    body(pen, down(pen, -38, -10, [head.light, head.base, head.deep]), wood.deep, 2.4);
    for (const x of [-30, 20]) {
      box(pen, x, -40, 10, 32, 3);
      body(pen, down(pen, -40, -8, [head.base, head.deep]), wood.deep, 1.8);
    }
  });
}

export const things = {
  // Inside the arrow function, `hammer` is the function above and not this key, so there is no
  // recursion.
  hammer: (pen) => hammer(pen, wood),
  greatHammer: (pen) => hammer(pen, goldDye),

  planks(pen) {
    const light = new Light(false);
    const pale = { deep: '#8a5330', base: '#d2a06a', light: '#f6d9a8' };
    // The board with the highest z comes last, because it lies on the other two.
    for (const [s, t, z] of [
      [-6, 0, -12],
      [10, 0, -12],
      [2, 0, 0],
    ]) {
      const board = { s, t, a: 7, b: 28, z, h: 10 };
      block(pen, board, pale, light, 2);
      onFace(pen, board, (width) => {
        svg(pen, `M3 5L${width - 3} 5`);
        stroke(pen, '#a8713f', 1.2);
      });
    }
  },
  broom(pen) {
    svg(pen, 'M24 -40L-4 2');
    // A stroke of 8 under one of 5 leaves a dark edge of 1.5 on both sides of the stick.
    stroke(pen, wood.deep, 8);
    stroke(pen, wood.light, 5);
    svg(pen, 'M-10 -6L8 6C10 22 -4 40 -34 38C-32 20 -26 2 -10 -6Z');
    body(pen, down(pen, -6, 40, ['#f6d58a', '#d99e44']));
    svg(pen, 'M-6 2L-26 32M0 6L-16 36M4 10L-6 32');
    stroke(pen, '#a8661c', 2);
  },
  /** Rind of a melon. Players leave such litter in other players' manors as a prank. */
  rind(pen) {
    svg(pen, 'M-38 -12Q0 46 38 -12Q0 8 -38 -12Z');
    body(pen, '#ee6f5c');
    // The lower curve is traced again without the upper one, so the bitten edge gets no rind. The
    // cream stroke of 9 shows for 2 units on both sides of the green one of 5.
    svg(pen, 'M-38 -12Q0 46 38 -12');
    stroke(pen, '#f8f3dc', 9);
    stroke(pen, '#3f7d44', 5);
    for (const [x, y] of [
      [-14, 4],
      [0, 10],
      [14, 4],
    ]) {
      disc(pen, x, y, 2.6, 4);
      fill(pen, '#3a1c12');
    }
  },
} satisfies Record<string, Thing>;

/** Regular expressions that choose the drawing for an item by the item's Chinese name. */
export const words: Partial<Record<keyof typeof things, RegExp>> = {
  planks: /木/,
  hammer: /锤/,
  greatHammer: /高级经验锤/,
  broom: /扫帚|笤帚/,
};
