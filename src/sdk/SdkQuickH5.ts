/** Platform adapter for `QuickSDK`, a single SDK that handles logins and payments for many platforms. */
import { Lang } from '../core/text/Lang';
import { UIHelper } from '../mg/view/tips/UIHelper';
import { environmentOf } from '../runtime/boot/environments';
import { GameConfig } from '../runtime/boot/GameConfig';
import { settings } from '../runtime/boot/settings';
import { LoginLog } from '../runtime/log/loggers';
import { maskSecrets } from '../runtime/log/maskSecrets';
import { AMOUNT_FACTOR, roleEvents } from './h5Records';
import type { PaymentRequest } from './PaymentRequest';
import { once, type SdkCallback, SdkPlatform } from './SdkPlatform';
import type { SdkInfoSubmitType } from './sdkInfoSubmitType';

interface QuickSdk {
  init(productCode: string, productKey: string, isDebug: boolean, done: () => void): void;
  login(done: (answer: { status?: unknown; data?: object; message?: string }) => void): void;
  /** `order` is a JSON text. */
  pay(order: string, done: (answer: unknown) => void): void;
  /** `report` is a JSON text. */
  uploadGameRoleInfo(report: string, done: (answer: unknown) => void): void;
  onSwitchAccount(handler: () => void): void;
  onLogout(handler: (answer?: unknown) => void): void;
}

export class SdkQuickH5 extends SdkPlatform {
  /**
   * Reads the global variable at each use, so the website's script may load after this adapter has
   * been created. While it is missing, calls through `?.` do nothing.
   */
  private get sdk() {
    return (globalThis as { QuickSDK?: QuickSdk }).QuickSDK;
  }

  override init(_fields: object, callback: SdkCallback) {
    const { sdk } = this;
    // Without the SDK, the player sees a message and the callback isn't called.
    if (!sdk) return UIHelper.showTips(Lang.a116);
    const { productCode, productKey } = settings.channels.quick;
    const started = once(callback);
    // The SDK reports its start without any data, so the answer is made here, in the same form as
    // in the other web adapters.
    sdk.init(productCode, productKey, false, () => started({ result: true }));
    sdk.onSwitchAccount(() => SdkPlatform.instance.logout({}));
    sdk.onLogout(() => {});
  }

  override login(_fields: object, callback: SdkCallback) {
    const loggedIn = once(callback);
    this.sdk?.login(({ status, data, message }) => {
      // Any truthy status counts as success. The callback then gets the data as an object, not as
      // a JSON text; `SdkCallback` allows both. After a failure, the callback isn't called, and
      // only the log shows the reason.
      if (status) loggedIn(data);
      else LoginLog.error(`the platform login failed: ${message}`);
    });
  }

  override logout(_fields: object, callback?: SdkCallback) {
    // Calls back at once and doesn't wait for the SDK, so the caller continues even if the SDK is
    // missing.
    callback?.(undefined);
    this.sdk?.onLogout((answer) => log('logout', answer));
  }

  override switchUser(_fields: object, callback: SdkCallback) {
    callback({});
  }

  override recharge(request: PaymentRequest) {
    const info = this.getPayInfo(request);
    // Renames the payment data to the fields that the SDK expects. `AMOUNT_FACTOR` converts the
    // price here, so `request.amount` must arrive unconverted. The count is fixed at 1, so the
    // amount is the price of the whole purchase.
    const order = {
      productCode: settings.channels.quick.productCode,
      uid: info.openId,
      username: info.playerName,
      userRoleId: info.playerId,
      userRoleName: info.playerName,
      serverId: info.serverId,
      userServer: info.serverName,
      userLevel: info.playerLevel,
      // The platform doesn't get the order number. The operator finds the order by the player and the product.
      cpOrderNo: '',
      amount: AMOUNT_FACTOR * info.amount,
      count: 1,
      quantifier: '个',
      subject: info.productName,
      desc: info.productDesc ?? '',
      callbackUrl: payCheckUrl(),
      extrasParams: '',
      goodsId: info.productId,
    };
    // The answer only goes to the log. Callers can't learn from this method whether the payment
    // succeeded.
    this.sdk?.pay(JSON.stringify(order), (answer) => log('pay', answer));
  }

  /** Reports at once that there is no advertisement, because this platform has none. */
  override watchAD(callback: SdkCallback) {
    // The callback runs before this method returns, so callers must have finished their own
    // preparations by then.
    callback({ isAdReady: 0, success: 0 });
  }

  override submitPlayerData(type: SdkInfoSubmitType) {
    // Types without an entry in `roleEvents` aren't reported, and the player data isn't collected
    // for them.
    const event = roleEvents[type];
    if (!event) return;
    const role = this.getPlayerInfo();
    // `getPlayerInfo` gives the diamonds as text, so '120' becomes the number 120 here. Before the
    // player has entered the game, `roleCreateTime` and `guildId` are undefined, and
    // `JSON.stringify` leaves `roleCreateTime` and `partyId` out of the report.
    const report = {
      isCreateRole: event === roleEvents.CreateRole,
      roleCreateTime: role.roleCreateTime,
      uid: role.openId,
      username: role.roleName,
      serverId: role.serverId,
      serverName: role.serverName,
      userRoleName: role.roleName,
      userRoleId: role.roleId,
      userRoleBalance: Number(role.diamond),
      vipLevel: role.vipLevel,
      userRoleLevel: role.roleLevel,
      partyId: role.guildId,
      partyName: role.partyName,
      gameRoleGender: '',
      gameRolePower: role.power,
      partyRoleId: '',
      partyRoleName: '',
      professionId: '',
      profession: '',
      friendlist: '',
    };
    this.sdk?.uploadGameRoleInfo(JSON.stringify(report), (answer) => log('role', answer));
  }
}

/** Returns the address to which the platform reports payments. */
function payCheckUrl() {
  // The type of the website selects an environment, whose `hosts` field is the key to the matching
  // group of addresses in the settings.
  const { payCheck } = settings.hosts[environmentOf(GameConfig.websiteType).hosts];
  const { productKey } = settings.channels.quick;
  // The key must be encoded, or special characters would change the query. For example, `a&b`
  // becomes `a%26b` and stays a single value.
  return `${payCheck}/pay_check/confirm/qo_ej/quick?productKey=${encodeURIComponent(productKey)}`;
}

/**
 * Secrets are masked before the answer is logged. `JSON.stringify` returns undefined for an
 * undefined answer, which `onLogout` may pass, so `??` makes sure that `maskSecrets` gets a text.
 */
function log(call: string, answer: unknown) {
  LoginLog.info(`the answer of the platform to ${call}: ${maskSecrets(JSON.stringify(answer) ?? '')}`);
}
