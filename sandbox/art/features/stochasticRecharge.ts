/** Placeholder pictures for the daily payment goal (players who pay the day's sum get a reward), drawn by code. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'single/bg': {
    mrhl_img_01: is('poster', 560, 250, 'night:今日豪礼:gift+cards+lanterns'),
    mrhl_img_02: is('panel', 80, 80, 'red', { grid: '24,24,24,24' }),
  },
};
