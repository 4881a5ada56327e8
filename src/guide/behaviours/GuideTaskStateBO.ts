/** Script for steps of the new-player guide: if a task is already in the given state, the step needs one tap less. */
import { TaskProxy } from '../../model/task/TaskProxy';
import { GuideBehaviour } from './GuideBehaviour';

export class GuideTaskStateBO extends GuideBehaviour {
  override exeUI() {
    const { taskId, state, runArgs, taskType } = this.info;
    if (!taskId || !state || !taskType || Number(runArgs) !== 1) return;
    const task = TaskProxy.re.getTaskInfo(Number(taskType), Number(taskId));
    if (task?.state === Number(state)) void this.owner.guideNext();
  }
}
