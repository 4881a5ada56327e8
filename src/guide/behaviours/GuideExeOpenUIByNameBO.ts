/** Script for steps of the new-player guide: keeps a screen open during the step. */
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainScreen } from '../../mg/view/common/screenArgs';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { GuideBehaviour } from './GuideBehaviour';

export class GuideExeOpenUIByNameBO extends GuideBehaviour {
  override exeUI() {
    if (this.info.mediatorName && Global.isPlayingFire) EventCenter.eventAll(NotifyName.FIRE_WORKS_END);
    // `timeExeUI` isn't called in the first frame, so the screen is opened from here.
    this.timeExeUI();
  }

  override timeExeUI() {
    // A missing `mediatorName` becomes the text 'undefined', so the name is checked before the
    // push. The check for an existing mediator prevents a push in every frame.
    const name = String(this.info.mediatorName);
    if (ViewMgr.it.isRegistered(name) && !ViewMgr.it.getMediator(name)) ViewMgr.it.pushByName(name as PlainScreen);
  }
}
