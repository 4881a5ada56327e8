/** Placeholder pictures for the lucky draw and the prize wheels, drawn by code. */
import { is, item, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/luckyDraw': { tree: item('摇钱树', 420) },
  'ui/luckyTurn': { wheel: is('wheel', 640, 640), hand: is('wheelHand', 80, 180), hub: item('转盘', 120) },
};
