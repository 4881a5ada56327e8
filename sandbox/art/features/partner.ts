/** What is painted for partners. */
import { item, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/partner': { gift: item('礼盒', 180) },
};
