/** What is painted for offers that stand on a wheel. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/limitGift': {
    tab_on: is('panel', 120, 120, 'red'),
    tab_off: is('panel', 120, 120, 'dark'),
    icon: is('feature', 96, 96, 'gift+hourglass'),
  },
};
