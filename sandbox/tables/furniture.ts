/** Data tables of the furniture in the player's shops, and of the customers and workers who stand at it. */
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eRankType } from '../../src/core/defs/eRankType';
import { IndustryEvent } from '../../src/core/defs/IndustryEvent';
import { standingPoints } from '../../src/game/view/building/room/standingPoints';
import type {
  DecorateRef as Decoration,
  FurnitureRef as Piece,
  ShopperRef as Shopper,
  FurnitureSlotRef as Slot,
  CustomerEventRef as Visit,
} from '../../src/model/building/config/IndustryRefMgr';
import type { RankSortRef as Board } from '../../src/model/rank/RankRefMgr';
import { BuildingRef } from './building';
import { hints } from './support/guideRows';
import { areaOf, type Form, type Place, rooms, STREET } from './support/rooms';
import { stack } from './support/stacks';
import { mainTask } from './support/taskRow';

const NUMBERS = ['', '二', '三', '四', '五', '六', '七', '八'];
/** Shop level that unlocks each area of a shop. The areas are numbered from 1, so the first value isn't used. */
const areaLevels = [0, 1, 3, 6];
const STARTERS = 5;
const COUNTER = 3;

const forms: Record<Form, readonly [slot: string, piece: string, desc: string]> = {
  counter: ['柜台', '柜台', '账算得清，笑脸迎得暖'],
  shelf: ['货架', '货架', '货品一格一格，看得人眼花'],
  table: ['长案', '长案', '新到的货先摆在这里'],
  bench: ['工坊', '工台', '手艺当着客人的面做'],
  tea: ['茶座', '茶座', '坐下歇一歇，买卖慢慢谈'],
  round: ['圆台', '圆台', '四面都能看，四面都想买'],
  plant: ['盆景', '盆景', '一盆青绿，满室清气'],
  screen: ['屏风', '屏风', '隔开人声，留住雅致'],
};

/**
 * Versions of each piece of furniture, from plain to precious. A version costs `price` times the shop's price in
 * `firstPrices`. It is unlocked `level` player levels later than the shop.
 */
const makes: readonly [name: string, type: number, order: number, price: number, level: number][] = [
  ['杉木', 1, 1, 1, 0],
  ['榆木', 1, 2, 2, 1],
  ['朱漆', 2, 3, 5, 2],
  ['紫檀', 2, 4, 10, 5],
  ['花朝', 3, 5, 0, 3],
];
/** Price of the plainest furniture in each shop, in coins. */
const firstPrices = [60, 80, 150, 300, 600, 1_200, 5_000, 12_000];
/** Minutes after which a piece of furniture has earned back its price. */
const PAYS_BACK = 30;
/**
 * The festive version of a piece of furniture costs diamonds, not coins. It earns `worth` times as much as the plainest
 * version.
 */
const FESTIVE = { diamonds: 180, worth: 8 };

const slotId = (shop: number, { number }: Place) => 31_000 + 100 * shop + number;

export const IndustryFurnitureSlotRef: Slot[] = rooms.flatMap((places, index) => {
  const shop = index + 1;
  return places.map((place, at) => {
    const before = places.slice(0, at).filter(({ form }) => form === place.form).length;
    return {
      refId: slotId(shop, place),
      buildingRefId: shop,
      sort: at + 1,
      area: areaOf(place),
      condition: `1_${areaLevels[areaOf(place)]}`,
      furnitureName: forms[place.form][0] + NUMBERS[before],
      icon: 'plot',
      place: `${place.x},${place.y}`,
    };
  });
});

/**
 * Pictures that make up a piece of furniture, from back to front. At a workbench, the worker stands between the back
 * and the front picture.
 */
const halves: Partial<Record<Form, string[]>> = { bench: ['back', '', 'front'], tea: ['back', 'front'] };

const pictures = (name: string, form: Form) =>
  (halves[form] ?? ['whole']).map((part) => part && `${name}_${part}`).join();

export const IndustryFurnitureRef: Piece[] = rooms.flatMap((places, index) => {
  const shop = index + 1;
  const first = firstPrices[index];
  const level = BuildingRef[index].playerLevel;
  return places.flatMap((place, at) =>
    makes.map(([make, type, order, price, later], tier) => {
      const refId = slotId(shop, place) * 10 + order;
      const isFree = !tier && at < STARTERS;
      const [, piece, desc] = forms[place.form];
      const name = `${place.form}${place.wall}_${shop}_${order}`;
      const coins = stack(eItem.DOLLAR, first * price);
      return {
        refId,
        slotId: slotId(shop, place),
        type,
        name: make + piece,
        desc,
        icon: name,
        resUrl: pictures(name, place.form),
        resUrl1: '',
        order,
        // The income from free furniture is already part of the shop's basic income.
        attr: String(isFree ? 0 : Math.round((first * (price || FESTIVE.worth)) / PAYS_BACK)),
        playerLevel: level + later,
        cost: isFree ? '' : price ? coins : stack(eItem.DIAMONDS, FESTIVE.diamonds),
        preRefId: tier && price ? refId - 1 : 0,
      };
    }),
  );
});

/** Leaderboards of the best furnished shops, one for each kind of shop. */
export const RankSortRef: Board[] = BuildingRef.map(({ rankType, name }, index) => ({
  refId: rankType,
  type: eRankType.Industry,
  sort: index + 1,
  name,
}));

// ---- customers and workers

/** Furniture slots at which a worker can stand. */
const workplaces = new Set(Object.values(standingPoints).flatMap(({ staff }) => staff.map(([slot]) => slot)));

const looking = [
  '这个颜色，衬我家娘子',
  '掌柜，这件怎么卖？',
  '哎呀，挑花眼了',
  '比别家的都精巧',
  '再看看……再看看……',
  '上回买的，邻里都夸',
  '这手艺，啧啧',
  '给我留一件，月底来取',
];
const working = ['客官慢慢看', '今日新到的货！', '手上活儿不能停', '包您满意', '小心，刚摆好的', '掌柜待我们真好'];
const PEOPLE = '1,2,3,4,5,6,7,8,9';

/** Each piece of furniture except the shop counter (desk) attracts a group of customers or workers. */
export const IndustryCustomerEventRef: Visit[] = IndustryFurnitureSlotRef.filter(({ sort }) => sort !== COUNTER).map(
  ({ refId, buildingRefId, area, sort }) => {
    const isStaff = workplaces.has(refId);
    return {
      refId,
      eventType: isStaff ? IndustryEvent.Staff : IndustryEvent.Customer,
      buildingRefId,
      area,
      furniture: refId,
      count: sort % 3 ? '1_2' : '2_2',
      repeat: 1,
      npcId: PEOPLE,
      point: STREET[sort % STREET.length].join(),
      action: isStaff ? ['work', 'greet'][refId % 2] : '',
      dialogue: (isStaff ? working : looking).join('#'),
    };
  },
);

export const IndustryRandomEventRef = [{ refId: 1 }, { refId: 2 }, { refId: 3 }];

export const IndustryShopperRef: Shopper[] = [
  { refId: 1, dialogue2: ['多谢惠顾！', '欢迎再来', '给您包好了', '零头抹了，交个朋友', '路上慢走'].join('#') },
];

/** Two lamps beside the shop counter (desk). They appear when the player owns one of the better counters. */
export const IndustryDecorateRef: Decoration[] = IndustryFurnitureSlotRef.filter(({ sort }) => sort === COUNTER).map(
  ({ refId, buildingRefId }) => ({
    refId: 32_000 + buildingRefId,
    slotId: refId,
    condition: [3, 4, 5].map((order) => refId * 10 + order).join(),
    resUrl: `lampl_${buildingRefId}_3_whole`,
    quantity: 2,
    places: '1400,535;1640,415',
  }),
);

export const MainTaskRef = [
  mainTask(10481, '给铺子添3件新家具，客人会多看两眼', { type: 'furnish', target: 3 }, eGetWay.BUILDING_1),
];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid20);

export const ResultCodeRef: Result[] = [
  { refId: 1530, tip: '没有这件家具' },
  { refId: 1531, tip: '已经拥有这件家具' },
  { refId: 1532, tip: '需购买上一个家具' },
  { refId: 1533, tip: '角色等级不足' },
  { refId: 1534, tip: '店铺扩建后才能摆放' },
];
