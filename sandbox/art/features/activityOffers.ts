/** What is painted for offers that come with activities. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'single/activityPump': { holidayGift: is('poster', 616, 800, 'night:佳节市集:lanterns+booth+gift:去逛逛') },
};
