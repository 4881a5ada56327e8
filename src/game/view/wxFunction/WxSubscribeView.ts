/**
 * Tab page with the reward for subscribing to the game's messages. The host app knows whether the player has
 * subscribed.
 */
import { WxRewardType } from '../../../core/defs/WxRewardType';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonName } from '../../../model/common/CommonName';
import { readAnswer } from '../../../model/session/readAnswer';
import { WxFunctionProxy } from '../../../model/wxFunction/WxFunctionProxy';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { HostRewardPanel } from './HostRewardPanel';
import { wxSubscribeCtrl } from './wxSubscribeCtrl';

// Codes in the host app's answers.
const NO = 0;
const YES = 1;

export class WxSubscribeView extends HostRewardPanel {
  protected override readonly type = WxRewardType.subscribe;
  protected override readonly seen = CommonName.WxSubscribe;

  constructor() {
    super();
    this.lbDesc.text = '订阅消息，铺子有喜讯第一时间知道';
    this.btnGo.label = '去订阅';
    this.btnGo.on(NodeEvent.Tap, this, this.subscribe);
    this.btnClaim.on(NodeEvent.Tap, this, () => this.claim());
    // Neither button fits until the host app has said whether the player has subscribed.
    this.btnGo.visible = this.btnClaim.visible = false;
  }

  override onInit() {
    super.onInit();
    // The player may have changed the subscription since the last visit, so the old buttons are
    // hidden until a new answer arrives.
    this.btnGo.visible = this.btnClaim.visible = false;
    SdkPlatform.instance.getSetting((answer) => this.onSetting(readAnswer(answer)?.code));
  }

  private onSetting(code: unknown) {
    // The page may be gone when the answer arrives. With a missing or unknown code, both buttons
    // stay hidden.
    if (this.destroyed || (code !== YES && code !== NO)) return;
    this.show(code === YES);
    // The badge of the whole screen follows the fresh answer too, not just the one from the login.
    wxSubscribeCtrl.setRPBySubscribe(code === NO);
  }

  /**
   * Shows exactly one of the two buttons. A subscriber who already has the reward sees a disabled
   * claim button without a badge.
   */
  private show(isSubscribed: boolean) {
    const { btnGo, btnClaim } = this;
    btnGo.visible = !isSubscribed;
    btnClaim.visible = isSubscribed;
    btnClaim.disabled = WxFunctionProxy.re.isTaken(this.type);
    RPMgr.setIcon(isSubscribed && !btnClaim.disabled, btnClaim);
  }

  private subscribe() {
    SdkPlatform.instance.sendSubscribe((answer) => {
      const code = readAnswer(answer)?.code;
      // The tip doesn't touch the page, so it needs no check for a destroyed page, unlike the
      // success case below. Other codes change nothing.
      if (code === NO) UIHelper.showTips(Lang.zz20);
      else if (code === YES && !this.destroyed) this.show(true);
    });
  }
}
