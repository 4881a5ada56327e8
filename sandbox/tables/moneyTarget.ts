/** Data tables of income goals (赚钱目标) and long-term goals (总目标), for which players get rewards. */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import type { DollarRewardRef as Income } from '../../src/model/task/DollarRewardRefMgr';
import type { TargetTaskRef as Target } from '../../src/model/task/TargetTaskRefMgr';
import type { Kind } from '../game/conditions';
import { stands } from './support/functions';
import { stack } from './support/stacks';

export const FunctionOpenRef = [stands(eFnId.MakeTotalTarge)];

export const ConstantRef: Constant[] = [
  {
    refId: 'MoneyTargetTip',
    value: '店铺每分钟进账多少，街坊都看在眼里。进账每上一个台阶，商会便送来一份贺礼；贺礼须按次序领取。',
  },
];

/** Returns a number as players read it: large ones in 万 (ten thousands) or 亿 (hundred millions). */
const written = (count: number) => {
  if (count < 10_000) return String(count);
  // `toFixed(1)` rounds to one decimal and the unary plus drops a trailing `.0`: 432,000 becomes
  // 43.2万 and 10,000 becomes 1万. The unit is chosen before rounding, so 99,999,999 reads 10000万.
  return count < 100_000_000 ? `${+(count / 10_000).toFixed(1)}万` : `${+(count / 100_000_000).toFixed(1)}亿`;
};

const diamonds = (count: number) => stack(eItem.DIAMONDS, count);
/**
 * Silver is the item that the code calls `GOLD`; the copper coins of the income goals are a
 * different item, `DOLLAR`.
 */
const silver = (count: number) => stack(eItem.GOLD, count);
const tickets = (count: number) => stack(eItem.ZhaoMuQuan, count);

/**
 * Minutes in a day, which turn an income per minute into the daily income shown to players.
 */
const MINUTES = 24 * 60;

/** Goals for the income per minute. Players reach the first ten within their first hour. */
const incomes: readonly (readonly [title: string, need: number, reward: string])[] = [
  ['初开张', 300, `${silver(200)},${diamonds(10)}`],
  ['小有进账', 500, `${silver(300)},${diamonds(10)}`],
  ['客似云来', 800, `${silver(300)},${diamonds(20)}`],
  ['一方红火', 1_200, `${silver(500)},${tickets(1)}`],
  ['财源广进', 2_000, `${silver(500)},${diamonds(20)}`],
  ['日进斗金', 3_000, `${silver(800)},${diamonds(30)}`],
  ['门庭若市', 4_000, `${silver(800)},${tickets(1)}`],
  ['闻名遐迩', 6_000, `${silver(1_000)},${diamonds(30)}`],
  ['腰缠万贯', 10_000, `${silver(1_500)},${tickets(2)}`],
  ['富甲一坊', 20_000, `${silver(2_000)},${diamonds(50)}`],
  ['富甲一城', 50_000, `${silver(3_000)},${tickets(3)}`],
  ['富可敌国', 100_000, `${silver(5_000)},${diamonds(100)},${tickets(3)}`],
];

/**
 * Ids follow the position in `incomes`, so inserting a goal in the middle renumbers all later
 * ones. The first goal needs 300 a minute, and its second text shows 300 × 1,440 = 432,000 a day,
 * written as 43.2万.
 */
export const DollarRewardRef: Income[] = incomes.map(([title, need, reward], index) => ({
  refId: index + 1,
  title,
  desc: `每分钟进账达到${written(need)}铜钱`,
  rewardDesc: `一日可进账${written(need * MINUTES)}铜钱`,
  need,
  reward,
}));

/**
 * `desc` contains `{}` where the target of a step goes. `steps` may have at most five entries,
 * because both the prizes and the numerals in the titles stop at five.
 */
type Line = readonly [title: string, kind: Kind, desc: string, steps: readonly number[], place: eGetWay];

/**
 * Goals for totals (总目标), such as the number of passed stages, in five groups (`targetType`). Each goal has several
 * steps, with better and better rewards.
 */
const targets: readonly (readonly Line[])[] = [
  [
    ['进账', 'income', '每分钟进账{}铜钱', [3_000, 10_000, 50_000, 200_000], eGetWay.mainShop],
    ['花费', 'spend', '累计花费{}铜钱', [100_000, 1_000_000, 10_000_000, 100_000_000], eGetWay.mainShop],
  ],
  [
    ['剧情', 'story', '通关{}个剧情关卡', [9, 13, 18, 28, 48], eGetWay.MAINLINE],
    ['登塔', 'climb', '登上凌云塔{}层', [5, 15, 30], eGetWay.Climbing],
  ],
  [
    ['竞技', 'arenaFight', '在竞技场比试{}次', [5, 20, 60, 150], eGetWay.arena],
    ['带货', 'bargain', '带货议价取胜{}轮', [5, 20, 60], eGetWay.Bargain],
  ],
  [
    ['招贤', 'recruit', '招募门客{}次', [10, 30, 80, 200], eGetWay.TalentRecruit],
    ['培养', 'train', '为门客提升{}级', [50, 150, 400, 1_000], eGetWay.TALENT],
  ],
  [
    ['好友', 'befriend', '结交{}位好友', [2, 5, 10], eGetWay.Friends],
    ['拜访', 'visit', '拜访名士{}次', [5, 30, 100], eGetWay.Global_Talent],
    ['榜首', 'worship', '拜访榜首{}次', [3, 15, 50], eGetWay.rank],
  ],
];

/**
 * Rewards by step, shared by all goals. A goal with three steps therefore ends at the third prize,
 * and only the story goal, with five steps, reaches the last one.
 */
const prizes = [
  diamonds(20),
  `${diamonds(30)},${silver(500)}`,
  tickets(2),
  `${diamonds(60)},${tickets(2)}`,
  tickets(5),
];

/**
 * Flattens groups, goals and steps into rows. The id encodes all three, each counted from 1: the
 * third step of the second goal in group 3 is 3203. Adding a group, goal or step at the end of its
 * list keeps existing ids, while inserting one earlier shifts them. Only `spend` gets a
 * `condition`, which names the currency to count; for other kinds the spread of `false` adds
 * nothing.
 */
export const TargetTaskRef: Target[] = targets.flatMap((lines, type) =>
  lines.flatMap(([title, kind, desc, steps, place], line) =>
    steps.map((target, step) => ({
      refId: 1_000 * (type + 1) + 100 * (line + 1) + step + 1,
      targetType: type + 1,
      title: `${title}·${'一二三四五'[step]}`,
      desc: desc.replace('{}', written(target)),
      rewardDesc: `第${step + 1}步，共${steps.length}步`,
      finishCondition: { type: kind, target, ...(kind === 'spend' && { condition: eItem.DOLLAR }) },
      reward: prizes[step],
      targetLocation: place,
    })),
  ),
);
