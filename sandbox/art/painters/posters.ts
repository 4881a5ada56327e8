/** Pictures that praise something: a place, with a name over it. Their look is "place:name". */
import type { Painter } from '../brush/pen';
import { marks } from './marks';
import { scenes } from './scenes';

const NAME = 190;

export const posters: Record<string, Painter> = {
  poster(pen, job) {
    const [place, name] = job.look.split(':');
    scenes.scene(pen, { ...job, look: place });
    pen.save();
    pen.translate(0, job.height * 0.1);
    marks.word(pen, { ...job, height: NAME, look: `gold:${name}` });
    pen.restore();
  },
  /** A contest's name before a small view: its card, and its banner in the city. */
  contest(pen, job) {
    const { width, height, look } = job;
    const isSmall = height < 200;
    scenes.banner(pen, job);
    pen.save();
    // The small one has a tag in its corner.
    pen.translate(width * 0.03, height * (isSmall ? 0.26 : 0.06));
    marks.word(pen, { ...job, width: width * (isSmall ? 0.66 : 0.5), height: height * 0.46, look: `gold:${look}` });
    pen.restore();
  },
};
