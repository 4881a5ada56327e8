/** What is painted for offers that stand on a wheel. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/limitGift': {
    icon: is('feature', 96, 96, 'gift+hourglass'),
  },
};
