/** Draws portraits of characters: heads in a disc, half figures and whole figures. */
import { curl } from '../brush/ornaments';
import { qualities } from '../brush/palette';
import { aside, disc, faded, fill, type Job, type Painter, type Pen, round, stroke, within } from '../brush/pen';
import { chanceOf } from '../brush/random';
import { isMan } from '../names';
import { ownOf, personIn } from '../own';
import { figure } from './bearing';
import { lookOf } from './cast';
import { faceHeight } from './figure';

/**
 * Draws the character who is named in `look`, or otherwise in the picture's path. "1" is any man, and "2" any woman.
 * Soulmates and famous talents (staff members) are men unless a data table says otherwise.
 */
function draw(pen: Pen, job: Job) {
  const name = job.look || personIn(job.path);
  const own = ownOf(`person/${name}`)?.figure;
  if (own) return own(pen);
  const man =
    name === '1' || (name !== '2' && (isMan(name) ?? (/^ui\/(soulmate|globalTalent)\//.test(job.path) || undefined)));
  figure(pen, lookOf(name, man, /^\d$/.test(name) ? 0.1 : undefined));
}

function head(pen: Pen, job: Job) {
  const { width, height } = job;
  const { light, base, deep } = qualities[1 + (chanceOf(personIn(job.path)).below(5) % 6)];
  const [x, y, radius] = [width / 2, height / 2, Math.min(width, height) / 2 - 2];
  disc(pen, x, y, radius);
  fill(pen, round(pen, x, y * 0.8, radius * 1.1, [light, base, deep]));
  curl(pen, x * 1.6, y * 0.7, radius * 0.18);
  stroke(pen, faded(light, 0.6), 2);
  within(
    pen,
    () => disc(pen, x, y, radius),
    () => {
      const scale = height / 252;
      pen.translate(x, y + height * 0.055);
      pen.scale(scale, scale);
      pen.translate(0, faceHeight);
      draw(pen, job);
    },
  );
}

/** Returns a painter that shows a standing character from the head down to the height `to` above the feet. */
const standing =
  (to: number): Painter =>
  (pen, job) => {
    const { width, height } = job;
    aside(pen, () => {
      const scale = height / (1030 - to);
      pen.translate(width / 2, height + to * scale - 2);
      pen.scale(scale, scale);
      draw(pen, job);
    });
  };

export const people: Record<string, Painter> = { head, bust: standing(520), person: standing(-14) };
