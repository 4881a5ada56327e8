/** Lets a test player do all daily tasks and achievements, to check which items they give. */
import { eGetWay } from '../../src/core/defs/eGetWay';
import type { ActiveRewardRef } from '../../src/model/task/ActiveRewardRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdTaskType } from '../../src/runtime/net/protocol/enums';
import { table } from '../tables';
import type { TaskRow } from '../tables/support/taskRow';
import type { Earning, Earnings } from './Earnings';

/**
 * Builds the earning for one task type: it fulfils the named table's conditions, claims the tasks
 * in one request, then asks for every activity reward under that type. `name` must be the table
 * for `type`.
 */
const doAll =
  (type: CmdTaskType, name: string): Earning =>
  async (her) => {
    // `target` comes after the spread, so the row's `count` wins: a row with count 5 gets target
    // 5.
    her.fulfil(table<TaskRow>(name).map(({ finishCondition, count }) => ({ ...finishCondition, target: count })));
    await her.ask(CmdCode.TaskOnceReward, { type });
    for (const { activeRewardRefId } of table<ActiveRewardRef>('ActiveRewardRef'))
      await her.ask(CmdCode.TaskActiveReward, { type, activeRewardRefId });
  };

export const earnings: Earnings = {
  [eGetWay.Daily_Task]: doAll(CmdTaskType.dailyType, 'DailyTaskRef'),
  [eGetWay.ACHIEVEMENT_TASK_VIEW]: doAll(CmdTaskType.achievementType, 'AchievementTaskRef'),
};
