/** Placeholder picture for the egg machine (players win random prizes from it), drawn by code. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'single/activity': { xyndj_01: is('eggMachine', 620, 620, 'low') },
};
