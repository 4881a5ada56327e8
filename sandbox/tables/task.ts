/**
 * Data tables of tasks and their reward chests. Features add tasks of their own in their files, with conditions from
 * `sandbox/game/kinds.ts`.
 * The id of a main task contains the minute of play in which players reach it (see `support/taskRow.ts`).
 */
import type { SystemDescRef as RulesRow } from '../../src/core/config/SystemDescRefMgr';
import { CGuideUid } from '../../src/core/defs/CGuideUid';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { ActiveRewardRef as ChestRow } from '../../src/model/task/ActiveRewardRefMgr';
import type { MainTaskRef as MainRow } from '../../src/model/task/MainTaskRefMgr';
import { CmdTaskType } from '../../src/runtime/net/protocol/enums';
import { smallIcon, stands } from './support/functions';
import { ORANGE_LAMP, STAR_SAND, ZODIAC_JADE } from './support/growth';
import { hints } from './support/guideRows';
import { stack, stacks } from './support/stacks';
import { mainTask, type TaskRow } from './support/taskRow';

export const keys = { ActiveRewardRef: ['activeRewardRefId'] };

const MAILBOX = '262';
const TASKS = '32';
/** Link of tasks that lead to no screen, because players only have to log in. */
const NOWHERE = '0';

export const MainTaskRef: MainRow[] = [
  mainTask(10007, '邮件里有商会的见面礼，去领来', { type: 'letter', target: 1 }, MAILBOX),
  mainTask(
    10651,
    '日常小事也有谢礼，去领1份',
    { type: 'task', condition: CmdTaskType.dailyType, target: 1 },
    Number(TASKS),
  ),
  mainTask(
    10711,
    '您的功业都记在册上，去领1份成就',
    { type: 'task', condition: CmdTaskType.achievementType, target: 1 },
    eGetWay.ACHIEVEMENT_TASK_VIEW,
  ),
];

export const GuideNewRef = hints(MainTaskRef, CGuideUid.uid190, {
  10651: CGuideUid.uid206,
  10711: CGuideUid.uid216,
});

/** Daily tasks. At each player level, the unlocked tasks give enough points for the last reward chest. */
export const DailyTaskRef: TaskRow[] = (
  [
    [1001, 1, '今日来铺子里看看', 1, 'loginDay', Number(TASKS)],
    [1002, 2, '为门客升级2次', 2, 'train', eGetWay.TALENT],
    [1003, 2, '为门客升级6次', 6, 'train', eGetWay.TALENT],
    [1004, 4, '招募2名伙计', 2, 'hire', eGetWay.BUILDING_RECRUIT],
    [1005, 5, '接待3位访客', 3, 'visitor', eGetWay.LeafEvent],
  ] as const
).map(([id, sort, desc, count, type, place]) => ({
  id,
  sort,
  desc,
  count,
  finishCondition: { type },
  reward: '1_100005_200,1_100010_20',
  targetLocation: String(place),
}));

/** Titles for players who have logged in on many days, by the number of days. */
const titles: Record<number, string> = { 7: ',1_1900001_1', 30: ',1_1900002_1' };

export const AchievementTaskRef: TaskRow[] = [
  ...[2, 7, 30, 100].map((count, index) => ({
    id: 2001 + index,
    sort: 1,
    desc: `累计登录${count}天`,
    count,
    finishCondition: { type: 'loginDay' },
    reward: `1_100002_${20 * (index + 1)},1_100011_10${titles[count] ?? ''}`,
    targetLocation: NOWHERE,
  })),
  ...[3, 6, 10, 20].map((count, index) => ({
    id: 2011 + index,
    sort: 2,
    desc: `角色等级达到${count}级`,
    count,
    finishCondition: { type: 'level' },
    reward: stacks([100002, 20 * (index + 1)], [100011, 10]),
    targetLocation: String(eGetWay.RENOWN_PATH),
  })),
];

const chest = (type: CmdTaskType, point: number) => (need: number, index: number) => ({
  activeRewardRefId: 100 * type + index + 1,
  type,
  needActive: stack(point, need),
  reward: `1_100002_${20 + 10 * index},1_100005_${100 * (index + 1)},1_200011_1,${growth[index]}`,
});

/** Items for improving talents (staff members), one entry for each reward chest below. */
const growth = [
  stack(STAR_SAND, 1),
  stack(ORANGE_LAMP, 1),
  stack(ZODIAC_JADE, 1),
  stack(STAR_SAND, 2),
  stacks([ORANGE_LAMP, 1], [ZODIAC_JADE, 2]),
];

export const ActiveRewardRef: ChestRow[] = [
  ...[20, 40, 60, 80, 100].map(chest(CmdTaskType.dailyType, 100010)),
  ...[10, 30, 60, 100, 150].map(chest(CmdTaskType.achievementType, 100011)),
];

export const FunctionOpenRef = [
  stands(eFnId.achieve, { ...smallIcon, name: '成就', icon: 'achieve', order: 5, getWayRefId: 16 }),
];

export const SystemDescRef: RulesRow[] = [
  {
    refId: 74,
    desc: '每日任务_每日零点换新，未领取的奖励不保留。_完成任务可得活跃，活跃积满可开宝箱。<br><br>活跃宝箱_每只宝箱每日可开一次，活跃于零点清零。',
  },
  { refId: 75, desc: '成就_成就长期有效，过去所做的也算在内。_领取成就可得成就点，积满可依次打开宝箱。' },
];
