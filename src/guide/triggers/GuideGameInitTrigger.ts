/** Steps that belong to the way into the game: their group runs while it is the server's current one. */
import { GuideNewProxy } from '../GuideNewProxy';
import { GuideTrigger } from './GuideTrigger';

export class GuideGameInitTrigger extends GuideTrigger {
  override canTrigger() {
    return GuideNewProxy.re.curGroupId === this.getGuideVO()?.getGroupId();
  }
}
