/**
 * Data tables of the card flip (妙手翻牌), an activity in which players turn cards over. In each stage, one card hides a
 * piece of a suit, and the others hide smaller rewards.
 */
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { eItem } from '../../../src/core/defs/eItem';
import { DayGiftType, type DayTaskRef } from '../../../src/model/activity/dayTaskTables';
import type { FlopGiftRef, FlopRewardRef } from '../../../src/model/flop/flopTables';
import { suitsOfClothes } from './garments';
import { stack } from './stacks';

/** Suit that players win in the card flip. Each stage hides one piece of it. */
export const flopSuit = suitsOfClothes[20];

/** Returns tickets, with which players turn cards over. */
const cards = (count: number) => stack(eItem.FlopCost, count);

/**
 * Rewards that players find behind the cards of each stage. Each stage also hides tickets for turning more cards, and
 * one piece of the suit `flopSuit`.
 */
export const flopPrizes = [
  '1_100005_200',
  '1_100005_200',
  '1_100005_300',
  '1_100005_500',
  '1_200002_3',
  '1_200002_3',
  '1_200002_5',
  '1_200011_1',
  '1_200011_2',
  '1_200011_3',
  '1_100002_10',
  '1_100002_20',
  '1_100002_50',
  '1_200118_1',
  '1_200127_2',
  '1_200128_1',
  '1_200069_1',
  '1_200070_1',
];

export const flopStageRef = flopSuit.garments.map((_, index) => ({
  refId: index + 1,
  cost: cards(1 + Math.floor(index / 3)),
}));

/** The first reward of each stage is the piece of the suit. */
export const flopRewardRef: FlopRewardRef[] = flopSuit.garments.flatMap(({ refId }, stage) =>
  [stack(refId, 1), ...flopPrizes, cards(2)].map((reward, index) => ({
    refId: (stage + 1) * 100 + index,
    stageRefId: stage + 1,
    reward,
  })),
);

const task = (
  refId: number,
  desc: string,
  type: string,
  target: number,
  count: number,
  targetLocation: eGetWay,
): DayTaskRef => ({
  refId,
  days: Math.floor(refId / 10),
  desc,
  finishCondition: JSON.stringify({ type, target }),
  targetLocation,
  reward: `${cards(count)},1_100005_100`,
});

export const flopTaskRef: DayTaskRef[] = [
  task(11, '为店铺招募10位伙计', 'hire', 10, 3, eGetWay.BUILDING_RECRUIT),
  task(12, '扩建店铺1次', 'extend', 1, 3, eGetWay.BUILDING_EXTENSION),
  task(13, '接待5位访客', 'visitor', 5, 4, eGetWay.LeafEvent),
  task(21, '为店铺招募30位伙计', 'hire', 30, 4, eGetWay.BUILDING_RECRUIT),
  task(22, '扩建店铺3次', 'extend', 3, 4, eGetWay.BUILDING_EXTENSION),
  task(23, '接待15位访客', 'visitor', 15, 5, eGetWay.LeafEvent),
  task(31, '为店铺招募60位伙计', 'hire', 60, 5, eGetWay.BUILDING_RECRUIT),
  task(32, '举办庆典2次', 'firework', 2, 5, eGetWay.MARKETING_VIEW),
  task(33, '为门客升级60次', 'train', 60, 5, eGetWay.TALENT),
];

export const FLOP_PRODUCT = 4101;

const gift = { cost: '', productId: 0, chargeVipExp: 0 };

export const flopGiftRef: FlopGiftRef[] = [
  { ...gift, giftId: 1, type: DayGiftType.Free, desc: '每日免费', buyLimit: 1, reward: cards(5) },
  {
    ...gift,
    giftId: 2,
    type: DayGiftType.Priced,
    desc: '翻牌小匣',
    buyLimit: 5,
    cost: '1_100002_60',
    reward: `${cards(5)},1_200011_1`,
  },
  {
    ...gift,
    giftId: 3,
    type: DayGiftType.Priced,
    desc: '翻牌锦匣',
    buyLimit: 3,
    productId: FLOP_PRODUCT,
    reward: `${cards(20)},1_200118_1,1_100005_1000`,
  },
  {
    ...gift,
    giftId: 4,
    type: DayGiftType.Recharge,
    desc: '今日充值赠礼',
    buyLimit: 1,
    chargeVipExp: 60,
    reward: `${cards(10)},1_200118_1`,
  },
];
