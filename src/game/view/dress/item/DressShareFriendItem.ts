/** List entry for a friend, with a button that shares the player's outfit with this friend. */
import { PlayerIdentityRefMgr } from '../../../../core/config/PlayerIdentityRefMgr';
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent } from '../../../../engine';
import { DressShareFriendItemUI } from '../../../../gen/ui/ui/dress/item/DressShareFriendItemUI';
import { DressProxy } from '../../../../model/dress/DressProxy';
import type { FriendInfo } from '../../../../model/friend/FriendInfo';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { ChatChannel } from '../../../../runtime/net/protocol/enums';
import { showWait } from './shareCountdown';

/**
 * Keeps the friend from the latest `setData`, so that the tap handlers, registered once in the
 * constructor, act on whoever the entry shows now. Sharing uses the private chat channel, so it
 * depends on that function being open.
 */
export class DressShareFriendItem extends DressShareFriendItemUI {
  override $varName = 'DressShareFriendItem';
  private friend: FriendInfo | null = null;

  constructor() {
    super();
    this.viewHead.on(NodeEvent.Tap, this, () => this.friend && FriendUtil.showPlayerDetailView(this.friend.playerId));
    this.btnShare.on(NodeEvent.Tap, this, this.onShare);
  }

  setData(friend: FriendInfo) {
    const { personality, vipLevel, playerId, nickname, identityId, guildName, power, friendValue } = friend;
    this.friend = friend;
    this.viewHead.setData(personality, vipLevel, playerId);
    this.lbName.text = nickname;
    // An identity ID without a config row leaves the label empty instead of throwing.
    this.lbIdentity.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(identityId)?.name ?? '';
    this.lbGuild.text = guildName || Lang.p176;
    this.lbPower.text = `势力 ${MathUtil.brief(power)}`;
    this.lbFriend.text = `友好值 ${friendValue}`;
    // The colour is set only when the entry is filled. `onShare` checks the function again at the
    // moment of the tap.
    this.btnShare.gray = !OpenMgr.checkOpenId(eFnId.privateChat);
    // Each fill hides the button behind the countdown first; `showWait` brings it back when the
    // wait is over.
    showWait(this.btnShare, this.boxTime, this.lblTime);
  }

  private onShare() {
    if (!this.friend || !OpenMgr.checkTipsOpen(eFnId.privateChat)) return;
    DressProxy.re.requestClothingShare(ChatChannel.Private, this.friend.playerId);
  }
}
