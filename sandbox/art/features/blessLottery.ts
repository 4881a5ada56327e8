/** Placeholder pictures for the fortune teller, who gives players a daily fortune, drawn by code. */
import { type Composed, item, type Pictures, word } from '../looks';

export const pictures: Pictures = {
  'ui/blessLottery': {
    ...Object.fromEntries(
      ['red:大吉', 'red:上吉', 'gold:中吉', 'gold:小吉', 'green:平'].map((text, index) => [
        `qfys_txt_0${index + 1}`,
        word(text, 200, 110),
      ]),
    ),
    qfys_txt_06: word('plain:祈福', 120, 46),
    qfys_txt_07: word('plain:赐福', 120, 46),
    lots: item('签筒', 320),
    kind1: item('元宝', 96),
    kind2: item('算盘', 96),
    kind3: item('亲密', 96),
  },
};

export const composed: Composed = { 'ui/blessLottery/qfys_txt_0*.png': [1, 2, 3, 4, 5] };
