/**
 * Base class of the scripts that steps of the new-player guide can run, for example to open a screen. A step's data row
 * names its script in `exeInfo.external`.
 */
import type { GuideNewRef } from '../../core/config/GuideNewRef';
import { EventCenter } from '../../framework/EventCenter';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import type { GuideTrigger } from '../triggers/GuideTrigger';

export abstract class GuideBehaviour {
  /** `owner` controls the step that runs this script. */
  constructor(protected readonly owner: GuideTrigger) {}

  protected get info(): GuideNewRef['exeInfo'] {
    return this.owner.getGuideVO()?.getExEInfo() ?? {};
  }

  /** Runs once, when the step begins. */
  exeUI() {}

  /** Runs in every frame of the step, except in the first frame. */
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
    // A screen that is already closing isn't closed again.
    if (closeMediatorName && ViewMgr.it.getIndexByMediatorName(String(closeMediatorName)) >= 0)
      ViewMgr.it.popByName(String(closeMediatorName));
  }
}
