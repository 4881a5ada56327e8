/**
 * Badge (red dot) of the screen where players link their phone number for a reward. Shown until they have opened the
 * screen today.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { type Follows, savedKey } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { SdkPlatform } from '../../../sdk/SdkPlatform';

class BindPhoneFn extends RPBaseFn {
  protected override onCheck() {
    const isNew = SdkPlatform.hostCan('sendCode') && CommonProxy.re.getIsDayFirst(CommonName.WxBindPhone);
    return this.toggle(isNew, this.prePath());
  }
}

class BindPhoneCtrl extends RPFnCtrl {
  override readonly follows: Follows<BindPhoneCtrl> = { throttle: [savedKey(CommonName.WxBindPhone)] };
  protected readonly fn = new BindPhoneFn(this, eFnId.WxBindPhone);
}

export const wxBindPhoneCtrl = new BindPhoneCtrl();
