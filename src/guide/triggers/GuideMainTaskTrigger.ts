/** Starts a group when the story's task reaches a state. */
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdTaskType } from '../../runtime/net/protocol/enums';
import { GuideTrigger } from './GuideTrigger';

export class GuideMainTaskTrigger extends GuideTrigger {
  override addEvent() {
    EventCenter.ED.on(CmdCode.TaskInfoVobc, this, this.onTask);
  }

  private onTask() {
    const step = this.getGuideVO();
    const task = callByName('TaskProxy', 'getFirstMainTask');
    if (!step || task?.type !== CmdTaskType.mainType) return;
    if (task.taskRefId === step.getTriggerId() && task.state === step.getTriggerState()) this.startGroup();
  }
}
