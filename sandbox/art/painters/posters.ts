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
};
