/** Placeholder pictures for the screens about friends, drawn by code. */
import { is, item, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/friend': {
    friends_btn_gift: is('round', 60, 60, 'gift'),
    friends_btn_receive: item('礼盒', 60),
    information_img_slide_00: is('dot', 20, 20, 'on'),
    information_img_slide_01: is('dot', 20, 20, 'off'),
    information_img_slide_02: is('dot', 20, 20, 'none'),
  },
};
