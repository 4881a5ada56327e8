/** The pictures of the puzzle of payments. */
import type { PayPuzzleTabRef } from '../../../src/model/payPuzzle/PayPuzzleState';
import { clothingOf } from '../soulmate';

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
    bigReward: `1_${A_GARMENT}_1,1_100002_2000`,
    type: 2,
  },
];

export const payPuzzle = {
  payPuzzleConfigRef: [{ type: 1 }],
  payPuzzleTabRef: tabs,
  payPuzzleTaskRef: tabs.flatMap(({ refId: tabId, payAmount }) =>
    Array.from({ length: PIECES }, (_, index) => ({
      refId: index + 1,
      tabId,
      desc: `第${index + 1}次单日充值${payAmount}VIP经验`,
      payDays: PIECES,
      reward: `1_200118_${tabId * (1 + Math.floor(index / 2))},1_100005_${1_000 * tabId * (index + 1)}`,
    })),
  ),
};
