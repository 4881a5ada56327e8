/** What is painted for the reception that the city's houses give together. */
import { button, is, type Pictures, row } from '../looks';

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
  },
};
