/** An invited friend where codes invite: a free place copies the player's own code. */
import { Lang } from '../../../core/text/Lang';
import { GameMgr } from '../../../model/session/GameMgr';
import { WxFriendInviteeItem } from './WxFriendInviteeItem';

export class NativeFriendInviteeItem extends WxFriendInviteeItem {
  code = '';

  protected override get emptyText() {
    return Lang.zz23;
  }

  protected override invite() {
    GameMgr.it.copyText2Clipboard(this.code, Lang.zz22);
  }
}
