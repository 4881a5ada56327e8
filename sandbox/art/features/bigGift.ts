/**
 * Placeholder pictures for the big packs (large packs of items for real money), drawn by code: backgrounds in four
 * styles, headings and characters.
 */
import { is, type Pictures, word } from '../looks';

const styles = [
  { place: 'garden', panel: 'red' },
  { place: 'river', panel: 'dark' },
  { place: 'night', panel: 'dark' },
  { place: 'lacquer', panel: 'red' },
];
/** Heading of each pack, and the id of the talent (staff member) who is shown beside it. */
const headings = [
  ['初绽', '900031'],
  ['盛放', '900034'],
  ['晚香', '900025'],
  ['良驹', '900013'],
  ['灵宠', '900010'],
];

export const pictures: Pictures = {
  'single/bigGift': Object.fromEntries([
    ...styles.flatMap(({ place, panel }, index) => [
      [`xxdlb_0${index + 1}_1`, is('scene', 638, 376, place)],
      [`xxdlb_0${index + 1}_2`, is('panel', 638, 160, panel)],
      [`xxdlb_0${index + 1}_4`, is('ribbon', 280, 84)],
    ]),
    ...headings.flatMap(([name, figure], index) => [
      [`title_${index + 1}`, word(`gold:${name}`, 330, 110)],
      [`figure_${index + 1}`, is('bust', 360, 500, figure)],
    ]),
  ]),
};
