/** Functions that draw shapes, gradients and shadows for all placeholder pictures. */
import type { SKRSContext2D } from '@napi-rs/canvas';
import { gold } from './palette';
import type { Chance } from './random';

export type Pen = SKRSContext2D;
export type Paint = string | CanvasGradient;

/** A picture that has to be drawn. Lengths are in layout pixels: the game's screen is 750 wide. */
export interface Job {
  path: string;
  width: number;
  height: number;
  /** Tells the painter which variant to draw, for example by a colour, a text or the id of a character. */
  look: string;
  /**
   * Random number generator with the file path as its seed, so that the picture looks the same each time it is drawn.
   */
  chance: Chance;
}

export type Painter = (pen: Pen, job: Job) => void;

type Stops = readonly string[];
type Corners = number | readonly [topLeft: number, topRight: number, bottomRight: number, bottomLeft: number];

// ---- gradients and colours

/** Returns a gradient from top to bottom. The colours in `stops` are evenly spaced. */
export function down(pen: Pen, from: number, to: number, stops: Stops): Paint {
  return spread(pen.createLinearGradient(0, from, 0, to), stops);
}

/** Returns a gradient from left to right. */
export function across(pen: Pen, from: number, to: number, stops: Stops): Paint {
  return spread(pen.createLinearGradient(from, 0, to, 0), stops);
}

/** Returns a gradient from the centre of a circle to its edge. */
export function round(pen: Pen, x: number, y: number, radius: number, stops: Stops, inner = 0): Paint {
  return spread(pen.createRadialGradient(x, y, inner, x, y, radius), stops);
}

function spread(gradient: CanvasGradient | ReturnType<Pen['createLinearGradient']>, stops: Stops): Paint {
  stops.forEach((color, index) => {
    gradient.addColorStop(stops.length > 1 ? index / (stops.length - 1) : 0, color);
  });
  return gradient as Paint;
}

/** Returns the colour with another opacity, from 0 to 1. */
export function faded(color: string, alpha: number): string {
  return (
    color.slice(0, 7) +
    Math.round(Math.max(0, Math.min(1, alpha)) * 255)
      .toString(16)
      .padStart(2, '0')
  );
}

export function goldDown(pen: Pen, from: number, to: number): Paint {
  return down(pen, from, to, [gold.pale, gold.light, gold.base, gold.dark, gold.light]);
}

// ---- filling, mirroring and repeating shapes

/** Calls `draw`, then restores the pen's position, scale and colours. */
export function aside(pen: Pen, draw: () => void) {
  pen.save();
  draw();
  pen.restore();
}

export function fill(pen: Pen, paint: Paint) {
  pen.fillStyle = paint as string;
  pen.fill();
}

export function stroke(pen: Pen, paint: Paint, width = 1) {
  pen.strokeStyle = paint as string;
  pen.lineWidth = width;
  pen.stroke();
}

/**
 * Fills the path and draws a soft shadow below it. The shadow is scaled with the drawing, which a canvas doesn't do by
 * itself.
 */
export function cast(pen: Pen, paint: Paint, blur: number, offset: number, color = '#00000066') {
  const scale = pen.getTransform().a;
  aside(pen, () => {
    pen.shadowColor = color;
    pen.shadowBlur = blur * scale;
    pen.shadowOffsetY = offset * scale;
    fill(pen, paint);
  });
}

/** Calls `draw`, but shows only the part of the drawing that is inside the path. */
export function within(pen: Pen, path: () => void, draw: () => void) {
  aside(pen, () => {
    path();
    pen.clip();
    draw();
  });
}

/** Draws all four corners of a picture. `draw` draws the upper left one, which is mirrored for the others. */
export function corners(pen: Pen, width: number, height: number, draw: () => void) {
  for (const [x, y] of [
    [1, 1],
    [-1, 1],
    [1, -1],
    [-1, -1],
  ]) {
    aside(pen, () => {
      pen.translate(x < 0 ? width : 0, y < 0 ? height : 0);
      pen.scale(x, y);
      draw();
    });
  }
}

/** Calls `draw` twice, the second time mirrored at a vertical line. */
export function bothSides(pen: Pen, middle: number, draw: () => void) {
  draw();
  aside(pen, () => {
    pen.translate(middle * 2, 0);
    pen.scale(-1, 1);
    draw();
  });
}

/** Calls `draw` `count` times, evenly turned around a point. */
export function around(pen: Pen, x: number, y: number, count: number, draw: (index: number) => void) {
  for (let index = 0; index < count; index++) {
    aside(pen, () => {
      pen.translate(x, y);
      pen.rotate((index / count) * Math.PI * 2);
      draw(index);
    });
  }
}

// ---- paths

export function box(pen: Pen, x: number, y: number, width: number, height: number, radius: Corners = 0) {
  const [a, b, c, d] = typeof radius === 'number' ? [radius, radius, radius, radius] : radius;
  pen.beginPath();
  pen.moveTo(x + a, y);
  pen.arcTo(x + width, y, x + width, y + height, b);
  pen.arcTo(x + width, y + height, x, y + height, c);
  pen.arcTo(x, y + height, x, y, d);
  pen.arcTo(x, y, x + width, y, a);
  pen.closePath();
}

/** Sets the pen's path to a rectangle whose corners are cut out in quarter circles, as on old plaques. */
export function plaque(pen: Pen, x: number, y: number, width: number, height: number, bite: number) {
  const right = x + width;
  const bottom = y + height;
  pen.beginPath();
  pen.moveTo(x + bite, y);
  pen.lineTo(right - bite, y);
  pen.arc(right, y, bite, Math.PI, Math.PI / 2, true);
  pen.lineTo(right, bottom - bite);
  pen.arc(right, bottom, bite, -Math.PI / 2, Math.PI, true);
  pen.lineTo(x + bite, bottom);
  pen.arc(x, bottom, bite, 0, -Math.PI / 2, true);
  pen.lineTo(x, y + bite);
  pen.arc(x, y, bite, Math.PI / 2, 0, true);
  pen.closePath();
}

export function disc(pen: Pen, x: number, y: number, radius: number, ry = radius, turn = 0) {
  pen.beginPath();
  pen.ellipse(x, y, Math.max(0, radius), Math.max(0, ry), turn, 0, Math.PI * 2);
  pen.closePath();
}

export function lines(pen: Pen, points: readonly (readonly [number, number])[], closed = false) {
  pen.beginPath();
  points.forEach(([x, y], index) => {
    if (index) pen.lineTo(x, y);
    else pen.moveTo(x, y);
  });
  if (closed) pen.closePath();
}

/** Sets the pen's path to a smooth line through the given points. */
export function curve(pen: Pen, points: readonly (readonly [number, number])[], closed = false) {
  const count = points.length;
  const at = (index: number) =>
    closed ? points[(index + count) % count] : points[Math.max(0, Math.min(count - 1, index))];
  pen.beginPath();
  pen.moveTo(...(points[0] as [number, number]));
  for (let index = 0; index < (closed ? count : count - 1); index++) {
    const [before, from, to, after] = [at(index - 1), at(index), at(index + 1), at(index + 2)];
    pen.bezierCurveTo(
      from[0] + (to[0] - before[0]) / 6,
      from[1] + (to[1] - before[1]) / 6,
      to[0] - (after[0] - from[0]) / 6,
      to[1] - (after[1] - from[1]) / 6,
      to[0],
      to[1],
    );
  }
  if (closed) pen.closePath();
}

/**
 * Sets the pen's path to a path in SVG notation, such as "M0 0L10 0". Only the commands M, L, Q, C and Z are supported.
 */
export function svg(pen: Pen, data: string) {
  pen.beginPath();
  const tokens = data.match(/[a-zA-Z]|-?\d*\.?\d+/g) ?? [];
  let at = 0;
  let [x, y] = [0, 0];
  let command = '';
  const number = () => Number(tokens[at++]);
  while (at < tokens.length) {
    if (/[a-zA-Z]/.test(tokens[at])) command = tokens[at++];
    const [fromX, fromY] = command === command.toLowerCase() ? [x, y] : [0, 0];
    const point = (): [number, number] => {
      x = fromX + number();
      y = fromY + number();
      return [x, y];
    };
    const kind = command.toUpperCase();
    if (kind === 'Z') pen.closePath();
    else if (kind === 'M') pen.moveTo(...point());
    else if (kind === 'L') pen.lineTo(...point());
    else if (kind === 'Q') pen.quadraticCurveTo(...point(), ...point());
    else if (kind === 'C') pen.bezierCurveTo(...point(), ...point(), ...point());
    else throw new Error(`unknown SVG command: ${command}`);
  }
}
