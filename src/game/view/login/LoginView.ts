/** Login screen. The player chooses a server and starts the game, then a loading bar runs until the main city opens. */
import { SponsorshipRefMgr } from '../../../core/config/SponsorshipRefMgr';
import { UrlReg } from '../../../core/defs/Constants';
import { eNOTICE_TYPE } from '../../../core/defs/eNOTICE_TYPE';
import { eSysType } from '../../../core/defs/eSysType';
import { eWebsiteType } from '../../../core/defs/eWebsiteType';
import { Global } from '../../../core/defs/Global';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { Handler, NodeEvent, type PointerEvent, Skeleton, timer } from '../../../engine';
import { HttpRequest } from '../../../engine/HttpRequest';
import { callByName } from '../../../framework/callByName';
import { EventCenter } from '../../../framework/EventCenter';
import { host } from '../../../framework/host';
import type { Reactions } from '../../../framework/Mediator';
import { Utils } from '../../../framework/Utils';
import { LoginViewUI } from '../../../gen/ui/ui/login/LoginViewUI';
import { AccountManager } from '../../../login/account/AccountManager';
import { LoginGameProxy } from '../../../login/LoginGameProxy';
import { LoginProcedure } from '../../../login/LoginProcedure';
import { Localization } from '../../../login/localization/Localization';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { Loading } from '../../../mg/view/common/Loading';
import { ResLoading } from '../../../mg/view/common/ResLoading';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { NoticeProxy } from '../../../model/notice/NoticeProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { GameMgr } from '../../../model/session/GameMgr';
import { LoadManager, type LoadProgress } from '../../../runtime/assets/LoadManager';
import { MusicManager } from '../../../runtime/assets/MusicManager';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { renewScripts } from '../../../runtime/boot/renewScripts';
import { LogEvent } from '../../../runtime/log/LogEvent';
import { LoginLog } from '../../../runtime/log/loggers';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdGenderEnum } from '../../../runtime/net/protocol/enums';
import { NO_REPLY } from '../../../runtime/net/SocketClient';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { openAgreementAddress } from './agreementPages';
import { ChannelLogin } from './ChannelLogin';
import { LoadingBar } from './LoadingBar';
import { LoginStoryLabel } from './LoginStoryLabel';
import { showVersions } from './showVersions';
import { startRefusal } from './startRefusal';
import { stateIcon } from './stateIcon';

/** Reasons for showing or hiding the server box, for the analytics logs. */
enum Mark {
  Reopen = 1,
  ActiveQuit,
  Loading,
  Lists,
  Closed,
  Loaded,
  SdkButton,
}

const MUSIC_DELAY = 50_000;
const SERVER_CHECK = 1000;
/**
 * Milliseconds to wait for the game server: first until the player is logged in, then until it has sent the player's
 * data.
 */
const SERVER_PATIENCE = 60_000;
const PREVIEW_CHECK = 50;
/** Milliseconds of waiting for the opening story before a turning wheel appears. */
const WHEEL_DELAY = 400;
const PAGE_PATIENCE = 10_000;
/** Position of the animation around the name of a server that the operator highlights. */
const TITLE_PLACE = [305, -20] as const;

/**
 * Editions of the game where players switch to another platform account on this screen. In the others, they do so on
 * the settings screen.
 */
const switchingHere: readonly eWebsiteType[] = [
  eWebsiteType.external_test_nlhk,
  eWebsiteType.release_nlhk,
  eWebsiteType.external_test_ios_nlhk,
  eWebsiteType.release_pvcn_ios,
  eWebsiteType.internal,
];

export class LoginView extends BaseMediator<LoginViewUI> {
  static override readonly NAME = 'LoginView';
  override readonly layout = LoginViewUI;
  protected override _isEventSwitch = true;
  override readonly fillsScreen = true;

  private bar!: LoadingBar;
  private story: LoginStoryLabel | null = null;
  private titleSkeleton: Skeleton | null = null;
  private channel!: ChannelLogin;

  protected override readonly reactions: Reactions = {
    [CmdCode.PlayerLogin]: () => this.onLoggedIn(),
    [NotifyName.ON_REFRESH_CHAPTER]: () => this.refreshServer(),
    [NotifyName.ON_SDK_LOGIN_SUC]: () => this.onServerKnown(),
    [NotifyName.GAME_SERVER_SUC]: () => this.logIn(),
    [NotifyName.INIT_SERVER_ITEM]: () => this.onListsAsked(),
    [NotifyName.LOGIN_VIEW_BTN_VISIBLE]: (isRefused) => this.channel.onAnswer(!!isRefused),
    [NotifyName.GET_GAME_CFG_JSON]: () => this.onConfig(),
    [NotifyName.GameInitReqEnd]: () => this.onDataIn(),
    [NotifyName.LOAD_FAIL]: (lacksScripts) =>
      lacksScripts ? this.offerLogin(Lang.p523, loadPage) : this.offerLogin(Lang.p1011),
    [NotifyName.PrivacyOk]: () => this.showTick(),
  };

  /** Adds no default background, because the layout has its own picture. */
  override addDefaultBg() {}

  // ---- opening and closing

  override onInitUI() {
    const { view } = this;
    this.fitItemsBoth = [view.boxTop];
    this.fitItemsBottomHeight = [view.boxFoot];
    this.bar = new LoadingBar(view, () => this.onLoaded());
    this.channel = new ChannelLogin(view, (isShown) => this.showServerBox(isShown, Mark.SdkButton));
    this.bindControls();
    SdkPlatform.instance.hideLoadingView?.();
    this.sendNotification(NotifyName.OPEN_LOGIN_VIEW);
    this.sendNotification(NotifyName.REMOVE_PRE_LOADING_BG);
    if (switchingHere.includes(GameConfig.websiteType)) this.finishSwitch();
    view.ani1.play(0, true);
    this.onReopen();
    this.channel.showButton(true);
    Localization.showFcmTips(view.boxTips);
    Localization.showAgeRemind(view.imgAgeRemind);
    Localization.showBoxAgreeStatement(view.boxAgree);
    this.onConfig();
    if (globalThis.location?.href.includes('noticePreviewEnv')) timer.loop(PREVIEW_CHECK, this, this.showPreview);
  }

  override onReopen() {
    this.refreshServer();
    this.showServerBox(false, Mark.Reopen);
    const { boxLoading, btnLogin } = this.view;
    boxLoading.visible = false;
    btnLogin.visible = btnLogin.mouseEnabled = true;
    if (Global.isAcitveQuit) {
      Global.isAcitveQuit = false;
      this.showServerBox(Global.isSdkLogin, Mark.ActiveQuit);
    }
    this.showTick();
    timer.once(MUSIC_DELAY, this, this.playMusic);
    timer.loop(SERVER_CHECK, this, this.lookForServer);
  }

  override onClose() {
    super.onClose();
    this.view.ani1.stop();
    this.bar.stop();
    this.channel.stop();
    this.story?.clear();
    LoadManager.ins().clearLoadProgress();
  }

  private bindControls() {
    const { view } = this;
    const taps = [
      [view.btnLogin, this.onTapLoginHandler],
      [view.btnServerList, this.onTapServers],
      [view.btnNotice, this.onTapNotice],
      [view.imgAgeRemind, this.onTapAge],
      [view.lblAgree1, () => openAgreementAddress('user')],
      [view.lblAgree2, () => openAgreementAddress('privacy')],
      [view.lbSl, this.onTapLicence],
    ] as const;
    for (const [node, onTap] of taps) node.on(NodeEvent.Tap, this, onTap);
    view.check.on(NodeEvent.Change, this, () => UserLocalStore.setAgreeStatementCheck(view.check.selected));
  }

  private playMusic() {
    MusicManager.ins().playMusic('denglu');
  }

  private finishSwitch() {
    const { imgBG } = this.view;
    if (imgBG.texture) this.switchUser();
    else imgBG.once(NodeEvent.Loaded, this, this.switchUser);
  }

  private switchUser() {
    if (!Global.isSwitchUser) return;
    Global.isSwitchUser = false;
    SdkPlatform.instance.switchUser({}, () => {});
  }

  // ---- chosen server

  private showServerBox(isShown: boolean, mark: Mark) {
    this.view.boxInfo.visible = isShown;
    LogEvent.btnLoginVisible(`${isShown}|${mark}`);
  }

  private onListsAsked() {
    const { textDis, imgState, lbTap } = this.view;
    this.showServerBox(true, Mark.Lists);
    textDis.text = '';
    imgState.skin = stateIcon();
    lbTap.visible = false;
  }

  private lookForServer() {
    if (AccountManager.ins().getLoginServer()) this.fillServerBox();
  }

  private fillServerBox() {
    timer.clear(this, this.lookForServer);
    this.story ??= new LoginStoryLabel(this.view.lbStory);
    this.refreshServer();
  }

  private onServerKnown() {
    this.fillServerBox();
    this.enterByItself();
  }

  /**
   * Starts the game at once for new players if the client runs as a mini-game inside a host app. Players who may
   * already have a character on one of the servers choose the server themselves.
   */
  private enterByItself() {
    const accounts = AccountManager.ins();
    if (Global.OPEN_FLAG !== 1 || !host.isMiniGame || !accounts.knowsRoles || accounts.isHaveRole()) return;
    const server = accounts.getRecommendationServer();
    if (!server) return;
    LoginLog.info(`auto login serverVo = ${JSON.stringify(server)}`);
    this.startLoad(true);
  }

  private refreshServer() {
    ResLoading.it.hide();
    showVersions(this.view);
    const { textDis, imgState, boxTitle, imgServer1, lbSl, imgBG } = this.view;
    const server = AccountManager.ins().getLoginServer();
    const style = server?.gmServerStyle ?? 0;
    textDis.text = server ? server.gmName || server.name : '';
    if (server) imgState.skin = stateIcon(server.state);
    imgServer1.visible = style <= 0;
    boxTitle.visible = style > 0;
    if (style > 0) this.showTitle(SponsorshipRefMgr.it.getSponsorshipRefById(style)?.outPath);
    lbSl.text = GameConfig.gameConfig().channelJsonConfigs?.icpText ?? '';
    lbSl.visible = !!lbSl.text;
    Localization.showLoginBg(imgBG);
  }

  private showTitle(path = '') {
    if (path && !this.titleSkeleton) {
      this.titleSkeleton = this.view.boxTitle.addChild(new Skeleton()).pos(...TITLE_PLACE);
    }
    if (!this.titleSkeleton) return;
    this.titleSkeleton.visible = !!path;
    if (path) this.titleSkeleton.url = path;
  }

  private onConfig() {
    Localization.showLogo(this.view.imgLogo);
    Localization.showISBN(this.view.boxISBN);
  }

  private onTapServers({ currentTarget }: PointerEvent) {
    ViewMgr.it.pushFrom(currentTarget as never, 'ServerListView');
  }

  // ---- start button

  private onTapLoginHandler() {
    for (const name of ['ServerListView', 'NoticeLoginView']) ViewMgr.it.popByName(name);
    const { boxAgree, check, btnLogin } = this.view;
    if (boxAgree.visible && !check.selected) return UIHelper.showTips(Lang.w80);
    LogEvent.clickStartGame();
    const server = AccountManager.ins().getLoginServer();
    if (!server) return UIHelper.showTips(Lang.b35);
    const refusal = startRefusal(server);
    if (refusal) return this.refuse(refusal);
    BeMgr.it.bindCode(btnLogin, CmdCode.PlayerReg);
    BeMgr.it.bindCode(btnLogin, CmdCode.PlayerLogin);
    this.startLoad(false);
  }

  private refuse({ kind, text }: NonNullable<ReturnType<typeof startRefusal>>) {
    if (kind === 'roles') return this.offerRoles(text);
    if (kind === 'banned') return UIHelper.showCommonTipsView(text);
    UIHelper.showTips(text);
    if (kind === 'closed') this.showServerBox(true, Mark.Closed);
  }

  private offerRoles(content: string) {
    BeMgr.it.bindView('CommonAlertDialog', BeTransVO.create(this.view.btnLogin));
    UIHelper.showGameTipsDialog({ content, isSingleBtn: true, confirmCallback: () => this.askForRoles() });
  }

  /**
   * Reloads the list of the player's characters on all servers. Then starts the game, because the player has already
   * tapped the start button.
   */
  private async askForRoles() {
    const { btnLogin } = this.view;
    if (!btnLogin.mouseEnabled) return;
    btnLogin.mouseEnabled = false;
    ResLoading.it.show();
    const isGood = await LoginProcedure.ins().refreshRoles();
    if (this._isClose) return;
    btnLogin.mouseEnabled = true;
    this.refreshServer();
    if (isGood) this.onTapLoginHandler();
    else this.offerRoles(Lang.p516);
  }

  // ---- loading the game and logging in

  /**
   * Loads the game and connects to a server: to the recommended one if `isAuto` is true, otherwise to the chosen one.
   */
  private startLoad(isAuto: boolean) {
    const { imgLogo, btnLogin, boxLoading } = this.view;
    btnLogin.mouseEnabled = false;
    Localization.showLogoHou(imgLogo);
    LogEvent.loadingPre();
    this.showServerBox(false, Mark.Loading);
    boxLoading.visible = true;
    this.story?.start();
    this.bar.start();
    if (LoadManager.ins().isLoaded) {
      LogEvent.loadingCompleted();
      this.bar.value = 1;
      this.connect(isAuto);
      return;
    }
    const onStage = (stage: LoadProgress) => {
      this.bar.moveTo(stage);
      if (stage.request) this.connect(isAuto);
    };
    LoadManager.ins().enterGameLoad(Handler.build(this, onStage), Handler.build(this.bar, this.bar.showText));
  }

  private connect(isAuto: boolean) {
    this.waitForServer();
    LogEvent.connectSocketStart(true);
    void GameMgr.it.connectNetWork(isAuto);
  }

  private waitForServer() {
    timer.once(SERVER_PATIENCE, this, this.offerLogin, [Lang.p1011]);
  }

  private async logIn() {
    LoginLog.info('游戏服 连接成功');
    await LoginGameProxy.re.sendPlayerLogin().catch((error) => this.onRefused(error));
  }

  private onLoggedIn() {
    LoginLog.info('游戏服 角色登陆成功');
    const { isNew } = GlobalData;
    if (isNew && !GameConfig.openRegister) return this.offerLogin(Lang.p524);
    this.waitForServer();
    this.view.btnLogin.visible = false;
    AccountManager.ins().enterGameEvent(false);
    LoginGameProxy.re.startSyncServerTime();
    callByName('RechargeProxy', 'requestRechargeProducts');
    if (isNew) this.register();
    else GameMgr.it.requestGame();
  }

  private async register() {
    const invitation = (await callByName('WxShareProxy', 'invitation')) ?? '';
    if (this._isClose) return;
    LoginGameProxy.re.sendPlayerReg(CmdGenderEnum.MALE, invitation).catch((error) => this.onRefused(error));
    GameMgr.it.requestGame();
  }

  private onRefused(error: unknown) {
    // If the server hasn't answered, `waitForServer` has already shown this message.
    if (error !== NO_REPLY) this.offerLogin(Lang.p1011);
  }

  private onDataIn() {
    timer.clear(this, this.offerLogin);
    this.onLoaded();
  }

  /** Opens the main city, but only once the loading bar is full and the player's data has arrived. */
  private onLoaded() {
    if (this.bar.value < 1 || !LoadManager.ins().isRequestEnd) return;
    this.showServerBox(false, Mark.Loaded);
    this.view.boxLoading.visible = false;
    this.bar.stop();
    GameMgr.it.openGameView();
    if (!this._isClose) this.waitForStory();
  }

  /**
   * Keeps this screen visible for new players until the pictures of the opening story have loaded. The turning wheel is
   * part of the screen, so that it never covers a message about a lost connection.
   */
  private waitForStory() {
    this.view.mouseEnabled = false;
    this.view.addChild(new Loading(false, WHEEL_DELAY)).show(true);
  }

  /** Shows an error message. Its only button calls `begin`, which starts the login again. */
  private offerLogin(content: string, begin = beginLogin) {
    timer.clear(this, this.offerLogin);
    // Otherwise the loading animation would cover the message.
    ResLoading.it.hide();
    ViewMgr.it.clearLoading();
    UIHelper.showWayOn({ content }, () => {
      // Turns off `enterByItself`, which would connect to the same server and fail again.
      Global.OPEN_FLAG = 4;
      begin();
    });
  }

  // ---- notices, agreements and licence

  private showTick() {
    this.view.check.selected = UserLocalStore.getAgreeStatementCheck();
  }

  private onTapNotice() {
    const notice = NoticeProxy.re.getNotice(eNOTICE_TYPE.LOGIN);
    if (notice) this.openNotice(notice);
    else UIHelper.showTips(Lang.p647);
  }

  private openNotice(notice: unknown) {
    const args = { nType: eNOTICE_TYPE.LOGIN, notice, hasNotice: true };
    EventCenter.eventAll(NotifyName.NOTICE, { eventName: NotifyName.NOTICE_OPEN, args });
  }

  /** Shows a notice that the operator wants to check in the game before publishing it. */
  private showPreview() {
    const page = globalThis as { noticePreviewData?: unknown };
    if (!page.noticePreviewData) return;
    this.openNotice(page.noticePreviewData);
    page.noticePreviewData = undefined;
  }

  private onTapAge({ currentTarget }: PointerEvent) {
    BeMgr.it.bindView('CommonHelpDialog', BeTransVO.create(currentTarget as never));
    UIHelper.showPreDescView(eSysType.ageRemind3001, '', Lang.l109);
  }

  private onTapLicence() {
    const url = String(GameConfig.gameConfig().channelJsonConfigs?.icpUrl ?? '').trim();
    if (UrlReg.test(url)) SdkPlatform.instance.openBrowser({ url });
  }
}

function beginLogin() {
  GameMgr.it.forceExitGame();
}

/**
 * Loads the web page again, because a script is missing: an update has removed it, or the browser has kept a broken
 * copy.
 * First checks that the page can be fetched. Otherwise the player would be left with an empty window.
 */
function loadPage() {
  if (host.isMiniGame) return beginLogin();
  ResLoading.it.show();
  const page = new HttpRequest();
  page.onComplete = async () => {
    await renewScripts();
    LogEvent.refreshGame();
    Utils.reload();
  };
  page.onError = beginLogin;
  page.send(location.href, undefined, { timeout: PAGE_PATIENCE });
}
