/** Starts a group of steps in the new-player guide when a certain main task has reached a certain state. */
import { EventCenter } from '../../framework/EventCenter';
import { TaskProxy } from '../../model/task/TaskProxy';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdTaskType } from '../../runtime/net/protocol/enums';
import { GuideTrigger } from './GuideTrigger';

export class GuideMainTaskTrigger extends GuideTrigger {
  override addEvent() {
    EventCenter.ED.on(CmdCode.TaskInfoVobc, this, this.onTask);
  }

  private onTask() {
    const step = this.getGuideVO();
    const task = TaskProxy.re.getFirstMainTask();
    if (!step || task?.type !== CmdTaskType.mainType) return;
    if (task.taskRefId === step.getTriggerId() && task.state === step.getTriggerState()) this.startGroup();
  }
}
