/** Data tables of the payment puzzle (良辰拼图): each day with a large enough payment adds a piece to a picture. */
import type { PayPuzzleTabRef } from '../../../src/model/payPuzzle/PayPuzzleState';
import { clothingOf } from '../soulmate';
import { stacks } from './stacks';

/**
 * Expands each picture in `tabs` into one task row per piece, with rewards that grow with the tab
 * and the piece.
 */
const PIECES = 6;
const A_GARMENT = clothingOf(1, 2);

const tabs: PayPuzzleTabRef[] = [
  { refId: 1, desc: '良辰', payAmount: 60, rewardBuyShowItemId: 1, bigReward: '1_200118_20', type: 1 },
  { refId: 2, desc: '美景', payAmount: 300, rewardBuyShowItemId: 2, bigReward: '1_200012_10', type: 1 },
  {
    refId: 3,
    desc: '知己',
    payAmount: 680,
    rewardBuyShowItemId: A_GARMENT,
    bigReward: stacks([A_GARMENT, 1], [100002, 2_000]),
    type: 2,
  },
];

/**
 * Task ids restart at 1 in each tab, so a row is identified by `tabId` and `refId` together. The
 * last piece of tab 3 gives 9 of item 200118 and 18,000 of item 100005.
 */
export const payPuzzle = {
  payPuzzleConfigRef: [{ type: 1 }],
  payPuzzleTabRef: tabs,
  payPuzzleTaskRef: tabs.flatMap(({ refId: tabId, payAmount }) =>
    Array.from({ length: PIECES }, (_, index) => ({
      refId: index + 1,
      tabId,
      desc: `第${index + 1}次单日充值${payAmount}点VIP经验`,
      payDays: PIECES,
      reward: stacks([200118, tabId * (1 + Math.floor(index / 2))], [100005, 1_000 * tabId * (index + 1)]),
    })),
  ),
};
