/** Placeholder picture for the treasure tasks (tasks that give a reward once), drawn by code. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/zhouTian': { banner: is('poster', 710, 240, 'night:周天进宝:orbits+gift') },
};
