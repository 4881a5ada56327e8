/** The badges of sharing and inviting: each host has its own. */
import { eFnId } from '../../../core/defs/eFnId';
import { host } from '../../../framework/host';
import { WxShareMgr } from '../../../model/wxShare/WxShareMgr';
import { WxShareProxy } from '../../../model/wxShare/WxShareProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';

interface Rule {
  /** Elsewhere the badge stays as it is. */
  isHere(): boolean;
  isOn(): boolean;
}

class ShareFn extends RPBaseFn<ShareCtrl> {
  protected override onCheck() {
    const { rule } = this.owner;
    return !rule.isHere() || this.toggle(rule.isOn(), this.prePath());
  }
}

class ShareCtrl extends RPBaseCtrl {
  private readonly fn: ShareFn;

  constructor(
    private readonly fnId: eFnId,
    readonly rule: Rule,
  ) {
    super();
    this.fn = new ShareFn(this, fnId);
  }

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(this.fnId, () => this.throttle());
    wishes.uiSwitch?.set(this.fnId, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const wxDayShareCtrlFn = new ShareCtrl(eFnId.WxDayShare, {
  isHere: () => host.isMiniGame,
  isOn: () => WxShareMgr.it.hasWxDayShareTimes,
});

export const wxFriendInviteCtrlFn = new ShareCtrl(eFnId.WxFriendShare, {
  isHere: () => host.isMiniGame,
  isOn: () => WxShareMgr.it.hasWxFriendInviteTimes || WxShareMgr.it.hasReward,
});

export const nativeFriendInviteCtrl = new ShareCtrl(eFnId.NativeFriendShare, {
  isHere: () => WxShareProxy.re.showNativeInvite,
  isOn: () => WxShareMgr.it.hasReward,
});
