/** Rows of tasks. */
import type { TaskRef } from '../../../src/model/task/DailyTaskRefMgr';
import type { FinishCondition, MainTaskRef } from '../../../src/model/task/MainTaskRefMgr';

/** A daily task or an achievement as the server reads it: with what it counts. The target is the row's `count`. */
export type TaskRow = TaskRef & { finishCondition: Omit<FinishCondition, 'target'> };

/** A main task with what each of them brings; the coins are what she earns in twenty seconds of that minute. */
export const mainTask = (
  id: number,
  desc: string,
  finishCondition: FinishCondition,
  place: number,
  coins: number,
): MainTaskRef => ({
  id,
  desc,
  finishCondition,
  reward: `1_100001_${coins},1_100005_250,1_100002_30,1_100009_5,1_100004_60`,
  targetLocation: String(place),
});
