/** Placeholder pictures for the talent exchange (players exchange items for staff members), drawn by code. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/bigFour': {
    entry_1: is('gathering', 690, 400, 'garden:900003,900037,900007,900018'),
    entry_2: is('gathering', 690, 400, 'night:900028,900016,900066,900008'),
  },
};
