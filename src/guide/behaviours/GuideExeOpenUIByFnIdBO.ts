/** Script for steps of the new-player guide: opens the screen to which a link leads. */
import { GetWayMgr } from '../../model/jump/GetWayMgr';
import { GuideBehaviour } from './GuideBehaviour';

export class GuideExeOpenUIByFnIdBO extends GuideBehaviour {
  override exeUI() {
    GetWayMgr.it.pushMediatorOfId(Number(this.info.fnId));
  }
}
