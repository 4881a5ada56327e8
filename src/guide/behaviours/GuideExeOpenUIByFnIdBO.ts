/** Takes the player where a jump id leads. */
import { GetWayMgr } from '../../model/jump/GetWayMgr';
import { GuideBehaviour } from './GuideBehaviour';

export class GuideExeOpenUIByFnIdBO extends GuideBehaviour {
  override exeUI() {
    GetWayMgr.it.pushMediatorOfId(Number(this.info.fnId));
  }
}
