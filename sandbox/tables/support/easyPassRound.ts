/** Data tables of the battle pass (通行证): its levels, the tasks that raise the level, and the shop for its tokens. */
import { eGetWay } from '../../../src/core/defs/eGetWay';
import { eItem } from '../../../src/core/defs/eItem';
import type {
  EasyPassDailyTaskRef,
  EasyPassExchangeRef,
  EasyPassLevelRewardRef,
  EasyPassTaskRef,
  EasyPassTypeRef,
} from '../../../src/model/easyPass/easyPassTables';
import type { FinishCondition } from '../../../src/model/task/MainTaskRefMgr';
import { suitsOfClothes } from './garments';
import { stack } from './stacks';

export const PASS_PRODUCT = 2901;

const LEVELS = 30;
/**
 * In the battle pass, levels up to this number need fewer points. Each level that is a multiple of this number has a
 * special reward.
 */
const FIRST = 5;

const suit = suitsOfClothes[21];
const coins = (count: number) => stack(eItem.EASY_PASS_EXCHANGE, count);
const [gift, ...pieces] = suit.garments.map(({ refId }) => stack(refId, 1));

export const easyPassTypeRef: EasyPassTypeRef[] = [
  {
    refId: 1,
    suitId: suit.id,
    productId: PASS_PRODUCT,
    levelCost: '1_100002_100',
    reward: `${gift},1_200118_5,${coins(100)}`,
  },
];

// ---- rewards for each level

const free = ['1_100005_500', '1_200011_3', '1_200118_1', '1_200002_10', '1_100002_50'];
const more = ['1_200118_2', '1_100005_1500', '1_200114_1', '1_100002_80'];

/**
 * Returns the additional reward that players get at a level if they have bought the pass. Every fifth level gives a
 * piece of the suit, and the last level gives all that remain.
 */
function advancedOf(level: number) {
  if (level === LEVELS) return pieces.slice(LEVELS / FIRST - 1).join(',');
  if (level % FIRST === 0) return `${pieces[level / FIRST - 1]},${coins(30)}`;
  return `${more[level % more.length]},${coins(10)}`;
}

export const easyPassLevelRewardRef: EasyPassLevelRewardRef[] = Array.from({ length: LEVELS }, (_, index) => {
  const level = index + 1;
  return {
    level,
    needExp: level <= FIRST ? 40 : 120,
    baseReward: level % 2 ? coins(20) : free[(level / 2) % free.length],
    advancedReward: advancedOf(level),
    special: level % FIRST ? 0 : 1,
  };
});

// ---- daily and weekly tasks

type Line = readonly [desc: string, condition: FinishCondition, reward: number, place: eGetWay];

const read =
  (first: number) =>
  ([desc, condition, reward, place]: Line, index: number): EasyPassTaskRef => ({
    refId: first + index,
    desc,
    finishCondition: JSON.stringify(condition),
    reward,
    targetLocation: String(place),
  });

const daily: readonly Line[] = [
  ['今日来铺子里看看', { type: 'loginDay', target: 1 }, 20, eGetWay.Daily_Task],
  ['接待3位访客', { type: 'visitor', target: 3 }, 20, eGetWay.LeafEvent],
  ['为门客升5级', { type: 'train', target: 5 }, 20, eGetWay.TALENT],
  ['花费2000铜钱', { type: 'spend', condition: eItem.DOLLAR, target: 2000 }, 20, eGetWay.mainShop],
  ['与知己相遇1次', { type: 'date', target: 1 }, 20, eGetWay.Yuan_You_Tian_Ding],
  ['拜访名士2次', { type: 'visit', target: 2 }, 40, eGetWay.Global_Talent],
];

export const easyPassDailyTaskRef: EasyPassDailyTaskRef[] = daily
  .map(read(101))
  .map((row) => ({ ...row, special: row.reward > 20 ? 1 : 0 }));

const weekly: readonly Line[] = [
  ['本周来铺子5天', { type: 'loginDay', target: 5 }, 100, eGetWay.Daily_Task],
  ['接待20位访客', { type: 'visitor', target: 20 }, 100, eGetWay.LeafEvent],
  ['为门客升50级', { type: 'train', target: 50 }, 100, eGetWay.TALENT],
  ['招募10位门客', { type: 'recruit', target: 10 }, 100, eGetWay.TalentRecruit],
  ['拜访名士10次', { type: 'visit', target: 10 }, 100, eGetWay.Global_Talent],
  ['送知己10件礼物', { type: 'gift', target: 10 }, 100, eGetWay.SOUL_MATE_GIFT1],
];

export const easyPassWeeklyTaskRef: EasyPassTaskRef[] = weekly.map(read(201));

// ---- items in the token shop

/** Garment in the shop. New players don't own it. */
const robe = suitsOfClothes[10].garments[0].refId;

const goods: readonly (readonly [reward: string, price: number, count: number])[] = [
  [stack(robe, 1), 160, 1],
  ['1_100002_100', 40, 3],
  ['1_200118_1', 25, 10],
  ['1_200114_1', 25, 5],
  ['1_200128_2', 20, 10],
  ['1_200002_10', 15, 10],
  ['1_200011_3', 15, 20],
  ['1_100005_500', 10, 50],
];

export const easyPassExchangeRef: EasyPassExchangeRef[] = goods.map(([reward, price, count], index) => ({
  sort: index + 1,
  reward,
  cost: coins(price),
  count,
}));
