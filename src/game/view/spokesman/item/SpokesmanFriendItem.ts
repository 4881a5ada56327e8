/**
 * List entry for a friend to whom the spokesman (代言人), the wealthiest player, can give a red packet (a gift). The
 * spokesman can also tick several friends, and give packets to all of them.
 */
import { Lang } from '../../../../core/text/Lang';
import { MathUtil } from '../../../../core/util/MathUtil';
import { NodeEvent } from '../../../../engine';
import { SpokesmanFriendItemUI } from '../../../../gen/ui/ui/spokesman/item/SpokesmanFriendItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { CommonProxy } from '../../../../model/common/CommonProxy';
import type { FriendInfo } from '../../../../model/friend/FriendInfo';
import { SpokesmanProxy } from '../../../../model/spokesman/SpokesmanProxy';

const keyOf = (playerId: number) => `spokesman_${playerId}`;

/** Returns true if the spokesman has selected this friend for a red packet. */
export const isTicked = (playerId: number) => CommonProxy.re.getJson(keyOf(playerId), false);

export class SpokesmanFriendItem extends SpokesmanFriendItemUI {
  override $varName = 'SpokesmanFriendItem';
  protected friend!: FriendInfo;

  constructor() {
    super();
    this.check.on(NodeEvent.Tap, this, () => {
      const { selected } = this.check;
      void CommonProxy.re.sendPlayerAppendInfoSave(keyOf(this.friend.playerId), String(selected), true);
    });
    this.btnGive.on(NodeEvent.Tap, this, () => {
      if (SpokesmanProxy.re.infoVO.dailyRPCount <= 0) return UIHelper.showTips(Lang.z18);
      return SpokesmanProxy.re.sendSpokesmanRedPackage(this.friend.serverId, this.friend.playerId);
    });
  }

  setData(friend: FriendInfo) {
    this.friend = friend;
    this.head.setData(friend.personality);
    this.head.setVip(friend.vipLevel, friend.playerId);
    this.lbName.text = friend.nickname;
    this.lbDesc.text = this.describe();
    this.check.selected = isTicked(friend.playerId);
    this.btnGive.visible = !friend.rpIsSend;
    this.imgGiven.visible = friend.rpIsSend;
  }

  protected describe() {
    return `友好值 ${MathUtil.brief(this.friend.friendValue)}`;
  }
}
