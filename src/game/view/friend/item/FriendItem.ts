/** List entry for a friend, with buttons for flowers and the daily gift. */
import { PlayerIdentityRefMgr } from '../../../../core/config/PlayerIdentityRefMgr';
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { presence } from '../../../../core/util/presence';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { FriendItemUI } from '../../../../gen/ui/ui/friend/item/FriendItemUI';
import { CommonProxy } from '../../../../model/common/CommonProxy';
import type { FriendInfo } from '../../../../model/friend/FriendInfo';
import { FriendProxy } from '../../../../model/friend/FriendProxy';
import { FriendUtil } from '../../../../model/friend/FriendUtil';
import { sendFlowers } from '../sendFlowers';

/**
 * Fills the entry from one FriendInfo and keeps it for the tap handlers, so setData must run
 * first. One button serves for both claiming and sending the gift, and its picture and its action
 * follow the same two flags. setChoice and select change just the look; which friends are chosen
 * or selected is kept by the caller.
 */
export class FriendItem extends FriendItemUI {
  override $varName = 'FriendItem';
  private friend!: FriendInfo;

  constructor() {
    super();
    this.head.on(NodeEvent.Tap, this, this.openCard);
    this.btnFlower.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      // Keeps the tap from going on to the nodes around the button, where it could also count as a
      // tap on the entry.
      event.stopPropagation();
      sendFlowers(this.friend, event.target);
    });
    this.btnGift.on(NodeEvent.Tap, this, this.onGift);
  }

  setData(friend: FriendInfo) {
    this.friend = friend;
    const { playerId, vipLevel, canRewardGift, canSendGift } = friend;
    // Decides about the VIP label below. The head gets the VIP level in either case, together with
    // the player's id.
    const isVipHidden = CommonProxy.re.getVipCustomerHeadPlayerId(playerId);
    this.head.setData(friend.personality);
    this.head.setVip(vipLevel, playerId);
    this.lbName.text = friend.nickname;
    this.lbLevel.text = `Lv.${friend.level}`;
    this.lbIdentity.text = PlayerIdentityRefMgr.it.getPlayerIdentityRefById(friend.identityId)?.name ?? '';
    this.lbVip.text = isVipHidden ? '' : `VIP ${vipLevel}`;
    this.lbPower.text = StringUtil.format(Lang.Lang.l19, MathUtil.brief(friend.power));
    this.lbValue.text = StringUtil.format(Lang.kk4, friend.friendValue);
    Object.assign(this.lbPresence, presence(friend.isOnline, friend.offlineTime));
    // Claiming goes first: if a gift can be both claimed and sent, the button shows the picture
    // for claiming, in line with onGift.
    this.btnGift.skin = `ui/friend/friends_btn_${canRewardGift ? 'receive' : 'gift'}.png`;
    // The button is gray when there is neither a gift to claim nor one to send.
    this.btnGift.gray = !canRewardGift && !canSendGift;
  }

  /** Shows a checkbox instead of the buttons while the player selects friends to delete. */
  setChoice(isChoosing: boolean, isChosen: boolean) {
    this.btnFlower.visible = this.btnGift.visible = !isChoosing;
    this.imgBox.visible = isChoosing;
    // Needs both flags, so a friend who is still marked as chosen shows no tick once choosing has
    // ended.
    this.imgTick.visible = isChoosing && isChosen;
  }

  select(isSelected: boolean) {
    this.imgBg.skin = isSelected ? 'ui/common/row_on.png' : 'ui/common/row.png';
  }

  private openCard(event: PointerEvent) {
    event.stopPropagation();
    FriendUtil.showPlayerDetail(this.friend.playerId, this.friend.serverId, event.target);
  }

  /**
   * Does one thing per tap. With a gift to claim and one to send, the first tap claims, and
   * sending has to wait until canRewardGift is false. If both flags are false, the tap has no
   * effect besides being stopped here.
   */
  private onGift(event: PointerEvent) {
    event.stopPropagation();
    const { playerId, canRewardGift, canSendGift } = this.friend;
    if (canRewardGift) FriendProxy.re.requestFriendRewardGift(playerId);
    else if (canSendGift) FriendProxy.re.requestFriendSendGift(playerId);
  }
}
