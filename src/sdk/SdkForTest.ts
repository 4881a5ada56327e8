/** The adapter for a page that names no channel: players log in with an account of their own. */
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

  /** The operator's own cashier takes every payment. */
  override recharge({ gameOrderId, amount }: PaymentRequest) {
    Http.post(`${LangMgr.it.baseUrl}pay/cashier.do`, { order: gameOrderId, amount }).catch(() => {});
  }

  /** The sandbox's own advertisement. */
  override watchAD(callback: SdkCallback) {
    ViewMgr.it.pushByName('SampleAdDialog', callback);
  }

  override logout() {
    Utils.reload();
  }

  override openBrowser({ url }: { url: string }) {
    if (/^https?:\/\//.test(url)) globalThis.open?.(url, '_blank', 'noopener');
  }

  /** Its address leads to a page, too. */
  override openTeShanApp(page: { url: string }) {
    this.openBrowser(page);
  }
}
