/** Takes the player where a jump id leads. */
import { callByName } from '../../framework/callByName';
import { GuideBehaviour } from './GuideBehaviour';

export class GuideExeOpenUIByFnIdBO extends GuideBehaviour {
  override exeUI() {
    callByName('GetWayMgr', 'pushMediatorOfId', Number(this.info.fnId));
  }
}
