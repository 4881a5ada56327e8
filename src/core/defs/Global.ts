/** The run-time flags that all parts of the client read and set. */
import { ELangType } from '../text/ELangType';
import { PlatformType } from './PlatformType';

export class Global {
  // Start and login

  /** How this run began: 1 launch, 2 switch of account, 3 switch of server, 4 failed reconnect or forced exit, 5 reconnected. */
  static OPEN_FLAG = 1;
  static isLogin = false;
  static isSdkInit = false;
  static isSdkLogin = false;
  static isSwitch = false;
  static isSwitchServer = false;
  static isSwitchUser = false;
  /** The player, or the client itself, chose to leave. */
  static isAcitveQuit = false;
  /** The next login takes the channel's last answer instead of asking it again. */
  static isIgnoreLoginAfterLogout = false;
  /** The next login skips the check of the channel's answer. */
  static isIgnoreVerifyLoginAfterLogout = false;
  /** The next exit starts a new session for the analytics. */
  static resetSessionId = false;
  static onNativeSendLogoutCallback: ((...values: any[]) => void) | null = null;
  static isShowNetLoading = false;
  static isFilterServer = false;
  /** One aggregated back office answers the login check with servers, roles and notices too. */
  static isJuHeHouTai = false;

  // Environment

  /** The kind of host: `PlatformType` `WX`, `APP` or `WEB`. */
  static appType = PlatformType.WEB;
  /** The system. */
  static platformName = PlatformType.ANDROID;
  /** An `ELangType`, or what the launch address asked for. */
  static langType: string = ELangType.CN;
  static isSimulator = false;
  static isLocal = false;
  /** What a mini-game host says of itself and its device. */
  static wxSystemInfo: Record<string, any> | null = null;
  static wxPackageName = '';
  /** The scheme of the socket on mini-game hosts. */
  static WxWsProtocol: 'ws' | 'wss' = 'wss';
  static fzFontName = '';
  static adaptScreenScale = 1;
  /** Titles are fitted to their width: the language's words are long. */
  static isAdaptTitle = false;

  // Switches of the channel

  /** The store's reviewers are playing. */
  static isAudit = false;
  static isOpenRecharge = false;
  /** What a player is told while purchases are closed. */
  static payReason = '';
  static showPayTips = false;
  static isFlumeOpen = true;
  /** Badges are shown. */
  static rpMediatorEnable = true;
  /** Activities and deadlines are watched in the background. */
  static tickEnable = true;
  /** Every downloaded address is logged. */
  static printUrl = false;
  /** The channel's configuration, where a mini-game fetched it before the login. */
  static gameConfigDataTemp: any = null;

  // Diagnostics

  /** In milliseconds; longer than `Http` waits before it sends a call again. */
  static httpTimeOut = 30_000;
  static enableGuide = true;
  static enableGuideDebug = false;
  /** The guide's current step, 0 without one. */
  static logGuideId = 0;
  /** Log records are sent at once instead of in batches. */
  static isFlumeSendNow = false;
  static parseRefErr = false;

  // Features

  /** The tab that the main city shows. */
  static curMainCityTab = 0;
  /** Fireworks are playing. */
  static isPlayingFire = false;
  static isChatFiltrateCheck = false;
  static isContinuationTask = false;
  /** The outfit last chosen for a story level; dialogues show the player in it. */
  static plotClothList: number[] = [];
}
