/** From the channel's start, or a logout, to the chosen game server: configuration, login, its check, servers and roles. */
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
/** Calls are repeated for minutes: after so many milliseconds the player hears of it, and may begin the step anew. */
const PATIENCE = 30_000;
const TOKEN_EXPIRED = '206';

export class LoginProcedure extends BaseManager implements Procedure {
  /** Requests for the configuration since the login began, or since the player last asked for more. */
  private getConfigCount = 0;
  /** Counts over all logins of the page: one that keeps failing ends in a fresh page. */
  private verifyLoginCount = 0;
  private isSuccessReceive = false;
  /** The player has been told that an answer is overdue; it may still come. */
  private isOverdue = false;
  /** From the beginning of a login until the game has the player. */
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

  /** The back office's editors look at a notice before it is published. */
  private showNoticePreview() {
    const { noticePreviewData: notice } = globalThis as { noticePreviewData?: unknown };
    if (!notice) return;
    const args = { nType: eNOTICE_TYPE.LOGIN, notice, hasNotice: true };
    EventCenter.eventAll(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_OPEN, args });
  }

  // ---- the channel's configuration

  private async initGameConfig() {
    LogEvent.getGameConfigJsonStart(true, String(this.getConfigCount++));
    // A mini-game has fetched it already, to find its files.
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

  /** The native shell updates itself; nobody waits for it. */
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

  // ---- the channel's login

  private async loginSDK() {
    const lastAnswer = AccountManager.ins().getLoginRawData();
    if (Global.isIgnoreLoginAfterLogout && lastAnswer) return this.login2Sdk(lastAnswer);
    LogEvent.SDKLoginStart();
    if (String(LaunchConfig.url.al) !== '1') return SdkPlatform.instance.login({}, this.login2Sdk);
    const { openId, userType, desc } = (await loginDirectly().catch(() => null)) ?? {};
    if (openId) this.login2Sdk({ result: 2, openId, userType });
    else this.ask(escapeMarkup(desc ?? '') || Lang.p1, () => this.loginSDK());
  }

  /** Takes the answer of a channel's login, wherever the login was started. */
  readonly login2Sdk = (text: unknown) => {
    const answer = readAnswer(text);
    if (!this.isOpen || this.isRepeated(answer)) return;
    const goOn = () => this.onSdkAnswer(answer);
    const isAgreed = UserLocalStore.getAgreeStatement() || ProductCode.productCode === DEFAULT_PRODUCT_CODE;
    if (isAgreed || !ViewMgr.it.pushByName('AgreeStatementDialog', goOn)) goOn();
  };

  /** She may have asked a slow channel more than once: after the first good answer only another account is news. */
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

  // ---- its check by the back office

  /** The last login goes on, and was found genuine: it needs neither another check nor new lists. */
  private get isVerified() {
    const { isIgnoreLoginAfterLogout, isIgnoreVerifyLoginAfterLogout } = Global;
    return isIgnoreLoginAfterLogout && isIgnoreVerifyLoginAfterLogout && this.isSuccessReceive;
  }

  private checkLogin() {
    ResLoading.it.show(0);
    this.expectAnswer(this.checkLogin);
    void this.verifyLogin();
  }

  /** `told` is what the player has read already: a refusal comes again with every try. */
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

  /** Gives a check up unless its success has arrived. */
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
      // There is no page to load anew.
      this.verifyLoginCount = 0;
      GameMgr.it.forceExitGame();
    });
  }

  // ---- servers and roles

  private async doLogin(): Promise<void> {
    const account = AccountManager.ins().getAccountInfo();
    if (!account || this.isVerified) return this.setServer();
    this.endWaiting();
    ResLoading.it.show(0);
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

  /** Asks for the roles again, after a bad list; false when there is still none. They tell the server of her last login. */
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
    // Some servers are seen only by those who have a role there.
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
    // They were meant for this one login.
    Global.isIgnoreLoginAfterLogout = Global.isIgnoreVerifyLoginAfterLogout = false;
    ResLoading.it.hide();
    AppFacade.it.sendNotification(NotifyName.ON_SDK_LOGIN_SUC);
    GameMgr.it.loginGame();
  }

  // ---- the player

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

  /** Tells what went wrong; the one button, and nothing else, goes on. */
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
    LoginLog.error('the channel configuration can not be read', error);
    return false;
  }
}

/** Another login, or a logout, has taken the account's place meanwhile. */
function isOutdated(account: AccountVO | null) {
  return account !== AccountManager.ins().getAccountInfo();
}

async function insist<T>(fetch: () => Promise<T>): Promise<T> {
  for (let retries = 0; retries < MOST_LIST_RETRIES; retries++) {
    try {
      return await fetch();
    } catch (error) {
      LoginLog.debug('a list of the login is asked for again', error);
    }
  }
  return fetch();
}

/** The features that take invitations follow behind the login screen. */
async function acceptInvite(invitation: unknown) {
  await GameMgr.features();
  callByName('WxShareProxy', 'acceptInviteCallBackMiniGame', invitation);
}

/** An answer as text for the records, without what proves who the player is. */
function withoutSecrets(answer: SdkAnswer | null) {
  return JSON.stringify(answer, (name, value) => (isSecret(name) ? undefined : value)) ?? '';
}
