/**
 * Placeholder pictures for the top-up screen (where players buy diamonds), for payment rewards and for limited packs,
 * drawn by code.
 */
import { type Composed, is, item, lastNumber, type Pictures, type Rule, tag, word } from '../looks';

export const pictures: Pictures = {
  'single/recharge': {
    weeklyLb1: word('gold:每周礼包', 360, 72),
    monthlyLb: word('gold:每月礼包', 360, 72),
    cz_txt_xg1: word('gold:限购礼包', 360, 72),
    cz_txt_zsxg: word('gold:专属限购', 360, 72),
    daily: word('gold:今日充值 今日领奖', 420, 64),
    signIn: word('gold:日日充值 日日有礼', 420, 64),
  },
  'ui/mainItem': {
    main_icon_Recharge_01: is('feature', 96, 96, 'heap'),
    main_icon_Recharge_02: item('钻石', 44),
  },
  'ui/recharge': {
    vip: tag('gold:VIP', 56, 28),
    double: tag('red:双倍', 64, 30),
    discount: tag('purple:特价', 64, 30),
  },
};

export const rules: readonly Rule[] = [
  // Heaps of diamonds or soul jade. The heap is larger if the price is higher.
  [
    /^ui\/recharge\/(diamond|jade)\d/,
    (name) => is('riches', 150, 150, `${name.startsWith('jade') ? 'jade' : 'gem'} ${lastNumber(name)}`),
  ],
];

export const composed: Composed = {
  'ui/recharge/*.png': ['diamond', 'jade'].flatMap((riches) => [1, 2, 3, 4, 5, 6].map((size) => `${riches}${size}`)),
};
