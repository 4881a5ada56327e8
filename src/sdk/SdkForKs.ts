/** Platform adapter for mini-games in a host app for short videos. */
import { AccountManager } from '../login/account/AccountManager';
import { settings } from '../runtime/boot/settings';
import { h5Order, h5Report, typedText } from './h5Records';
import { MiniGamePlatform } from './MiniGamePlatform';
import type { PaymentRequest } from './PaymentRequest';
import { once, type SdkCallback } from './SdkPlatform';
import type { SdkInfoSubmitType } from './sdkInfoSubmitType';

/** Version of the client for this host app. */
const VERSION = 7;

export class SdkForKs extends MiniGamePlatform {
  /**
   * `call` looks up this global variable each time, so the adapter can exist before the host app's
   * SDK does.
   */
  protected override readonly sdkName = 'KsSDK';

  override init(_fields: object, callback: SdkCallback) {
    const { appId, appkey } = settings.channels.h5;
    // The SDK gets these values by position, with the callback last.
    this.call('init', appId, appkey, VERSION, true, once(callback));
  }

  override recharge(request: PaymentRequest, callback?: SdkCallback) {
    // Builds the same order as the adapter for websites, but passes the answer on to the caller.
    // `once` also accepts a missing callback.
    this.call('pay', h5Order(this.getPayInfo(request)), once(callback));
  }

  override submitPlayerData(type: SdkInfoSubmitType) {
    const report = h5Report(type, this.getPlayerInfo());
    if (report) this.call('submitPlayerData', report);
  }

  override checkUserInput(text: string, source: string, callback: (answer: string) => void) {
    const serverId = AccountManager.ins().getLoginServer()?.id;
    // The host app's answer reaches the callback unchanged. If the SDK lacks this function, the
    // callback is never called.
    this.call('checkUserInput', typedText(text, source, serverId), once(callback));
  }
}
