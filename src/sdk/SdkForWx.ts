/** Platform adapter for mini-games. It is used unless the settings choose another one. */
import { AccountManager } from '../login/account/AccountManager';
import { settings } from '../runtime/boot/settings';
import { MiniGamePlatform } from './MiniGamePlatform';
import type { PaymentRequest } from './PaymentRequest';
import { once, type SdkCallback } from './SdkPlatform';
import type { SdkInfoSubmitType } from './sdkInfoSubmitType';

/**
 * `hostCan` compares the methods of the adapter with those of the base class. Overriding a method
 * here therefore marks the operation as supported, even if the host app's SDK lacks the function.
 */
export class SdkForWx extends MiniGamePlatform {
  protected override readonly sdkName = 'WxSDK';

  override init(_fields: object, callback: SdkCallback) {
    const { appId, appKey, ids } = settings.channels.miniGame;
    // The number of ids decides the position of the callback. With two ids, it is the sixth value
    // that the SDK's `init` receives.
    this.call('init', appId, appKey, '', ...ids, once(callback));
  }

  override recharge(request: PaymentRequest, callback?: SdkCallback) {
    this.call('pay', this.getPayInfo(request), once(callback));
  }

  override submitPlayerData(type: SdkInfoSubmitType) {
    // Reports each type without a filter. Before the player has entered the game, the report
    // contains default values such as the `roleId` '0'.
    this.call('submit', type, this.getPlayerInfo());
  }

  override copy(text: string) {
    this.call('setClipboardData', text);
  }

  // ---- sharing and invitations

  override enterInvite(invitation: string, callback: SdkCallback) {
    this.call('enterInvite', invitation, once(callback));
  }

  override acceptInvite(fields: object, callback: SdkCallback) {
    this.call('acceptInvite', fields, once(callback));
  }

  // ---- linking phone numbers, and subscriptions

  override sendCode(phone: number, callback: SdkCallback) {
    this.call('sendCode', phone, openId(), once(callback));
  }

  override checkCode(phone: string, code: string, callback: SdkCallback) {
    this.call('checkCode', phone, code, openId(), once(callback));
  }

  override checkBind(callback: SdkCallback) {
    this.call('checkBind', openId(), once(callback));
  }

  override getSetting(callback: SdkCallback) {
    this.call('getSetting', once(callback));
  }

  override sendSubscribe(callback: SdkCallback) {
    this.call('sendSubscribe', once(callback));
  }
}

/**
 * Reads the account at the time of each call, so a login that happens later is taken into account.
 * Without an account, the result is an empty text.
 */
const openId = () => AccountManager.ins().getAccountInfo()?.openId ?? '';
