/** Somebody who wants to be a friend. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { FriendApplyDeed } from '../../../../model/friend/deeds';
import { FriendProxy } from '../../../../model/friend/FriendProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { FriendBaseItem } from './FriendBaseItem';

export class FriendApplyItem extends FriendBaseItem {
  constructor() {
    super();
    this.btnNo.visible = true;
    this.btnYes.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      if (FriendProxy.re.isFull()) UIHelper.showTips(Lang.kk25);
      else this.answer(FriendApplyDeed.Accept, event);
    });
    this.btnNo.on(NodeEvent.Tap, this, (event: PointerEvent) => this.answer(FriendApplyDeed.Refuse, event));
  }

  private answer(deed: FriendApplyDeed, { target }: PointerEvent) {
    BeMgr.it.bindCode(target, CmdCode.FriendApplyOpera);
    FriendProxy.re.requestFriendApplyOpera(deed, this.info.playerId);
  }
}
