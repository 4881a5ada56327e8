/** A daily task or an achievement as the server reads it: with what it counts. */
import type { TaskRef } from '../../../src/model/task/DailyTaskRefMgr';
import type { FinishCondition } from '../../../src/model/task/MainTaskRefMgr';

/** The target is the row's `count`. */
export type TaskRow = TaskRef & { finishCondition: Omit<FinishCondition, 'target'> };
