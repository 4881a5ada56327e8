/** List entry for a received friend request, with buttons to accept and refuse it. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { FriendApplyDeed } from '../../../../model/friend/deeds';
import { FriendProxy } from '../../../../model/friend/FriendProxy';
import { FriendBaseItem } from './FriendBaseItem';

/**
 * Sends the player's answer to FriendProxy and leaves the entry itself unchanged. Both buttons end
 * in answer, which reads the player that the base class stored in setData.
 */
export class FriendApplyItem extends FriendBaseItem {
  constructor() {
    super();
    // The base constructor hides this button, so it has to be shown after super().
    this.btnNo.visible = true;
    this.btnYes.on(NodeEvent.Tap, this, () => {
      // A full friends list stops accepting, but refusing stays possible.
      if (FriendProxy.re.isFull()) UIHelper.showTips(Lang.kk25);
      else this.answer(FriendApplyDeed.Accept);
    });
    this.btnNo.on(NodeEvent.Tap, this, () => this.answer(FriendApplyDeed.Refuse));
  }

  private answer(deed: FriendApplyDeed) {
    FriendProxy.re.requestFriendApplyOpera(deed, this.info.playerId);
  }
}
