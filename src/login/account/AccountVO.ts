/**
 * The player's account. The platform's login provides most of its data. The operator's web server checks that
 * login, and adds the rest.
 */
import { Global } from '../../core/defs/Global';
import { PlatformType } from '../../core/defs/PlatformType';
import { Lang } from '../../core/text/Lang';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { LogEvent } from '../../runtime/log/LogEvent';

export type SdkAnswer = Record<string, any>;

const NO_ID = '0';

export class AccountVO {
  readonly userType: number;
  readonly token: string;
  openId: string;
  /** Signature from the login check. The game server requires it. */
  serverSign: string;
  /** When the operator's web server checked the login; 0 before the check. */
  loginCheckTime: number | string = 0;
  readonly time: number | string;
  readonly userId: string;
  readonly channelId: string;
  readonly appChannelId: string;
  readonly channelName: string;
  readonly deviceId: string;
  readonly ip: string;
  readonly gid: number | string;
  readonly netType: string;
  readonly phoneType: string;
  readonly limei: string;
  readonly phoneNumber: string;
  readonly sessionid: string;
  readonly sessionId: string;
  readonly extInfo: string;
  readonly isShowBindIcon: boolean;
  readonly wxOpenId: string;
  readonly appId: string;
  readonly platformId: string;
  readonly isAppInstalled: boolean;
  readonly timestamp: string;
  readonly sign: string;

  // Set if the login check also returns the server list, the account's characters and the notices: see
  // `Global.isJuHeHouTai`.
  serverData: Record<string, any> = {};
  playerData: Record<string, any> = {};
  noticeData: unknown;

  constructor(answer: SdkAnswer) {
    const text = (name: string, otherwise = '') => String(answer[name] || otherwise);
    this.userType = Number(answer.userType || GameConfig.gameConfig().userType) || 0;
    this.token = text('token');
    this.openId = text('openId');
    this.serverSign = text('serverSign', Lang.p66);
    this.time = answer.time || 0;
    this.userId = text('userId', NO_ID);
    this.channelId = text('channelId', NO_ID);
    this.appChannelId = text('appChannelId', NO_ID);
    this.channelName = text('channelName', NO_ID);
    this.deviceId = LogEvent.getDeviceParams().deviceId || NO_ID;
    this.ip = text('ip');
    this.gid = answer.gid || 0;
    this.netType = text('netType');
    this.phoneType = text('phoneType');
    this.limei = Global.appType === PlatformType.WEB ? this.deviceId : text('limei');
    this.phoneNumber = text('phoneNumber');
    this.sessionid = text('sessionid');
    this.sessionId = text('sessionId');
    this.extInfo = text('extInfo');
    this.isShowBindIcon = !!answer.isShowBindIcon;
    this.wxOpenId = text('wxOpenId');
    this.appId = text('appId');
    this.platformId = text('platformId');
    this.isAppInstalled = !!answer.isAppInstalled;
    this.timestamp = text('timestamp');
    this.sign = text('sign');
  }

  updateJuHeData(serverData: Record<string, any> = {}, playerData: Record<string, any> = {}, noticeData?: unknown) {
    this.serverData = serverData;
    this.playerData = playerData;
    this.noticeData = noticeData;
  }

  /** Returns the account's characters in the format of `RoleList`. They came with the login check. */
  mockLoginServerHttpData() {
    return { code: 200, succeed: true, content: this.playerData as { players?: [] } };
  }
}
