/**
 * Base class of the platform adapters, which also holds the adapter in use.
 * A platform is a website or app that offers the game.
 * Calls that a platform doesn't support do nothing, and never call back.
 */
import { eItem } from '../core/defs/eItem';
import { TimerUtils } from '../core/util/TimerUtils';
import { callByName } from '../framework/callByName';
import { host } from '../framework/host';
import { AccountManager } from '../login/account/AccountManager';
import { GlobalData } from '../model/player/GlobalData';
import { GameConfig } from '../runtime/boot/GameConfig';
import { settings } from '../runtime/boot/settings';
import type { PayInfo, PaymentRequest } from './PaymentRequest';
import type { SdkInfoSubmitType } from './sdkInfoSubmitType';

/** Called with an answer, which is an object or its JSON text. */
export type SdkCallback = (answer: unknown) => void;

/** Message to the native shell. */
export interface PlatformMessage {
  type: string;
  [field: string]: unknown;
}

const NOTHING = '无';

/**
 * Version numbers of the client on websites that offer web games. A part of the URL identifies the website; the first
 * match applies.
 */
const h5Versions = [
  ['web=dd', 8],
  ['web=bd', 9],
  ['web=ks', 7],
  ['web=qz', 12],
] as const;
const COMMON_H5_VERSION = 8;

/** Returns a function that passes on only the first answer, because some platforms answer twice. */
export function once<T extends unknown[]>(callback?: (...answer: T) => void) {
  let isHeard = false;
  return (...answer: T) => {
    if (isHeard) return;
    isHeard = true;
    callback?.(...answer);
  };
}

export class SdkPlatform {
  /** Adapter of the current platform. It is set early in the startup. */
  static instance: SdkPlatform;
  static isNative = false;

  /** Returns true if the client is a mini-game, and its host app supports this operation. */
  static hostCan(operation: keyof SdkPlatform) {
    return host.isMiniGame && SdkPlatform.instance[operation] !== SdkPlatform.prototype[operation];
  }

  // ---- data for the platform

  getPayInfo(request: PaymentRequest): PayInfo {
    const { amount, productId, channelRechargeId, productName, productDesc, exchange, notifyUrl, sign } = request;
    const { playerId, nickname, level, vipLevel } = GlobalData.player;
    const server = AccountManager.ins().getLoginServer();
    return {
      openId: openId(),
      serverId: server?.id ?? 0,
      serverName: server?.name ?? '',
      playerId,
      playerName: nickname,
      playerLevel: level,
      amount,
      productId,
      channelRechargeId,
      productName,
      productDesc,
      moneyType: 1,
      custom: request.gameOrderId,
      exchange,
      otherInfo: request.other,
      timeStamp: TimerUtils.serverTime,
      vipLevel,
      power: totalPower(),
      notifyUrl,
      sign,
    };
  }

  /** Data about the player. Before the player has entered the game, it contains default values. */
  getPlayerInfo() {
    const player = GlobalData.isPlayer ? GlobalData.player : null;
    const server = AccountManager.ins().getLoginServer();
    const now = String(Math.floor(TimerUtils.serverTime / 1000));
    return {
      openId: openId(),
      roleId: String(player?.playerId ?? 0),
      roleName: player?.nickname ?? '',
      roleLevel: player?.level ?? 0,
      roleSex: '0',
      serverId: String(server?.id ?? 0),
      serverName: server?.name ?? '',
      roleCTime: now,
      partyName: player?.guildId ? String(player.guildId) : NOTHING,
      roleType: NOTHING,
      roleChangeTime: now,
      vipLevel: player?.vipLevel ?? 0,
      diamond: String(callByName('ItemProxy', 'getCount', eItem.DIAMONDS) ?? 0),
      moneyType: '钻石',
      custom: 'test',
      power: totalPower(),
      roleCreateTime: player?.registerTime,
      guildId: player?.guildId,
    };
  }

  /** Returns the options for starting the SDK of a website that offers the game. */
  getPlayerH5() {
    const address = globalThis.location?.href ?? '';
    const verId = h5Versions.find(([marker]) => address.includes(marker))?.[1] ?? COMMON_H5_VERSION;
    return { ...settings.channels.h5, verId, debugMode: true };
  }

  /** Returns true if players can watch advertisements for rewards. */
  isOpenAD() {
    return String(GameConfig.gameConfig().channelJsonConfigs?.isOpenAD) === '1';
  }

  // ---- startup and login

  initBridge() {}
  init(_fields: object, _callback: SdkCallback) {}
  /** Starts the SDK again after it has failed. */
  init2(_fields: object, _callback: SdkCallback) {}
  login(_fields: object, _callback: SdkCallback) {}
  /** If `exitGame` is true, the platform also closes the game. */
  logout(_fields: { exitGame?: boolean }, _callback?: SdkCallback) {}
  switchUser(_fields: object, _callback: SdkCallback) {}
  getSystemInfo(): Record<string, any> {
    return {};
  }
  loadFont(_name: string, _url: string, _callback: SdkCallback): unknown {
    return '';
  }

  // ---- reporting player data to the platform

  submitPlayerData(_type: SdkInfoSubmitType) {}
  enterServer(_fields: object, _callback?: SdkCallback) {}
  exitServer(_fields: object, _callback?: SdkCallback) {}

  // ---- payments and advertisements

  recharge(_request: PaymentRequest, _callback?: SdkCallback) {}
  watchAD(_callback: SdkCallback) {}

  // ---- linking phone numbers, and subscriptions

  sendCode(_phone: number, _callback: SdkCallback) {}
  checkCode(_phone: string, _code: string, _callback: SdkCallback) {}
  checkBind(_callback: SdkCallback) {}
  getAuthCode(_fields: { mobile: string }, _callback: SdkCallback) {}
  bindMobile(_fields: object, _callback: SdkCallback) {}
  bindMobileCheck(_callback: SdkCallback) {}
  getSetting(_callback: SdkCallback) {}
  sendSubscribe(_callback: SdkCallback) {}

  // ---- sharing and invitations

  enterShareAndFeed(_fields: object, _callback?: SdkCallback) {}
  enterInvite(_invitation: string, _callback: SdkCallback) {}
  acceptInvite(_fields: object, _callback: SdkCallback) {}
  showShareMenu(_fields: object) {}

  // ---- other functions of the platform

  sendMessageToPlatform(_message: PlatformMessage, _callback?: SdkCallback) {}
  enterPlatform(_fields: object, _callback?: SdkCallback) {}
  authorize(_fields: object, _callback?: SdkCallback) {}
  sendToDesktop(_fields: object, _callback?: SdkCallback) {}
  getQueryParams(_fields: object) {}
  openCustomerService(_fields: object) {}
  /** Calls the callback only if the platform has a page for its users. */
  hasChannelCenter(_callback: SdkCallback) {}
  openChannelCenter(_fields: object) {}
  msgSecCheck(_text: string, _callback: SdkCallback) {}
  recordActionToZentPlat(_fields: object) {}
  ratedApp(_fields: object, _callback?: SdkCallback) {}
  copy(_text: string, _callback?: SdkCallback) {}
  openBrowser(_fields: { url: string }) {}
  openTeShanApp(_fields: { url: string }) {}

  // ---- functions that only some platforms have: callers must check whether they exist

  showPrivacyUseragreement?(callback?: SdkCallback): void;
  showPrivacyPrivacypolicy?(callback?: SdkCallback): void;
  hideLoadingView?(callback?: SdkCallback): void;
  /** Passes all messages from the platform to the callback. */
  globalCallBack?(callback: SdkCallback): void;
  checkUserInput?(text: string, source: string, callback: (answer: string) => void): void;
}

const openId = () => AccountManager.ins().getAccountInfo()?.openId ?? '';
const totalPower = () => callByName('FightUtil', 'getTotalTalentPower') ?? 0;
