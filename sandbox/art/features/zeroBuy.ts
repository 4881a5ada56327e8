/** Placeholder pictures for the refunded packs (players get their price back after some days), drawn by code. */
import { choice, is, type Pictures, word } from '../looks';

const packs = [
  ['garden', '零元招贤', 'recruitToken'],
  ['river', '零元营造', 'abacus'],
  ['night', '十倍返还', 'gem'],
];

export const pictures: Pictures = {
  'single/zeroBuy': Object.fromEntries(
    packs.flatMap(([place, name, thing], index) => [
      [`pack_${index + 1}`, is('poster', 626, 250, `${place}::${thing}`)],
      [`title_${index + 1}`, word(`gold:${name}`, 360, 120)],
    ]),
  ),
  'ui/rechargeActivity/zeroMoneyShopping': { czxg_02: choice('on', 190, 72), czxg_02_1: choice('off', 190, 72) },
};
