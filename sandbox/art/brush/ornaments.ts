/** Chinese ornaments for the placeholder pictures, such as clouds, lattices, flowers, waves and lanterns. */
import { gold, paper } from './palette';
import { around, aside, curve, disc, faded, fill, type Paint, type Pen, round, stroke } from './pen';
import type { Chance } from './random';

/** Draws a cloud that is about `size` wide. Its lower edge is at `y`, and `line` is the colour of the curls on it. */
export function cloud(pen: Pen, x: number, y: number, size: number, paint: Paint, line?: Paint) {
  aside(pen, () => {
    pen.translate(x, y);
    pen.scale(size / 100, size / 100);
    pen.beginPath();
    pen.moveTo(-50, 0);
    pen.bezierCurveTo(-62, -16, -44, -32, -30, -24);
    pen.bezierCurveTo(-30, -46, 2, -52, 10, -32);
    pen.bezierCurveTo(24, -42, 42, -28, 34, -12);
    pen.bezierCurveTo(44, -12, 58, -8, 70, 0);
    pen.closePath();
    fill(pen, paint);
    if (!line) return;
    pen.lineCap = 'round';
    for (const [cx, cy, radius] of [
      [-38, -12, 9],
      [-10, -24, 13],
      [20, -18, 9],
    ]) {
      curl(pen, cx, cy, radius);
      stroke(pen, line, 3);
    }
  });
}

/** Sets the pen's path to a spiral that winds inwards. */
export function curl(pen: Pen, x: number, y: number, radius: number, turns = 1.4, start = Math.PI * 0.9) {
  pen.beginPath();
  const steps = Math.ceil(turns * 16);
  for (let step = 0; step <= steps; step++) {
    const part = step / steps;
    const angle = start + part * turns * Math.PI * 2;
    const reach = radius * (1 - part * 0.85);
    pen.lineTo(x + Math.cos(angle) * reach, y + Math.sin(angle) * reach);
  }
}

/**
 * Sets the pen's path to an ornament that looks like the head of a ruyi, a lucky sceptre. Its pointed end is at the
 * bottom.
 */
export function ruyi(pen: Pen, x: number, y: number, size: number) {
  const s = size / 2;
  pen.beginPath();
  pen.moveTo(x, y + s * 0.9);
  pen.bezierCurveTo(x - s * 0.5, y + s * 0.45, x - s * 1.25, y + s * 0.4, x - s, y - s * 0.2);
  pen.bezierCurveTo(x - s * 0.85, y - s * 0.6, x - s * 0.45, y - s * 0.55, x - s * 0.4, y - s * 0.3);
  pen.bezierCurveTo(x - s * 0.55, y - s, x + s * 0.55, y - s, x + s * 0.4, y - s * 0.3);
  pen.bezierCurveTo(x + s * 0.45, y - s * 0.55, x + s * 0.85, y - s * 0.6, x + s, y - s * 0.2);
  pen.bezierCurveTo(x + s * 1.25, y + s * 0.4, x + s * 0.5, y + s * 0.45, x, y + s * 0.9);
  pen.closePath();
}

/**
 * Sets the pen's path to a square spiral, one piece of a meander border (Greek key). The spiral's upper left corner is
 * at `x`, `y`.
 */
export function meander(pen: Pen, x: number, y: number, size: number) {
  const u = size / 5;
  pen.beginPath();
  const steps: [number, number][] = [
    [5, 0],
    [0, 0],
    [0, 5],
    [3.4, 5],
    [3.4, 1.8],
    [1.8, 1.8],
    [1.8, 3.4],
  ];
  for (const [dx, dy] of steps) pen.lineTo(x + dx * u, y + dy * u);
}

export function blossom(pen: Pen, x: number, y: number, radius: number, petal: Paint, heart = gold.light, count = 5) {
  around(pen, x, y, count, () => {
    pen.beginPath();
    pen.moveTo(0, 0);
    pen.bezierCurveTo(-radius * 0.75, -radius * 0.35, -radius * 0.5, -radius * 1.1, 0, -radius * 0.92);
    pen.bezierCurveTo(radius * 0.5, -radius * 1.1, radius * 0.75, -radius * 0.35, 0, 0);
    fill(pen, petal);
  });
  disc(pen, x, y, radius * 0.2);
  fill(pen, heart);
  around(pen, x, y, count * 2, () => {
    disc(pen, 0, -radius * 0.42, radius * 0.045);
    fill(pen, heart);
  });
}

/** Draws a peony with three rings of petals. */
export function peony(
  pen: Pen,
  x: number,
  y: number,
  radius: number,
  dye: { deep: string; base: string; light: string },
) {
  for (const [count, reach, size, turn] of [
    [9, 0.62, 0.42, 0],
    [7, 0.4, 0.36, 0.4],
    [5, 0.18, 0.26, 0.2],
  ]) {
    aside(pen, () => {
      pen.translate(x, y);
      pen.rotate(turn);
      around(pen, 0, 0, count, () => {
        disc(pen, 0, -radius * reach, radius * size, radius * size * 0.85);
        fill(pen, round(pen, 0, -radius * (reach + size * 0.6), radius * size * 1.6, [dye.light, dye.base, dye.deep]));
      });
    });
  }
  disc(pen, x, y, radius * 0.1);
  fill(pen, gold.light);
}

/** Draws one leaf that grows from the given point. `turn` is its angle in radians; 0 is to the right. */
export function leaf(pen: Pen, x: number, y: number, length: number, turn: number, paint: Paint) {
  aside(pen, () => {
    pen.translate(x, y);
    pen.rotate(turn);
    pen.beginPath();
    pen.moveTo(0, 0);
    pen.quadraticCurveTo(length * 0.45, -length * 0.32, length, 0);
    pen.quadraticCurveTo(length * 0.45, length * 0.32, 0, 0);
    fill(pen, paint);
  });
}

/** Fills a rectangle with rows of round waves. */
export function waves(pen: Pen, x: number, y: number, width: number, height: number, radius: number, colors: string[]) {
  aside(pen, () => {
    pen.beginPath();
    pen.rect(x, y, width, height);
    pen.clip();
    let row = 0;
    for (let top = y; top < y + height + radius; top += radius * 0.5, row++) {
      for (let left = x - (row % 2 ? radius : 0); left < x + width + radius * 2; left += radius * 2) {
        for (const [index, part] of [1, 0.72, 0.44].entries()) {
          disc(pen, left, top + radius, radius * part);
          fill(pen, colors[index % colors.length]);
        }
      }
    }
  });
}

/** Draws a window lattice: a grid with a small square in every second cell. */
export function lattice(
  pen: Pen,
  x: number,
  y: number,
  width: number,
  height: number,
  cell: number,
  paint: Paint,
  thick: number,
) {
  const columns = Math.max(1, Math.round(width / cell));
  const rows = Math.max(1, Math.round(height / cell));
  const [cw, ch] = [width / columns, height / rows];
  pen.beginPath();
  for (let column = 0; column <= columns; column++) {
    pen.moveTo(x + column * cw, y);
    pen.lineTo(x + column * cw, y + height);
  }
  for (let row = 0; row <= rows; row++) {
    pen.moveTo(x, y + row * ch);
    pen.lineTo(x + width, y + row * ch);
  }
  for (let column = 0; column < columns; column++) {
    for (let row = 0; row < rows; row++) {
      if ((column + row) % 2) continue;
      pen.rect(x + (column + 0.28) * cw, y + (row + 0.28) * ch, cw * 0.44, ch * 0.44);
    }
  }
  stroke(pen, paint, thick);
}

/** Draws fibres and faint stains, so that the picture looks like rice paper. */
export function grain(pen: Pen, width: number, height: number, chance: Chance, strength = 1) {
  for (let blot = 0; blot < (width * height) / 16000; blot++) {
    const radius = chance.between(40, 160);
    const [x, y] = [chance() * width, chance() * height];
    disc(pen, x, y, radius);
    fill(pen, round(pen, x, y, radius, [faded(paper.edge, 0.1 * strength), faded(paper.edge, 0)]));
  }
  pen.lineCap = 'round';
  for (let fibre = 0; fibre < (width * height) / 900; fibre++) {
    const [x, y] = [chance() * width, chance() * height];
    const angle = chance() * Math.PI;
    const length = chance.between(3, 14);
    const bend = chance.between(-3, 3);
    curve(pen, [
      [x, y],
      [x + Math.cos(angle) * length * 0.5 + bend, y + Math.sin(angle) * length * 0.5],
      [x + Math.cos(angle) * length, y + Math.sin(angle) * length],
    ]);
    stroke(pen, chance() < 0.5 ? faded('#ffffff', 0.3 * strength) : faded('#a98d62', 0.13 * strength), 0.6);
  }
}

/** Draws a tassel that hangs from the given point. */
export function tassel(pen: Pen, x: number, y: number, length: number, colour: string, knot = gold.base) {
  const wide = length * 0.16;
  disc(pen, x, y + length * 0.12, wide * 0.8);
  fill(pen, knot);
  pen.beginPath();
  pen.moveTo(x - wide * 0.6, y + length * 0.22);
  pen.lineTo(x + wide * 0.6, y + length * 0.22);
  pen.lineTo(x + wide, y + length);
  pen.lineTo(x - wide, y + length);
  pen.closePath();
  fill(pen, colour);
  for (const part of [-0.5, 0, 0.5]) {
    pen.beginPath();
    pen.moveTo(x + wide * part * 0.8, y + length * 0.26);
    pen.lineTo(x + wide * part * 1.4, y + length * 0.98);
    stroke(pen, '#00000030', wide * 0.12);
  }
}

/** Draws a lantern that hangs from the given point. It has a glow around it if `lit` is true. */
export function lantern(pen: Pen, x: number, y: number, size: number, lit = true) {
  if (lit) {
    disc(pen, x, y + size * 0.62, size * 1.5);
    fill(pen, round(pen, x, y + size * 0.62, size * 1.5, ['#ffcf7a66', '#ffb84f22', '#ffb84f00']));
  }
  pen.beginPath();
  pen.moveTo(x, y);
  pen.lineTo(x, y + size * 0.2);
  stroke(pen, gold.dark, size * 0.05);
  disc(pen, x, y + size * 0.62, size * 0.52, size * 0.42);
  fill(pen, round(pen, x - size * 0.08, y + size * 0.62, size * 0.56, ['#ffd98f', '#f0743c', '#b02c1d'], size * 0.03));
  for (const part of [0.18, 0.36]) {
    disc(pen, x, y + size * 0.62, size * part, size * 0.42);
    stroke(pen, '#7a140e55', size * 0.025);
  }
  for (const top of [0.17, 0.99]) {
    pen.beginPath();
    pen.rect(x - size * 0.22, y + size * top, size * 0.44, size * 0.08);
    fill(pen, gold.base);
  }
  tassel(pen, x, y + size * 1.05, size * 0.5, '#c8402b');
}
