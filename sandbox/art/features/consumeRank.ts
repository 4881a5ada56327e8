/** Placeholder pictures for the item contest (players use up items for a better rank), drawn by code. */
import { is, type Pictures, word } from '../looks';

export const pictures: Pictures = {
  'ui/limitTimeConsume': {
    fireworks: word('烟花盛会', 300, 64),
    teas: word('三城品茗', 300, 64),
    shop: is('feature', 88, 88, 'shop'),
    exchange: is('feature', 88, 88, 'ticket'),
    reward: is('feature', 88, 88, 'gift'),
  },
};
