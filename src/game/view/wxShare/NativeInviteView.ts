/** Panel with the player's invitation code, and with the friends who have used it. */
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { NativeInviteViewUI } from '../../../gen/ui/ui/wxShare/NativeInviteViewUI';
import { GameMgr } from '../../../model/session/GameMgr';
import { WxShareMgr } from '../../../model/wxShare/WxShareMgr';

export class NativeInviteView extends NativeInviteViewUI {
  constructor() {
    super();
    this.board.usesCode = true;
    this.btnCopy.on(NodeEvent.Tap, this, () => GameMgr.it.copyText2Clipboard(WxShareMgr.it.InvitationCode, Lang.zz22));
  }

  onUpdateUI() {
    this.board.onUpdateUI();
    this.lbCode.text = WxShareMgr.it.InvitationCode;
  }
}
