/** List entry for an invited friend. A tap on an empty entry copies the player's invitation code. */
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
