/** What the pages of the task screen list: tasks with how far the player is, those to claim first, those done last. */
import { FunctionOpenRefMgr } from '../../../../core/config/FunctionOpenRefMgr';
import { GetAwayRefMgr } from '../../../../core/config/GetAwayRefMgr';
import type { CmdTaskVO } from '../../../../gen/proto/task_pb';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import type { TaskRef } from '../../../../model/task/DailyTaskRefMgr';
import { TaskProxy } from '../../../../model/task/TaskProxy';
import { CmdTaskType, TaskState } from '../../../../runtime/net/protocol/enums';

/** The record comes along: rows are drawn over several frames, in which the proxy's may have gone. */
export interface TaskRow {
  ref: TaskRef;
  task: CmdTaskVO;
}

/** Of tasks that follow each other, those done and the next one. */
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

/** Whether the place where the task is done belongs to a function that is open. */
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
