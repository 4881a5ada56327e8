/** Data tables of the climbing tower: stages with a guard to beat, and stages with a treasure. */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import type { ClimbingRef } from '../../src/model/climbing/ClimbingVO';
import type { EnemyRef as Enemy } from '../../src/model/fight/config/EnemyRefMgr';
import { fightValues } from './mainline';
import { event, stands } from './support/functions';
import { RED_LAMP, STAR_CORE } from './support/growth';
import { hints } from './support/guideRows';
import { stacks } from './support/stacks';
import { talentCalled } from './support/story/cast';
import { mainTask } from './support/taskRow';

/**
 * Stages and enemies are built separately from the two lists below and meet in the enemy group:
 * the monsterRefId of a stage is the groupId of its guard. The item GOLD goes by the name SILVER
 * in this table.
 */
const { GOLD: SILVER, DIAMONDS, ZhaoMuQuan: RECRUIT } = eItem;
const GROUPS = 300_000;
/** Number of stages from one treasure to the next. */
const REST = 4;

/**
 * Name, title and power of each guard, in the order in which players meet them. `talentCalled`
 * looks the guard up by this name, so it has to match a member of the cast.
 */
const guards = [
  ['马三更', '守更人', 700],
  ['何不醉', '醉守塔人', 850],
  ['叶轻舟', '乘风客', 1_000],
  ['石敢言', '铁面石', 1_150],
  ['吴铁口', '说书先生', 1_300],
  ['木玲珑', '机关师', 1_500],
  ['独孤雁', '孤雁镖头', 1_700],
  ['慕容雪', '雪衣医者', 2_000],
  ['白鹭洲', '题壁人', 2_300],
  ['裴照川', '镇江总把头', 2_700],
  ['拓跋烈', '守关将军', 3_200],
  ['沈观棋', '观棋老人', 3_800],
  ['赫连月', '夜行商主', 4_600],
  ['李重楼', '造塔人', 5_500],
] as const;

/**
 * One reward for each treasure stage, in order. The 14 guards and 5 treasures make 19 stages, of
 * which `isRest` picks exactly 5. If either list changes length, these counts must still agree, or
 * a treasure stage finds no reward.
 */
const treasures = [
  stacks([SILVER, 1_000], [DIAMONDS, 30]),
  stacks([SILVER, 1_500], [RECRUIT, 1]),
  stacks([SILVER, 2_000], [RED_LAMP, 1]),
  stacks([SILVER, 3_000], [RECRUIT, 2], [STAR_CORE, 1]),
  stacks([SILVER, 5_000], [DIAMONDS, 150], [RED_LAMP, 3], [STAR_CORE, 3]),
];

/**
 * True for stages 3, 7, 11, 15 and 19: two guards come before the first treasure, and three before
 * each later one.
 */
const isRest = (refId: number) => refId % REST === 3;

/**
 * Stages of the climbing tower, a timed activity. The server sends this table with the activity's data, not with the
 * other data tables.
 */
export const climbingRef: ClimbingRef[] = Array.from({ length: guards.length + treasures.length }, (_, index) => {
  const refId = index + 1;
  // Treasure stages up to and including this one: 0 for stages 1 and 2, 1 from stage 3, 2 from
  // stage 7.
  const rests = Math.floor((refId + 1) / REST);
  if (isRest(refId)) return { refId, monsterRefId: 0, reward: [treasures[rests - 1]] };
  // Subtracting the treasures already passed keeps the group numbers free of gaps: stage 8 has 2
  // behind it and gets group 300006, the sixth guard.
  return { refId, monsterRefId: GROUPS + refId - rests, reward: [] };
});

/**
 * The first guard gets group 300001 and refId 3000011, and his power of 700 gives level 14 and
 * 1750 hp.
 */
export const EnemyRef: Enemy[] = guards.map(([name, title, power], index) => ({
  refId: 10 * (GROUPS + index + 1) + 1,
  groupId: GROUPS + index + 1,
  talentId: talentCalled(name).talentId,
  title,
  level: Math.round(power / 50),
  hp: Math.round(power * 2.5),
  effect: fightValues(power),
}));

export const FunctionOpenRef = [
  stands(eFnId.Climbing, {
    ...event,
    name: '凌云塔',
    icon: 'climbing',
    order: 42,
    getWayRefId: eGetWay.Climbing,
  }),
];

export const GetAwayRef: Way[] = [{ id: eGetWay.Climbing, name: '凌云塔', jumpClass: eFnId.Climbing, showJump: 1 }];

export const MainTaskRef = [mainTask(10751, '登凌云塔，闯过1关', { type: 'climb', target: 1 }, eGetWay.Climbing)];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid212);

export const ResultCodeRef: Result[] = [
  { refId: 4501, tip: '要一关一关地闯' },
  { refId: 4502, tip: '没有门客可以出战' },
];
