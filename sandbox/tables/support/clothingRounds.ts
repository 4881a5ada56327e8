/**
 * Data tables of the clothing activity (节气华裳), where players do tasks to win a seasonal suit: the current suit, and two
 * earlier ones that return with the clothing rerun (旧梦重裳).
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { eItem } from '../../../src/core/defs/eItem';
import { ShopItemBuyType } from '../../../src/core/defs/ShopItemBuyType';
import {
  ClothingExchangePlace,
  type NormalClothingConfigRef,
  type NormalClothingExchangeRef,
  type NormalClothingPackageRef,
  type NormalClothingRankRef,
  type NormalClothingShopRef,
  type NormalClothingTaskRef,
  type NormalClothingUseRef,
} from '../../../src/model/normalClothing/normalClothingTables';
import { suitsOfSeasons } from './garments';
import { priced } from './priced';
import { stack, stacks } from './stacks';

const { NORMAL_CLOTHING_COIN: COIN, CLOTHING_FAME: FAME, CLOTHING_LETTER: LETTER, CLOTHING_CASKET: CASKET } = eItem;

/** Periods after which a purchase limit starts again: every day, or never during the activity. */
export const [DAILY, IN_ALL] = [1, 2];

export const [season, autumn, winter] = suitsOfSeasons;
const suitItem = (suitId: number) => stack(2_000_000 + suitId, 1);

const rules =
  '花令_使用花笺与锦匣可得花令，同时增添芳名。花笺来自任务、礼包与兑换。<br><br>' +
  '兑换_以花令逐件换取当季华裳，换得前一件，方能换下一件。<br><br>' +
  '芳名_活动期间芳名最盛者登榜，活动结束后一日内可领取排名奖励。<br><br>' +
  '收回_活动关闭时，余下的花令、花笺与锦匣将被收回。';

const settings = (fnId: number, suitRefId: number, name: string, desc1: string): NormalClothingConfigRef => ({
  refId: 1,
  fnId,
  suitRefId,
  kfRefId: 0,
  bg: '',
  desc1,
  systemDesc: rules,
  imgTitle: `title_${name}.png`,
  imgSuitName: `suit_${name}.png`,
  desc2: '使用花笺可得花令与芳名',
});

// ---- rewards that players buy with tokens

/** Prices of the suit's pieces, in tokens. The first ones are low, so that players can soon wear a piece. */
const prices = [30, 60, 90, 120, 150, 180, 240, 300, 400];

const exchange = { buyType: IN_ALL, canBuyLimit: 1, uPunlock: 0 };

const piecesOf = ({ garments }: typeof season): NormalClothingExchangeRef[] =>
  garments.map(({ refId }, index) => ({
    ...exchange,
    refId: index + 1,
    place: ClothingExchangePlace.Pieces,
    reward: stack(refId, 1),
    cost: stack(COIN, prices[index]),
    uPunlock: index,
  }));

const wholeOf = ({ id }: typeof season, cost: number): NormalClothingExchangeRef => ({
  ...exchange,
  refId: 1,
  place: ClothingExchangePlace.Suit,
  reward: suitItem(id),
  cost: stack(COIN, cost),
});

const goods = (refId: number, reward: string, cost: string, canBuyLimit: number, buyType = IN_ALL) => ({
  ...exchange,
  refId,
  reward,
  cost,
  canBuyLimit,
  buyType,
  place: ClothingExchangePlace.Shop,
});

const shop: NormalClothingExchangeRef[] = [
  goods(101, stack(LETTER, 1), stack(eItem.GOLD, 300), 2, DAILY),
  goods(102, stack(eItem.SILVER_SURFACE, 1), stack(COIN, 10), 10),
  goods(103, stack(eItem.ZhaoMuQuan, 1), stack(COIN, 20), 10),
  goods(104, stack(eItem.NEEDLEWORK, 5), stack(COIN, 15), 10),
  goods(105, stack(eItem.CLOTH, 1), stack(COIN, 25), 5),
  goods(106, stack(eItem.DIAMONDS, 10), stack(COIN, 20), 5),
];

// ---- items and packs for sale

const gifts: NormalClothingShopRef[] = [
  { idRef: 1, reward: stack(LETTER, 1), cost: stack(eItem.DOLLAR, 6_000), canBuyLimit: 2, buyType: DAILY },
  { idRef: 2, reward: stack(CASKET, 1), cost: stack(eItem.DIAMONDS, 80), canBuyLimit: 3, buyType: DAILY },
  {
    idRef: 3,
    reward: stack(LETTER, 1),
    cost: stack(eItem.DIAMONDS, 15),
    canBuyLimit: 0,
    buyType: ShopItemBuyType.NO_LIMIT,
  },
];

export const CLOTHING_PRODUCTS = 5210;

/** Returns the tokens and the fame that players get when they use letters (花笺) and caskets (锦匣). */
const used = (letters: number, caskets: number) =>
  stacks([COIN, letters * 10 + caskets * 60], [FAME, letters * 5 + caskets * 30]);

const pack = (refId: number, name: string, letters: number, caskets: number, extra = ''): NormalClothingPackageRef => ({
  refId,
  name,
  cost: '',
  productId: 0,
  canBuyLimit: 1,
  resetType: IN_ALL,
  useReward: used(letters, caskets),
  reward: [letters && stack(LETTER, letters), caskets && stack(CASKET, caskets), extra].filter(Boolean).join(','),
});

const daily: NormalClothingPackageRef = { ...pack(1, '每日花笺', 3, 0), resetType: DAILY };

const packages: NormalClothingPackageRef[] = [
  daily,
  { ...pack(2, '踏青小匣', 2, 1), cost: stack(eItem.DIAMONDS, 60), canBuyLimit: 3 },
  { ...pack(3, '谷雨锦盒', 0, 3, stack(eItem.ZhaoMuQuan, 2)), productId: CLOTHING_PRODUCTS, canBuyLimit: 3 },
  { ...pack(4, '春山锦盒', 0, 16, stack(eItem.DIAMONDS, 100)), productId: CLOTHING_PRODUCTS + 1, canBuyLimit: 2 },
];

export const clothingProducts = [
  priced(CLOTHING_PRODUCTS, '谷雨锦盒', 600),
  priced(CLOTHING_PRODUCTS + 1, '春山锦盒', 3_000),
];

const uses: NormalClothingUseRef[] = [
  { idRef: 1, item: stack(LETTER, 1), useReward: used(1, 0) },
  { idRef: 2, item: stack(CASKET, 1), useReward: used(0, 1) },
];

// ---- tasks and their rewards

/** Tabs of the task list. */
const [TRADE, LEISURE] = [1, 2];

const task = (
  refId: number,
  desc: string,
  type: string,
  target: number,
  letters: number,
  way?: eGetWay,
): NormalClothingTaskRef => ({
  refId,
  desc,
  targetLocation: way ? String(way) : '',
  reward: stack(LETTER, letters),
  type: refId < 20 ? TRADE : LEISURE,
  condition: JSON.stringify({ type, target }),
});

export const clothingTasks: NormalClothingTaskRef[] = [
  task(11, '为店铺招募10位伙计', 'hire', 10, 2, eGetWay.BUILDING_RECRUIT),
  task(12, '为店铺招募40位伙计', 'hire', 40, 3, eGetWay.BUILDING_RECRUIT),
  task(13, '为店铺招募100位伙计', 'hire', 100, 4, eGetWay.BUILDING_RECRUIT),
  task(14, '扩建店铺1次', 'extend', 1, 2, eGetWay.BUILDING_EXTENSION),
  task(15, '扩建店铺4次', 'extend', 4, 3, eGetWay.BUILDING_EXTENSION),
  task(16, '接待5位访客', 'visitor', 5, 2, eGetWay.LeafEvent),
  task(17, '接待20位访客', 'visitor', 20, 4, eGetWay.LeafEvent),
  task(21, '活动期间登录1天', 'loginDay', 1, 3),
  task(22, '活动期间登录3天', 'loginDay', 3, 4),
  task(23, '活动期间登录5天', 'loginDay', 5, 5),
  task(24, '在许愿树下许愿3次', 'wish', 3, 3, eGetWay.DIAMOND_WISH),
  task(25, '招募门客5次', 'recruit', 5, 3, eGetWay.TalentRecruit),
  task(26, '为门客升级30次', 'train', 30, 2, eGetWay.TALENT),
];

// ---- leaderboard rewards, and the data tables

const tier = (
  rank1: number,
  rank2: number,
  diamonds: number,
  tickets: number,
  designation = '',
): NormalClothingRankRef => ({
  refId: rank1,
  rank1,
  rank2,
  designation,
  reward: stacks([eItem.DIAMONDS, diamonds], [eItem.ZhaoMuQuan, tickets], [eItem.CLOTH, Math.ceil(tickets / 2)]),
});

export const clothingTiers: NormalClothingRankRef[] = [
  tier(1, 1, 300, 10, '1_1900003_1'),
  tier(2, 3, 220, 8),
  tier(4, 10, 140, 5),
  tier(11, 30, 80, 3),
  tier(31, 100, 40, 1),
];

export const seasonTables = {
  normalClothingConfigRef: [
    settings(eFnId.NormalClothing, season.id, 'guyu', '谷雨采茶，裁一身新绿。以花令逐件换取，集齐便是整套。'),
  ],
  normalClothingExchangeRef: [...piecesOf(season), ...shop],
  normalClothingShopRef: gifts,
  normalClothingPackageRef: packages,
  normalClothingUseRef: uses,
  normalClothingTaskRef: clothingTasks,
  normalClothingRankRef: clothingTiers,
  normalClothingItemRef: [
    {
      itemRefId: LETTER,
      name: '谷雨花笺',
      icon: String(LETTER),
      desc: '熏过春茶的信笺，在节气华裳中使用，可得花令与芳名。',
    },
  ],
};

/** Data tables that are the same for the autumn suit and the winter suit. */
const again = { normalClothingUseRef: uses, normalClothingPackageRef: [daily], normalClothingShopRef: gifts };

/**
 * Data tables with which the clothing rerun offers the autumn suit again. Players exchange tokens for the whole suit,
 * not for single pieces.
 */
export const autumnTables = {
  ...again,
  normalClothingConfigRef: [
    settings(eFnId.CurrentClothing1, autumn.id, 'bailu', '白露为霜，旧日的衣裳重挂枝头，整套一并换走。'),
  ],
  normalClothingExchangeRef: [wholeOf(autumn, 800), ...shop],
  normalClothingTaskRef: clothingTasks.filter(({ refId }) => [14, 16, 24].includes(refId)),
};

/**
 * Data tables with which the clothing rerun offers the winter suit again. Players exchange tokens for its pieces, one
 * after another.
 */
export const winterTables = {
  ...again,
  normalClothingConfigRef: [
    settings(eFnId.CurrentClothing2, winter.id, 'dongzhi', '冬至阳生，围炉添衣。以花令逐件换取，集齐便是整套。'),
  ],
  normalClothingExchangeRef: [...piecesOf(winter), ...shop],
  normalClothingTaskRef: clothingTasks.filter(({ refId }) => [11, 17, 25].includes(refId)),
};
