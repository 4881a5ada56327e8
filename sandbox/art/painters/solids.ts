/**
 * Draws blocks and cylinders, which are seen from above at an angle.
 * In the picture, `s` runs down to the right, `t` runs down to the left, and `z` runs up.
 */
import type { Dye } from '../brush/palette';
import { aside, disc, down, faded, fill, lines, type Pen, round, stroke } from '../brush/pen';

export type Point = [number, number];

export const at = (s: number, t: number, z = 0): Point => [s - t, (s + t) / 2 - z];

export interface Block {
  /** Centre of the block's underside. In the picture, `s` runs down to the right, and `t` runs down to the left. */
  s: number;
  t: number;
  /** Half of the block's length along `s` (down to the right in the picture). */
  a: number;
  /** Half of the block's length along `t` (down to the left in the picture). */
  b: number;
  /** Height of the block's underside above the ground. */
  z?: number;
  /** Height of the block itself. */
  h: number;
}

const EDGE = '#3a1c12';

/** Colours for the sides of a block. The left side is always brighter, even if the whole drawing is mirrored. */
export class Light {
  constructor(private readonly mirrored: boolean) {}

  left = ({ light, base }: Dye) => [light, base];
  right = ({ base, deep }: Dye) => [base, deep];

  /** Colours of a block's left face. A mirrored drawing shows this face on the right, so it is darker there. */
  t(dye: Dye) {
    return this.mirrored ? this.right(dye) : this.left(dye);
  }

  /** Colours of a block's right face. A mirrored drawing shows this face on the left, so it is brighter there. */
  s(dye: Dye) {
    return this.mirrored ? this.left(dye) : this.right(dye);
  }
}

export function block(pen: Pen, { s, t, a, b, z = 0, h }: Block, dye: Dye, light: Light, edge = 1.4) {
  const [left, right] = [t + b, s + a];
  const face = (points: Point[], colors: string[]) => {
    const ys = points.map(([, y]) => y);
    lines(pen, points, true);
    fill(pen, down(pen, Math.min(...ys), Math.max(...ys), colors));
    pen.lineJoin = 'round';
    stroke(pen, faded(EDGE, 0.55), edge);
  };
  face([at(s - a, left, z), at(right, left, z), at(right, left, z + h), at(s - a, left, z + h)], light.t(dye));
  face([at(right, left, z), at(right, t - b, z), at(right, t - b, z + h), at(right, left, z + h)], light.s(dye));
  face(
    [at(s - a, t - b, z + h), at(right, t - b, z + h), at(right, left, z + h), at(s - a, left, z + h)],
    [dye.light, dye.light, dye.base],
  );
}

/** Draws on the right face of a block. The origin is the upper left corner of that face. */
export function onFace(pen: Pen, { s, t, a, b, z = 0, h }: Block, draw: (width: number, height: number) => void) {
  aside(pen, () => {
    pen.transform(1, -0.5, 0, 1, ...at(s + a, t + b, z + h));
    draw(2 * b, h);
  });
}

/** Draws on the left face of a block. The origin is the upper left corner of that face. */
export function onSide(pen: Pen, { s, t, a, b, z = 0, h }: Block, draw: (width: number, height: number) => void) {
  aside(pen, () => {
    pen.transform(1, 0.5, 0, 1, ...at(s - a, t + b, z + h));
    draw(2 * a, h);
  });
}

/**
 * Draws on the top of a block. The origin is the corner at the back. In the picture, x runs down to the right, and y
 * runs down to the left.
 */
export function onTop(pen: Pen, { s, t, a, b, z = 0, h }: Block, draw: (width: number, depth: number) => void) {
  aside(pen, () => {
    pen.transform(1, 0.5, -1, 0.5, ...at(s - a, t - b, z + h));
    draw(2 * a, 2 * b);
  });
}

/** Draws a cylinder. The centre of its underside is at `s`, `t` and `z`. */
export function drum(pen: Pen, s: number, t: number, z: number, radius: number, h: number, dye: Dye, light: Light) {
  const [x, y] = at(s, t, z);
  const flat = radius / 2;
  const [bright, dark] = [light.t(dye), light.s(dye)];
  pen.beginPath();
  pen.ellipse(x, y, radius, flat, 0, 0, Math.PI);
  pen.lineTo(x - radius, y - h);
  pen.lineTo(x + radius, y - h);
  pen.closePath();
  const side = pen.createLinearGradient(x - radius, 0, x + radius, 0);
  [bright[0], bright[1], dark[0], dark[1]].forEach((color, index) => {
    side.addColorStop(index / 3, color);
  });
  fill(pen, side as unknown as string);
  stroke(pen, faded(EDGE, 0.55), 1.4);
  disc(pen, x, y - h, radius, flat);
  fill(pen, down(pen, y - h - flat, y - h + flat, [dye.light, dye.light, dye.base]));
  stroke(pen, faded(EDGE, 0.55), 1.4);
}

export function shadow(pen: Pen, s: number, t: number, a: number, b: number) {
  const [x, y] = at(s, t);
  aside(pen, () => {
    pen.transform(1, 0.5, -1, 0.5, x, y);
    pen.scale(a, b);
    disc(pen, 0, 0, 1.35);
    fill(pen, round(pen, 0, 0, 1.35, ['#2a120a88', '#2a120a66', '#2a120a00']));
  });
}
