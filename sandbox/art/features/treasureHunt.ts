/** Placeholder pictures for the treasure hunt, a prize draw, drawn by code. */
import { is, item, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/treasure': { chest: item('宝箱', 130) },
  'single/welfare': { 'treasure.jpg': is('scene', 750, 1334, 'harbour') },
};
