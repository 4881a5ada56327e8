/**
 * Sample data with which `npm run shot` draws the dialogs for income goals, where players get a reward when their shops
 * earn a certain income.
 */
import { TargetTaskRefMgr } from '../../src/model/task/TargetTaskRefMgr';
import { TaskProxy } from '../../src/model/task/TaskProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdTaskType, TaskState } from '../../src/runtime/net/protocol/enums';
import { SocketClient } from '../../src/runtime/net/SocketClient';

/** Sets the current income goal, and how much of it the player has reached. */
const at = (refId: number, progress: number) => {
  Object.assign(TaskProxy.re, { getMoneyTask: () => refId, getMoneyProgress: () => progress });
};

export const MakeMoneyFirstDialog = () => undefined;
export const MakeMoneyTargetDialog = () => at(4, 1_280);
export const MakeMoneyTargetDialog$short = () => at(12, 98_765);

export const MakeTotalTargetDialog = () => {
  const states = [TaskState.Finished, TaskState.Achieved, TaskState.Accepted];
  const taskInfo = TargetTaskRefMgr.it.getTargetTaskRefs().map(({ refId, finishCondition: { target } }, index) => {
    const state = states[index] ?? TaskState.Accepted;
    const progress = BigInt(state === TaskState.Accepted ? Math.floor(target / 3) : target);
    return { type: CmdTaskType.targetTask, taskRefId: refId, state, progress };
  });
  SocketClient.it.event(CmdCode.TaskInfoVobc, { taskInfo });
};
