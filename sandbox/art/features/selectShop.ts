/** Placeholder pictures for the custom packs (players choose the items in them), drawn by code. */
import { item, type Pictures, word } from '../looks';

export const pictures: Pictures = {
  'ui/selectShop': {
    fontui_giantshop_txt_01: word('red:甲选', 130, 52),
    fontui_giantshop_txt_02: word('orange:乙选', 130, 52),
    fontui_giantshop_txt_00: word('purple:丙选', 130, 52),
    giantshop_img_00: item('红宝石', 40),
    giantshop_img_01: item('珍珠', 40),
    giantshop_img_03: item('玉佩', 40),
  },
};
