/** What a glazed pagoda holds, from its first layer up: ever fewer, ever finer rewards. */
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { eItem } from '../../../src/core/defs/eItem';
import { type DayGiftRef, DayGiftType, type DayTaskRef } from '../../../src/model/activity/dayTaskTables';

const { XiangNang, GOLD, DIAMONDS, ZhaoMuQuan, SILVER_SURFACE, CLOTH, NEEDLEWORK, WISH_DIAMOND_COIN, FLARESTAR } =
  eItem;
const of = (refId: number, count: number) => `1_${refId}_${count}`;
const bags = (count: number) => of(XiangNang, count);

const layers = [
  [of(GOLD, 300), of(NEEDLEWORK, 5), of(SILVER_SURFACE, 2), of(GOLD, 500), of(eItem.AFLOWER, 3), of(DIAMONDS, 20)],
  [of(GOLD, 600), of(CLOTH, 2), of(SILVER_SURFACE, 3), of(DIAMONDS, 40), of(ZhaoMuQuan, 1)],
  [of(GOLD, 1_000), of(CLOTH, 4), of(DIAMONDS, 80), of(ZhaoMuQuan, 2), of(eItem.BaoDian, 2)],
  [of(WISH_DIAMOND_COIN, 3), of(DIAMONDS, 150), of(ZhaoMuQuan, 4), of(eItem.GOLD_SURFACE, 1)],
  [of(WISH_DIAMOND_COIN, 5), of(DIAMONDS, 300), of(ZhaoMuQuan, 8)],
  [of(FLARESTAR, 5), of(DIAMONDS, 800)],
];

const task = (refId: number, desc: string, type: string, target: number, way: number): DayTaskRef => ({
  refId,
  days: Math.floor(refId / 10),
  desc,
  finishCondition: JSON.stringify({ type, target }),
  targetLocation: way,
  reward: `${bags(2)},${of(GOLD, 100)}`,
});

const gift = { cost: '', chargeVipExp: 0 };
const gifts: DayGiftRef[] = [
  { ...gift, giftId: 1, type: DayGiftType.Free, desc: '每日香囊', buyLimit: 1, reward: bags(3) },
  {
    ...gift,
    giftId: 2,
    type: DayGiftType.Priced,
    desc: '香囊小匣',
    buyLimit: 10,
    cost: of(DIAMONDS, 80),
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
