/** Base class of list entries for players who aren't friends. Subclasses decide what its one or two buttons do. */
import { PlayerIdentityRefMgr } from '../../../../core/config/PlayerIdentityRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { presence } from '../../../../core/util/presence';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { FriendBaseItemUI } from '../../../../gen/ui/ui/friend/item/FriendBaseItemUI';
import type { FriendInfo } from '../../../../model/friend/FriendInfo';
import { FriendUtil } from '../../../../model/friend/FriendUtil';

/**
 * Keeps the player's data in info and fills the shared labels from it. The head's tap handler and
 * the subclasses' button handlers read info when a tap comes, so setData has to run before the
 * entry can be used. A subclass that needs more on display extends setData and calls this one
 * first.
 */
export abstract class FriendBaseItem extends FriendBaseItemUI {
  protected info!: FriendInfo;

  constructor() {
    super();
    this.btnNo.visible = false;
    this.head.on(NodeEvent.Tap, this, ({ target }: PointerEvent) =>
      FriendUtil.showPlayerDetail(this.info.playerId, this.info.serverId, target),
    );
  }

  setData(info: FriendInfo) {
    this.info = info;
    this.head.setData(info.personality);
    this.head.setVip(info.vipLevel, info.playerId);
    this.lbName.text = info.nickname;
    this.lbLevel.text = `Lv.${info.level}`;
    // An identity that has no row in the table leaves the label empty.
    this.lbIdentity.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(info.identityId)?.name ?? '';
    this.lbPower.text = StringUtil.format(Lang.Lang.l19, MathUtil.brief(info.power));
    // The result of presence is an object of label properties, and they are copied onto the label
    // as they are.
    Object.assign(this.lbPresence, presence(info.isOnline, info.offlineTime));
  }
}
