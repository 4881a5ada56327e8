/** Data tables of the farm: plots of land, trees, and fertiliser, with which trees grow faster. */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import { eSysType } from '../../src/core/defs/eSysType';
import type { FarmFoodRef as Food } from '../../src/model/farm/FarmFoodRefMgr';
import type { FarmSeedRef as Seed } from '../../src/model/farm/FarmSeedRefMgr';
import type { FarmUnlockRef as Plot } from '../../src/model/farm/FarmUnlockRefMgr';
import type { ShopItemRef as Goods } from '../../src/model/shop/ShopItemRefMgr';
import { stands } from './support/functions';
import { givenBy, item } from './support/itemRows';
import { goodsOf, LAST_LEVEL, type Line } from './support/shopRows';
import { stack, stacks } from './support/stacks';
import { leadsTo, type TaskRow } from './support/taskRow';

const { GOLD, DIAMONDS, FARM_TREE: WOOD, Fertilizer: FOOD } = eItem;

export const FunctionOpenRef = [
  stands(eFnId.farm, { name: '农场', icon: 'farm', parentId: eFnId.leaf, getWayRefId: eGetWay.FARM }),
  stands(eFnId.FarmAuto, { name: '一键收获' }),
];

export const GetAwayRef: Way[] = [{ id: eGetWay.FARM, name: '农场', jumpClass: eFnId.farm, showJump: 1 }];

/**
 * Plots of land in the order in which players unlock them. Each needs a player level, a VIP level and a price. The
 * first plots are free.
 */
export const FarmUnlockRef: Plot[] = (
  [
    [0, 0, ''],
    [0, 0, ''],
    [8, 0, stack(GOLD, 500)],
    [9, 0, stack(GOLD, 1_000)],
    [10, 0, stack(GOLD, 2_000)],
    [12, 0, stack(GOLD, 4_000)],
    [15, 2, stack(GOLD, 8_000)],
    [20, 4, stack(DIAMONDS, 200)],
    [30, 6, stack(DIAMONDS, 400)],
  ] as const
).map(([level, vip, cost], index) => ({ refId: index + 1, level, vip, cost }));

// ---- trees, fertiliser and shop items

const [MINUTE, HOUR] = [60, 3_600];
const [DAY, NO_LIMIT] = [1, 3];

interface Tree {
  name: string;
  desc: string;
  order: number;
  time: number;
  reward: string;
  /** Offer in the item shop: how many saplings, their price, and how often a player can buy them each day. */
  sale: [count: number, price: [refId: number, count: number], amount: number];
}

/**
 * Trees that players can plant. The item shop lists its items by quality (`order`), the lowest first.
 * Saplings need a higher quality than the shop's free silver bag, which must stay at the top.
 */
const trees: readonly Tree[] = [
  {
    name: '柳树苗',
    desc: '插下就活，一盏茶的工夫便能砍几根细木。',
    order: 4,
    time: MINUTE,
    reward: stack(WOOD, 2),
    sale: [5, [GOLD, 0], 1],
  },
  {
    name: '桃树苗',
    desc: '木头不算多，捎带着有桃子，灵宠最高兴。',
    order: 4,
    time: 10 * MINUTE,
    reward: stacks([WOOD, 8], [eItem.PetExp, 2]),
    sale: [1, [GOLD, 80], 20],
  },
  {
    name: '樟树苗',
    desc: '木香防虫，打衣箱的师傅点名要它。',
    order: 4,
    time: HOUR,
    reward: stack(WOOD, 25),
    sale: [1, [GOLD, 200], 10],
  },
  {
    name: '楠木苗',
    desc: '慢工出细活，它便是慢工。',
    order: 5,
    time: 4 * HOUR,
    reward: stacks([WOOD, 70], [GOLD, 200]),
    sale: [1, [GOLD, 500], 6],
  },
  {
    name: '紫檀苗',
    desc: '睡前种下，醒来便是一院子的紫气。',
    order: 6,
    time: 8 * HOUR,
    reward: stacks([WOOD, 140], [DIAMONDS, 5]),
    sale: [1, [DIAMONDS, 15], 6],
  },
];
const idOf = (index: number) => 205_101 + index;

export const FarmSeedRef: Seed[] = trees.map(({ time, reward }, index) => ({ refId: idOf(index), time, reward }));

export const FarmFoodRef: Food[] = [{ refId: FOOD, time: 30 * MINUTE }];

export const ItemRef: Item[] = [
  ...trees.map(({ name, desc, order }, index) =>
    item(idOf(index), name, desc, order, { obtainMethod: givenBy(eGetWay.Diamond_Shop) }),
  ),
  item(FOOD, '沃土肥袋', '撒一把在树根，早熟三十分钟。', 4, {
    obtainMethod: givenBy(eGetWay.Diamond_Shop, eGetWay.Daily_Task),
  }),
];

/** First id of the farm's items in the item shop. Lower ids belong to other items. */
const SHELF = 1000 * eShopId.HundredGoodsShop + 780;
const late = { parameter: `8_${LAST_LEVEL}`, taskDesc: '角色等级8级可购买' };

export const ShopItemRef: Goods[] = goodsOf(eShopId.HundredGoodsShop, [
  ...trees.map(({ name, sale: [count, price, amount] }, index): Line => {
    const own = { id: SHELF + index, sort: 780 + index, showRP: price[1] ? 0 : 1, ...late };
    return [name, [idOf(index), count], price, amount, DAY, own];
  }),
  ['沃土肥袋', [FOOD, 1], [DIAMONDS, 10], 0, NO_LIMIT, { id: SHELF + 9, sort: 789, ...late }],
]);

// ---- tasks and texts

export const { MainTaskRef, GuideNewRef } = leadsTo(
  eFnId.farm,
  '前人栽树，后人也栽树：去农场种下一棵',
  { type: 'plant', target: 1 },
  eGetWay.FARM,
  CGuideUid.uid114,
  CGuideUid.uid116,
);

export const DailyTaskRef: TaskRow[] = [
  {
    id: 1721,
    sort: 19,
    desc: '在农场收获3次',
    count: 3,
    finishCondition: { type: 'harvest' },
    reward: stacks([FOOD, 2], [100010, 10]),
    targetLocation: String(eGetWay.FARM),
  },
];

export const SystemDescRef: Rules[] = [
  {
    refId: eSysType.farm,
    desc:
      '种植_点空地选树苗，从一刻不到的柳树到一夜长成的紫檀，您不在时它们也在长。<br><br>' +
      '施肥_一袋沃土肥早熟30分钟。<br><br>' +
      '收获_熟了点一点便收，一键收获收下全部；木料用来打家具。<br><br>' +
      '新地_角色等级或VIP等级到了，便能依次开垦。',
  },
];

export const ResultCodeRef: Result[] = [
  { refId: 4311, tip: '这块地还没有开垦' },
  { refId: 4312, tip: '这块地已经种上了' },
  { refId: 4313, tip: '这不是能种的树苗' },
  { refId: 4314, tip: '没有可以收获的地块' },
  { refId: 4315, tip: '当前无可进行施肥的地块' },
  { refId: 4316, tip: '需先解锁前置地块' },
];
