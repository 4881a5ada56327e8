/** Starts a group of steps in the new-player guide after a certain step of another group. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { GuideMgr } from '../GuideMgr';
import { GuideNewProxy } from '../GuideNewProxy';
import { GuideTrigger } from './GuideTrigger';

/**
 * Looks for the server's record of the awaited step when this step is created and again on two
 * guide events, and starts the group once it exists.
 */
export class GuideCompleteGuideIdTrigger extends GuideTrigger {
  override addEvent() {
    EventCenter.ED.on(NotifyName.GuideNext, this, this.onNext);
    EventCenter.ED.on(NotifyName.GuideFinish, this, this.initCheck);
  }

  override canTrigger() {
    // Without a step, as after `clear`, the id becomes 0 and the check fails.
    const triggerId = this.getGuideVO()?.getTriggerId() ?? 0;
    return triggerId > 0 && !!GuideNewProxy.re.guidGuideIdServerVO(triggerId);
  }

  override initCheck() {
    if (this.canTrigger()) this.startGroup();
  }

  /**
   * During an active guide the check waits for `GuideFinish`.
   */
  private onNext() {
    if (!GuideMgr.it.isActive()) this.initCheck();
  }
}
