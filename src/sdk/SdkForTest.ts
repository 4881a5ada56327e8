/**
 * Platform adapter for web pages whose URL names no platform. Players log in with an account that they have created in
 * the game.
 */
import { LangMgr } from '../core/text/LangMgr';
import { Utils } from '../framework/Utils';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { Http } from '../runtime/net/Http';
import type { PaymentRequest } from './PaymentRequest';
import { type SdkCallback, SdkPlatform } from './SdkPlatform';

export class SdkForTest extends SdkPlatform {
  override init(_fields: object, callback: SdkCallback) {
    callback({ result: true });
  }

  override login(_fields: object, callback: SdkCallback) {
    ViewMgr.it.pushByName('AccountDialog', callback);
  }

  override switchUser(_fields: object, callback: SdkCallback) {
    callback({});
  }

  /** The operator's web server accepts each payment at once, without real money. */
  override recharge({ gameOrderId, amount }: PaymentRequest) {
    Http.post(`${LangMgr.it.baseUrl}pay/cashier.do`, { order: gameOrderId, amount }).catch(() => {});
  }

  /** Shows a dialog with a countdown in place of an advertisement. */
  override watchAD(callback: SdkCallback) {
    ViewMgr.it.pushByName('SampleAdDialog', callback);
  }

  override logout() {
    Utils.reload();
  }

  override openBrowser({ url }: { url: string }) {
    if (/^https?:\/\//.test(url)) globalThis.open?.(url, '_blank', 'noopener');
  }

  /** Opens the web page of a partner's app, because a browser can't start the app itself. */
  override openTeShanApp(page: { url: string }) {
    this.openBrowser(page);
  }
}
