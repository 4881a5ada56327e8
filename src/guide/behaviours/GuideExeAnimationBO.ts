/** Script for the first step of the new-player guide: plays the opening story, and ends the step after it. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import type { GuideTrigger } from '../triggers/GuideTrigger';
import { GuideBehaviour } from './GuideBehaviour';

export class GuideExeAnimationBO extends GuideBehaviour {
  constructor(owner: GuideTrigger) {
    super(owner);
    EventCenter.ED.on(NotifyName.GUIDE_OPENING_VIEW2, this, this.finshUI);
  }

  override exeUI() {
    if (!ViewMgr.it.getMediator('OpeningView2')) ViewMgr.it.pushByName('OpeningView2');
  }
}
