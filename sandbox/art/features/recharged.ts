/**
 * Placeholder pictures for the newcomer pack and for the scratch gift (a gift after the first payment), drawn by code.
 */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/newHandGift': { icon: is('feature', 96, 96, 'gift+sprout') },
  'single/newHandGift': { bg: is('scene', 630, 330, 'lacquer') },
  'single/startScratch': { card: is('poster', 630, 260, 'night:刮出好运:scratchCard') },
};
