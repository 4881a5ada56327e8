/** Placeholder pictures for the one-yuan gifts (rewards for a payment of one yuan), drawn by code. */
import { is, type Pictures } from '../looks';

const grid = '24,24,24,24';

export const pictures: Pictures = {
  'ui/oneYuan': {
    yyhl_jl_01: is('row', 626, 156, '', { grid }),
    yyhl_jl_02: is('panel', 626, 156, 'red', { grid }),
    yyhl_jl_03: is('row', 626, 156, 'on', { grid }),
  },
  'single/oneYuan': { gift: is('bust', 360, 500, '900034') },
};
