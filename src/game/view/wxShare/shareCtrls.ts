/** Badges (red dots) for sharing the game and for inviting friends. */
import { eFnId } from '../../../core/defs/eFnId';
import { WxShareMgr } from '../../../model/wxShare/WxShareMgr';
import { WxShareProxy } from '../../../model/wxShare/WxShareProxy';
import type { Follows } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { SdkPlatform } from '../../../sdk/SdkPlatform';

interface Rule {
  /**
   * Returns true if this platform has the feature that the badge is for: sharing the game or inviting friends. If not,
   * the badge isn't updated.
   */
  isHere(): boolean;
  isOn(): boolean;
}

class ShareFn extends RPBaseFn<ShareCtrl> {
  protected override onCheck() {
    const { rule } = this.owner;
    return !rule.isHere() || this.toggle(rule.isOn(), this.prePath());
  }
}

class ShareCtrl extends RPFnCtrl {
  override readonly follows: Follows<ShareCtrl> = {
    throttle: ['ShareInfo', 'Share', 'ShareUpdateBc', 'ShareTaskReward'],
  };
  protected readonly fn: ShareFn;

  constructor(
    fnId: eFnId,
    readonly rule: Rule,
  ) {
    super();
    this.fn = new ShareFn(this, fnId);
  }
}

export const wxDayShareCtrlFn = new ShareCtrl(eFnId.WxDayShare, {
  isHere: () => SdkPlatform.hostCan('enterInvite'),
  isOn: () => WxShareMgr.it.hasWxDayShareTimes,
});

export const wxFriendInviteCtrlFn = new ShareCtrl(eFnId.WxFriendShare, {
  isHere: () => SdkPlatform.hostCan('enterInvite'),
  isOn: () => WxShareMgr.it.hasWxFriendInviteTimes || WxShareMgr.it.hasReward,
});

export const nativeFriendInviteCtrl = new ShareCtrl(eFnId.NativeFriendShare, {
  isHere: () => WxShareProxy.re.showNativeInvite,
  isOn: () => WxShareMgr.it.hasReward,
});
