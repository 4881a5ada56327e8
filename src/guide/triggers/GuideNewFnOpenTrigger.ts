/** Starts a group when its function opens. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { OpenMgr } from '../../model/funcOpen/OpenMgr';
import { GuideTrigger } from './GuideTrigger';

export class GuideNewFnOpenTrigger extends GuideTrigger {
  override addEvent() {
    EventCenter.ED.on(NotifyName.FUC_OPEN_NEW, this, this.onOpened);
  }

  /** Nobody is led to a closed door, though the server may have come to the group. */
  override canTrigger() {
    return OpenMgr.checkOpenId(this.getGuideVO()?.getTriggerId() ?? 0);
  }

  private onOpened(fnIds: readonly number[]) {
    if (fnIds.includes(this.getGuideVO()?.getTriggerId() ?? 0)) this.startGroup();
  }
}
