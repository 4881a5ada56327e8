/** The badge of the host's functions: until she has looked at each today, and while she doesn't subscribe. */
import { eFnId } from '../../../core/defs/eFnId';
import { host } from '../../../framework/host';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { readAnswer } from '../../../model/session/readAnswer';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { SdkPlatform } from '../../../sdk/SdkPlatform';

const flags = [CommonName.WxSubscribe, CommonName.WxAddApplets, CommonName.WxAddDesktop];
const isUnseen = () => flags.some((flag) => CommonProxy.re.getIsDayFirst(flag));

const NOT_SUBSCRIBED = 0;

class SubscribeFn extends RPBaseFn {
  protected override onCheck() {
    return this.toggle(isUnseen(), this.prePath());
  }
}

class SubscribeCtrl extends RPFnCtrl {
  protected readonly fn = new SubscribeFn(this, eFnId.WxSubscribe);

  override init() {
    if (!host.isMiniGame) return;
    SdkPlatform.instance.getSetting((answer) => this.setRPBySubscribe(readAnswer(answer)?.code === NOT_SUBSCRIBED));
  }

  setRPBySubscribe(isMissing: boolean) {
    this.toggle(isMissing || isUnseen(), this.fn.prePath());
  }
}

export const wxSubscribeCtrl = new SubscribeCtrl();
