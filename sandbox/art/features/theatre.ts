/** What is painted for auditions, plays and fame, and for the city's spokesman. */
import { is, type Pictures, type Rule } from '../looks';

const numberIn = (name: string) => /\d+/.exec(name)?.[0] ?? '1';

/** Posters of plays have a number each; of fame's levels, `plate<n>` is for one line, `plate<n>_2` for two, `mark<n>` the sign. */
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
