/** Placeholder picture for the partner app (players get rewards for opening another app), drawn by code. */
import { item, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/partner': { gift: item('礼盒', 180) },
};
