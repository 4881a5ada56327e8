/** Placeholder pictures for the climbing tower (players fight their way up), drawn by code. */
import { is, item, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/climbing': {
    storey: is('storey', 750, 1719),
    spire: is('spire', 750, 260),
    chest: item('宝箱', 140),
    passed: is('seal', 110, 110, '已过'),
  },
};
