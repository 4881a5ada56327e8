/** Placeholder pictures for sharing the game, drawn by code. */
import { type Pictures, row } from '../looks';

export const pictures: Pictures = {
  'ui/wxShare': { share_img_01: row('on'), share_img_02: row() },
};
