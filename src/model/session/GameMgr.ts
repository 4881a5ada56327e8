/**
 * Connects to the chosen game server, loads the player's data and opens the main city. Also handles lost connections
 * and logouts.
 */
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { CommonUtils } from '../../core/util/CommonUtils';
import { StringUtil } from '../../core/util/StringUtil';
import { forgetTaps, reportLater, timer } from '../../engine';
import { AppFacade } from '../../framework/AppFacade';
import { attempt } from '../../framework/attempt';
import { BaseManager } from '../../framework/BaseManager';
import { callByName, callNamed } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import { host } from '../../framework/host';
import type { PlainNews } from '../../framework/news';
import { single } from '../../framework/single';
import { AccountManager } from '../../login/account/AccountManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { LoadManager } from '../../runtime/assets/LoadManager';
import { WindowMgr } from '../../runtime/boot/WindowMgr';
import { LogEvent } from '../../runtime/log/LogEvent';
import { LogEventConst } from '../../runtime/log/LogEventConst';
import { LoginLog } from '../../runtime/log/loggers';
import { repeatRequest } from '../../runtime/net/repeatRequest';
import { NO_REPLY, SocketClient } from '../../runtime/net/SocketClient';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { GlobalData } from '../player/GlobalData';
import { ExitProcedure } from './ExitProcedure';
import { eGameState } from './eGameState';
import { GameProcedure } from './GameProcedure';
import { RequestProcedure } from './RequestProcedure';
import { readAnswer } from './readAnswer';
import { mainCitySteps, runSteps, startupBatch, startupReads } from './sessionSteps';

declare global {
  interface NewsBodies {
    /** True if the client's code couldn't be loaded completely, so that the web page has to be loaded again. */
    [NotifyName.LOAD_FAIL]: boolean | undefined;
  }
}

/** Step of the new-player guide that shows the opening animation. */
const OPENING_STEP = 110;
const MAIN_CITY = LogEventConst.MAIN_CITY_VIEW;
/**
 * Milliseconds to wait before badges are updated. This happens twice: after the player's data has arrived, and after
 * the main city has opened.
 */
const BADGES_STAND = 20;
/** Milliseconds to wait for the player's data. After that, requests without a reply are reported to the logs. */
const OVERDUE = 35_000;
/** Milliseconds to wait for optional data after the player's data has arrived. Later replies are handled, too. */
const READS_PATIENCE = 3000;

export class GameMgr extends BaseManager {
  static get it() {
    return single(this);
  }

  /** Loads the code of all features, which the login screen doesn't need. Set at startup. */
  static features: () => Promise<unknown> = () => Promise.resolve();

  state = eGameState.Initialize;
  /**
   * Number of the latest attempt to connect. A logout also increases this number, to cancel an attempt that is still
   * running.
   */
  private way = 0;

  // ---- connection to the game server

  /** Called when a login begins. */
  initGame() {
    this.state = eGameState.Initialize;
    EventCenter.ED.on('logException', this, this.onException);
    const { isSwitch, isSwitchServer, OPEN_FLAG } = Global;
    Global.isSwitch = Global.isSwitchServer = false;
    for (const isNewOpening of [isSwitch, isSwitchServer, OPEN_FLAG === 4])
      if (isNewOpening) LogEvent.deviceActivation();
  }

  /** Called when the player has logged in to the platform. Shows the operator's notices for the login screen. */
  loginGame() {
    this.state = eGameState.Login;
    const account = AccountManager.ins().getAccountInfo();
    if (Global.isJuHeHouTai && account) {
      LoginLog.info('聚合后台 登录公告');
      EventCenter.event(NotifyName.JUHE_LOGIN_NOTICE, [account.noticeData]);
    } else {
      EventCenter.event(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_SEND_LOGIN });
    }
  }

  /** Connects to the server that the player has chosen, or to the recommended one. Sends `LOAD_FAIL` if this fails. */
  async connectNetWork(recommended = false) {
    const way = ++this.way;
    const accounts = AccountManager.ins();
    const server = recommended ? accounts.getRecommendationServer() : accounts.getLoginServer();
    LoginLog.info(`开始连接服务器 ${server?.address}:${server?.port}`);
    let lacksScripts = true;
    try {
      await GameMgr.features();
      lacksScripts = false;
      if (way !== this.way) return;
      if (!server) throw new Error('no game server is chosen');
      await SocketClient.it.connect(server.address, server.port);
    } catch (error) {
      if (way !== this.way) return;
      LoginLog.error('连接服务器失败', error);
      LogEvent.connectSocketCompleted(false, (error as { address?: string }).address);
      AppFacade.it.sendNotification(NotifyName.LOAD_FAIL, lacksScripts);
      return;
    }
    this.connectSuc();
  }

  private connectSuc() {
    LogEvent.connectSocketCompleted(true, '');
    AccountManager.ins().saveServerIdCache();
    LoginLog.info('连接服务器成功');
    EventCenter.eventAll(NotifyName.GAME_SERVER_SUC);
  }

  // ---- loading data and opening the city

  /** Called when the game server has accepted the login. Starts to load the player's data. */
  requestGame() {
    // Otherwise, requests that follow the login would block taps in the city.
    forgetTaps();
    this.state = eGameState.Request;
    GameProcedure.enterProcedure(RequestProcedure.ins());
  }

  loadingGame() {
    this.state = eGameState.Loading;
    GameProcedure.loginGame();
  }

  enterGame() {
    this.state = eGameState.Running;
  }

  enter() {
    void this.sendGameRequest();
  }

  private async sendGameRequest() {
    LoginLog.info('初始化请求模块数据  =======sendGameRequest');
    timer.once(OVERDUE, this, this.reportWaiting);
    const reads = startupReads.map(async (read) => {
      try {
        await callNamed(...read);
      } catch (error) {
        LoginLog.warn(`${read[1]} of ${read[0]} failed`, error);
      }
    });
    try {
      await callNamed(...startupBatch);
      const patience = new Promise<void>((end) => timer.once(READS_PATIENCE, this, end));
      await Promise.race([Promise.all(reads), patience]);
    } catch (error) {
      LoginLog.error("the player's data can't be loaded", error);
      // The login screen shows a message itself if the player is new on this server, or if the server doesn't answer.
      if (!GlobalData.isNew && error !== NO_REPLY) this.onLogout();
      return;
    } finally {
      timer.clear(this, this.reportWaiting);
    }
    SocketClient.it.freeTaps();
    Global.isShowNetLoading = true;
    // The opening story follows soon, so its pictures load while the loading bar fills.
    attempt(() => this.beginsWithStory && LoadManager.ins().loadStory());
    LoadManager.ins().isRequestEnd = true;
    EventCenter.eventAll(NotifyName.GameInitReqEnd);
    timer.once(10, this, this.announce, [NotifyName.GameFuncInit], false);
    timer.once(BADGES_STAND, this, this.announce, [NotifyName.GameRedPointInit], false);
  }

  private reportWaiting() {
    SocketClient.it.unResponseReq();
  }

  private announce(name: PlainNews) {
    EventCenter.eventAll(name);
  }

  /** Opens the main city if the player's data and all needed files are loaded. */
  openGameView() {
    const loading = LoadManager.ins();
    if (!loading.isRequestEnd || !loading.isLoaded) return;
    loading.isRequestEnd = false;
    // The player may have tapped the login screen while the game was loading.
    forgetTaps();
    if (!this.needsGuide) Global.enableGuide = false;
    if (WindowMgr.ins().urlParams.wxGame === '1') {
      host.isMiniGame = true;
      ViewMgr.it.initWxCapsule();
    }
    this.close('NoticeLoginView', 'ServerListView', 'CommonHelpDialog');
    try {
      this.openFirstScreen();
      this.close('ServerListView', 'CommonHelpDialog');
      // Opens the main city if neither a screen nor the new-player guide is open yet.
      if (!ViewMgr.it.isInGame && !this.isGuided) ViewMgr.it.pushByName(MAIN_CITY);
      this.leaveLogin();
    } catch (error) {
      reportLater(error);
      UIHelper.showWayOn({ content: Lang.a116 }, () => this.forceExitGame());
      return;
    }
    timer.once(BADGES_STAND, this, this.askForBadges);
    EventCenter.event(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_SEND_ROLL });
    this.askForNotices();
    EventCenter.eventAll(NotifyName.OPEN_GAME_VIEW);
    runSteps(mainCitySteps);
    CommonUtils.init();
  }

  /** Requests the badges (red dots) that the server switches on. They would be missing until the next login. */
  private askForBadges() {
    void repeatRequest(this, () => callByName('RPProxy', 'sendRedPointList'));
  }

  /**
   * Loads the notices about activities when the main city is open. Other pop-ups follow them. If a notice opened
   * earlier, the opening story would hide it, and the player couldn't close it.
   */
  private askForNotices() {
    if (ViewMgr.it.getMediator(MAIN_CITY)) {
      EventCenter.event(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_SEND_ACTIVITY });
    } else {
      EventCenter.ED.once(NotifyName.OpenView, this, this.askForNotices);
    }
  }

  private get isGuided() {
    return AppFacade.it.hasMediator('GuideMediator');
  }

  /** False if the player has finished the new-player guide, or if it is switched off. */
  private get needsGuide() {
    const guideProxy = AppFacade.it.retrieveProxy('GuideNewProxy') as { curGroupId?: number } | null;
    return Global.enableGuide && WindowMgr.ins().urlParams.guide !== '1' && guideProxy?.curGroupId !== -1;
  }

  /** True if a new player has to see the opening story of the new-player guide before the main city. */
  private get beginsWithStory() {
    if (!this.needsGuide || Global.isAudit) return false;
    return !callByName('GuideNewProxy', 'guidGuideIdServerVO', OPENING_STEP);
  }

  private openFirstScreen() {
    if (!this.beginsWithStory) ViewMgr.it.pushByName(MAIN_CITY);
    if (Global.enableGuide && !Global.isAudit) AppFacade.it.sendNotification(NotifyName.GuideInit);
  }

  /**
   * Closes the login screen when another full screen has opened. The new-player guide opens the first one only after its
   * pictures have loaded, and the player would see a black page until then.
   */
  private leaveLogin() {
    if (ViewMgr.it.isInGame) this.close('LoginView');
    else EventCenter.ED.once(NotifyName.OpenView, this, this.leaveLogin);
  }

  private close(...names: string[]) {
    for (const name of names) ViewMgr.it.popByName(name);
  }

  // ---- leaving the game

  /**
   * Tells the player that the connection is lost, or shows another message. The dialog then leads back to the login.
   */
  onLogout(message?: string) {
    this.state = eGameState.Idle;
    Global.isAcitveQuit = true;
    LoginLog.info('>>>>>socket掉线处理弹框');
    UIHelper.showWayOn({ content: message || Lang.b1 }, () => this.reconnectNetWork());
  }

  reconnectNetWork() {
    this.exitGame();
  }

  exitGame() {
    Global.isAcitveQuit = true;
    this.way++;
    timer.clearAll(this);
    for (const react of [this.leaveLogin, this.askForNotices]) EventCenter.ED.off(NotifyName.OpenView, this, react);
    GameProcedure.enterProcedure(ExitProcedure.ins());
  }

  /**
   * Returns to the login screen. `skipsLogin` is true if the player stays logged in on the platform,
   * `skipsVerification` if the operator's web server doesn't need to check that login again.
   */
  forceExitGame(skipsLogin = false, skipsVerification = false) {
    Global.isIgnoreLoginAfterLogout = skipsLogin;
    Global.isIgnoreVerifyLoginAfterLogout = skipsVerification;
    SocketClient.it.disconnect();
    this.reconnectNetWork();
  }

  private onException(...details: Parameters<typeof LogEvent.logException>) {
    LogEvent.logException(...details);
  }

  // ---- clipboard

  /** Copies a text to the clipboard, and shows a tip. */
  async copyText2Clipboard(text: string, tip: string = Lang.p645) {
    if (!text) return;
    if (host.isNative) {
      SdkPlatform.instance.sendMessageToPlatform({ type: 'copy', config: text, text }, (answer) => {
        if (answer) this.tellCopied(readAnswer(answer)?.code > 0, tip);
      });
    } else if (host.isMiniGame) {
      SdkPlatform.instance.copy(text);
    } else {
      this.tellCopied(await StringUtil.toClipboard(text), tip);
    }
  }

  private tellCopied(isCopied: boolean, tip: string) {
    UIHelper.showTips(isCopied ? tip : Lang.p966);
  }
}
