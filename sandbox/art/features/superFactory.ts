/** Placeholder pictures for the factories (players send staff there to make items), drawn by code. */
import { type Composed, is, type Pictures, type Rule, tag } from '../looks';

export const pictures: Pictures = {
  'ui/superFactory/new': {
    factory_1: is('feature', 96, 96, 'steamer+coin'),
    factory_2: is('feature', 96, 96, 'scroll+spool'),
    factory_3: is('feature', 96, 96, 'book+abacus'),
    cg_jd: tag('green:简单', 72, 32),
    cg_pt: tag('blue:普通', 72, 32),
    cg_kn: tag('purple:困难', 72, 32),
    cg_jk: tag('red:艰苦', 72, 32),
  },
};

export const rules: readonly Rule[] = [
  // Animation of a rival who walks past with goods.
  [/^effect\/superFactory\/superFactoryPlayer\/\d+\.png$/, (name) => is('porter', 200, 190, name)],
];

export const composed: Composed = {
  'ui/superFactory/new/factory_*.png': [1, 2, 3],
  'ui/superFactory/new/cg_*.png': ['jd', 'pt', 'kn', 'jk'],
};
