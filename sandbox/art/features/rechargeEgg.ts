/**
 * Placeholder pictures for the payment multiplier, drawn by code. Players get a ball from a machine. The number on the
 * ball multiplies the diamonds that they get for their next payment.
 */
import { is, type Pictures, word } from '../looks';

export const pictures: Pictures = {
  'ui/rechargeEgg': {
    ...Object.fromEntries([0, 1, 2, 3, 4, 5].map((look) => [`ball${look}`, is('ball', 96, 96, String(look))])),
    machine: is('eggMachine', 620, 780),
    enter: word('gold:进入活动', 320, 90),
  },
  'single/rechargeEgg': { poster: is('poster', 616, 800, 'night:充值扭蛋') },
};
