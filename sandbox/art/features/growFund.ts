/** Placeholder pictures for the growth fund (players buy it once, then claim a reward for each goal), drawn by code. */
import { is, item, type Pictures, tag, word } from '../looks';

export const pictures: Pictures = {
  'ui/growFund': {
    ...Object.fromEntries([1, 2, 3, 4].map((page) => [`page${page}`, word(`red:第${' 一二三四'[page]}期`, 120, 44)])),
    title1: word('gold:等级基金', 300, 72),
    title3: word('gold:霓裳基金', 300, 72),
    title4: word('gold:剧情基金', 300, 72),
    player: is('head', 120, 120),
    clothes: item('罗裙', 110),
    free: tag('green:免费', 60, 30),
  },
  'single/growFund': {
    fund1: is('scene', 678, 236, 'city'),
    fund3: is('scene', 678, 236, 'garden'),
    fund4: is('scene', 678, 236, 'river'),
  },
};
