/** Lists of daily tasks and achievements for the task screen. Tasks with a reward to claim come first. */
import { FunctionOpenRefMgr } from '../../../../core/config/FunctionOpenRefMgr';
import { GetAwayRefMgr } from '../../../../core/config/GetAwayRefMgr';
import type { CmdTaskVO } from '../../../../gen/proto/task_pb';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import type { TaskRef } from '../../../../model/task/DailyTaskRefMgr';
import { TaskProxy } from '../../../../model/task/TaskProxy';
import { CmdTaskType, TaskState } from '../../../../runtime/net/protocol/enums';

/**
 * A task with the player's progress. Keeps the progress here, because TaskProxy may remove it while the list is still
 * being drawn.
 */
export interface TaskRow {
  ref: TaskRef;
  task: CmdTaskVO;
}

/**
 * Returns the daily tasks to show. Tasks with the same `sort` form a series: only the claimed ones and the next one are
 * listed.
 */
export function dailyRows(): TaskRow[] {
  const underWay = new Set<number>();
  const rows = rowsOf(CmdTaskType.dailyType, TaskProxy.re.getDailyTaskRefs()).filter(({ ref, task }) => {
    if (!leadsToOpen(ref.targetLocation)) return false;
    if (task.state === TaskState.Finished) return true;
    const isNext = !underWay.has(ref.sort);
    underWay.add(ref.sort);
    return isNext;
  });
  return sorted(rows);
}

export function achievementRows(): TaskRow[] {
  const rows = rowsOf(CmdTaskType.achievementType, TaskProxy.re.getAchieveTaskRefs());
  return sorted(rows.filter(({ task }) => task.state !== TaskState.Finished));
}

function rowsOf(type: CmdTaskType, refs: readonly TaskRef[]): TaskRow[] {
  const tasks = new Map(TaskProxy.re.getTaskInfoList(type).map((task) => [task.taskRefId, task]));
  return refs.flatMap((ref) => {
    const task = tasks.get(ref.id);
    return task ? { ref, task } : [];
  });
}

/** Returns true if the player has unlocked the feature where the task is done. */
function leadsToOpen(targetLocation: string) {
  const fnId = GetAwayRefMgr.it.getGetAwayRefById(Number.parseInt(targetLocation, 10))?.jumpClass;
  return !!fnId && !!FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId) && OpenMgr.checkOpenId(fnId);
}

function sorted(rows: TaskRow[]) {
  return rows.sort((a, b) => rank(a.task) - rank(b.task) || a.ref.sort - b.ref.sort);
}

function rank({ state }: CmdTaskVO) {
  return state === TaskState.Achieved ? -1 : state;
}
