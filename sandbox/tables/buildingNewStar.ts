/**
 * Data tables of the star tower. Each week, players win a role by outfit duels in auditions, and then act in a theatre
 * play.
 */
import type { ActivityCopyPriceRef as Price } from '../../src/core/config/ActivityCopyPriceRefMgr';
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ItemRef as Item } from '../../src/core/config/ItemRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import type { VipModuleChallengeCountRef as Counts } from '../../src/core/config/VipModuleChallengeCountRefMgr';
import { eActivityCopyPrice } from '../../src/core/defs/eActivityCopyPrice';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import { eSysType } from '../../src/core/defs/eSysType';
import type { BuildingStarLevelRef as Level } from '../../src/model/buildingStar/BuildingStarLevelRefMgr';
import type { BuildingStarNewConfigRef as Settings } from '../../src/model/buildingStar/BuildingStarNewConfigRefMgr';
import type { BuildingStarNewRankRef as Role } from '../../src/model/buildingStar/BuildingStarNewRankRefMgr';
import type { BuildingStarNewRankRewardRef as Tier } from '../../src/model/buildingStar/BuildingStarNewRankRewardRefMgr';
import type { BuildingStarNewScoreRewardRef as ScoreReward } from '../../src/model/buildingStar/BuildingStarNewScoreRewardRefMgr';
import type { BuildingStarNewTimeRef as Window } from '../../src/model/buildingStar/BuildingStarNewTimeRefMgr';
import type { BuildingStarNewPartnerEffectRef as Effect } from '../../src/model/buildingStar/partnerBonus';
import type { DesignationRef as Title } from '../../src/model/player/DesignationRefMgr';
import type { DialogueRef as Line } from '../../src/model/plot/config/DialogueRefMgr';
import type { TalentLabelRef as Label } from '../../src/model/talent/config/TalentLabelRefMgr';
import { plainTitle } from './DesignationRef';
import { stands } from './support/functions';
import { givenBy, item, title } from './support/itemRows';
import { stories } from './support/newStarPlays';
import { stack, stacks } from './support/stacks';
import { dialogue } from './support/story/dialogue';
import { VipLevelRef } from './vip';

/**
 * Short names for the items that the tables below hand out or count. `HEAT` decides the ranking in
 * the auditions, `ATTEMPT` pays for a duel, and `FAME` belongs to the fame levels.
 */
const { AUDITION_HEAT: HEAT, AUDITION_NUM: ATTEMPT, ZI_MING: FAME, DIAMONDS, NEEDLEWORK, CLOTH } = eItem;

export const FunctionOpenRef = [
  // Because of this `parentId`, the badge (red dot) of the star tower also appears on the tab of the main street in the
  // city.
  stands(eFnId.BuildingStar, {
    name: '造星楼',
    icon: 'BuildingStar',
    parentId: eFnId.industry,
    getWayRefId: eGetWay.BuildingStar,
  }),
];

/**
 * `getWayRefId` above refers to this row by its id, and so do the items below that players obtain
 * in the star tower.
 */
export const GetAwayRef: Way[] = [
  { id: eGetWay.BuildingStar, name: '造星楼', jumpClass: eFnId.BuildingStar, showJump: 1 },
];

/** Id of the honorary title for the player who wins the leading role in the auditions. */
const LEADING = 1900011;

/**
 * The title is an item as well as a designation. Its row here and the one in `DesignationRef` must
 * share the id `LEADING` and the icon.
 */
export const ItemRef: Item[] = [
  item(ATTEMPT, '试戏脸谱', '戴上它登台比试一场；过一阵，又画好一张。', 3),
  item(HEAT, '海选热度', '台下的人记住了你几分。新的一期，从头暖起。', 3, {
    obtainMethod: givenBy(eGetWay.BuildingStar),
  }),
  item(FAME, '知名度', '走到哪条街，都有人悄悄指你：就是她。', 4, { obtainMethod: givenBy(eGetWay.BuildingStar) }),
  {
    ...title,
    refId: LEADING,
    name: '梨园魁首',
    desc: '海选夺得主演，戏单上头一个名字。',
    icon: 'titleStar',
    order: 5,
    obtainMethod: givenBy(eGetWay.BuildingStar),
  },
];

/**
 * The title lasts 7 days, as long as one round of auditions and play, so it runs out when the next
 * round can produce a new winner.
 */
export const DesignationRef: Title[] = [
  {
    ...plainTitle,
    designationRefId: LEADING,
    desc: '海选热度排名第一可获得',
    validDays: 7,
    sort: 4,
    icon: 'titleStar',
    operate: [100, 0],
  },
];

// ---- weekly schedule, attempts and partners

const Day = 86_400;

/**
 * Times of the auditions and of the theatre play, in seconds from the beginning of the week. The play begins as soon as
 * the auditions end.
 */
export const BuildingStarNewTimeRef: Window[] = [
  { refId: 1, startTime: 0, endTime: 4 * Day },
  { refId: 2, startTime: 4 * Day, endTime: 7 * Day },
];

/**
 * Shared by the settings and the VIP table, so that the number of duels and the limit for restored
 * attempts stay equal.
 */
const ATTEMPTS = 5;

/**
 * The help text below also tells players to invite three partners. Adjust it if `partner` changes.
 */
export const BuildingStarNewConfigRef: Settings[] = [{ refId: 1, partner: 3, pkCount: ATTEMPTS }];

/**
 * Derives one row from each VIP level, so a level added to `VipLevelRef` gets its limit
 * automatically. Every VIP level allows one more purchase: VIP 3 may buy 5 + 3 = 8 attempts. A
 * purchase brings a single attempt, and its price is found through `priceType` in the table below.
 */
export const VipModuleChallengeCountRef: Counts[] = VipLevelRef.map(({ refId: vipLevel }) => ({
  vipLevel,
  itemRefId: ATTEMPT,
  priceType: eActivityCopyPrice.audition,
  canBuyLimit: 5 + vipLevel,
  reward: stack(ATTEMPT, 1),
  restoreLimit: ATTEMPTS,
}));

/**
 * `time` tells which purchase a price is for, counting from 1. The first two cost 20 diamonds each
 * and the fifth 60, which makes 180 for all five. Ids combine type and purchase number, so a type
 * has room for 99 prices before its ids run into those of the next type.
 */
export const ActivityCopyPriceRef: Price[] = [20, 20, 40, 40, 60].map((diamonds, index) => ({
  refId: 100 * eActivityCopyPrice.audition + index + 1,
  type: eActivityCopyPrice.audition,
  time: index + 1,
  cost: stack(DIAMONDS, diamonds),
}));

/**
 * Here `refId` is the bare index and starts at 0, unlike the ids in the neighbouring tables. The
 * rows run from 0 to 3, and the effect rises from 2 to 16.
 */
export const BuildingStarNewPartnerEffectRef: Effect[] = [2, 5, 10, 16].map((effect, refId) => ({
  refId,
  effect,
  starEffect: 1,
  orderEffect: 1,
}));

// ---- roles and rewards

const roles: readonly (readonly [name: string, rank1: number, rank2: number, heat: number])[] = [
  ['主演', 1, 1, 1500],
  ['搭档', 2, 2, 1200],
  ['反角', 3, 3, 900],
  ['配角', 4, 12, 400],
  ['龙套', 13, 50, 50],
];

/**
 * The ranges of ranks must follow each other without gaps or overlaps: 1, 2, 3, 4 to 12, 13 to 50.
 * Rank 51 and below get no role. `heat` is a second condition: as the rules say, a rank counts for
 * its role only with enough heat.
 */
export const BuildingStarNewRankRef: Role[] = roles.map(([name, rank1, rank2, heat], index) => ({
  refId: index + 1,
  difficulty: index + 1,
  name,
  rank1,
  rank2,
  heat,
}));

/**
 * Ranges are written as "first#last" and repeat those in `roles`, so change both together. `index`
 * is 0, and therefore falsy, only in the first row, which makes the winner the only one to get the
 * title.
 */
export const BuildingStarNewRankRewardRef: Tier[] = [
  ['1#1', stacks([DIAMONDS, 400], [CLOTH, 8], [FAME, 120])],
  ['2#2', stacks([DIAMONDS, 320], [CLOTH, 6], [FAME, 90])],
  ['3#3', stacks([DIAMONDS, 260], [CLOTH, 5], [FAME, 70])],
  ['4#12', stacks([DIAMONDS, 160], [CLOTH, 3], [FAME, 50])],
  ['13#50', stacks([DIAMONDS, 80], [NEEDLEWORK, 10], [FAME, 30])],
].map(([rank, reward], index) => ({ refId: index + 1, rank, reward, designation: index ? '' : stack(LEADING, 1) }));

/**
 * The pairs mix numbers and strings, so the compiler infers a union type for both parts. `Number`
 * and `String` narrow them again without changing the values. Keep the scores in ascending order.
 */
export const BuildingStarNewScoreRewardRef: ScoreReward[] = [
  [100, stacks([NEEDLEWORK, 5], [FAME, 10])],
  [300, stacks([DIAMONDS, 40], [FAME, 15])],
  [500, stacks([CLOTH, 2], [FAME, 20])],
  [800, stacks([DIAMONDS, 80], [FAME, 30])],
  [1200, stacks([CLOTH, 5], [FAME, 50])],
].map(([score, reward], index) => ({ refId: index + 1, score: Number(score), reward: String(reward) }));

// ---- fame levels

const fames: readonly (readonly [name: string, needs: number])[] = [
  ['初登台', 0],
  ['小有名气', 40],
  ['崭露头角', 120],
  ['坊间红人', 260],
  ['当家台柱', 480],
  ['名动一城', 800],
  ['梨园名角', 1300],
  ['红遍三城', 2000],
  ['一票难求', 3000],
  ['一代名伶', 4400],
  ['梨园泰斗', 6400],
  ['传世绝响', 9000],
];
/** Outline colours for the names of the fame levels. They match the pictures behind the names. */
const edges = ['#1f5c46', '#2b4f7d', '#5d3a80', '#8a4a16', '#8a2318', '#8c3560'];

/**
 * The first level needs no fame, so even a beginner has a level. Every third level gives cloth,
 * the others needlework: level 3 brings 60 diamonds and 3 pieces of cloth, level 4 brings 80
 * diamonds and 12 needlework.
 */
export const BuildingStarLevelRef: Level[] = fames.map(([name, needCount], index) => {
  const level = index + 1;
  // There are 12 levels but 6 colours, so the remainder starts over: level 7 has the colour of
  // level 1. Both values are used twice below, whereas the two backgrounds differ by the suffix
  // `_2`.
  const [imgItem, labStrokeColor] = [`mark${level}`, edges[index % edges.length]];
  return {
    refId: level,
    name,
    needCount,
    reward: stacks([DIAMONDS, 20 * level], index % 3 === 2 ? [CLOTH, level] : [NEEDLEWORK, 3 * level]),
    imgBG: `plate${level}_2`,
    imgItem,
    labStrokeColor,
    imgBG1: `plate${level}`,
    imgItem1: imgItem,
    labStrokeColor1: labStrokeColor,
  };
});

// ---- character traits of talents, and story scenes

export const TalentLabelRef: Label[] = [
  ['豪爽', '#ffe0a0'],
  ['细腻', '#ffd3e2'],
  ['机敏', '#c9f0d4'],
  ['沉稳', '#cfe0ff'],
  ['风趣', '#ffd9b0'],
  ['执着', '#e6d6ff'],
].map(([labelName, labelColor], index) => ({
  refId: index + 1,
  labelName,
  labelColor,
  labelBg: `label${index + 1}`,
  strokeColor: '#2b1b14',
}));

/**
 * `dialogue` turns one play into several lines, and `flatMap` joins the lines of all plays into a
 * single flat table.
 */
export const DialogueOtherRef: Line[] = stories.flatMap(({ id, story }) => dialogue(id, story));

// ---- rules and error messages

const HELP = 167;

/**
 * The text repeats facts from the tables in words: auditions from Monday to Thursday are the first
 * four days in `BuildingStarNewTimeRef`, and the play fills the other three. Update it along with
 * them. In the help text, an underscore separates the heading of a paragraph from its body.
 */
export const SystemDescRef: Rules[] = [
  {
    refId: HELP,
    desc: [
      '一周一戏_周一至周四海选，周五至周日演出；周一零时换上新的剧本。',
      '海选_穿一身合剧本口味的衣裳，请三位性格相投的伙伴，再去与三城的新星比试。服装评分乘以伙伴加成，便是总评分，高者胜。',
      '热度_胜负都会改变海选热度，热度排名决定您的角色。',
      '演出_得到角色便可登台：看戏、做选择、换上戏服。每一幕最多三星，总得分可领奖励。',
      '排名奖励_演出期间领取；忘了领，新一期开始时随信寄到。',
    ].join('<br><br>'),
  },
  {
    refId: eSysType.BuildingNewRank,
    desc: '热度达到要求，才能得到相应名次的角色。<br>海选结束时的名次，就是您在戏里的位置。',
  },
];

/**
 * 9872 and 9874 concern the two halves of the week: auditions that are over, and a play that
 * hasn't begun. 9875 is for players without a role, such as those ranked below 50.
 */
export const ResultCodeRef: Result[] = [
  { refId: 9871, tip: '请先保存海选方案' },
  { refId: 9872, tip: '海选已经结束' },
  { refId: 9873, tip: '这样的团队上不了阵' },
  { refId: 9874, tip: '戏剧演出还没有开始' },
  { refId: 9875, tip: '没有获得角色' },
  { refId: 9876, tip: '完成上一幕的演出解锁' },
  { refId: 9877, tip: '这份海选方案已经收起来了' },
  { refId: 9878, tip: '知名度不足' },
  { refId: 9879, tip: '未上榜' },
];
