/** Counts a tap when a task has come to a state. */
import { callByName } from '../../framework/callByName';
import { GuideBehaviour } from './GuideBehaviour';

export class GuideTaskStateBO extends GuideBehaviour {
  override exeUI() {
    const { taskId, state, runArgs, taskType } = this.info;
    if (!taskId || !state || !taskType || Number(runArgs) !== 1) return;
    const task = callByName('TaskProxy', 'getTaskInfo', Number(taskType), Number(taskId));
    if (task?.state === Number(state)) void this.owner.guideNext();
  }
}
