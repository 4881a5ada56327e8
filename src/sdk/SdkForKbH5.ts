/** Platform adapter for websites that offer web games. The website's script provides the SDK class `FunUnionSDK`. */
import { Lang } from '../core/text/Lang';
import { AccountManager } from '../login/account/AccountManager';
import { UIHelper } from '../mg/view/tips/UIHelper';
import { LoginLog } from '../runtime/log/loggers';
import { h5Order, h5Report, typedText } from './h5Records';
import type { PaymentRequest } from './PaymentRequest';
import { once, type SdkCallback, SdkPlatform } from './SdkPlatform';
import type { SdkInfoSubmitType } from './sdkInfoSubmitType';

/** The code 0 means success. */
type H5Answer = (code: number, message?: string, data?: Record<string, any>) => void;

interface H5Sdk {
  init(done: H5Answer): void;
  login(done: H5Answer): void;
  logout?(done: H5Answer): void;
  pay(order: object, done: H5Answer): void;
  reportRoleInfo(report: object, done: H5Answer): void;
  showAd(done: H5Answer): void;
  checkUserInput(input: object, done: H5Answer): void;
}

const SUCCESS = 0;
/**
 * Parts of website addresses. These websites check what players write. On all others, the game uses its own list of
 * blocked words.
 */
const strictPages = ['web=bd', 'web=qz'];

/**
 * A second `init` reuses the SDK object that the first one created. If the object is missing,
 * calls to the SDK do nothing and never call back.
 */
export class SdkForKbH5 extends SdkPlatform {
  private sdk: H5Sdk | null = null;

  override init(_fields: object, callback: SdkCallback) {
    // `??=` keeps an object that exists already. If its creation failed, the field is still null,
    // so the next `init` tries again.
    this.sdk ??= createSdk(this.getPlayerH5());
    // The callback isn't called here. The player only sees the message.
    if (!this.sdk) return UIHelper.showTips(Lang.a116);
    const started = once(callback);
    // A failed start is only logged. It doesn't use up `started`, so a later answer with the code
    // 0 still reaches the callback.
    this.sdk.init((code, message) => {
      if (code === SUCCESS) started({ result: true });
      else LoginLog.error(`the platform's SDK failed to start: ${code} ${message}`);
    });
  }

  override login(_fields: object, callback: SdkCallback) {
    const loggedIn = once(callback);
    this.sdk?.login((code, message, data) => {
      // The callback gets a JSON text with nothing but the `openId`. `JSON.stringify` drops
      // undefined fields, so an answer without data gives `{}`.
      if (code === SUCCESS) loggedIn(JSON.stringify({ openId: data?.openId }));
      else LoginLog.error(`the platform login failed: ${code} ${message}`);
    });
  }

  override logout(_fields: object, callback?: SdkCallback) {
    this.sdk?.logout?.(once(callback));
  }

  override switchUser(_fields: object, callback: SdkCallback) {
    callback({});
  }

  override recharge(request: PaymentRequest) {
    this.sdk?.pay(h5Order(this.getPayInfo(request)), () => {});
  }

  override submitPlayerData(type: SdkInfoSubmitType) {
    // Some types may have no report. Nothing is sent for them.
    const report = h5Report(type, this.getPlayerInfo());
    if (report) this.sdk?.reportRoleInfo(report, () => {});
  }

  override watchAD(callback: SdkCallback) {
    const watched = once(callback);
    this.sdk?.showAd((code, msg) => {
      // Unlike `login`, this calls back after a failure too. Code 0 gives 1 in both fields, and
      // any other code gives 0 in both.
      const isWatched = code === SUCCESS ? 1 : 0;
      watched(JSON.stringify({ msg, isAdReady: isWatched, success: isWatched }));
    });
  }

  override checkUserInput(text: string, source: string, callback: (answer: string) => void) {
    const address = globalThis.location?.href ?? '';
    // The marker may stand anywhere in the address. For example, `web=qz` gives 1, while `web=ks`
    // gives 0.
    const state = strictPages.some((page) => address.includes(page)) ? 1 : 0;
    const checked = once(callback);
    // On success, `count` returns the player's own text unchanged. With any other code, it is the
    // text from the website's answer, and the field is absent from the JSON if the answer has
    // none.
    this.sdk?.checkUserInput(typedText(text, source, AccountManager.ins().getLoginServer()?.id), (code, _, data) =>
      checked(JSON.stringify({ code, count: code === SUCCESS ? text : data?.text, state })),
    );
  }
}

/**
 * Returns null both if the website's script is missing and if the constructor throws an error, so
 * `init` handles the two cases in the same way. Only the error is logged.
 */
function createSdk(fields: object): H5Sdk | null {
  const { FunUnionSDK } = globalThis as { FunUnionSDK?: new (fields: object) => H5Sdk };
  try {
    return FunUnionSDK ? new FunUnionSDK(fields) : null;
  } catch (error) {
    LoginLog.error("the platform's SDK can't be created", error);
    return null;
  }
}
