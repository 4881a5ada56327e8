/** The base of what a guide step does by itself while it is up: opens and closes screens, scrolls the city, waits. Steps name the class. */
import type { GuideNewRef } from '../../core/config/GuideNewRef';
import { EventCenter } from '../../framework/EventCenter';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import type { GuideTrigger } from '../triggers/GuideTrigger';

export abstract class GuideBehaviour {
  /** The trigger of its step. */
  constructor(protected readonly owner: GuideTrigger) {}

  protected get info(): GuideNewRef['exeInfo'] {
    return this.owner.getGuideVO()?.getExEInfo() ?? {};
  }

  /** In the first frame in which the step is up. */
  exeUI() {}

  /** In every later one. */
  timeExeUI() {}

  /** Ends the step. */
  finshUI() {
    this.owner.guideNextNotify();
  }

  clear() {
    EventCenter.ED.offAllCaller(this);
  }

  protected closeScreen() {
    const { closeMediatorName } = this.info;
    // One that is closing already is left to it.
    if (closeMediatorName && ViewMgr.it.getIndexByMediatorName(String(closeMediatorName)) >= 0)
      ViewMgr.it.popByName(String(closeMediatorName));
  }
}
