/** What is painted for the reception that the city's houses give together. */
import { button, is, type Pictures, row, tag } from '../looks';

export const pictures: Pictures = {
  'ui/feast': {
    // The supplier can still be talked to, or not any more.
    jfy_26: button('red'),
    jfy_26_1: button('grey'),
    // What one may bring.
    jfy_31: row(),
    jfy_32: row('on'),
    // The table, once a third and two thirds of it are laid.
    jfy_bg_02_1: is('feastTable', 420, 230, '2'),
    jfy_bg_02_2: is('feastTable', 420, 230, '3'),
    table: is('feastTable', 420, 230, '0'),
    // Where one searches, and where the merchant stays.
    market: is('building', 480, 496, '食市'),
    inn: is('building', 420, 434, '客栈'),
    here: tag('red:商人在此', 150, 40),
    away: tag('grey:商人未到', 150, 40),
  },
};
