/** What is painted for the silk road. */
import { is, type Pictures, sign } from '../looks';

export const pictures: Pictures = {
  'ui/silkRoad': {
    sczl_03: sign('tick'),
    sczl_03_1: sign('cross'),
    sczl_img_23: is('dot', 30, 30, 'on'),
    sczl_img_23_1: is('dot', 24, 24, 'off'),
    sczl_img_24: is('thread', 80, 8, 'on'),
  },
};
