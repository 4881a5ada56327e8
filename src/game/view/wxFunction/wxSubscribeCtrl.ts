/**
 * Badge (red dot) of the host app rewards (专属礼包). Shown each day until the player has looked at every reward, and after
 * the login if the player hasn't subscribed to the game's messages.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { WxRewardType } from '../../../core/defs/WxRewardType';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { readAnswer } from '../../../model/session/readAnswer';
import { WxFunctionProxy } from '../../../model/wxFunction/WxFunctionProxy';
import { type Follows, savedKey } from '../../../redpoint/follows';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { SdkPlatform } from '../../../sdk/SdkPlatform';

/**
 * Has to match the keys that the pages set as seen, or opening a page wouldn't count here.
 */
const flags: Partial<Record<WxRewardType, CommonName>> = {
  [WxRewardType.subscribe]: CommonName.WxSubscribe,
  [WxRewardType.addApplets]: CommonName.WxAddApplets,
  [WxRewardType.addDesktop]: CommonName.WxAddDesktop,
};
/**
 * Looks just at rewards that are still open, so a page that has lost its tab can't keep the badge
 * on.
 */
const isUnseen = () => WxFunctionProxy.re.openTypes.some((type) => CommonProxy.re.getIsDayFirst(flags[type] ?? ''));

const NOT_SUBSCRIBED = 0;

class SubscribeFn extends RPBaseFn {
  protected override onCheck() {
    return this.toggle(isUnseen(), this.prePath());
  }
}

class SubscribeCtrl extends RPFnCtrl {
  /**
   * Lists the same keys as the flags above. A new page needs its key in both places.
   */
  override readonly follows: Follows<SubscribeCtrl> = {
    throttle: [savedKey(CommonName.WxSubscribe), savedKey(CommonName.WxAddApplets), savedKey(CommonName.WxAddDesktop)],
  };
  protected readonly fn = new SubscribeFn(this, eFnId.WxSubscribe);

  /**
   * Without getSetting the subscription can't be checked, so just the unseen pages count. An
   * answer without a code isn't taken as a missing subscription.
   */
  override init() {
    if (!SdkPlatform.hostCan('getSetting')) return this.throttle();
    SdkPlatform.instance.getSetting((answer) => this.setRPBySubscribe(readAnswer(answer)?.code === NOT_SUBSCRIBED));
  }

  /**
   * Also called by WxSubscribeView with a newer answer. The argument isn't stored: a later onCheck
   * decides by the unseen pages alone, so a badge shown just for the missing subscription can
   * disappear then.
   */
  setRPBySubscribe(isMissing: boolean) {
    this.toggle(isMissing || isUnseen(), this.fn.prePath());
  }
}

export const wxSubscribeCtrl = new SubscribeCtrl();
