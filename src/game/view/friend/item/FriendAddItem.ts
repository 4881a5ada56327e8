/** List entry for a possible new friend, with a button that sends a friend request. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { FriendInfo } from '../../../../model/friend/FriendInfo';
import { FriendProxy } from '../../../../model/friend/FriendProxy';
import { FriendBaseItem } from './FriendBaseItem';

/**
 * Ties the look of the button and the effect of a tap to the same flag, hadApplied, of the player
 * last passed to setData. The tap handler reads that player when the tap comes, so setData must
 * have run before.
 */
export class FriendAddItem extends FriendBaseItem {
  constructor() {
    super();
    this.btnYes.on(NodeEvent.Tap, this, this.apply);
  }

  override setData(info: FriendInfo) {
    super.setData(info);
    this.btnYes.gray = info.hadApplied;
    this.btnYes.label = info.hadApplied ? '已申请' : '申请';
  }

  private apply() {
    // This check comes first, so with a full friends list its tip also appears for a player who
    // has already been asked.
    if (FriendProxy.re.isFull()) return UIHelper.showTips(Lang.kk25);
    if (this.info.hadApplied) return UIHelper.showTips(Lang.kk23);
    FriendProxy.re.requestFriendApply(this.info.playerId, this.info.serverId);
  }
}
