/**
 * Requests that the login sends to the web server of the operator, the company that runs the game. An answer without
 * the expected data counts as a failed request.
 */
import { eNOTICE_TYPE } from '../core/defs/eNOTICE_TYPE';
import { Global } from '../core/defs/Global';
import { ProductCode } from '../core/defs/ProductCode';
import { GameConfig } from '../runtime/boot/GameConfig';
import { LaunchConfig } from '../runtime/boot/LaunchConfig';
import { Http } from '../runtime/net/Http';
import type { RoleList } from './account/AccountManager';
import type { AccountVO } from './account/AccountVO';
import type { ServerEntry } from './account/ServerVO';

export interface DirectLogin {
  openId?: string;
  userType?: number;
  /** Message that says why the login was refused. */
  desc?: string;
}

export interface Verification {
  /** 1 if the login is valid. */
  resultCode?: number;
  resultMsg?: string;
  /** 206 if the platform's token has expired. */
  other?: number | string;
  openId?: string;
  serverSign?: string;
  loginCheckTime?: number;
  // These fields are only set if the login check also returns the server list, the account's characters and the
  // notices.
  serverData?: Record<string, any>;
  playerData?: Record<string, any>;
  noticeData?: unknown;
}

export interface ServerList {
  serverList: ServerEntry[];
}

export function fetchChannelConfig() {
  return Http.post(GameConfig.getHouTaiGameConfigUrl());
}

/** Logs in with the account data in the web page's address. */
export function loginDirectly() {
  const { bridgeUrl = '', loginUrl = '' } = GameConfig.gameConfig();
  const { al, userName, userType, sign } = LaunchConfig.url;
  return Http.post<DirectLogin>(bridgeUrl + loginUrl, { al, userName, userType, sign });
}

export function verifyAccount(account: AccountVO) {
  const config = GameConfig.gameConfig();
  const fields = {
    bigChannel: config.partitionKey ?? '',
    smallChannel: config.smallChannelSimpleName ?? '',
    channel: config.channelPackCode ?? '',
    smallChannelPack: config.channelPackCode ?? '',
    openId: account.openId,
    userType: config.userType ?? 0,
    productCode: ProductCode.productCode,
    // Encoded once more than the other fields, because the operator's web server decodes the token twice.
    token: encodeURIComponent(account.token),
    sessionid: account.sessionid,
    deviceId: account.deviceId,
    loginData: account.extInfo,
    clientVersion: GameConfig.VersionCode,
    type: eNOTICE_TYPE.LOGIN,
    game_id: account.gid,
    time: account.time,
    sessionId: account.sessionId,
    appId: account.appId,
    platformId: account.platformId,
    timestamp: account.timestamp,
    sign: account.sign,
  };
  return Http.post<Verification>(GameConfig.checkUserLoginUrl, Global.isJuHeHouTai ? { ...fields, v: 1 } : fields);
}

export async function fetchServerList(account: AccountVO): Promise<ServerList> {
  const answer = Global.isJuHeHouTai
    ? account.serverData
    : await Http.post<Partial<ServerList>>(GameConfig.getParttitionUrl());
  if (!Array.isArray(answer?.serverList)) throw new Error('there is no server list in the answer');
  return answer as ServerList;
}

/**
 * Loads the list of the account's characters. Doesn't throw if it gets an error reply, because the login screen tries
 * again.
 */
export async function fetchRoleList(account: AccountVO): Promise<RoleList> {
  if (Global.isJuHeHouTai) return account.mockLoginServerHttpData();
  const { userType = 0, productCode = '', smallChannelSimpleName = '' } = GameConfig.gameConfig();
  const { openId } = account;
  const who = openId ? { userType, openId } : { userType };
  const answer = await Http.post<RoleList>(GameConfig.playerNameUrl, {
    ...who,
    productCode,
    smallChannel: smallChannelSimpleName,
  });
  if (!answer) throw new Error('there is no role list in the answer');
  return answer;
}
