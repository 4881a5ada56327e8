/** Placeholder pictures for the welcome feast (guild members prepare it together), drawn by code. */
import { button, is, type Pictures, row, tag } from '../looks';

export const pictures: Pictures = {
  'ui/feast': {
    // Button for negotiating with the merchant. It turns grey when the merchant has given in.
    jfy_26: button('red'),
    jfy_26_1: button('grey'),
    // List entry for a chest that the player can choose: not selected, and selected.
    jfy_31: row(),
    jfy_32: row('on'),
    // Three pictures of the feast table: with some dishes, with most dishes, and empty.
    jfy_bg_02_1: is('feastTable', 420, 230, '2'),
    jfy_bg_02_2: is('feastTable', 420, 230, '3'),
    table: is('feastTable', 420, 230, '0'),
    // Market where players search for ingredients, and inn that a merchant visits at certain hours. The labels `here`
    // and `away` tell whether he is there.
    market: is('building', 480, 496, '食市'),
    inn: is('building', 420, 434, '客栈'),
    here: tag('red:商人在此', 150, 40),
    away: tag('grey:商人未到', 150, 40),
  },
};
