/** The badges of friends: gifts to give and to take, who wants to be one, and flowers that nobody has looked at. */
import { eFnId } from '../../../core/defs/eFnId';
import { RPPath } from '../../../core/defs/RPPath';
import { eRpSkinType } from '../../../framework/RPFactory';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import { FriendUtil } from '../../../model/friend/FriendUtil';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

class FriendFn extends RPBaseFn {
  protected override onCheck() {
    const friends = FriendProxy.re;
    this.toggle(friends.canSend(), FriendUtil.rpPathGift());
    this.toggle(friends.canGetGift(), FriendUtil.rpPathRecived());
    this.toggle(friends.hasApplyFriend(), FriendUtil.rpAddViewPath());
    return true;
  }
}

class FriendCtrl extends RPBaseCtrl {
  private readonly fn = new FriendFn(this, eFnId.friend);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.friend, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.friend, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }

  checkSendFlowers() {
    const isNew = FriendProxy.re
      .getFriendFlowerVO()
      .getFlowerLogs()
      .some((log) => log.isNew);
    this.toggle(isNew, this.getFlowerPath(), { skinType: eRpSkinType.newType });
  }

  getFlowerPath() {
    const { Friend_Send_Flowers, Friend_Send_Flowers_Select } = RPPath;
    return RPPathMgr.p3(RPPathMgr.prePath(eFnId.player), Friend_Send_Flowers, Friend_Send_Flowers_Select);
  }
}

export const friendCtrl = new FriendCtrl();
