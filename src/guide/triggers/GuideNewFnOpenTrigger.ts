/** Starts a group of steps in the new-player guide when the player unlocks a certain feature. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { OpenMgr } from '../../model/funcOpen/OpenMgr';
import { GuideTrigger } from './GuideTrigger';

export class GuideNewFnOpenTrigger extends GuideTrigger {
  override addEvent() {
    EventCenter.ED.on(NotifyName.FUC_OPEN_NEW, this, this.onOpened);
  }

  /**
   * Returns true if the player has unlocked the feature for which this group waits. Until then, the group can't run,
   * even if the server names it as the current one.
   */
  override canTrigger() {
    return OpenMgr.checkOpenId(this.getGuideVO()?.getTriggerId() ?? 0);
  }

  private onOpened(fnIds: readonly number[]) {
    if (fnIds.includes(this.getGuideVO()?.getTriggerId() ?? 0)) this.startGroup();
  }
}
