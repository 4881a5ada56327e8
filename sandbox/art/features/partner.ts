/** Placeholder picture for the partner app, drawn by code. */
import { item, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/partner': { gift: item('礼盒', 180) },
};
