/** Script for steps of the new-player guide: saves the player one tap if a task is already in a certain state. */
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
