/** What is painted for destiny, and for offers that stand on its plates. */
import { choice, is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/destiny': {
    row_on: choice('on', 180, 190),
    row_off: choice('off', 180, 190),
    tmsd_08_1: choice('on', 136, 108),
    tmsd_09_1: choice('off', 136, 108),
    tmsd_08_2: is('divider', 144, 16),
  },
};
