/** Somebody on the black list, to be taken off it. */
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { FriendDeed } from '../../../../model/friend/deeds';
import { FriendProxy } from '../../../../model/friend/FriendProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { FriendBaseItem } from './FriendBaseItem';

export class FriendBlackItem extends FriendBaseItem {
  constructor() {
    super();
    this.btnYes.label = '移出';
    this.btnYes.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      BeMgr.it.bindCode(target, CmdCode.FriendOpera);
      FriendProxy.re.requestFriendOpera(FriendDeed.Unban, [this.info.getCmdPlayerServerVO]);
    });
  }
}
