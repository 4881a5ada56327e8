/**
 * Sample data with which `npm run shot` draws the screen of the social tasks, such as making friends. The second
 * picture shows the screen after some tasks are done.
 */
import { EventCenter } from '../../src/framework/EventCenter';
import { TaskProxy } from '../../src/model/task/TaskProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdTaskType, TaskState } from '../../src/runtime/net/protocol/enums';
import { SocketClient } from '../../src/runtime/net/SocketClient';

const { Accepted, Achieved, Finished } = TaskState;
const type = CmdTaskType.interactTarget;

export const InteractTargetView = () => undefined;

export function InteractTargetView$second() {
  const states = [Achieved, Finished, Finished, Accepted, Accepted, Achieved];
  const taskInfo = states.map((state, index) => ({
    type,
    taskRefId: 13_101 + index,
    state,
    progress: BigInt([3, 5, 5, 9, 12, 7][index]),
  }));
  TaskProxy.re.requestTaskInfoByType = async () => {
    TaskProxy.re.getTaskInfoList(type).length = 0;
    SocketClient.it.event(CmdCode.TaskInfoVobc, { taskInfo });
    EventCenter.eventAll(CmdCode.TaskInfoList);
  };
}
