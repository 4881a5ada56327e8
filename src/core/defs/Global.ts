/** Flags and settings that any part of the client can read and change while it runs. */
import { ELangType } from '../text/ELangType';
import { PlatformType } from './PlatformType';

export class Global {
  // Startup and login

  /** How this login began: 1 app launch, 2 other account, 3 other server, 4 failed connection, 5 reconnection. */
  static OPEN_FLAG = 1;
  static isLogin = false;
  static isSdkInit = false;
  static isSdkLogin = false;
  static isSwitch = false;
  static isSwitchServer = false;
  static isSwitchUser = false;
  /** True while the client returns from the game to the login screen. */
  static isAcitveQuit = false;
  /** True if the next login reuses the player's last login on the platform (app store or website). */
  static isIgnoreLoginAfterLogout = false;
  /**
   * True if the next login skips the check by the operator's web server, because the player's last login is used again.
   */
  static isIgnoreVerifyLoginAfterLogout = false;
  /** True if the next exit from the game also ends the session in the analytics logs. */
  static resetSessionId = false;
  static onNativeSendLogoutCallback: ((...values: any[]) => void) | null = null;
  static isShowNetLoading = false;
  static isFilterServer = false;
  /**
   * True if one request to the operator's web server checks the login and also loads the server list, the player's
   * characters and the notices.
   */
  static isJuHeHouTai = false;

  // Environment

  /** Where the client runs: `WX` for a mini-game, `APP` for an installed app, `WEB` for a web page. */
  static appType = PlatformType.WEB;
  /** Operating system of the device. */
  static platformName = PlatformType.ANDROID;
  /** Language: an `ELangType`, or the value of the URL parameter `langType`. */
  static langType: string = ELangType.CN;
  static isSimulator = false;
  static isLocal = false;
  /** Data about the device and the host app. Null unless the client is a mini-game. */
  static wxSystemInfo: Record<string, any> | null = null;
  static wxPackageName = '';
  /** Protocol of the connection to the game server when the client runs as a mini-game inside a host app. */
  static WxWsProtocol: 'ws' | 'wss' = 'wss';
  static fzFontName = '';
  static adaptScreenScale = 1;
  /** True if titles that are too wide get a smaller font, because the language has long words. */
  static isAdaptTitle = false;

  // Switches that the operator sets for each platform

  /** True while an app store's staff review the game. */
  static isAudit = false;
  static isOpenRecharge = false;
  /** Message that players see if they try to pay while payments are closed. */
  static payReason = '';
  static showPayTips = false;
  /** True if log records are sent to the operator. */
  static isFlumeOpen = true;
  /** True if badges are shown. */
  static rpMediatorEnable = true;
  /** True if the client checks timed activities and deadlines in the background. */
  static tickEnable = true;
  /** True if the address of each downloaded file is logged. */
  static printUrl = false;
  /**
   * Platform configuration that is loaded before the login if the client runs as a mini-game inside a host app. The
   * login uses it once.
   */
  static gameConfigDataTemp: any = null;

  // Requests, new-player guide, logs and errors

  /**
   * Milliseconds after which an unanswered HTTP request fails. Must exceed `Http.timeout`, after which the client sends
   * the request again.
   */
  static httpTimeOut = 30_000;
  static enableGuide = true;
  static enableGuideDebug = false;
  /** Id of the step that the new-player guide is showing; 0 if there is none. */
  static logGuideId = 0;
  /** True if log records are sent immediately instead of in batches. */
  static isFlumeSendNow = false;
  /** True if the main data tables could not be read. */
  static parseRefErr = false;

  // Features

  /** Tab of the main city that is open, one of `MainCityTab`. */
  static curMainCityTab = 0;
  /** True while the fireworks of the shop celebration are playing. */
  static isPlayingFire = false;
  static isChatFiltrateCheck = false;
  static isContinuationTask = false;
  /** Clothes that the player last chose for an outfit contest of the story. Story scenes show the player in them. */
  static plotClothList: number[] = [];
}
