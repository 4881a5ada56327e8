/** What is painted for blessings. */
import { type Pictures, word } from '../looks';

export const pictures: Pictures = {
  'ui/blessLottery': { qfys_txt_06: word('祈福', 120, 60), qfys_txt_07: word('赐福', 120, 60) },
};
