/** Placeholder pictures for the leaderboards, drawn by code. */
import { type Composed, choice, is, lastNumber, type Pictures, type Rule, row } from '../looks';

export const pictures: Pictures = {
  'ui/rank': {
    phb_img_07: row('on'),
    phb_img_08: row(),
    zxl_03: row('on'),
    zxl_04: row(),
    phb_fy01: choice('off'),
    phb_fy02: choice('on'),
  },
};

/**
 * Both leaderboards share these medals; the last number in the file name picks the look.
 */
export const rules: readonly Rule[] = [
  [/^(ui\/rank\/phb_pm_|ui\/challengeRank\/cb_pm_)/, (name) => is('medal', 64, 64, lastNumber(name))],
];

/**
 * Fills in the star: 2 gives `phb_pm_02.png`, which has no entry in `pictures` but fits the rule
 * above.
 */
export const composed: Composed = {
  'ui/rank/phb_pm_0*.png': [1, 2, 3],
};
