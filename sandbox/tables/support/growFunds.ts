/** Data tables of the growth funds (成长基金): players buy a fund once, and claim a reward for each goal reached. */
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { eItem } from '../../../src/core/defs/eItem';
import {
  FREE_TRACK,
  type GrowFundTaskRef,
  type GrowFundTypeRef,
  ITEM_PRICE,
} from '../../../src/model/growFund/growFundTables';
import type { Kind } from '../../game/conditions';
import { stack } from './stacks';

/**
 * Value of `priceType` for a fund that costs real money. Such a fund sets `productId` and
 * `priceRmb` and leaves `price` empty, whereas the default `ITEM_PRICE` goes with a stack of items
 * in `price`.
 */
const MONEY = 1;
const diamonds = (count: number) => stack(eItem.DIAMONDS, count);

/**
 * A fund with its rows for both data tables. The ids of the tasks derive from the `refId` of the
 * row, so the two must stay together.
 */
export interface GrowFund {
  name: string;
  /** Value that the goals refer to, such as the player's level. */
  kind: Kind;
  row: GrowFundTypeRef;
  /**
   * One task for each step, in the order of the steps.
   */
  tasks: GrowFundTaskRef[];
}

/**
 * The four required fields have no default in `fund`, which also builds ids and picture paths from
 * some of them. Any other field given here replaces its default.
 */
type Own = Pick<GrowFundTypeRef, 'refId' | 'type' | 'page' | 'sort'> & Partial<GrowFundTypeRef>;

/**
 * Builds the row and the tasks of one fund. In a step, `count` is the goal, `diamonds` and `more`
 * form the paid reward, and `free` is the reward of the free track. An empty string means no such
 * reward.
 */
function fund(
  name: string,
  kind: Kind,
  own: Own,
  desc: (count: number) => string,
  targetLocation: eGetWay,
  steps: readonly (readonly [count: number, diamonds: number, more: string, free: string])[],
): GrowFund {
  // Adds up only the diamonds, the second value of each step; the other rewards aren't counted.
  // For `levelFund`, 150 + 150 + 200 + 200 + 250 + 250 + 300 + 500 gives the 2000 that the texts
  // promise.
  const total = steps.reduce((sum, [, count]) => sum + count, 0);
  // `own` is spread last so that it wins over the defaults. For example, `storyFund` replaces the
  // condition of level 10 with a chapter. The button picture depends on `page` but the other two
  // on `type`, so both level funds share a background and a title.
  const row: GrowFundTypeRef = {
    openFunc: JSON.stringify({ type: 'targetLevel', target: 10 }),
    openCondition1: 1,
    rewardType: FREE_TRACK,
    priceType: ITEM_PRICE,
    price: '',
    productId: 0,
    priceRmb: 0,
    needVipLevel: 0,
    fundDesc: `投资一次，步步有礼：共可领回${total}钻石。`,
    value: `共返${total}钻石`,
    btn: `ui/growFund/page${own.page}.png`,
    bg: `single/growFund/fund${own.type}.png`,
    imgTitle: `ui/growFund/title${own.type}.png`,
    ...own,
  };
  // The fund with `refId` 1 gets the tasks 101 to 108. More than 99 steps would run into the ids
  // of the next fund. `filter(Boolean)` drops an empty `more`, which would otherwise leave a
  // trailing comma in the reward. The reward type is read from the finished `row`, not from a
  // default, so `clothesFund`, which sets its own, gets no free rewards.
  const tasks = steps.map(([count, gems, more, freeReward], index) => ({
    refId: own.refId * 100 + index + 1,
    desc: desc(count),
    count,
    reward: [diamonds(gems), more].filter(Boolean).join(),
    freeReward: row.rewardType === FREE_TRACK ? freeReward : '',
    targetLocation: String(targetLocation),
  }));
  return { name, kind, row, tasks };
}

/**
 * Product id that ties `levelFundMore` to its purchase with real money.
 */
export const FUND_PRODUCT = 5701;
/**
 * Price in hundredths of the unit that `priceRmb` uses: 6800 / 100 puts 68 in the row.
 */
export const FUND_PRICE = 6_800;
/** Diamonds that players get immediately when they buy the fund that costs real money. */
export const FUND_GIFT = diamonds(680);

/**
 * Task text that both level funds share.
 */
const level = (count: number) => `角色等级达到${count}级`;
const ticket = (count: number) => stack(eItem.ZhaoMuQuan, count);
const silver = (count: number) => stack(eItem.GOLD, count);

/**
 * The calls of `fund` run while the module loads, so the constants and helpers they use must be
 * declared above. Each fund needs its own `refId`, because the task ids build on it. The goals of
 * `levelFundMore` start at level 22, where those of `levelFund` end at 20.
 */
export const growFunds: Record<string, GrowFund> = {
  levelFund: fund(
    '等级基金',
    'level',
    { refId: 1, type: 1, page: 1, sort: 1, price: diamonds(500) },
    level,
    eGetWay.RENOWN_PATH,
    [
      [10, 150, '', silver(500)],
      [11, 150, '', silver(500)],
      [12, 200, ticket(1), silver(800)],
      [13, 200, '', silver(800)],
      [14, 250, ticket(1), ticket(1)],
      [16, 250, '', silver(1_000)],
      [18, 300, ticket(2), silver(1_500)],
      [20, 500, ticket(3), ticket(2)],
    ],
  ),
  levelFundMore: fund(
    '等级基金·续',
    'level',
    { refId: 2, type: 1, page: 2, sort: 1, priceType: MONEY, productId: FUND_PRODUCT, priceRmb: FUND_PRICE / 100 },
    level,
    eGetWay.RENOWN_PATH,
    [
      [22, 400, ticket(2), silver(2_000)],
      [25, 500, ticket(3), silver(2_500)],
      [28, 600, ticket(3), ticket(2)],
      [32, 700, ticket(4), silver(3_000)],
      [36, 800, ticket(5), silver(4_000)],
      [40, 1_000, ticket(8), ticket(4)],
    ],
  ),
  clothesFund: fund(
    '霓裳基金',
    'clothes',
    { refId: 3, type: 3, page: 1, sort: 2, price: diamonds(400), rewardType: 1 },
    (count) => `拥有${count}件服饰`,
    eGetWay.Fu_Zhuan_Dian,
    [
      [70, 150, '1_200067_3', ''],
      [80, 150, '1_200068_3', ''],
      [95, 200, '1_200067_5', ''],
      [110, 250, '1_200068_5', ''],
      [130, 300, '1_200067_8', ''],
      [160, 400, '1_200068_10', ''],
    ],
  ),
  storyFund: fund(
    '剧情基金',
    'story',
    {
      refId: 4,
      type: 4,
      page: 1,
      sort: 3,
      price: diamonds(600),
      openFunc: JSON.stringify({ type: 'passThisChapter', target: 1 }),
    },
    (count) => `通关${count}个剧情关卡`,
    eGetWay.MAINLINE,
    [
      [9, 200, '', silver(500)],
      [13, 250, ticket(1), silver(800)],
      [18, 300, ticket(2), silver(1_000)],
      [23, 350, ticket(2), ticket(1)],
      [28, 400, ticket(3), silver(1_500)],
      [38, 500, ticket(4), silver(2_000)],
      [48, 600, ticket(5), ticket(3)],
    ],
  ),
};
