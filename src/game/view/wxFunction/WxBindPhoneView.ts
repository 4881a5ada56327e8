/**
 * Screen where players link their phone number to their account for a reward. The host app sends a code to the phone.
 */
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { WxRewardType } from '../../../core/defs/WxRewardType';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent, timer } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { WxBindPhoneViewUI } from '../../../gen/ui/ui/wxFunction/WxBindPhoneViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { readAnswer } from '../../../model/session/readAnswer';
import { WxFunctionProxy } from '../../../model/wxFunction/WxFunctionProxy';
import { WxRewardRefMgr } from '../../../model/wxFunction/WxRewardRefMgr';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkPlatform } from '../../../sdk/SdkPlatform';

/**
 * Eleven digits, starting with 1 and then 3 to 9. 12345678901 fails at its second digit, and
 * 1381234567 fails because it has ten digits.
 */
const PHONE = /^1[3-9]\d{9}$/;
/** Number with which the host app answers if the player has entered the right code. */
const RIGHT_CODE = 2000;
/** Seconds until the player can ask for another code. */
const PAUSE = 60;

export class WxBindPhoneView extends BaseMediator<WxBindPhoneViewUI> {
  static override readonly NAME = 'WxBindPhoneView';
  static override readonly fnId = eFnId.WxBindPhone;
  override readonly layout = WxBindPhoneViewUI;

  protected override _isEventSwitch = true;
  /**
   * Seconds left in the pause. Set by startPause and lowered by countDown.
   */
  private left = 0;

  override onInitUI() {
    const { imgReward, lbReward, btnSend, btnBind } = this.view;
    // Uses the same key as the check in wxBindPhoneCtrl, which shows the badge until this screen
    // has been opened today.
    CommonProxy.re.dayFirstUpdate(CommonName.WxBindPhone);
    // The screen has room for one item, so further items of the reward aren't shown. Without a
    // first item, the count reads ×0.
    const [reward] = ItemUtils.design2itemList(
      WxRewardRefMgr.it.getWxRewardRefById(WxRewardType.bindPhone)?.reward ?? '',
    );
    imgReward.skin = reward?.getItemIcon() ?? '';
    lbReward.text = `×${reward?.count ?? 0}`;
    btnSend.label = Lang.zz19;
    btnSend.on(NodeEvent.Tap, this, this.sendCode);
    btnBind.on(NodeEvent.Tap, this, this.bind);
  }

  /**
   * Claiming doesn't close the screen by itself. It closes when the reply to the reward request
   * arrives and the phone counts as bound.
   */
  protected override readonly reactions: Reactions = {
    [CmdCode.WxReward]: () => {
      if (WxFunctionProxy.re.isPhoneBound) this.destroy();
    },
  };

  /**
   * The host app can answer after the player has closed the screen. Callbacks that touch the view
   * have to check this first.
   */
  private get isGone() {
    return this.view.destroyed;
  }

  // ---- sending a code to the phone

  private sendCode() {
    const phone = this.view.inputPhone.text.trim();
    if (!phone) return UIHelper.showTips(Lang.zz14);
    if (!PHONE.test(phone)) return UIHelper.showTips(Lang.zz18);
    // The host app gets the number as a numeric value here, but as text in checkCode. The pause
    // starts with the answer, not with the tap.
    SdkPlatform.instance.sendCode(Number(phone), () => this.startPause());
  }

  private startPause() {
    if (this.isGone) return;
    this.left = PAUSE;
    Object.assign(this.view.btnSend, { disabled: true, gray: true, label: String(PAUSE) });
    // The label starts as a plain 60. One second later countDown replaces it with the formatted
    // text for 59.
    timer.loop(Second, this, this.countDown);
  }

  private countDown() {
    this.left--;
    const { btnSend } = this.view;
    btnSend.label = StringUtil.format(Lang.l5, this.left);
    // The button stays disabled from 59 down to 1. At 0 the loop is removed, since it would
    // otherwise go on into negative numbers, and the button is usable again.
    if (this.left > 0) return;
    timer.clear(this, this.countDown);
    Object.assign(btnSend, { disabled: false, gray: false, label: Lang.zz19 });
  }

  // ---- linking the phone number

  private bind({ target }: PointerEvent) {
    const phone = this.view.inputPhone.text.trim();
    const code = this.view.inputCode.text.trim();
    // Empty fields are reported before a malformed number, so that each case gets its own tip.
    if (!phone) return UIHelper.showTips(Lang.zz14);
    if (!code) return UIHelper.showTips(Lang.zz15);
    if (!PHONE.test(phone)) return UIHelper.showTips(Lang.zz18);
    BeMgr.it.bindCode(target, CmdCode.WxReward);
    SdkPlatform.instance.checkCode(phone, code, (answer) => {
      // The code may be a number or numeric text. If it is missing, the conversion gives NaN,
      // which counts as a wrong code.
      if (Number(readAnswer(answer)?.res?.code) !== RIGHT_CODE) return UIHelper.showTips(Lang.zz16);
      SdkPlatform.instance.checkBind((state) => this.claim(readAnswer(state)?.res?.data?.isBind));
    });
  }

  /**
   * Asks the server for the reward just if the number isn't linked yet. An answer without a real
   * boolean does nothing, so an unreadable reply neither claims the reward nor shows a tip.
   */
  private claim(isBound: unknown) {
    if (isBound === true) UIHelper.showTips(Lang.zz17);
    else if (isBound === false) WxFunctionProxy.re.sendWxReward(WxRewardType.bindPhone);
  }
}
