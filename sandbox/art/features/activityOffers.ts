/** Placeholder picture that advertises holiday packs in a pop-up after the login, drawn by code. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'single/activityPump': { holidayGift: is('poster', 616, 800, 'night:佳节市集:lanterns+booth+gift:去逛逛') },
};
