/**
 * Sample data with which `npm run shot` draws the screens of the daily tasks, achievements and main tasks (每日任务, 成就,
 * 主线任务).
 */
import { eItem } from '../../src/core/defs/eItem';
import { TaskTabType } from '../../src/core/defs/TaskTabType';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { EnterGameProxy } from '../../src/model/enterGame/EnterGameProxy';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { ItemUtils } from '../../src/model/item/ItemUtils';
import type { TaskRef } from '../../src/model/task/DailyTaskRefMgr';
import { TaskProxy } from '../../src/model/task/TaskProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdTaskType, TaskState } from '../../src/runtime/net/protocol/enums';
import { SocketClient } from '../../src/runtime/net/SocketClient';

const { dailyType, achievementType, mainType } = CmdTaskType;

type Sample = readonly [desc: string, progress: number, count: number, isTaken?: boolean];

/**
 * Together the rows reach each state that `tell` can assign: 4 of 10 gives Accepted, 3 of 3 gives
 * Achieved, and the row with `true` gives Finished. The last two rows carry a long text and very
 * large numbers.
 */
const some: Sample[] = [
  ['经营店铺收取进账10次', 4, 10],
  ['向路人赠送礼物', 1, 1, true],
  ['招募3位伙计', 3, 3],
  ['在市集还价一次', 0, 1],
  ['为门客提升等级20次，并让其中一位在比试中得胜', 7, 20],
  ['累计花费铜钱', 123_456_789, 1_000_000_000],
];

/** Replaces all tasks of one type: their data rows, and the player's progress. */
function tell(type: CmdTaskType, samples: readonly Sample[]) {
  // Ids count from 1 and must equal the `taskRefId` values below, because these numbers join a
  // data row to its progress. The second reward grows with the position: index 2 gets
  // `1_100005_150`.
  const rows = samples.map(
    ([desc, , count], index): TaskRef => ({
      id: index + 1,
      sort: index,
      desc,
      count,
      reward: `1_100002_20,1_100005_${(index + 1) * 50},1_${type === dailyType ? 100010 : 100011}_10`,
      targetLocation: '28',
    }),
  );
  // `isTaken` is tested first, since a taken task can also have reached its count: 1 of 1 with
  // `true` becomes Finished, not Achieved.
  const taskInfo = samples.map(([, progress, count, isTaken], index) => ({
    type,
    taskRefId: index + 1,
    progress: BigInt(progress),
    state: isTaken ? TaskState.Finished : progress < count ? TaskState.Accepted : TaskState.Achieved,
  }));
  const refs = type === dailyType ? 'getDailyTaskRefs' : 'getAchieveTaskRefs';
  // Both replacements stay on the shared proxy until another call overwrites them. They come
  // before the event, so its listeners already find the new rows.
  Object.assign(TaskProxy.re, { [refs]: () => rows, requestTaskInfo: async () => {} });
  // Empties the array in place, so other code that holds the same array sees it empty too.
  TaskProxy.re.getTaskInfoList(type).length = 0;
  SocketClient.it.event(CmdCode.TaskInfoVobc, { taskInfo });
}

/**
 * `setItemNum` gets the difference, not the target: with 20 held and 50 wanted it receives 30, and
 * with more held than wanted a negative number.
 */
const points = (refId: eItem, count: number) => ItemProxy.re.setItemNum(refId, count - ItemProxy.re.getCount(refId));

export const TaskView = () => {
  points(eItem.DAILY_POINT, 50);
  tell(dailyType, some.slice(0, 4));
  tell(achievementType, some);
};
export const TaskView$empty = () => {
  points(eItem.ACHIEVEMENT_POINT, 0);
  points(eItem.DAILY_POINT, 0);
  tell(dailyType, []);
  tell(achievementType, []);
};
export const TaskView$many = () => {
  points(eItem.DAILY_POINT, 100);
  // The remainder repeats the six samples, so index 7 shows the second one again. Ids stay unique,
  // because `tell` numbers by position.
  tell(
    dailyType,
    Array.from({ length: 60 }, (_, index) => some[index % some.length]),
  );
};
export const TaskView$achievements = () => {
  points(eItem.DAILY_POINT, 0);
  points(eItem.ACHIEVEMENT_POINT, 12);
  tell(dailyType, []);
  tell(achievementType, some);
  return [TaskTabType.ACHIEVEMENT];
};

const LONGEST = 10581;

/**
 * Unlike `tell`, this leaves the data rows alone, so `taskRefId` must exist in the game's own task
 * data. Any progress except 0 counts as Achieved.
 */
function mainTask(progress: number, taskRefId = 10007) {
  TaskProxy.re.getTaskInfoList(mainType).length = 0;
  const state = progress ? TaskState.Achieved : TaskState.Accepted;
  SocketClient.it.event(CmdCode.TaskInfoVobc, {
    taskInfo: [{ type: mainType, taskRefId, progress: BigInt(progress), state }],
  });
}

export const MainTaskDialogView = () => mainTask(0);
export const MainTaskDialogView$done = () => mainTask(1);
/** Shows the main task with the longest description. */
export const MainTaskDialogView$long = () => mainTask(0, LONGEST);

/** Shows the contents of a chest that the player can't open yet. */
export const ItemPreviewDialog$chest = () => [
  ItemUtils.design2itemList('1_100002_30,1_100005_200,1_200011_1'),
  '解锁条件：<font color="#00a11a">100</font>活跃',
];

/** Sets the current main task and its progress, and opens the city, where the task is shown. */
function strip(progress: number, taskRefId?: number) {
  // If the caller gives no id, `undefined` is passed on and the default 10007 of `mainTask`
  // applies.
  mainTask(progress, taskRefId);
  EnterGameProxy.re.isOpen = () => false;
  ViewMgr.it.pushByName('MainCityView');
}
export const MainTaskView$done = () => strip(1);
export const MainTaskView$long = () => strip(0, LONGEST);
