/** Placeholder pictures for the furniture draw (a prize draw for furniture), drawn by code. */
import { type Composed, is, type Pictures, type Rule } from '../looks';

export const pictures: Pictures = {
  'ui/bg': { 'furnitureLottery.jpg': is('scene', 750, 1624, 'garden') },
  'ui/furnitureLottery': {
    preview: is('feature', 88, 88, 'chair'),
    book: is('feature', 88, 88, 'book'),
    gift: is('feature', 88, 88, 'gift'),
    see: is('round', 52, 52, 'look'),
  },
};

/**
 * Only the part after the prefix reaches the look: `room_yue` is drawn as `manorRoom` with `yue`.
 */
export const rules: readonly Rule[] = [
  [/^ui\/furnitureLottery\/room_/, (name) => is('manorRoom', 740, 600, name.slice('room_'.length))],
  [/^ui\/furnitureLottery\/pool_/, (name) => is('manorPool', 332, 180, name.slice('pool_'.length))],
];

/**
 * Both lists hold the same two keys, one picture of a room and one of a pool for each. A key added
 * here also needs a meaning in the looks `manorRoom` and `manorPool`.
 */
export const composed: Composed = {
  'ui/furnitureLottery/room_*.png': ['yue', 'jin'],
  'ui/furnitureLottery/pool_*.png': ['yue', 'jin'],
};
