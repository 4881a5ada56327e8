/**
 * Trigger for the first groups of steps in the new-player guide: a group can run when the server names it as the
 * current one.
 */
import { GuideNewProxy } from '../GuideNewProxy';
import { GuideTrigger } from './GuideTrigger';

export class GuideGameInitTrigger extends GuideTrigger {
  override canTrigger() {
    return GuideNewProxy.re.curGroupId === this.getGuideVO()?.getGroupId();
  }
}
