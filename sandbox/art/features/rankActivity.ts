/** Placeholder pictures for the ranking contests, drawn by code. */
import { contestNames } from '../../tables/support/contestNames';
import { is, item, type Pictures } from '../looks';

/**
 * Makes one picture for each entry of `contestNames`: the key becomes the file name and the value
 * becomes the text on the picture. `pictures` calls this for two folders, so a new contest gets
 * both sizes at once.
 */
const contests = (width: number, height: number) =>
  Object.fromEntries(Object.entries(contestNames).map(([name, text]) => [name, is('contest', width, height, text)]));

export const pictures: Pictures = {
  'single/rankActivitySmall': contests(258, 104),
  'ui/challengeRank/bg': contests(690, 260),
  'ui/challengeRank': {
    award: item('礼盒', 44),
    gift: item('礼盒', 110),
    reward: is('feature', 88, 88, 'shop'),
    way: is('feature', 88, 88, 'map'),
    member: is('feature', 88, 88, 'friends'),
    stage: is('feature', 88, 88, 'gift'),
    rank: is('feature', 88, 88, 'crown'),
  },
};
