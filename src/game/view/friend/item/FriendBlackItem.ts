/** List entry for a player on the block list, with a button that removes them from it. */
import { NodeEvent } from '../../../../engine';
import { FriendDeed } from '../../../../model/friend/deeds';
import { FriendProxy } from '../../../../model/friend/FriendProxy';
import { FriendBaseItem } from './FriendBaseItem';

export class FriendBlackItem extends FriendBaseItem {
  constructor() {
    super();
    this.btnYes.label = '移出';
    this.btnYes.on(NodeEvent.Tap, this, () =>
      FriendProxy.re.requestFriendOpera(FriendDeed.Unban, [this.info.getCmdPlayerServerVO]),
    );
  }
}
