/** What lies in the boxes: twelve a round, one of them rare, for five rounds. */
import { eItem } from '../../../src/core/defs/eItem';
import type { PuckyRewardRef } from '../../../src/model/pucky/PuckyProxy';

const { DIAMONDS, GOLD, ZhaoMuQuan, SILVER_SURFACE, NEEDLEWORK, CLOTH, WISH_DIAMOND_COIN, FLARESTAR } = eItem;
const of = (refId: number, count: number) => `1_${refId}_${count}`;
const rare = [
  of(ZhaoMuQuan, 8),
  of(WISH_DIAMOND_COIN, 6),
  of(DIAMONDS, 500),
  of(WISH_DIAMOND_COIN, 12),
  of(FLARESTAR, 6),
];

export const puckyRewardRef: PuckyRewardRef[] = rare.flatMap((best, index) => {
  const round = index + 1;
  const plain = [
    ...[of(GOLD, 200 * round), of(GOLD, 300 * round), of(GOLD, 500 * round), of(DIAMONDS, 20 * round)],
    ...[of(DIAMONDS, 40 * round), of(SILVER_SURFACE, round), of(NEEDLEWORK, 3 * round), of(CLOTH, round)],
    ...[of(eItem.AFLOWER, round), of(ZhaoMuQuan, 1), of(eItem.MARKETING_POINT, 10 * round)],
  ];
  return [...plain, best].map((reward, place) => ({
    refId: 100 * round + place + 1,
    round,
    reward,
    weight: reward === best ? 3 : 10,
    rare: reward === best ? 1 : 0,
  }));
});
