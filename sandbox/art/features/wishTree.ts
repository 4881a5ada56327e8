/** What is painted for the wish tree. */
import { type Pictures, word } from '../looks';

export const pictures: Pictures = {
  'ui/wishTree': {
    fontui_wishingtree_title_00: word('银愿树', 260, 90),
    fontui_wishingtree_title_01: word('钻愿树', 260, 90),
    fontui_wishingtree_txt_02: word('gold:心诚则灵', 260, 64),
    fontui_wishingtree_txt_03: word('gold:好运连连', 260, 64),
  },
};
