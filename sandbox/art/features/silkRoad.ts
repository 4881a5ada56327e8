/** What is painted for the silk road. */
import { is, numbered, type Pictures, type Rule, sign } from '../looks';

export const pictures: Pictures = {
  'ui/silkRoad': {
    sczl_03: sign('tick'),
    sczl_03_1: sign('cross'),
    sczl_img_23: is('dot', 30, 30, 'on'),
    sczl_img_23_1: is('dot', 24, 24, 'off'),
    sczl_img_24: is('thread', 80, 8, 'on'),
    ...numbered('sczl_cdx_0', 6, (pips) => is('die', 100, 100, pips)),
  },
};

export const rules: readonly Rule[] = [
  [/^ui\/silkRoad\/city/, (name) => is('cityOnMap', 220, 190, /\d+/.exec(name)?.[0] ?? '1')],
];
