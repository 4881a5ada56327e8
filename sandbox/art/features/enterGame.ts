/** Placeholder pictures for the welcome gifts for new players, drawn by code. */
import { type Pictures, tag, word } from '../looks';

export const pictures: Pictures = {
  'ui/enterGame': {
    jyfl_04_1: word('见面礼', 160, 60),
    jyfl_04_2: word('开张礼', 160, 60),
    jyfl_04_3: word('街坊礼', 160, 60),
    ready: tag('red:可领取', 104, 36),
  },
};
