/** What is painted for the show of suits. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/suitShow': {
    shop: is('feature', 88, 88, '元宝'),
    rank: is('feature', 88, 88, '冠'),
    assist: is('feature', 88, 88, 'friends'),
  },
};
