/** The badge of binding a phone: until she has looked at it today. */
import { eFnId } from '../../../core/defs/eFnId';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';

class BindPhoneFn extends RPBaseFn {
  protected override onCheck() {
    return this.toggle(CommonProxy.re.getIsDayFirst(CommonName.WxBindPhone), this.prePath());
  }
}

class BindPhoneCtrl extends RPBaseCtrl {
  private readonly fn = new BindPhoneFn(this, eFnId.WxBindPhone);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(eFnId.WxBindPhone, () => this.throttle());
    wishes.uiSwitch?.set(eFnId.WxBindPhone, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  override init() {
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }
}

export const wxBindPhoneCtrl = new BindPhoneCtrl();
