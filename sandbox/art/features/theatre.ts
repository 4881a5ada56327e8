/**
 * Placeholder pictures for three features, drawn by code: theatre plays, levels of fame, and the spokesman (title of
 * the wealthiest player).
 */
import { is, type Pictures, type Rule } from '../looks';

const numberIn = (name: string) => /\d+/.exec(name)?.[0] ?? '1';

/**
 * Each theatre play has a poster. Each fame level has an emblem (`mark`) and plates for its title: a small one for one
 * line, and a larger one for two lines (`_2`).
 */
export const rules: readonly Rule[] = [
  [/^ui\/buildingNewStar\/poster/, (name) => is('playPoster', 320, 440, numberIn(name))],
  [/^ui\/buildingStar\/mark/, (name) => is('fameMark', 80, 80, numberIn(name))],
  [/^ui\/buildingStar\/.*_2\.png$/, (name) => is('famePlate', 230, 84, numberIn(name))],
  [/^ui\/buildingStar\//, (name) => is('famePlate', 210, 54, numberIn(name))],
];

export const pictures: Pictures = {
  'ui/spokesman': {
    ad_qfdyr_bg: is('honourStage', 620, 800),
    dyr_img_14: is('honourPlate', 220, 56),
    dyr_img_16: is('honourPlate', 220, 56, 'vacant'),
  },
};
