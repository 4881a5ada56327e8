/** Placeholder pictures for the lantern fair (players exchange lantern parts for rewards), drawn by code. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/bg': {
    lanternFair_1: is('scene', 690, 300, 'night'),
    lanternFair_2: is('scene', 690, 300, 'city'),
    lanternFair_3: is('scene', 690, 300, 'garden'),
    lanternFair_4: is('scene', 690, 300, 'night'),
    lanternFair_5: is('scene', 690, 300, 'river'),
  },
};
