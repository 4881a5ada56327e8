/** Data tables of the tasks that players do to reach the next merchant rank. */
import type { GetAwayRef as Way } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import type { IdentityTaskRef as Task } from '../../src/model/identity/PlayerIdentityRefTaskMgr';
import { stands } from './support/functions';
import { hints } from './support/guideRows';
import { stacks } from './support/stacks';
import { mainTask } from './support/taskRow';

/**
 * The arrow function passes on the id alone. With a bare `map(stands)`, the index would arrive as
 * the second argument, where `stands` takes an object of fields in other tables.
 */
export const FunctionOpenRef = [eFnId.player, eFnId.industryLevel, eFnId.exchangeCode].map((id) => stands(id));

/**
 * `count` serves both as the number shown and as the target to reach. `condition` is given only
 * for `shopLevel` tasks, where it says which shop is meant, and counts as 0 if left out.
 */
type Own = readonly [desc: string, type: string, count: number, way: eGetWay, condition?: number];

/**
 * Positions matter here: the outer one sets the rank and the inner one the end of the task's id.
 * Inserting or moving a row therefore renumbers the tasks after it, so add new ones at the end of
 * a rank.
 */
const ranks: readonly (readonly Own[])[] = [
  [
    ['店铺共招募伙计', 'hire', 30, eGetWay.BUILDING_RECRUIT],
    ['买下第三家店铺', 'shopLevel', 1, eGetWay.BUILDING_3, 3],
    ['门客升级次数', 'train', 20, eGetWay.TALENT],
    ['接待访客', 'visitor', 3, eGetWay.LeafEvent],
  ],
  [
    ['店铺共招募伙计', 'hire', 120, eGetWay.BUILDING_RECRUIT],
    ['买下第五家店铺', 'shopLevel', 1, eGetWay.BUILDING_5, 5],
    ['门客总势力', 'power', 1_000, eGetWay.TALENT],
    ['举办庆典', 'firework', 2, eGetWay.MARKETING_VIEW],
  ],
  [
    ['角色等级', 'targetLevel', 15, eGetWay.RENOWN_PATH],
    ['买下第七家店铺', 'shopLevel', 1, eGetWay.BUILDING_7, 7],
    ['门客总势力', 'power', 4_000, eGetWay.TALENT],
    ['招募门客', 'recruit', 50, eGetWay.TalentRecruit],
  ],
  [
    ['角色等级', 'targetLevel', 30, eGetWay.RENOWN_PATH],
    ['买下第八家店铺', 'shopLevel', 1, eGetWay.BUILDING_8, 8],
    ['门客总势力', 'power', 20_000, eGetWay.TALENT],
    ['招募门客', 'recruit', 200, eGetWay.TalentRecruit],
  ],
];

/**
 * For example, the second task of the third list gets id 100 * 3 + 1 + 1 = 302, `identityRefId` 3,
 * condition 7 and target 1, and pays 60 diamonds and 30 renown. Ids stay unique while a rank has
 * at most 99 tasks.
 */
export const IdentityTaskRef: Task[] = ranks.flatMap((tasks, rank) =>
  tasks.map(([desc, type, count, way, condition = 0], index) => ({
    id: 100 * (rank + 1) + index + 1,
    identityRefId: rank + 1,
    desc,
    count,
    finishCondition: { type, condition, target: count },
    reward: stacks([eItem.DIAMONDS, 20 * (rank + 1)], [eItem.RENOWN, 30]),
    targetLocation: String(way),
  })),
);

/**
 * Main tasks to reach a better merchant rank. Most conditions for the rank are already fulfilled by earlier main tasks.
 */
export const MainTaskRef = (
  [
    [10311, 2, '伙计来了，铺子多了：把身份升为摊主'],
    [10571, 3, '商街上人人认得您：把身份升为掌柜'],
  ] as const
).map(([id, target, desc]) => mainTask(id, desc, { type: 'identity', target }, eGetWay.IDENTITY_UPGRADE));

/**
 * Reads the finished rows of `MainTaskRef`, so it has to stay below them.
 */
export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid207);

/**
 * The main tasks above lead to this id, and the jump opens `industryLevel`, one of the functions
 * listed in `FunctionOpenRef`.
 */
export const GetAwayRef: Way[] = [
  { id: eGetWay.IDENTITY_UPGRADE, name: '身份晋升', jumpClass: eFnId.industryLevel, showJump: 1 },
];

/**
 * Codes are looked up by `refId`, so each must be unique.
 */
export const ResultCodeRef: Result[] = [
  { refId: 1601, tip: '晋升条件尚未全部完成' },
  { refId: 1602, tip: '已是最高身份' },
  { refId: 1603, tip: '今日的俸禄已领取' },
  { refId: 1604, tip: '尚未拥有' },
  { refId: 1605, tip: '内容长度不符' },
  { refId: 1607, tip: '无效激活码' },
  { refId: 1608, tip: '这个激活码已经用过了' },
  { refId: 1606, tip: '这个名字不能使用' },
];
