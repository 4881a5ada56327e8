/**
 * Data tables of the welcome feast (接风宴): prices, people whom players meet while they search for ingredients, and
 * opponents with whom they bargain.
 */
import { eItem } from '../../../src/core/defs/eItem';
import {
  type ReceptionBand,
  type ReceptionBossRef,
  ReceptionEvent,
  type ReceptionEventRef,
  ReceptionShop,
  type ReceptionShopRef,
} from '../../../src/model/feast/receptionTables';
import { stack, stacks } from './stacks';
import { talentCalled } from './story/cast';

/**
 * Builds the tables of the feast from a few lists of people, prices and rewards, and exports the
 * helpers that map ids between them. Ingredients come first, because almost all rewards below are
 * stacks of them. Ids are computed from positions in the lists, so the order of rows matters
 * throughout. A supplier appears as an event, an opponent and a negotiation, and the helpers
 * connect these three by the supplier's number.
 */
const { DIAMONDS, DOLLAR } = eItem;
const SILVER = 100_005;
/**
 * Id of the first ingredient. The others follow without gaps, up to 200935.
 */
const FIRST = 200_931;
/** Ingredients that players donate for the feast, from the cheapest to the most valuable. */
export const ingredients = [
  { name: '时令鲜蔬', feastScore: 2, desc: '带着露水进城，谁家的席面都离不了。' },
  { name: '河鲜', feastScore: 5, desc: '今早还在水里，今晚就在席上。' },
  { name: '山珍', feastScore: 10, desc: '采的人走了三天山路，吃的人只需三口。' },
  { name: '陈年老酒', feastScore: 20, desc: '埋了十八年，就等一位远客。' },
  { name: '西域香料', feastScore: 50, desc: '撒上一撮，半条街都来问几时开席。' },
].map((row, index) => ({ ...row, itemRefId: FIRST + index }));
/**
 * Takes the id after the last ingredient, now 200936. Adding an ingredient moves the ticket to a
 * new id.
 */
export const LOOT_TICKET = FIRST + ingredients.length;

/**
 * Base for the product ids of the packs sold for real money: the shop below uses 5301 and 5302.
 */
export const RECEPTION_PRODUCTS = 5300;

/**
 * Names the ingredients by position, so this list must be kept in the same order as `ingredients`.
 */
const [greens, fish, game, wine, spice] = ingredients.map(({ itemRefId }) => itemRefId);
/**
 * Finds a portrait by the person's name, so names in this file must be written exactly as in the
 * cast.
 */
const faceOf = (name: string) => talentCalled(name).imgTalentBg;

// ---- people to meet while searching for ingredients

type Met = readonly [who: string, desc: string, button: string, costA: string, costB: string, reward: string];

/**
 * These events have two prices and an empty reward, because what the player gets depends on the
 * price paid and is listed in `chests`. Both lists must have the same order and length.
 */
const choices: readonly Met[] = [
  [
    '陶小满',
    '两口箱子，一口是我的，一口是师父的。您挑一口抬走，别告诉我师父。',
    '打 开',
    stack(SILVER, 200),
    stack(DIAMONDS, 20),
    '',
  ],
  [
    '何不醉',
    '左边这坛便宜，右边这坛贵。都没喝醉过人，那是他们没遇上对的菜。',
    '开 坛',
    stack(SILVER, 300),
    stack(DIAMONDS, 30),
    '',
  ],
  [
    '阿依娜',
    '骆驼驮了两袋东西，它只肯放下一袋。哪一袋？快说，它要走了。',
    '卸 货',
    stack(SILVER, 400),
    stack(DIAMONDS, 40),
    '',
  ],
];
/** Rewards of each event in `choices`: one for paying the first price, one for paying the second. */
export const chests: readonly (readonly [string, string])[] = [
  [stacks([greens, 6], [fish, 2]), stacks([fish, 6], [game, 3])],
  [stacks([fish, 4], [wine, 1]), stack(wine, 4)],
  [stacks([greens, 8], [game, 1]), stacks([spice, 2], [game, 2])],
];

/**
 * These events have one price and a fixed reward, so the second price stays empty.
 */
const helps: readonly Met[] = [
  [
    '叶轻舟',
    '舱里的鱼再不卖，就要自己游回去了。帮我收下吧，鱼也会谢您。',
    '收 下',
    stack(SILVER, 300),
    '',
    stack(fish, 8),
  ],
  ['柳婆婆', '丫头，替我挑两担菜进城！工钱没有，菜管够。', '挑 担', stack(SILVER, 150), '', stack(greens, 12)],
  [
    '拓跋烈',
    '山里的货到了，差一笔过关的银子。我守过关，知道这笔不能省。',
    '垫 付',
    stack(SILVER, 500),
    '',
    stack(game, 6),
  ],
];

/**
 * A supplier's number is the position in this list, starting at 1. The negotiation table below
 * also picks three rewards by this position, so a fourth supplier needs a fourth entry in each of
 * those lists.
 */
const suppliers: readonly (readonly [who: string, desc: string, power: number, hp: number])[] = [
  ['鲁半斤', '这批碗碟，少一文不卖。您要是说得动我，算您有本事。', 1_600, 9_000],
  ['独孤雁', '货是好货，价是天价。镖局的规矩：先过招，再谈钱。', 3_000, 22_000],
  ['罗千帆', '海上来的珍品，我开的价连海龙王都要叹气。敢还价么？', 5_500, 50_000],
];
const MERCHANT = { who: '谢无衣', power: 12_000, hp: 160_000 };

/**
 * Base of the ids of groups in battle. Suppliers have 14001 to 14003 and the merchant has 14011,
 * which leaves room for ten suppliers before the ids collide.
 */
const GROUPS = 14_000;
export const groupOf = (refId: number) => GROUPS + refId;
export const MERCHANT_GROUP = GROUPS + 11;
/**
 * Expects a supplier number from 1 to 3, and throws for other numbers because the row is missing.
 * Supplier 2 has 22,000.
 */
export const bloodOf = (refId: number) => suppliers[refId - 1][3];
export const MERCHANT_BLOOD = MERCHANT.hp;

/** Suppliers and the merchant, with their strength in battle. Players bargain with them by fighting. */
export const opponents = [
  ...suppliers.map(([who, , power, hp], index) => ({ groupId: groupOf(index + 1), who, power, hp })),
  { groupId: MERCHANT_GROUP, ...MERCHANT },
];

/**
 * Turns rows into events with consecutive ids from `first`. Inserting a row in the middle
 * renumbers the events after it.
 */
const met = (first: number, type: ReceptionEvent, rows: readonly Met[]): ReceptionEventRef[] =>
  rows.map(([who, desc, desc2, costA, costB, accReward], index) => ({
    refId: first + index,
    type,
    name: who,
    desc,
    desc2,
    imgTalentBg: faceOf(who),
    costA,
    costB,
    accReward,
  }));

/**
 * First event id of each kind. The gaps allow ten events of a kind before its ids run into those
 * of the next.
 */
const [CHOICES, HELPS, SUPPLIERS] = [1, 11, 21];
/**
 * Expects the id of a choice event. `chestOf(2, false)` reads the second entry of the second row,
 * which is four jars of wine.
 */
export const chestOf = (eventRefId: number, isFirst: boolean) => chests[eventRefId - CHOICES][isFirst ? 0 : 1];
export const eventOfSupplier = (refId: number) => SUPPLIERS + refId - 1;

/**
 * Supplier events carry no prices or reward of their own, since these are in the negotiation
 * tables.
 */
const receptionEventRef = [
  ...met(CHOICES, ReceptionEvent.Choice, choices),
  ...met(HELPS, ReceptionEvent.Help, helps),
  ...met(
    SUPPLIERS,
    ReceptionEvent.Supplier,
    suppliers.map(([who, desc]): Met => [who, desc, '谈 判', '', '', '']),
  ),
];

// ---- merchant with whom players bargain

/**
 * Hours at which the merchant comes, and how many minutes he stays. He can only come on the hour, because the server
 * checks once an hour whether he is due.
 */
const hours: readonly (readonly [hour: number, minutes: number])[] = [
  [9, 60],
  [12, 60],
  [18, 90],
  [21, 60],
];
/**
 * Joins the visits in `receptionBossRef` to the rewards in `receptionBossRankRef`. All four visits
 * share this one id, and therefore one list of ranking rewards.
 */
const MONSTER = 1;

/**
 * Start times are minutes after midnight: the visit at 18 starts at 1080 and, with its 90 minutes,
 * lasts until 1170, which is 19:30.
 */
const receptionBossRef: ReceptionBossRef[] = hours.map(([hour, duration], index) => ({
  refId: index + 1,
  startTime: 60 * hour,
  duration,
  atkCD: 300,
  monsterRefId: MONSTER,
  imgTalentBg: faceOf(MERCHANT.who),
  desc: '谁也不知他从哪里来，只知他的价码一个时辰一变。说得越久，便宜越多。',
  joinReward: stack(game, 1),
  lastReward: stack(spice, 3),
}));

/**
 * Makes rows for ranking rewards. Both limits belong to the band, so the next band must start one
 * place after `max`. Ids restart at 1 in each table.
 */
const bands = (rows: readonly (readonly [min: number, max: number, reward: string])[]): ReceptionBand[] =>
  rows.map(([min, max, reward], index) => ({
    id: index + 1,
    min,
    max,
    name: min === max ? `第${min}名` : `第${min}-${max}名`,
    reward,
  }));

// ---- prices, shop and the data tables

const prices = (...costs: readonly string[]) => costs.map((cost, index) => ({ count: index + 1, cost }));
/**
 * Zero becomes an empty cost instead of a stack of zero diamonds. With `prices`, `diamonds(0, 10)`
 * gives no price for the first time and 10 diamonds for the second.
 */
const diamonds = (...counts: readonly number[]) => counts.map((count) => (count ? stack(DIAMONDS, count) : ''));

/**
 * Fills in defaults for a shop row. `own` is spread after the defaults and before the named
 * arguments, so it can replace a price or a limit but not the id, type, name or reward.
 */
const shopRow = (
  refId: number,
  type: ReceptionShop,
  name: string,
  reward: string,
  own: Partial<ReceptionShopRef> = {},
): ReceptionShopRef => ({
  cost: '',
  feastScore: 10,
  count: 5,
  resetType: 1,
  productId: 0,
  ...own,
  refId,
  type,
  name,
  reward,
});

const { Goods, Packs } = ReceptionShop;

/**
 * Goods have ids from 1 and packs from 11. Rows with a `productId` leave `cost` empty.
 */
const receptionShopRef = [
  shopRow(1, Goods, '早市菜篮', stack(greens, 5), { cost: stack(DOLLAR, 20_000), count: 5 }),
  shopRow(2, Goods, '活鱼一桶', stack(fish, 5), { cost: stack(SILVER, 800), count: 5, feastScore: 20 }),
  shopRow(3, Goods, '山货一包', stack(game, 5), { cost: stack(DIAMONDS, 40), count: 5, feastScore: 40 }),
  shopRow(4, Goods, '陈酿一坛', stack(wine, 5), { cost: stack(DIAMONDS, 80), count: 3, feastScore: 80 }),
  shopRow(11, Packs, '每日一尝', stacks([fish, 2], [SILVER, 200]), { count: 1 }),
  shopRow(12, Packs, '接风小席', stacks([wine, 8], [game, 10], [DIAMONDS, 60]), {
    productId: RECEPTION_PRODUCTS + 1,
    count: 3,
    feastScore: 200,
    resetType: 0,
  }),
  shopRow(13, Packs, '接风大宴', stacks([spice, 12], [wine, 10], [LOOT_TICKET, 5], [DIAMONDS, 300]), {
    productId: RECEPTION_PRODUCTS + 2,
    count: 2,
    feastScore: 800,
    resetType: 0,
  }),
];

/**
 * Supplier number, `refId` of the negotiation and position in the reward lists go together:
 * supplier 1 gives greens, fish and game, and supplier 3 gives game, wine and spice. In the tables
 * made by `prices`, `count` is the number of the purchase, so the third extra search costs 60
 * diamonds.
 */
export const receptionTables = {
  receptionConfigRef: [
    {
      refId: 1,
      searchCountMax: 10,
      searchCD: 60,
      feastScore: 600,
      lootCost: stack(LOOT_TICKET, 1),
      lootFree: 3,
      lootCount: 5,
      lootPercent: 10,
      strengtheningEffect: 500,
      strengtheningCount: 5,
    },
  ],
  receptionEventRef,
  receptionSearchCountRef: prices(...diamonds(20, 40, 60, 100)).map((row) => ({ ...row, search: 3 })),
  receptionNegotiaveRef: suppliers.map(([who], index) => ({
    refId: index + 1,
    duration: 120,
    imgTalentBg: faceOf(who),
    joinReward: stack([greens, fish, game][index], 2),
    findReward: stack([fish, game, wine][index], 4),
    lastReward: stacks([[game, wine, spice][index], 2], [SILVER, 300]),
  })),
  receptionNegotiaveCountRef: [3, 8, 15, 30].map((count, index) => ({
    refId: index + 1,
    count,
    reward: stacks([wine, index + 2], [DIAMONDS, 30 * (index + 1)]),
  })),
  receptionNegotiaveCostRef: prices(...diamonds(0, 10, 20, 30)),
  receptionNegotiaveAidCountRef: prices(...diamonds(20, 30, 50)),
  receptionBossRef,
  receptionBossRankRef: bands([
    [1, 1, stacks([spice, 5], [DIAMONDS, 80])],
    [2, 2, stacks([spice, 3], [DIAMONDS, 50])],
    [3, 3, stacks([spice, 3], [DIAMONDS, 50])],
    [4, 10, stacks([wine, 4], [DIAMONDS, 30])],
    [11, 50, stacks([game, 4], [SILVER, 500])],
  ]).map((row) => ({ ...row, monsterRefId: MONSTER })),
  receptionBossCDCountRef: prices(...diamonds(0, 10, 20, 40)),
  receptionBossLootCountRef: prices(...diamonds(20, 40, 60)),
  receptionStrengtheningCountRef: prices(...[200, 400, 600, 800, 1000].map((count) => stack(SILVER, count))),
  receptionShopRef,
  receptionItemRef: ingredients.map(({ itemRefId, feastScore }) => ({ itemRefId, feastScore })),
  receptionFeastRef: [1, 3, 6, 10, 15, 20].map((count, index) => ({
    refId: index + 1,
    count,
    reward: stacks([DIAMONDS, 20 * (index + 1)], [SILVER, 300 * (index + 1)]),
  })),
  receptionFeastRankRef: bands([
    [1, 1, stacks([DIAMONDS, 500], [200_118, 10])],
    [2, 2, stacks([DIAMONDS, 350], [200_118, 8])],
    [3, 3, stacks([DIAMONDS, 350], [200_118, 8])],
    [4, 10, stacks([DIAMONDS, 200], [200_118, 5])],
    [11, 50, stacks([DIAMONDS, 100], [200_118, 2])],
    [51, 200, stack(DIAMONDS, 50)],
  ]),
  receptionFeastGuildRankRef: bands([
    [1, 1, stacks([DIAMONDS, 300], [200_118, 5])],
    [2, 2, stacks([DIAMONDS, 200], [200_118, 3])],
    [3, 3, stacks([DIAMONDS, 200], [200_118, 3])],
    [4, 10, stack(DIAMONDS, 100)],
  ]),
};
