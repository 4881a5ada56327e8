/**
 * Script for steps of the new-player guide: opens a screen. `fnId` is the id of the link that leads to it (see
 * `GetWayMgr`).
 */
import { GetWayMgr } from '../../model/jump/GetWayMgr';
import { GuideBehaviour } from './GuideBehaviour';

export class GuideExeOpenUIByFnIdBO extends GuideBehaviour {
  override exeUI() {
    GetWayMgr.it.pushMediatorOfId(Number(this.info.fnId));
  }
}
