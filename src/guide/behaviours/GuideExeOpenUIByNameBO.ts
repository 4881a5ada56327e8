/** Keeps a screen open while the step is up. */
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { GuideBehaviour } from './GuideBehaviour';

export class GuideExeOpenUIByNameBO extends GuideBehaviour {
  override exeUI() {
    if (this.info.mediatorName && Global.isPlayingFire) EventCenter.eventAll(NotifyName.FIRE_WORKS_END);
    this.timeExeUI();
  }

  override timeExeUI() {
    const { mediatorName } = this.info;
    if (mediatorName && !ViewMgr.it.getMediator(String(mediatorName))) ViewMgr.it.pushByName(String(mediatorName));
  }
}
