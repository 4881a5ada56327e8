/**
 * Two special ways to pay: on the web page of an overseas payment provider, and in a partner's app. The partner's app
 * only accepts orders that the operator's web server has signed.
 */
import { Lang } from '../../core/text/Lang';
import { LangMgr } from '../../core/text/LangMgr';
import { AccountManager } from '../../login/account/AccountManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { settings } from '../../runtime/boot/settings';
import { Http } from '../../runtime/net/Http';
import { GlobalData } from '../player/GlobalData';
import type { RechargeVO } from './RechargeVO';

/**
 * Opens the payment provider's web page, which needs a token. The operator's web server requests the token, because the
 * client doesn't know the secret key.
 */
export async function openPayStation({ payConfig }: RechargeVO, gameOrderId: string) {
  const { tokenUrl, stationUrl, returnUrl, email } = settings.payStation;
  const order = {
    purchase: { currency: 'USD', items: [{ quantity: 1, sku: payConfig.appProductId }] },
    settings: {
      currency: 'USD',
      external_id: gameOrderId,
      language: 'de',
      payment_method: 1,
      return_url: returnUrl,
      ui: { size: 'large', theme: 'dark', version: 'desktop' },
    },
    user: {
      country: { allow_modify: false, value: 'US' },
      email: { value: email },
      id: { value: 'user-id' },
      name: { value: 'user-name' },
    },
  };
  const reply = await Http.post<{ token?: string }>(tokenUrl, { order: JSON.stringify(order) }).catch(() => null);
  if (!reply?.token) return UIHelper.showTips(Lang.p1);
  const url = `${stationUrl}?access_token=${encodeURIComponent(reply.token)}`;
  ViewMgr.it.pushByName('WebviewDialog', new URL(url, globalThis.location?.href).href);
}

/** Returns the signature of the operator's web server for an order, or null if the request fails. */
export async function signForPartner({ listPrice }: RechargeVO, gameOrderId: string): Promise<string | null> {
  const accounts = AccountManager.ins();
  const { appId = '', openId = '' } = accounts.getAccountInfo() ?? {};
  const fields = {
    appId: String(appId),
    uid: openId,
    cpOrderId: gameOrderId,
    roleId: String(GlobalData.player.playerId),
    zoneId: String(accounts.getLoginServer()?.id ?? 0),
    amount: String(100 * listPrice),
  };
  const url = `${LangMgr.it.baseUrl}client/teshan/sign.do`;
  const reply = await Http.post<{ content?: string }>(url, fields, false, false).catch(() => null);
  return reply && (reply.content ?? '');
}
