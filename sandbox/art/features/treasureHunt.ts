/** Placeholder pictures for the treasure hunt (players try their luck to win rewards), drawn by code. */
import { is, item, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/treasure': { chest: item('宝箱', 130) },
  'single/welfare': { 'treasure.jpg': is('scene', 750, 1334, 'harbour') },
};
