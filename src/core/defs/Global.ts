/** Flags and settings that any part of the client can read and change while it runs. */
import { ELangType } from '../text/ELangType';
import { PlatformType } from './PlatformType';

export class Global {
  // Startup and login

  /**
   * What led to this login: 1 launch of the client, 2 change of account, 3 change of server, 4 connection that failed,
   * 5 connection that was lost and restored.
   */
  static OPEN_FLAG = 1;
  static isLogin = false;
  static isSdkInit = false;
  static isSdkLogin = false;
  static isSwitch = false;
  static isSwitchServer = false;
  static isSwitchUser = false;
  /** True while the client returns from the game to the login screen. */
  static isAcitveQuit = false;
  /**
   * True if the player stays logged in on the platform (app store or website), so that the next login skips this step.
   */
  static isIgnoreLoginAfterLogout = false;
  /** True if the next login isn't checked by a web server, because the player's account has already been checked. */
  static isIgnoreVerifyLoginAfterLogout = false;
  /**
   * True if the next logout ends the session in the analytics logs. If false, the session continues after the next
   * login.
   */
  static resetSessionId = false;
  static onNativeSendLogoutCallback: ((...values: any[]) => void) | null = null;
  static isShowNetLoading = false;
  static isFilterServer = false;
  /**
   * True if the login is a single web request. Its reply also contains the server list, the player's characters and the
   * notices.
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

  // Switches that the game's operator sets for each platform (app store or website)

  /** True while an app store's staff review the game. */
  static isAudit = false;
  static isOpenRecharge = false;
  /** Message that players see if they try to pay while payments are closed. */
  static payReason = '';
  static showPayTips = false;
  /** True if log records are sent to the game's operator. */
  static isFlumeOpen = true;
  /** True if buttons can show badges (red dots). */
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
   * Milliseconds after which an HTTP request without a reply fails. Must be longer than `Http.timeout`, otherwise the
   * request fails before the client sends it again.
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

  // Main screen, fireworks, chat, tasks and story

  /** Selected tab of the game's main screen, one of `MainCityTab`. */
  static curMainCityTab = 0;
  /** True while the fireworks of the shop celebration are playing. */
  static isPlayingFire = false;
  static isChatFiltrateCheck = false;
  static isContinuationTask = false;
  /** Clothes that the player last chose for an outfit contest of the story. Story scenes show the player in them. */
  static plotClothList: number[] = [];
}
