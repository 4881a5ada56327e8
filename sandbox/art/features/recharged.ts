/** What is painted for gifts around a recharge. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/newHandGift': { icon: is('feature', 96, 96, 'gift+sprout') },
  'single/newHandGift': { bg: is('scene', 630, 330, 'lacquer') },
  'single/startScratch': { card: is('poster', 630, 260, 'night:刮出好运:scratchCard') },
};
