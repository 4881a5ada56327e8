/** Placeholder pictures for the suit show (players put suits of clothes on show), drawn by code. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/bg': { 'fsz_bg_01.jpg': is('scene', 750, 1624, 'showroom') },
  'ui/suitShow': {
    stand: is('stand', 240, 96),
    shop: is('feature', 88, 88, 'shop'),
    rank: is('feature', 88, 88, 'crown'),
    assist: is('feature', 88, 88, 'friends'),
  },
};
