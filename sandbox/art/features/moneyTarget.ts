/** Placeholder pictures for the income goals (players get rewards when they earn enough), drawn by code. */
import { is, numbered, type Pictures, word } from '../looks';

export const pictures: Pictures = {
  'ui/makeMoney': {
    zjmb_01_1: word('1亿小目标', 280, 64),
    zjmb_01_2: word('BOSS目标', 280, 64),
    zjmb_01_3: word('共赢目标', 280, 64),
    zjmb_01_4: word('首通目标', 280, 64),
    zjmb_01_5: word('社交目标', 280, 64),
    ...numbered('zjmb_02_', 5, () => is('bust', 300, 400)),
    zjmb_05: is('panel', 128, 128, 'red'),
    zjmb_05_1: is('panel', 128, 128),
    ...Object.fromEntries(
      ['coin', 'flag', 'mask', 'shop', 'friends'].map((thing, n) => [`kind_${n + 1}`, is('item', 64, 64, thing)]),
    ),
  },
};
