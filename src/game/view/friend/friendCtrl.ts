/**
 * Badges (red dots) of the friends screen: gifts to send or claim, friend requests, and flowers that the player hasn't
 * seen yet.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { RPPath } from '../../../core/defs/RPPath';
import { eRpSkinType } from '../../../framework/RPFactory';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

/**
 * Sets badges by handing a condition and a badge path to toggle. FriendFn reads three conditions
 * from FriendProxy in one check, and FriendCtrl holds it under eFnId.friend and names the
 * REDPOINT_FRIEND_CHECK event in its throttle list. The flower badge isn't part of that check: it
 * changes when checkSendFlowers is called.
 */
class FriendFn extends RPBaseFn {
  protected override onCheck() {
    const friends = FriendProxy.re;
    this.toggle(friends.canSend(), FriendUtil.rpPathGift());
    this.toggle(friends.canGetGift(), FriendUtil.rpPathRecived());
    this.toggle(friends.hasApplyFriend(), FriendUtil.rpAddViewPath());
    return true;
  }
}

class FriendCtrl extends RPFnCtrl {
  override readonly follows: Follows<FriendCtrl> = { throttle: ['REDPOINT_FRIEND_CHECK'] };
  protected readonly fn = new FriendFn(this, eFnId.friend);

  /**
   * One log that is still new is enough for the badge. An empty log list gives false, as some does
   * for an empty array.
   */
  checkSendFlowers() {
    const isNew = FriendProxy.re
      .getFriendFlowerVO()
      .getFlowerLogs()
      .some((log) => log.isNew);
    this.toggle(isNew, this.getFlowerPath(), { skinType: eRpSkinType.newType });
  }

  /**
   * The path starts at the player function, not at the friend function that FriendFn is registered
   * under.
   */
  getFlowerPath() {
    const { Friend_Send_Flowers, Friend_Send_Flowers_Select } = RPPath;
    return RPPathMgr.p3(RPPathMgr.prePath(eFnId.player), Friend_Send_Flowers, Friend_Send_Flowers_Select);
  }
}

export const friendCtrl = new FriendCtrl();
