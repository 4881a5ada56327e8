/** For groups of steps at the beginning of the new-player guide. A group runs while it is the server's current one. */
import { GuideNewProxy } from '../GuideNewProxy';
import { GuideTrigger } from './GuideTrigger';

export class GuideGameInitTrigger extends GuideTrigger {
  override canTrigger() {
    return GuideNewProxy.re.curGroupId === this.getGuideVO()?.getGroupId();
  }
}
