/** Draws the green arrow that marks high prices in the silk road feature. It points up. */
import { type Dye, jade } from '../../brush/palette';
import { aside, down, fill, type Job, type Pen, stroke, svg } from '../../brush/pen';

/** Draws an arrow that points up. `turn` rotates it, in radians. */
export function trend(pen: Pen, { width, height }: Job, { deep, base, light }: Dye, turn = 0) {
  aside(pen, () => {
    pen.translate(width / 2, height / 2);
    pen.rotate(turn);
    pen.scale(width / 28, height / 28);
    svg(pen, 'M0 -12L11 1L4 1L4 11L-4 11L-4 1L-11 1Z');
    fill(pen, down(pen, -12, 11, [light, base]));
    pen.lineJoin = 'round';
    stroke(pen, deep, 1.6);
  });
}

export const draw = (pen: Pen, job: Job) => trend(pen, job, jade);
