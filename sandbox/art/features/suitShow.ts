/** What is painted for the show of suits. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/suitShow': {
    shop: is('feature', 88, 88, 'shop'),
    rank: is('feature', 88, 88, 'crown'),
    assist: is('feature', 88, 88, 'friends'),
  },
};
