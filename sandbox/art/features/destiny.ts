/**
 * Placeholder pictures for the destiny feature (a shop for lasting bonuses and suits), drawn by code. Tabs of other
 * features use some of these pictures, too.
 */
import { type Column, choice, is, numbered, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/destiny': {
    row_on: choice('on', 180, 190),
    row_off: choice('off', 180, 190),
    tmsd_08_1: choice('on', 136, 108),
    tmsd_09_1: choice('off', 136, 108),
    tmsd_08_2: is('divider', 144, 16),
  },
  'single/destiny': {
    river: is('scene', 658, 96, 'river'),
    night: is('scene', 658, 96, 'night'),
    tmsd_15_1: is('scene', 670, 620, 'garden'),
    tmsd_16: is('scene', 670, 620, 'night'),
    // The three suits of clothes in the destiny feature, which are shown side by side.
    ...numbered('whole_', 3, (n) => is('suit', 200, 496, `suit_${[124, 121, 131][Number(n) - 1]}`)),
  },
};

export const columns: readonly Column[] = [['DestinyStoreRef', 'imgBg', 'single/destiny/*']];
