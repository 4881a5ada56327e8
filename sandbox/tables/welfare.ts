/**
 * Data tables of the rewards screen (福利): its tabs, and rewards for players who sign in, or who play at certain times
 * of day or at weekends.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { GlobalTalentGiftRef as Gift } from '../../src/model/welfare/GlobalTalentGiftRefMgr';
import type { MonthSignInRef as Day } from '../../src/model/welfare/MonthSignInRefMgr';
import type { SevenSignRef as FirstDay } from '../../src/model/welfare/SevenSignRefMgr';
import type { WeekendRewardRef as Weekend } from '../../src/model/welfare/WeekendRewardRefMgr';
import { largeIcon, stands } from './support/functions';
import { hints } from './support/guideRows';
import { stack } from './support/stacks';
import { mainTask, type TaskRow } from './support/taskRow';

/**
 * Builds the rows of the rewards screen and its sign-in, timed and weekend rewards. The month's
 * sign-in rows are computed from `rewards` and `festive`, and the timed gifts from hours of the
 * day; the other rewards are written out in full. `SIGN_IN` is the id of the daily sign-in link as
 * a string, shared by the main task and the daily task so that both lead to the same place.
 */
const SIGN_IN = String(eGetWay.Yue_Qian_Dao);
/**
 * Spread into a row, this makes it a tab of the rewards screen. The rows for the screen itself and
 * for `WeiBoPush` go without it.
 */
const page = { parentId: eFnId.welfare };

/**
 * The gap between `order` 3 and 11 leaves room for tabs defined in other tables, such as the
 * treasure hunt, which has the same parent and `order` 9.
 */
export const FunctionOpenRef = [
  stands(eFnId.welfare, { ...largeIcon, name: '福利', icon: 'welfare', order: 10, getWayRefId: eGetWay.Welfare }),
  stands(eFnId.monthSignIn, { ...page, name: '每日签到', order: 1 }),
  stands(eFnId.giftExpress, { ...page, name: '名士速递', order: 2 }),
  stands(eFnId.weekendReward, { ...page, name: '周末有礼', order: 3 }),
  stands(eFnId.sevenDaySign, { ...page, name: '七日签到', order: 11, getWayRefId: eGetWay.SEVEN_DAY_SIGN }),
  stands(eFnId.WeiXinPush, { ...page, name: '订阅有礼', order: 12 }),
  stands(eFnId.WeiBoPush, { name: '关注我们' }),
];

export const MainTaskRef = [mainTask(10474, '福利天天有，去签个到', { type: 'signIn', target: 1 }, SIGN_IN)];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid201);

export const DailyTaskRef: TaskRow[] = [
  {
    id: 1031,
    sort: 3,
    desc: '今日签个到',
    count: 1,
    finishCondition: { type: 'signIn' },
    reward: '1_100005_100,1_100010_20',
    targetLocation: SIGN_IN,
  },
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.Yue_Qian_Dao, name: '每日签到', jumpClass: eFnId.monthSignIn, showJump: 1 },
  { id: eGetWay.SEVEN_DAY_SIGN, name: '七日签到', jumpClass: eFnId.sevenDaySign, showJump: 1 },
];

/**
 * Counts months of 30 days, not the three passes through `rewards` within a month. It gives 90
 * rows.
 */
const ROUNDS = 3;

/** Rewards for signing in on ten days. They are repeated three times a month, each time with larger amounts. */
const rewards: readonly (readonly [refId: number, count: number])[] = [
  [100002, 20],
  [100005, 300],
  [200002, 5],
  [200011, 1],
  [100002, 30],
  [200069, 2],
  [200127, 2],
  [100005, 500],
  [200010, 1],
  [200118, 1],
];

/** Special rewards in the middle and at the end of the month, by day: a chat bubble and a portrait frame. */
const festive: Record<number, string> = { 15: '1_1800002_1', 30: '1_1700002_1' };

/**
 * `refId` runs on from 1 to 90, while the rewards repeat each month: rows 12 and 42 differ only in
 * `refId`.
 */
export const MonthSignInRef: Day[] = Array.from({ length: 30 * ROUNDS }, (_, index) => {
  // Day of the month, from 1 to 30.
  const sort = (index % 30) + 1;
  // Thirty is a multiple of the ten rewards, so each month starts again with the first one. With a
  // list whose length doesn't divide 30, the months would differ.
  const [refId, count] = rewards[index % rewards.length];
  // A festive reward replaces the usual one instead of adding to it. Otherwise the amount is
  // multiplied by 1, 2 or 3 for each ten days: day 12 takes the second reward, 300 × ceil(12 / 10)
  // = 600.
  return {
    refId: index + 1,
    sort,
    reward: festive[sort] ?? stack(refId, count * Math.ceil(sort / rewards.length)),
  };
});

/**
 * `icon` is the id of the first item in `reward`, so change the two together.
 */
export const SevenSignRef: FirstDay[] = [
  { refId: 1, icon: '200118', reward: '1_200118_3,1_100002_50' },
  { refId: 2, icon: '508017', reward: '1_508017_1,1_100005_1000' },
  { refId: 3, icon: '200010', reward: '1_200010_5,1_200009_50' },
  { refId: 4, icon: '501016', reward: '1_501016_1,1_100002_80' },
  { refId: 5, icon: '200011', reward: '1_200011_5,1_200002_15' },
  { refId: 6, icon: '200128', reward: '1_200128_5,1_200023_3' },
  { refId: 7, icon: '900025', reward: '1_900025_1,1_100002_200' },
];

const HOUR = 3600;
const gifts: readonly (readonly [from: number, to: number, reward: string])[] = [
  [7, 10, '1_200002_5'],
  [12, 14, '1_100005_500'],
  [18, 20, '1_100002_30'],
  [21, 23, '1_200118_1'],
];

/**
 * Times are written in seconds from the start of the day: 7 to 10 o'clock becomes 25200_36000.
 */
export const GlobalTalentGiftRef: Gift[] = gifts.map(([from, to, reward], index) => ({
  refId: index + 1,
  rewardTime: `${from * HOUR}_${to * HOUR}`,
  reward,
}));

export const WeekendRewardRef: Weekend[] = [
  { refId: 1, sort: 1, reward: '1_100002_50,1_200118_1' },
  { refId: 2, sort: 2, reward: '1_200002_10,1_200011_2' },
  { refId: 3, sort: 3, reward: '1_100005_1000,1_200128_1' },
];

export const ResultCodeRef: Result[] = [
  { refId: 2501, tip: '今日已经签到' },
  { refId: 2502, tip: '没有可以补签的日子' },
  { refId: 2503, tip: '请先完成今日签到' },
  { refId: 2504, tip: '今日尚未充值' },
  { refId: 2505, tip: '登录天数不足' },
  { refId: 2507, tip: '还没到领取的时候' },
];
