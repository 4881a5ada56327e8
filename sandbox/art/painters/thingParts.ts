/** Shared parts for drawing things: outlines, coins, paper, stars and letters. */
import { type Dye, paper } from '../brush/palette';
import {
  around,
  aside,
  box,
  cast,
  disc,
  down,
  faded,
  fill,
  lines,
  type Paint,
  type Pen,
  round,
  stroke,
  svg,
} from '../brush/pen';

/** Draws a thing with its centre at 0, 0. It reaches about 44 to each side. */
export type Thing = (pen: Pen, dye: Dye) => void;

export const rim = '#4a2214';

/** Fills the current path and draws a thin dark edge around it. */
export function body(pen: Pen, paint: Paint, edge = rim, width = 1.8) {
  // Round joins and caps stay set on the pen after this call, so a caller that must not pass them
  // on wraps its work in `aside`. The edge is stroked after the fill, which would otherwise cover
  // its inner half.
  pen.lineJoin = pen.lineCap = 'round';
  fill(pen, paint);
  stroke(pen, edge, width);
}

/**
 * The colours start at -14, -18 in the pen's current coordinates, whatever shape is filled. A part
 * drawn elsewhere should first move the pen, as `coin` does. A radius of 48 gives a gradient of
 * 72.
 */
export const lit = (pen: Pen, { light, base, deep }: Dye, radius = 48): Paint =>
  round(pen, -14, -18, radius * 1.5, [light, base, deep]);

export const goldDye: Dye = { deep: '#a8661c', base: '#f0bd4e', light: '#fff3c4' };
export const wood: Dye = { deep: '#4d2a19', base: '#8a5330', light: '#c78f5c' };
export const silverDye: Dye = { deep: '#7f8087', base: '#c9cbd0', light: '#ffffff' };

/**
 * Repeats one thin ray four times around x, y. With a size of 10, the ray is 4 wide at its foot
 * and ends 10 away.
 */
export function shine(pen: Pen, x: number, y: number, size: number) {
  around(pen, x, y, 4, () => {
    svg(
      pen,
      `M0 ${-size}Q${size * 0.12} ${-size * 0.12} ${size * 0.2} 0L${-size * 0.2} 0Q${-size * 0.12} ${-size * 0.12} 0 ${-size}Z`,
    );
    fill(pen, '#ffffff');
  });
}

export function coin(pen: Pen, x: number, y: number, radius: number, dye = goldDye) {
  aside(pen, () => {
    pen.translate(x, y);
    // All that follows is measured for a radius of 30, line widths included: at radius 15 the edge
    // of 2 becomes 1.
    pen.scale(radius / 30, radius / 30);
    disc(pen, 0, 0, 30);
    body(pen, lit(pen, dye, 30), '#7a4312', 2);
    disc(pen, 0, 0, 25);
    stroke(pen, faded(dye.deep, 0.8), 1.6);
    box(pen, -7.5, -7.5, 15, 15, 1);
    fill(pen, '#5d2f12');
    stroke(pen, dye.deep, 3);
    stroke(pen, dye.light, 1.2);
    for (const [dx, dy] of [
      [0, -16],
      [16, 0],
      [0, 16],
      [-16, 0],
    ]) {
      box(pen, dx - 4, dy - 3.4, 8, 6.8, 1.6);
      stroke(pen, faded(dye.deep, 0.9), 1.8);
    }
  });
}

export function paperSheet(pen: Pen, x: number, y: number, width: number, height: number) {
  box(pen, x, y, width, height, 2);
  body(pen, down(pen, y, y + height, [paper.light, paper.shade]), '#8f6a40', 1.4);
}

export function star(pen: Pen, x: number, y: number, radius: number, dye: Dye) {
  aside(pen, () => {
    pen.translate(x, y);
    const points = Array.from({ length: 10 }, (_, index): [number, number] => {
      // Starts at the top and steps by 36 degrees. Even points are tips and odd ones are notches
      // at half the radius.
      const angle = (index / 10) * Math.PI * 2 - Math.PI / 2;
      const reach = index % 2 ? radius * 0.5 : radius;
      return [Math.cos(angle) * reach, Math.sin(angle) * reach];
    });
    pen.lineJoin = 'round';
    lines(pen, points, true);
    cast(pen, down(pen, -radius, radius, [dye.light, dye.base, dye.deep]), 1, 1, '#2a0d0855');
    stroke(pen, dye.deep, radius * 0.1);
    for (let index = 0; index < 10; index += 2) {
      // Lightens one half of each arm: the triangle from the centre to a tip and the notch after
      // it.
      lines(pen, [[0, 0], points[index], points[(index + 1) % 10]], true);
      fill(pen, '#ffffff38');
    }
  });
}

/**
 * Font, colour and alignment remain set on the pen afterwards.
 */
export function letters(pen: Pen, text: string, x: number, y: number, size: number, color: string, font = 'fz') {
  pen.fillStyle = color;
  pen.font = `${size}px ${font}`;
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.fillText(text, x, y);
}
