/**
 * Data tables of the limited packs (限购礼包), which each player can buy only a few times. `cost` is an item with its
 * amount, such as "1_100002_60" for 60 diamonds. If a pack costs real money, `cost` is in hundredths of a yuan.
 */
import { eItem } from '../../../src/core/defs/eItem';
import {
  type LimitBuyGiftActivityRef as Gift,
  LimitBuyGiftType,
} from '../../../src/model/limitBuyGift/limitBuyGiftTables';
import { stack, stacks } from './stacks';

/**
 * The type decides how `cost` is written: empty for `Free`, a stack such as `diamonds(240)` for
 * `Item`, and a bare number as text for `Money`.
 */
const { Free, Money, Item } = LimitBuyGiftType;
/**
 * Defaults for fields that many packs leave alone. They describe a free pack without daily
 * rewards, label or VIP level.
 */
const plain = { cost: '', productId: 0, rewardDay: 0, preGift: '', vipLevel: 0, labelContent: '', labelPath: '' };
const diamonds = (count: number) => stack(eItem.DIAMONDS, count);

/**
 * Fields missing from `plain`, such as `limitCount` and `clientPage`, stay required, and the rest
 * become optional. The compiler therefore doesn't ask for `cost` or `productId`, and every pack
 * that isn't free has to state them itself.
 */
type Own = Omit<Gift, keyof typeof plain> & Partial<Gift>;
/**
 * `own` is spread last so that its values replace the defaults.
 */
const gift = (own: Own): Gift => ({ ...plain, ...own });

/** Returns a pack that gives its reward every day for a week. */
const daily = (refId: number, name: string, price: number, reward: string) =>
  gift({
    refId,
    name,
    type: Money,
    limitCount: 1,
    reward,
    rewardDay: 7,
    cost: String(price),
    productId: 2700 + refId,
    clientPage: 0,
  });

/**
 * Ids are grouped by page: 1 to 3 on page 0, 11 to 14 on page 1, and 21 and 22 on page 2. Product
 * ids are 2700 plus the pack's id. `daily` works this out, giving 2702 for pack 2, but pack 13
 * spells out 2713, so renumbering it means changing both. Its cost of 1800 is 18 yuan. The label
 * of pack 2 is added after `daily` returns, because `daily` has no parameter for it.
 */
export const rechargeGifts: Gift[] = [
  gift({ refId: 1, name: '七日小惠', type: Free, limitCount: 1, reward: '1_100005_100', rewardDay: 7, clientPage: 0 }),
  { ...daily(2, '七日银匣', 600, '1_100002_30,1_100005_500'), labelContent: '超值', labelPath: '1' },
  daily(3, '七日金匣', 3000, '1_100002_150,1_200118_1,1_100005_1500'),
  gift({ refId: 11, name: '月初见面礼', type: Free, limitCount: 1, reward: '1_200118_1,1_200011_2', clientPage: 1 }),
  gift({
    refId: 12,
    name: '招贤月包',
    type: Item,
    limitCount: 3,
    reward: '1_200118_3',
    cost: diamonds(240),
    clientPage: 1,
  }),
  gift({
    refId: 13,
    name: '掌柜月包',
    type: Money,
    limitCount: 2,
    reward: '1_200118_5,1_200012_1,1_100005_3000',
    cost: '1800',
    productId: 2713,
    clientPage: 1,
  }),
  gift({
    refId: 14,
    name: '贵客月包',
    type: Item,
    limitCount: 1,
    reward: '1_200118_10',
    cost: diamonds(600),
    vipLevel: 2,
    clientPage: 1,
  }),
  gift({
    refId: 21,
    name: '营造图包',
    type: Item,
    limitCount: 5,
    reward: '1_200002_10',
    cost: diamonds(50),
    clientPage: 2,
  }),
  gift({
    refId: 22,
    name: '营造图大包',
    type: Item,
    limitCount: 2,
    reward: '1_200002_50',
    cost: diamonds(200),
    preGift: '21_2',
    clientPage: 2,
  }),
];

/**
 * Ids start at 51 here and at 61 in `wishGifts`, apart from those in `rechargeGifts`, so the three
 * lists share no id. Product 2753 again is 2700 plus the pack's id.
 */
export const holidayGifts: Gift[] = [
  gift({ refId: 51, name: '佳节问候', type: Free, limitCount: 1, reward: '1_200127_3,1_100005_200', clientPage: 0 }),
  gift({
    refId: 52,
    name: '灯市花篮',
    type: Item,
    limitCount: 3,
    reward: '1_200127_9,1_200128_3',
    cost: diamonds(80),
    clientPage: 0,
  }),
  gift({
    refId: 53,
    name: '团圆礼盒',
    type: Money,
    limitCount: 1,
    reward: '1_200118_3,1_200012_1,1_100002_100',
    cost: '1200',
    productId: 2753,
    clientPage: 0,
  }),
];

/** Packs with items that players use at the wish tree (许愿树). */
export const wishGifts: Gift[] = [
  gift({
    refId: 61,
    name: '树下薄礼',
    type: Free,
    limitCount: 1,
    reward: stack(eItem.WISH_TREE_COIN, 3),
    clientPage: 0,
  }),
  gift({
    refId: 62,
    name: '心愿笺匣',
    type: Item,
    limitCount: 3,
    reward: stack(eItem.WISH_DIAMOND_COIN, 5),
    cost: diamonds(400),
    clientPage: 0,
  }),
  gift({
    refId: 63,
    name: '满树心愿',
    type: Money,
    limitCount: 1,
    reward: stacks([eItem.WISH_DIAMOND_COIN, 10], [eItem.WISH_TREE_COIN, 20]),
    cost: '3000',
    productId: 2763,
    clientPage: 0,
  }),
];
