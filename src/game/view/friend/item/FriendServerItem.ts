/** List entry for a server on which the player can search for friends. */
import { FriendServerItemUI } from '../../../../gen/ui/ui/friend/item/FriendServerItemUI';
import { serverName } from '../../../../model/kfRankActivity/serverName';

export class FriendServerItem extends FriendServerItemUI {
  setData(serverId: number) {
    this.lbName.text = serverName(serverId);
  }

  select(isSelected: boolean) {
    this.imgTick.visible = isSelected;
  }
}
