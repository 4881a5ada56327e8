/** Takes a player from the chosen server into the main city, and out of the game again. */
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { CommonUtils } from '../../core/util/CommonUtils';
import { StringUtil } from '../../core/util/StringUtil';
import { reportLater, timer } from '../../engine';
import { AppFacade } from '../../framework/AppFacade';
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
import { SocketClient } from '../../runtime/net/SocketClient';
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
    /** Whether the client's own scripts are what can't be had. */
    [NotifyName.LOAD_FAIL]: boolean | undefined;
  }
}

/** A guide step that only players who have seen the opening have behind them. */
const OPENING_STEP = 110;
const MAIN_CITY = LogEventConst.MAIN_CITY_VIEW;
/** So long after the player's data there is nobody to show badges. */
const BADGES_STAND = 20;
/** Start-up data that takes so many milliseconds hangs: the records tell which requests it waits for. */
const OVERDUE = 35_000;

export class GameMgr extends BaseManager {
  static get it() {
    return single(this);
  }

  /** Resolves when every feature stands that the login screen did without; start-up says how. */
  static features: () => Promise<unknown> = () => Promise.resolve();

  state = eGameState.Initialize;
  /** Counts the ways to a server: leaving ends the one that is under way, whatever it waits for. */
  private way = 0;

  // ---- towards the game server

  /** A login begins. */
  initGame() {
    this.state = eGameState.Initialize;
    EventCenter.ED.on('logException', this, this.onException);
    const { isSwitch, isSwitchServer, OPEN_FLAG } = Global;
    Global.isSwitch = Global.isSwitchServer = false;
    for (const isNewOpening of [isSwitch, isSwitchServer, OPEN_FLAG === 4])
      if (isNewOpening) LogEvent.deviceActivation();
  }

  /** A server is chosen; now the login notice may come. */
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

  /** Connects to the chosen server, or to the recommended one; a failure raises `LOAD_FAIL`. */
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
      if (!server) throw new Error('no server is chosen');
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

  // ---- into the game

  /** The player is in: all that belongs to the account can be asked for. */
  requestGame() {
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
      await Promise.all([callNamed(...startupBatch), ...reads]);
    } catch (error) {
      LoginLog.error('the start-up data can not be had', error);
      // Whoever got no role has heard of it from the login screen.
      if (!GlobalData.isNew) this.onLogout();
      return;
    } finally {
      timer.clear(this, this.reportWaiting);
    }
    Global.isShowNetLoading = true;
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

  /** Opens the main city, once both the player's data and the files are in. */
  openGameView() {
    const loading = LoadManager.ins();
    if (!loading.isRequestEnd || !loading.isLoaded) return;
    loading.isRequestEnd = false;
    const { guide, wxGame } = WindowMgr.ins().urlParams;
    const guideProxy = AppFacade.it.retrieveProxy('GuideNewProxy') as { curGroupId?: number } | null;
    if (guide === '1' || guideProxy?.curGroupId === -1) Global.enableGuide = false;
    if (wxGame === '1') {
      host.isMiniGame = true;
      ViewMgr.it.initWxCapsule();
    }
    this.close('NoticeLoginView', 'ServerListView', 'CommonHelpDialog');
    try {
      this.openFirstScreen();
      this.close('ServerListView', 'LoginView', 'CommonHelpDialog');
      // Somebody must stand on the stage, whatever the guide had to show.
      if (!ViewMgr.it.hasFullScreen && !this.isGuided) ViewMgr.it.pushByName(MAIN_CITY);
    } catch (error) {
      reportLater(error);
      UIHelper.showWayOn({ content: Lang.a116 }, () => this.forceExitGame());
      return;
    }
    timer.once(BADGES_STAND, this, this.askForBadges);
    EventCenter.event(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_SEND_ROLL });
    EventCenter.event(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_SEND_ACTIVITY });
    EventCenter.eventAll(NotifyName.OPEN_GAME_VIEW);
    runSteps(mainCitySteps);
    CommonUtils.init();
  }

  /** Refused, the badges stay as they are until the server tells of a change. */
  private askForBadges() {
    callByName('RPProxy', 'sendRedPointList');
  }

  private get isGuided() {
    return AppFacade.it.hasMediator('GuideMediator');
  }

  private openFirstScreen() {
    if (!Global.enableGuide || Global.isAudit) {
      ViewMgr.it.pushByName(MAIN_CITY);
      return;
    }
    if (callByName('GuideNewProxy', 'guidGuideIdServerVO', OPENING_STEP)) ViewMgr.it.pushByName(MAIN_CITY);
    AppFacade.it.sendNotification(NotifyName.GuideInit);
  }

  private close(...names: string[]) {
    for (const name of names) ViewMgr.it.popByName(name);
  }

  // ---- out of the game

  /** The connection is lost for good: a dialog says so and leads back to the login. */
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
    GameProcedure.enterProcedure(ExitProcedure.ins());
  }

  /** Leaves the game for the login, which may skip the channel's login and its check. */
  forceExitGame(skipsLogin = false, skipsVerification = false) {
    Global.isIgnoreLoginAfterLogout = skipsLogin;
    Global.isIgnoreVerifyLoginAfterLogout = skipsVerification;
    SocketClient.it.disconnect();
    this.reconnectNetWork();
  }

  private onException(...details: Parameters<typeof LogEvent.logException>) {
    LogEvent.logException(...details);
  }

  // ---- the clipboard

  /** Copies a text and tells the player. */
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
