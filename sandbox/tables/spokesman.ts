/**
 * Data tables of the spokesman (代言人): players earn wealth in ranking contests, and the wealthiest one gets this title.
 */
import type { AvatarFrameRef as Frame } from '../../src/core/config/AvatarFrameRefMgr';
import type { ChatBubbleRef as Bubble } from '../../src/core/config/ChatBubbleMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { ERankActivityType } from '../../src/core/defs/ERankActivityType';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eSysType } from '../../src/core/defs/eSysType';
import type { DesignationRef as Title } from '../../src/model/player/DesignationRefMgr';
import type { SpokesmanCountRef as Service } from '../../src/model/spokesman/SpokesmanCountRefMgr';
import type { SpokesmanRankRef as Wealth } from '../../src/model/spokesman/SpokesmanRankRefMgr';
import type { SpokesmanRef as Settings } from '../../src/model/spokesman/SpokesmanRefMgr';
import type { SpokesmanRewardRef as Reward } from '../../src/model/spokesman/SpokesmanRewardRefMgr';
import { CmdKfRankType } from '../../src/runtime/net/protocol/enums';
import { plainTitle } from './DesignationRef';
import { stands } from './support/functions';
import { bubble, frame, title } from './support/itemRows';
import { stack, stacks } from './support/stacks';

/**
 * Describes two stages of one competition. First, ranks in five contests are turned into wealth
 * through lists of rank ranges. Then the ranking by wealth gives out titles, diamonds and, for
 * first place, a frame and a bubble. The list `honours` drives this second stage: items, title
 * rows and rewards are all built from it and meet in the ids from `titleOf`, so its order is the
 * order of the prizes. The remaining rows hold the spokesman's privileges, rewards by number of
 * terms, rules and messages.
 */
export const FunctionOpenRef = [
  // With this parent, the feature's badge (red dot) also appears on the main street's tab in the main city.
  stands(eFnId.spokesman, {
    name: '代言人',
    icon: 'spokesman',
    parentId: eFnId.industry,
    getWayRefId: eGetWay.spokesman,
  }),
];

export const GetAwayRef: Way[] = [{ id: eGetWay.spokesman, name: '代言人', jumpClass: eFnId.spokesman, showJump: 1 }];

// ---- wealth for ranks in contests

/**
 * Ranking contests for power, recruiting and the observatory, each within one server. The best players get wealth. The
 * numbers are keys of `CHALLENGE_RANK_TYPE`.
 */
const ownContests = [2, 17, ERankActivityType.type24];
/**
 * These contests use the wider ranges of `tiersAcross`. Their numbers share the field `newType`
 * with `ownContests`, so no number may occur in both lists, or one contest would have two sets of
 * wealth.
 */
const contestsAcross = [CmdKfRankType.kfActivityMakeMoney, CmdKfRankType.kfActivityPower];

/**
 * Both ranks are included in the range. Within a list, each range must start one after the
 * previous one ends, so that a rank matches one row.
 */
type Tier = readonly [rank1: number, rank2: number, wealth: number];
/**
 * The top ten earn the same wealth in both kinds of contest.
 */
const podium: readonly Tier[] = [
  [1, 1, 1000],
  [2, 2, 700],
  [3, 3, 500],
  [4, 10, 300],
];
/**
 * Ranks after 100 have no row and so no wealth.
 */
const ownTiers: readonly Tier[] = [...podium, [11, 30, 120], [31, 100, 40]];
/**
 * The 120 tier reaches rank 50 instead of 30: rank 40 earns 120 here but 40 in a contest within
 * one server.
 */
const tiersAcross: readonly Tier[] = [...podium, [11, 50, 120], [51, 200, 40]];

/**
 * Three contests and two contests with six tiers each make 30 rows: ids 1 to 18 for the first
 * group and 19 to 30 for the second. Ids follow the position, so a contest added to `ownContests`
 * shifts all rows after it.
 */
export const SpokesmanRankRef: Wealth[] = [
  ...ownContests.flatMap((newType) => ownTiers.map((tier) => ({ newType, tier }))),
  ...contestsAcross.flatMap((newType) => tiersAcross.map((tier) => ({ newType, tier }))),
].map(({ newType, tier: [rank1, rank2, sc] }, index) => ({ refId: index + 1, newType, type: 0, rank1, rank2, sc }));

// ---- title and rewards

/**
 * Portrait frame, chat bubble and title of the spokesman, the wealthiest player. The player gets and wears them
 * automatically.
 */
const [FRAME, BUBBLE, SPOKESMAN] = [1700015, 1800015, 1900119];
/**
 * Spread after the preset of each item so that these values win. The rows share a single empty
 * `obtainMethod` array, so it must not be changed in place.
 */
const own = { order: 6, obtainMethod: [] };
/**
 * Shared by the frame and the bubble, which both go to first place alone.
 */
const WON = '财富榜第一名、成为代言人可获得';

/**
 * `FRAME` links this row to its item and to the reward for first place; the icon name is repeated
 * in the item.
 */
export const AvatarFrameRef: Frame[] = [
  { avatarFrameRefId: FRAME, desc: WON, validDays: 0, sort: 15, icon: 'frame15' },
];
export const ChatBubbleRef: Bubble[] = [
  { chatFaceRefId: BUBBLE, name: '凤鸣笺', desc: WON, validDays: 0, sort: 15, icon: 'qpk_15' },
];

/** Titles and diamonds for the wealthiest players. `lastPlace` is the last rank that gets the title. */
const honours: readonly (readonly [lastPlace: number, places: string, name: string, diamonds: number])[] = [
  [1, '第一名', '全城代言人', 600],
  [2, '第二名', '堆金积玉', 450],
  [3, '第三名', '日进斗金', 350],
  [7, '第4至7名', '生财有道', 250],
];
/**
 * Titles take consecutive ids from `SPOKESMAN`: index 0 is 1900119 and index 3 is 1900122. A new
 * entry in the middle of `honours` would move the later titles to other ids.
 */
const titleOf = (index: number) => SPOKESMAN + index;

/**
 * `order` is set again after `own` to rank the titles: 6, 5, 4 and 4, since `Math.min` stops the
 * decrease at the third.
 */
export const ItemRef: Item[] = [
  { ...frame, ...own, refId: FRAME, name: '凤鸣金枝', desc: '代言人的头像框。', icon: 'frame15' },
  { ...bubble, ...own, refId: BUBBLE, name: '凤鸣笺', desc: '代言人的气泡。', icon: 'qpk_15' },
  ...honours.map(
    ([, , name], index): Item => ({
      ...title,
      ...own,
      order: 6 - Math.min(index, 2),
      refId: titleOf(index),
      name,
      desc: '财富榜揭晓时的名次，半个月里人人看得见。',
      icon: `titleWealth${index + 1}`,
    }),
  ),
];

/**
 * The first number in `operate` falls by 40 per title: 200, 160, 120 and 80. It would reach 0 with
 * a sixth title. Id and icon are computed as in `ItemRef`, so both must change together.
 */
export const DesignationRef: Title[] = honours.map(([, places], index) => ({
  ...plainTitle,
  designationRefId: titleOf(index),
  desc: `财富榜${places}可获得`,
  validDays: 15,
  sort: 20 + index,
  icon: `titleWealth${index + 1}`,
  operate: [200 - 40 * index, 0],
}));

/**
 * `OTHERS` is the last rank with a reward, the top twenty that the rules text below promises.
 */
const [OTHERS, DIAMONDS] = [20, eItem.DIAMONDS];

/**
 * Each range starts one place after the previous `lastPlace`. The first entry has no predecessor,
 * so `?? 0` makes it start at 1; the fourth runs from 4 to 7. The final row covers 8 to 20 with
 * diamonds but no title. Index 0 counts as false, which is how first place alone gets the frame
 * and the bubble.
 */
export const SpokesmanRewardRef: Reward[] = [
  ...honours.map(([rank2, , , diamonds], index) => ({
    refId: index + 1,
    rank1: (honours[index - 1]?.[0] ?? 0) + 1,
    rank2,
    reward: stack(DIAMONDS, diamonds),
    designation: titleOf(index),
    avatarFrame: index ? 0 : FRAME,
    chatFace: index ? 0 : BUBBLE,
  })),
  {
    refId: honours.length + 1,
    rank1: honours[honours.length - 1][0] + 1,
    rank2: OTHERS,
    reward: stack(DIAMONDS, 150),
    designation: 0,
    avatarFrame: 0,
    chatFace: 0,
  },
];

/**
 * The third privilege promises eight hours, which is 480 when counted in minutes, so the text and
 * the two limits must change together. The lines are numbered from their position, so a new one
 * needs no number of its own.
 */
export const SpokesmanRef: Settings[] = [
  {
    refId: 1,
    shutupT: 480,
    restrictionT: 480,
    exclusiveC: 5,
    privilegeDesc: [
      '专属头像框、称号与气泡，立像于城坊',
      '每日五个红包赠予好友，另有全服红包与商会红包各一个',
      '每日可对三人禁言、对三人禁止往来，各八小时',
      '任期届满，另有任期奖励',
    ]
      .map((line, index) => `${index + 1}. ${line}`)
      .join('<br>'),
  },
];

/**
 * Rewards exist for the first, second, third and fifth term; there is no row for a fourth. The
 * inner arrays mix numbers and strings, so TypeScript sees each field as either, and `Number` and
 * `String` restore the exact type without changing the value.
 */
export const SpokesmanCountRef: Service[] = [
  [1, '初登高台，全城侧目', 200, 5],
  [2, '再度当选，众望所归', 300, 8],
  [3, '三度执印，一代传奇', 500, 12],
  [5, '五度临朝，满城佳话', 800, 20],
].map(([count, desc, diamonds, cloth], index) => ({
  refId: index + 1,
  count: Number(count),
  desc: String(desc),
  reward: stacks([DIAMONDS, Number(diamonds)], [eItem.CLOTH, Number(cloth)]),
}));

// ---- rules and error messages

const RACE = 174;

/**
 * The texts repeat values from the tables above: the top twenty from `OTHERS` and the half month
 * from the titles' `validDays`. Nothing connects them in code, so a change there needs a change
 * here.
 */
export const SystemDescRef: Rules[] = [
  {
    refId: RACE,
    desc: '财富榜_在各项冲榜活动中取得名次，便可累积财富值。<br><br>换届_每月1日与15日零时结算，财富榜第一名于当日六时成为三城代言人，任期半月。<br><br>奖励_前二十名的奖励随信寄到。',
  },
  {
    refId: eSysType.spokesman,
    desc: '代言人_财富榜榜首，任期半月。<br><br>点赞_每日可为代言人点赞一次，领取谢礼。<br><br>红包_代言人每日可送好友红包，并向全服与商会各发一个。<br><br>惩戒_被禁言者不能在世界频道发言；被禁止往来者不能收送鲜花与花篮。',
  },
];

export const ResultCodeRef: Result[] = [
  { refId: 3301, tip: '代言人禁止了双方往来' },
  { refId: 3302, tip: '只有代言人才能这样做' },
  { refId: 3303, tip: '只能送给好友' },
  { refId: 3304, tip: '今天已经给过对方红包' },
  { refId: 3305, tip: '对方正在受罚' },
  { refId: 3306, tip: '惩罚已经结束' },
  { refId: 3307, tip: '代言人正在换届' },
  { refId: 3308, tip: '红包已不存在' },
  { refId: 3309, tip: '未加入商会' },
];
