/**
 * Leads the player from startup or a logout to the choice of a game server. Loads the configuration, and logs in to the
 * platform. Then the operator's web server checks that login, and sends the list of game servers and the account's
 * characters.
 */
import { eNOTICE_TYPE } from '../core/defs/eNOTICE_TYPE';
import { Global } from '../core/defs/Global';
import { NotifyName } from '../core/defs/NotifyName';
import { DEFAULT_PRODUCT_CODE, ProductCode } from '../core/defs/ProductCode';
import { Lang } from '../core/text/Lang';
import { escapeMarkup, timer } from '../engine';
import { AppFacade } from '../framework/AppFacade';
import { BaseManager } from '../framework/BaseManager';
import { callByName } from '../framework/callByName';
import { EventCenter } from '../framework/EventCenter';
import { host } from '../framework/host';
import { Utils } from '../framework/Utils';
import { ResLoading } from '../mg/view/common/ResLoading';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { UIHelper } from '../mg/view/tips/UIHelper';
import { GlobalData } from '../model/player/GlobalData';
import { UserLocalStore } from '../model/player/UserLocalStore';
import { ErrorCatch } from '../model/session/ErrorCatch';
import { GameMgr } from '../model/session/GameMgr';
import type { Procedure } from '../model/session/GameProcedure';
import { readAnswer } from '../model/session/readAnswer';
import { GameConfig } from '../runtime/boot/GameConfig';
import { LaunchConfig } from '../runtime/boot/LaunchConfig';
import { WindowMgr } from '../runtime/boot/WindowMgr';
import { LogEvent } from '../runtime/log/LogEvent';
import { LoginLog } from '../runtime/log/loggers';
import { isSecret } from '../runtime/log/maskSecrets';
import { Http } from '../runtime/net/Http';
import { SdkForTest } from '../sdk/SdkForTest';
import { SdkPlatform } from '../sdk/SdkPlatform';
import { ABTestMgr } from './ABTestMgr';
import { AccountManager, type RoleList } from './account/AccountManager';
import type { AccountVO, SdkAnswer } from './account/AccountVO';
import { ServersVO } from './account/ServersVO';
import type { ServerVO } from './account/ServerVO';
import { Localization } from './localization/Localization';
import {
  fetchChannelConfig,
  fetchRoleList,
  fetchServerList,
  loginDirectly,
  type ServerList,
  type Verification,
  verifyAccount,
} from './loginCalls';

declare global {
  interface NewsBodies {
    [NotifyName.LOGIN_VIEW_BTN_VISIBLE]: boolean;
  }
}

const MOST_CONFIG_REQUESTS = 10;
const CONFIG_PAUSE = 500;
const MOST_LIST_RETRIES = 3;
const MOST_VERIFY_RETRIES = 6;
const NOTICE_PREVIEW_DELAY = 2000;
/** Milliseconds to wait for an answer before the player is asked to try again. A later answer still counts. */
const PATIENCE = 30_000;
const TOKEN_EXPIRED = '206';

export class LoginProcedure extends BaseManager implements Procedure {
  /** Number of requests for the configuration since the login began, or since the player last chose to try again. */
  private getConfigCount = 0;
  /** How often a failed login check was repeated. After too many times, the player is asked to reload the web page. */
  private verifyLoginCount = 0;
  private isSuccessReceive = false;
  /** True while a dialog says that an answer is late. The answer may still arrive. */
  private isOverdue = false;
  /** True from the beginning of a login until the game starts. */
  private isOpen = false;
  private isAnswered = false;
  private serverListHttpData: ServerList | null = null;
  private loginServerHttpData: RoleList | null = null;

  enterProcedure() {
    timer.clearAll(this);
    Global.isFlumeSendNow = true;
    this.getConfigCount = 0;
    this.isOverdue = this.isAnswered = false;
    this.isOpen = true;
    GameMgr.it.initGame();
    GlobalData.isKick = false;
    ResLoading.it.init();
    ErrorCatch.instance.init();
    timer.once(NOTICE_PREVIEW_DELAY, this, this.showNoticePreview);

    const isTestLogout = SdkPlatform.instance instanceof SdkForTest && Global.isAcitveQuit;
    if (GameConfig.isGetConfig() && !isTestLogout) {
      this.openLoginView();
      this.onGetConfig();
    } else {
      void this.initGameConfig();
      this.openLoginView();
    }
  }

  exitProcedure() {
    this.isOpen = false;
  }

  private openLoginView() {
    ViewMgr.it.pushByName('LoginView');
  }

  /** Shows a notice that the operator wants to see in the game before it is published. */
  private showNoticePreview() {
    const { noticePreviewData: notice } = globalThis as { noticePreviewData?: unknown };
    if (!notice) return;
    const args = { nType: eNOTICE_TYPE.LOGIN, notice, hasNotice: true };
    EventCenter.eventAll(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_OPEN, args });
  }

  // ---- loading the configuration

  private async initGameConfig() {
    LogEvent.getGameConfigJsonStart(true, String(this.getConfigCount++));
    // In a host app, the configuration is already loaded: it was needed earlier to find the game's files.
    const kept = Global.gameConfigDataTemp;
    Global.gameConfigDataTemp = null;
    if (kept && isParsed(kept)) return this.getGameConfigData();
    if (this.getConfigCount === 1) {
      ViewMgr.it.showLoading(true);
      this.expectAnswer(this.askForConfig);
    }
    const document = await fetchChannelConfig().catch(() => null);
    if (document && isParsed(document)) return this.getGameConfigData();
    if (this.getConfigCount < MOST_CONFIG_REQUESTS) {
      timer.once(CONFIG_PAUSE, this, this.initGameConfig);
      return;
    }
    this.ask(Lang.p1, () => this.askForConfig());
  }

  private askForConfig() {
    timer.clear(this, this.initGameConfig);
    this.getConfigCount = 0;
    void this.initGameConfig();
  }

  private getGameConfigData() {
    LogEvent.getGameConfigJsonCompleted(true);
    AppFacade.it.sendNotification(NotifyName.GET_GAME_CFG_JSON);
    this.onGetConfig();
  }

  private onGetConfig() {
    this.endWaiting();
    ViewMgr.it.clearLoading();
    void ABTestMgr.ins().loadConfig();
    if (WindowMgr.ins().urlParams.native && !Global.isIgnoreLoginAfterLogout) this.checkUpdate();
    void this.loginSDK();
  }

  /** Asks the installed app to update itself. The login doesn't wait for that. */
  private checkUpdate() {
    const { lowestAppUpdate, verCode } = GameConfig.upgradeConfig();
    const url = GameConfig.getUpdateUrl();
    SdkPlatform.instance.sendMessageToPlatform({
      type: 'checkUpdate',
      lastFullPackageVerCode: lowestAppUpdate?.verCode,
      url,
      apkName: url.slice(url.lastIndexOf('/') + 1, -'.apk'.length),
      lastResVerCode: verCode,
    });
  }

  // ---- platform login

  private async loginSDK() {
    const lastAnswer = AccountManager.ins().getLoginRawData();
    if (Global.isIgnoreLoginAfterLogout && lastAnswer) return this.login2Sdk(lastAnswer);
    LogEvent.SDKLoginStart();
    if (String(LaunchConfig.url.al) !== '1') return SdkPlatform.instance.login({}, this.login2Sdk);
    const { openId, userType, desc } = (await loginDirectly().catch(() => null)) ?? {};
    if (openId) this.login2Sdk({ result: 2, openId, userType });
    else this.ask(escapeMarkup(desc ?? '') || Lang.p1, () => this.loginSDK());
  }

  /** Handles the answer to a platform login, no matter which screen has started that login. */
  readonly login2Sdk = (text: unknown) => {
    const answer = readAnswer(text);
    if (!this.isOpen || this.isRepeated(answer)) return;
    const goOn = () => this.onSdkAnswer(answer);
    const isAgreed = UserLocalStore.getAgreeStatement() || ProductCode.productCode === DEFAULT_PRODUCT_CODE;
    if (isAgreed || !ViewMgr.it.pushByName('AgreeStatementDialog', goOn)) goOn();
  };

  /**
   * Returns true if the platform's answer can be ignored because an earlier one was successful. The player may have
   * started several logins while the platform was slow. An answer with another account still counts.
   */
  private isRepeated(answer: SdkAnswer | null) {
    const openId = AccountManager.ins().getAccountInfo()?.openId;
    return this.isAnswered && (isRefusal(answer) || answer.openId === openId);
  }

  private onSdkAnswer(answer: SdkAnswer | null) {
    try {
      ViewMgr.it.popByName('CommonAlertDialog');
      const isRefused = isRefusal(answer);
      AppFacade.it.sendNotification(NotifyName.LOGIN_VIEW_BTN_VISIBLE, isRefused);
      LogEvent.SDKLoginCompleted(!isRefused, withoutSecrets(answer));
      if (isRefused) {
        ResLoading.it.hide();
        LogEvent.logException(`sdk login err:${withoutSecrets(answer)}`);
        return;
      }
      Global.isSdkLogin = this.isAnswered = true;
      if (!this.isVerified) AccountManager.ins().setAccountInfo(answer);
      this.checkLogin();
      SdkPlatform.instance.acceptInvite({}, acceptInvite);
    } catch (error) {
      LogEvent.logException(`sdk login errCatch:${error instanceof Error ? error.stack : error}`);
    }
  }

  // ---- login check by the operator's web server

  /**
   * True if this login reuses the last one, which was already checked. Then the server list and the list of characters
   * are reused, too.
   */
  private get isVerified() {
    const { isIgnoreLoginAfterLogout, isIgnoreVerifyLoginAfterLogout } = Global;
    return isIgnoreLoginAfterLogout && isIgnoreVerifyLoginAfterLogout && this.isSuccessReceive;
  }

  private checkLogin() {
    ResLoading.it.show();
    this.expectAnswer(this.checkLogin);
    void this.verifyLogin();
  }

  /**
   * Asks the operator's web server to check the login. `told` is the last error message, which isn't shown again.
   */
  private async verifyLogin(told = '') {
    const account = AccountManager.ins().getAccountInfo();
    if (!account || this.isVerified) return this.doLogin();
    this.isSuccessReceive = Localization.resetIsSuccessReceive(this.isSuccessReceive);
    LogEvent.loginCheckStart(true);
    const answer = await verifyAccount(account).catch(() => null);
    if (isOutdated(account)) return;
    timer.clear(this, this.tryVerifyLogin);
    if (Number(answer?.resultCode) === 1) return this.onVerified(account, answer!);
    if (String(answer?.other) === TOKEN_EXPIRED) {
      LogEvent.logException('verifyLoginFail,time out');
      return this.offerReload();
    }
    const message = answer ? answer.resultMsg || Lang.p522 : told;
    if (answer) LogEvent.loginCheckCompleted(false, message);
    if (message !== told) UIHelper.showTips(escapeMarkup(message));
    this.verifyLoginFailHandler(message);
  }

  private onVerified(account: AccountVO, answer: Verification) {
    this.isSuccessReceive = true;
    account.openId = answer.openId || account.openId;
    account.serverSign = answer.serverSign ?? account.serverSign;
    account.loginCheckTime = answer.loginCheckTime ?? 0;
    account.updateJuHeData(answer.serverData, answer.playerData, answer.noticeData);
    LogEvent.loginCheckCompleted(true);
    void this.doLogin();
  }

  /** Gives up the current login check, unless the login was already found valid. */
  tryVerifyLogin() {
    this.verifyLoginFailHandler();
  }

  private verifyLoginFailHandler(told = '') {
    timer.clear(this, this.tryVerifyLogin);
    if (this.isSuccessReceive) return;
    if (this.verifyLoginCount < MOST_VERIFY_RETRIES) {
      this.verifyLoginCount++;
      void this.verifyLogin(told);
      return;
    }
    const report = `verifyLoginCount:${this.verifyLoginCount}`;
    LogEvent.loginCheckCompleted(false, report);
    LogEvent.logException(report);
    this.offerReload();
  }

  private offerReload() {
    this.ask(Lang.p523, () => {
      LogEvent.refreshGame();
      if (!host.isMiniGame) return Utils.reload();
      // In a host app, there is no web page to reload, so the login starts again.
      this.verifyLoginCount = 0;
      GameMgr.it.forceExitGame();
    });
  }

  // ---- game servers and characters

  private async doLogin(): Promise<void> {
    const account = AccountManager.ins().getAccountInfo();
    if (!account || this.isVerified) return this.setServer();
    this.endWaiting();
    ResLoading.it.show();
    this.expectAnswer(this.doLogin);
    AppFacade.it.sendNotification(NotifyName.INIT_SERVER_ITEM);
    const lists = await Promise.all([this.getServerList(account), this.getRoleList(account)]).catch(() => null);
    if (isOutdated(account)) return;
    if (!lists) return this.ask(Lang.p1, () => this.doLogin());
    [this.serverListHttpData, this.loginServerHttpData] = lists;
    this.takeLists();
    this.setServer();
  }

  private async getServerList(account: AccountVO) {
    LogEvent.getServerListStart(true);
    const answer = await insist(() => fetchServerList(account));
    LogEvent.getServerListCompleted(true, String(answer.serverList.length));
    return answer;
  }

  private async getRoleList(account: AccountVO) {
    LogEvent.getLoginServerStart(true);
    const answer = await insist(() => fetchRoleList(account));
    LogEvent.getLoginServerCompleted(true);
    return answer;
  }

  /**
   * Tries again to load the account's characters. Then selects the server of the last login, unless the player has
   * chosen another one. Returns false if the characters still can't be loaded.
   */
  async refreshRoles(): Promise<boolean> {
    const accounts = AccountManager.ins();
    const account = accounts.getAccountInfo();
    const roles = account && (await this.getRoleList(account).catch(() => null));
    if (!roles || isOutdated(account)) return false;
    const chosen = accounts.getLoginServer();
    const isOffered = chosen === (accounts.getLastLoginServer() ?? null);
    this.loginServerHttpData = roles;
    this.takeLists();
    this.choose(isOffered ? accounts.getLastLoginServer() : accounts.getServerById(chosen?.id ?? 0));
    return accounts.knowsRoles;
  }

  private takeLists() {
    const accounts = AccountManager.ins();
    const roles = this.loginServerHttpData;
    // Must come first, because some servers are only visible to accounts that have a character there.
    accounts.setPlayerNameUrlResult(roles);
    accounts.setServerList(this.serverListHttpData?.serverList ?? []);
    const servers = accounts.getServerList();
    LogEvent.getLoginServerListCompleted(true, `${servers.length}|${accounts.getRoleCount()}`);
    const own = accounts.knowsRoles ? (roles?.content?.players ?? []) : UserLocalStore.getLoginServerIdList();
    for (const server of servers) server.mainServer = own.some(({ serverId }) => Number(serverId) === server.id);
    accounts.transformationServerVO();
  }

  private choose(server: ServerVO | null = null) {
    AccountManager.ins().setLoginServer(server);
    ServersVO.curServer = server;
  }

  private setServer() {
    this.endWaiting();
    this.choose(AccountManager.ins().getLastLoginServer());
    // These flags apply to one login only.
    Global.isIgnoreLoginAfterLogout = Global.isIgnoreVerifyLoginAfterLogout = false;
    ResLoading.it.hide();
    AppFacade.it.sendNotification(NotifyName.ON_SDK_LOGIN_SUC);
    GameMgr.it.loginGame();
  }

  // ---- error messages and timeouts

  private expectAnswer(begin: () => unknown) {
    timer.once(PATIENCE, this, this.offerAnew, [begin]);
  }

  private offerAnew(begin: () => unknown) {
    const beginAnew = () => {
      this.isOverdue = false;
      Http.reset();
      begin.call(this);
    };
    this.ask(Lang.p1, beginAnew);
    this.isOverdue = true;
  }

  private endWaiting() {
    timer.clear(this, this.offerAnew);
    if (this.isOverdue) ViewMgr.it.popByName('CommonAlertDialog');
    this.isOverdue = false;
  }

  /** Shows an error message. Its only button runs `goOn`, and the player can't close it in another way. */
  private ask(content: string, goOn: () => unknown) {
    timer.clear(this, this.offerAnew);
    this.isOverdue = false;
    ResLoading.it.hide();
    ViewMgr.it.clearLoading();
    UIHelper.showWayOn({ content }, goOn);
  }
}

function isRefusal(answer: SdkAnswer | null): answer is null {
  return !answer || typeof answer !== 'object' || Number(answer.result) < 0;
}

function isParsed(document: unknown) {
  try {
    GameConfig.parseConfig(document);
    return true;
  } catch (error) {
    LoginLog.error("Can't read the configuration", error);
    return false;
  }
}

/** Returns true if the player has logged out or changed the account since the request was sent. */
function isOutdated(account: AccountVO | null) {
  return account !== AccountManager.ins().getAccountInfo();
}

/** Repeats a request if it fails. The last attempt may throw. */
async function insist<T>(fetch: () => Promise<T>): Promise<T> {
  for (let retries = 0; retries < MOST_LIST_RETRIES; retries++) {
    try {
      return await fetch();
    } catch (error) {
      LoginLog.debug("Can't load the server list or the roles, trying again", error);
    }
  }
  return fetch();
}

/** Accepts an invitation from another player. The code for that loads after the login screen has opened. */
async function acceptInvite(invitation: unknown) {
  await GameMgr.features();
  callByName('WxShareProxy', 'acceptInviteCallBackMiniGame', invitation);
}

/** Returns the answer as text for the logs, without secrets such as the token. */
function withoutSecrets(answer: SdkAnswer | null) {
  return JSON.stringify(answer, (name, value) => (isSecret(name) ? undefined : value)) ?? '';
}
