/**
 * Shows a hint for a main task: when the player taps the task's button, the new-player guide points at the control that
 * the task needs.
 */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { SysLog } from '../../runtime/log/loggers';
import { GuideMgr } from '../GuideMgr';
import { GuideNewProxy } from '../GuideNewProxy';
import { GuideTrigger } from './GuideTrigger';

export class GuideMainTaskEventTrigger extends GuideTrigger {
  override addEvent() {
    EventCenter.ED.on(NotifyName.MainTaskEvent, this, this.onTask);
  }

  override canTrigger() {
    return GuideNewProxy.re.getTopGroup()?.groupId !== this.getGuideVO()?.getGroupId();
  }

  private onTask(taskId: number, location: number) {
    const step = this.getGuideVO();
    const { taskId: taskIds, eventId } = step?.getExEInfo() ?? {};
    if (!step || !taskIds || !String(taskIds).split('#').includes(String(taskId))) return;
    if (Number(eventId) !== location) return;
    // The steps that teach the game come before hints.
    if (GuideNewProxy.re.getTopGroup()?.canTrigger() || GuideNewProxy.re.getActiviteTimeGroups().length) return;
    SysLog.debug(`The guide shows the hint of group ${step.getGroupId()}`);
    GuideMgr.it.showSkipContact(step);
  }
}
