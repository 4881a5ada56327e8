/**
 * Platform adapter for the native shell, which is the phone app that contains the game.
 * Each call sends a JSON text to the shell, and most calls get an answer.
 */
import { host, type ShellBridge } from '../framework/host';
import { settings } from '../runtime/boot/settings';
import { LoginLog } from '../runtime/log/loggers';
import { maskSecrets } from '../runtime/log/maskSecrets';
import type { PaymentRequest } from './PaymentRequest';
import { SDK_DIY_TYPE } from './SDK_DIY_TYPE';
import { once, type PlatformMessage, type SdkCallback, SdkPlatform } from './SdkPlatform';
import type { SdkInfoSubmitType } from './sdkInfoSubmitType';

const TEXTURE_MEMORY = 500 * 1024 * 1024;
const NOBODY = '0';

export class SdkForNative extends SdkPlatform {
  /** Null if there is no native shell. Calls then do nothing. */
  private bridge: ShellBridge | null = null;
  /** Text that the shell needs after the name of each method. */
  private suffix = '';
  private isAddGlobalCallBack = false;

  override initBridge() {
    const { nativeRuntime } = host;
    const isIOS = nativeRuntime?.system?.toLowerCase() === 'ios';
    const { ios, others } = settings.shellBridge;
    this.suffix = isIOS ? ':' : '';
    nativeRuntime?.config?.setMaxTextureMemory?.(TEXTURE_MEMORY);
    try {
      this.bridge = nativeRuntime?.createBridge?.(isIOS ? ios : others) ?? null;
    } catch (error) {
      LoginLog.error('the native shell has no bridge', error);
    }
  }

  /**
   * Calls a method of the shell. If the shell throws an error because it lacks the method, the game continues without
   * an answer.
   */
  private reach(method: string, call: (bridge: ShellBridge, method: string) => void) {
    if (!this.bridge) return;
    try {
      call(this.bridge, method + this.suffix);
    } catch (error) {
      LoginLog.error(`the native shell failed to run ${method}`, error);
    }
  }

  private ask(method: string, text: string, callback?: SdkCallback) {
    this.reach(method, (bridge, name) => bridge.callWithAnswer(once(callback), name, text));
  }

  private tell(method: string, fields: object) {
    this.reach(method, (bridge, name) => bridge.call(name, JSON.stringify(fields)));
  }

  // ---- startup and login

  /**
   * Calls back twice: immediately with `true`, and again when the native shell has answered. Only the shell's answer
   * opens the login.
   */
  override init(fields: object, callback: SdkCallback) {
    this.ask('init', JSON.stringify(fields), callback);
    callback(true);
  }

  override init2(fields: object, callback: SdkCallback) {
    this.ask('init', JSON.stringify(fields), callback);
  }

  override login(fields: object, callback: SdkCallback) {
    this.ask('login', JSON.stringify(fields), callback);
  }

  override logout(fields: object, callback?: SdkCallback) {
    this.ask('logout', JSON.stringify(fields), callback);
  }

  override switchUser(fields: object, callback: SdkCallback) {
    this.ask('switchUser', JSON.stringify(fields), callback);
  }

  override hideLoadingView(callback?: SdkCallback) {
    this.ask('hideLoadingView', '', callback);
  }

  /** Sends all messages from the shell to the first callback. Later callbacks are ignored. */
  override globalCallBack(callback: SdkCallback) {
    if (this.isAddGlobalCallBack || !this.bridge) return;
    this.isAddGlobalCallBack = true;
    this.reach('globalCallBack', (bridge, name) => bridge.callWithAnswer(callback, name, ''));
  }

  override showPrivacyUseragreement(callback?: SdkCallback) {
    this.ask('showPrivacyUseragreement', '', callback);
  }

  override showPrivacyPrivacypolicy(callback?: SdkCallback) {
    this.ask('showPrivacyPrivacypolicy', '', callback);
  }

  // ---- reporting player data to the platform

  override submitPlayerData(callType: SdkInfoSubmitType) {
    const role = this.getPlayerInfo();
    if (role.roleId && role.roleId !== NOBODY) this.tell('sendGameStatics', { ...role, callType });
  }

  override enterServer(fields: object, callback?: SdkCallback) {
    this.ask('enterServer', JSON.stringify(fields), callback);
  }

  override exitServer(fields: object, callback?: SdkCallback) {
    this.ask('exitServer', JSON.stringify(fields), callback);
  }

  // ---- payments and advertisements

  override recharge(request: PaymentRequest, callback?: SdkCallback) {
    this.ask('pay', JSON.stringify(this.getPayInfo(request)), callback);
  }

  override watchAD(callback: SdkCallback) {
    this.ask('watchAD', '{}', callback);
  }

  // ---- linking a phone number

  override getAuthCode({ mobile }: { mobile: string }, callback: SdkCallback) {
    this.send({ mobile, diyType: SDK_DIY_TYPE.AuthCode }, callback);
  }

  override bindMobile(fields: object, callback: SdkCallback) {
    this.send(fields, callback);
  }

  override bindMobileCheck(callback: SdkCallback) {
    this.send({ diyType: SDK_DIY_TYPE.BIND_PHONE_CHECK }, callback);
  }

  // ---- sharing and invitations

  override enterShareAndFeed(fields: object, callback?: SdkCallback) {
    this.ask('enterShareAndFeed', JSON.stringify(fields), callback);
  }

  /** `invitation` is a JSON text already. */
  override enterInvite(invitation: string, callback: SdkCallback) {
    this.ask('enterInvite', invitation, callback);
  }

  // ---- other functions of the native shell

  override sendMessageToPlatform(message: PlatformMessage, callback?: SdkCallback) {
    this.send(message, callback);
  }

  private send(message: object, callback?: SdkCallback) {
    this.ask('sendMessageToPlatform', JSON.stringify(message), callback);
  }

  override enterPlatform(fields: object, callback?: SdkCallback) {
    this.ask('enterBBS', JSON.stringify(fields), callback);
  }

  override authorize(fields: object, callback?: SdkCallback) {
    this.ask('authorize', JSON.stringify(fields), callback);
  }

  override sendToDesktop(fields: object, callback?: SdkCallback) {
    this.ask('sendToDesktop', JSON.stringify(fields), callback);
  }

  override openCustomerService() {
    this.send({ type: 'OPEN_KE_FU' });
  }

  override hasChannelCenter(callback: SdkCallback) {
    callback(undefined);
  }

  override recordActionToZentPlat(fields: object) {
    this.ask('refreshToken', JSON.stringify(fields), (answer) => {
      LoginLog.info(`refreshToken: ${maskSecrets(JSON.stringify(answer) ?? '')}`);
    });
  }

  override ratedApp(fields: object, callback?: SdkCallback) {
    this.ask('ratedApp', JSON.stringify(fields), callback);
  }

  override copy(text: string, callback?: SdkCallback) {
    this.ask('copy', JSON.stringify(text), callback);
  }

  override openBrowser({ url }: { url: string }) {
    this.tell('openBrowser', { url });
  }

  override openTeShanApp({ url }: { url: string }) {
    this.tell('openTeShanApp', { url });
  }
}
