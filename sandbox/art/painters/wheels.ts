/** Placeholder pictures for prize wheels, drawn by code: a wheel with twelve fields, and a pointer. */
import { blossom } from '../brush/ornaments';
import { gold, lacquer, paper } from '../brush/palette';
import { around, cast, disc, down, fill, goldDown, lines, type Painter, round, stroke } from '../brush/pen';

const FIELDS = 12;

const wheel: Painter = (pen, { width, height }) => {
  pen.scale(width / 640, height / 640);
  disc(pen, 320, 320, 312);
  cast(pen, round(pen, 320, 320, 320, [lacquer.bright, lacquer.base, lacquer.dark]), 14, 6);
  stroke(pen, goldDown(pen, 8, 632), 8);
  around(pen, 320, 320, FIELDS, (index) => {
    // The middle of the wheel's first field is at the top, where the client shows the first reward.
    const half = Math.PI / FIELDS;
    const edge = (turn: number) => [292 * Math.sin(turn), -292 * Math.cos(turn)] as const;
    lines(pen, [[0, 0], edge(-half), edge(half)], true);
    fill(pen, index % 2 ? paper.light : '#f6dfb4');
    stroke(pen, gold.base, 2);
  });
  disc(pen, 320, 320, 150);
  cast(pen, round(pen, 320, 320, 160, ['#fff3d6', gold.pale, gold.base]), 10, 4);
  stroke(pen, goldDown(pen, 170, 470), 5);
  around(pen, 320, 320, 6, () => blossom(pen, 0, -112, 16, lacquer.bright));
};

const wheelHand: Painter = (pen, { width, height }) => {
  pen.scale(width / 80, height / 180);
  lines(
    pen,
    [
      [40, 6],
      [66, 92],
      [50, 84],
      [50, 178],
      [30, 178],
      [30, 84],
      [14, 92],
    ],
    true,
  );
  cast(pen, down(pen, 0, 180, [lacquer.bright, lacquer.base, lacquer.deep]), 6, 3);
  stroke(pen, goldDown(pen, 0, 180), 4);
};

export const wheels: Record<string, Painter> = { wheel, wheelHand };
