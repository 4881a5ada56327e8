/**
 * Data tables of the mystery boxes (奇趣盲盒), which players open without knowing what is inside. In each round, one box
 * has a rare reward.
 */
import { eItem } from '../../../src/core/defs/eItem';
import type { PuckyRewardRef } from '../../../src/model/pucky/PuckyProxy';
import { stack } from './stacks';

const { DIAMONDS, GOLD, ZhaoMuQuan, SILVER_SURFACE, NEEDLEWORK, CLOTH, WISH_DIAMOND_COIN, FLARESTAR } = eItem;
const rare = [
  stack(ZhaoMuQuan, 8),
  stack(WISH_DIAMOND_COIN, 6),
  stack(DIAMONDS, 500),
  stack(WISH_DIAMOND_COIN, 12),
  stack(FLARESTAR, 6),
];

export const puckyRewardRef: PuckyRewardRef[] = rare.flatMap((best, index) => {
  const round = index + 1;
  const plain = [
    stack(GOLD, 200 * round),
    stack(GOLD, 300 * round),
    stack(GOLD, 500 * round),
    stack(DIAMONDS, 20 * round),
    stack(DIAMONDS, 40 * round),
    stack(SILVER_SURFACE, round),
    stack(NEEDLEWORK, 3 * round),
    stack(CLOTH, round),
    stack(eItem.AFLOWER, round),
    stack(ZhaoMuQuan, 1),
    stack(eItem.MARKETING_POINT, 10 * round),
  ];
  return [...plain, best].map((reward, place) => ({
    refId: 100 * round + place + 1,
    round,
    reward,
    weight: reward === best ? 3 : 10,
    rare: reward === best ? 1 : 0,
  }));
});
