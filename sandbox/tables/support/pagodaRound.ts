/**
 * Data tables of the glazed pagoda (琉璃宝塔), a prize draw with several floors. Each floor has fewer but better rewards
 * than the one below.
 */
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { eItem } from '../../../src/core/defs/eItem';
import { type DayGiftRef, DayGiftType, type DayTaskRef } from '../../../src/model/activity/dayTaskTables';
import { stack } from './stacks';

/**
 * Builds the four tables of the draw from short lists. `layers` gives the rewards and, by its
 * length, the number of floors and their prices. `task` and `gifts` supply the pouches that
 * players spend on the draws, so what a floor costs and what tasks and gifts pay out must be
 * balanced together.
 */
const { XiangNang, GOLD, DIAMONDS, ZhaoMuQuan, SILVER_SURFACE, CLOTH, NEEDLEWORK, WISH_DIAMOND_COIN, FLARESTAR } =
  eItem;
/** Returns scented pouches, with which players pay for draws. */
const bags = (count: number) => stack(XiangNang, count);

/**
 * The order is the floor number, starting at 1. Adding a row also adds a price, and moving a
 * reward changes its `refId`.
 */
const layers = [
  [
    stack(GOLD, 300),
    stack(NEEDLEWORK, 5),
    stack(SILVER_SURFACE, 2),
    stack(GOLD, 500),
    stack(eItem.AFLOWER, 3),
    stack(DIAMONDS, 20),
  ],
  [stack(GOLD, 600), stack(CLOTH, 2), stack(SILVER_SURFACE, 3), stack(DIAMONDS, 40), stack(ZhaoMuQuan, 1)],
  [stack(GOLD, 1_000), stack(CLOTH, 4), stack(DIAMONDS, 80), stack(ZhaoMuQuan, 2), stack(eItem.BaoDian, 2)],
  [stack(WISH_DIAMOND_COIN, 3), stack(DIAMONDS, 150), stack(ZhaoMuQuan, 4), stack(eItem.GOLD_SURFACE, 1)],
  [stack(WISH_DIAMOND_COIN, 5), stack(DIAMONDS, 300), stack(ZhaoMuQuan, 8)],
  [stack(FLARESTAR, 5), stack(DIAMONDS, 800)],
];

/**
 * The day is read from the id: task 23 belongs to day 2. This works only while a day has at most
 * nine tasks.
 */
const task = (refId: number, desc: string, type: string, target: number, way: number): DayTaskRef => ({
  refId,
  days: Math.floor(refId / 10),
  desc,
  finishCondition: JSON.stringify({ type, target }),
  targetLocation: way,
  reward: `${bags(2)},${stack(GOLD, 100)}`,
});

/**
 * Defaults for a gift. Each row spreads them first, so that its own `cost` or `chargeVipExp`
 * replaces them.
 */
const gift = { cost: '', chargeVipExp: 0 };
const gifts: DayGiftRef[] = [
  { ...gift, giftId: 1, type: DayGiftType.Free, desc: '每日香囊', buyLimit: 1, reward: bags(3) },
  {
    ...gift,
    giftId: 2,
    type: DayGiftType.Priced,
    desc: '香囊小匣',
    buyLimit: 10,
    cost: stack(DIAMONDS, 80),
    reward: bags(2),
  },
  {
    ...gift,
    giftId: 3,
    type: DayGiftType.Recharge,
    desc: '今日充值赠礼',
    buyLimit: 1,
    chargeVipExp: 60,
    reward: bags(10),
  },
];

/**
 * Reward ids are 100 times the floor plus the position, so the second reward of floor 3 is 302. A
 * draw costs one pouch on floor 1 and six on floor 6.
 */
export const pagoda = {
  glazedPagodaRewardRef: layers.flatMap((rewards, layer) =>
    rewards.map((reward, index) => ({ refId: 100 * (layer + 1) + index + 1, layer: layer + 1, reward })),
  ),
  glazedPagodaCostRef: layers.map((_, layer) => ({ refId: layer + 1, cost: bags(1 + layer) })),
  glazedPagodaTaskRef: [1, 2, 3].flatMap((day) => [
    task(10 * day + 1, `接待${5 * day}位访客`, 'visitor', 5 * day, eGetWay.LeafEvent),
    task(10 * day + 2, `提升门客${10 * day}级`, 'train', 10 * day, eGetWay.TALENT),
    task(10 * day + 3, `在商店购物${3 * day}次`, 'purchase', 3 * day, eGetWay.Diamond_Shop),
  ]),
  glazedPagodaGiftRef: gifts,
};
