/**
 * Lets the player start the platform's login again if it has failed. Some editions of the game have a button for this,
 * and in the others the player taps the background.
 */
import { eWebsiteType } from '../../../core/defs/eWebsiteType';
import { Global } from '../../../core/defs/Global';
import { PlatformType } from '../../../core/defs/PlatformType';
import { NodeEvent, timer } from '../../../engine';
import type { LoginViewUI } from '../../../gen/ui/ui/login/LoginViewUI';
import { LoginProcedure } from '../../../login/LoginProcedure';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { GameProcedure } from '../../../model/session/GameProcedure';
import { readAnswer } from '../../../model/session/readAnswer';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { LoginLog } from '../../../runtime/log/loggers';
import { maskSecrets } from '../../../runtime/log/maskSecrets';
import { SdkPlatform } from '../../../sdk/SdkPlatform';

/** Milliseconds after a tap on the background in which further taps are ignored. */
const PAUSE = 1000;
/** Milliseconds after a tap on the login button in which further taps are ignored. */
const BUTTON_PAUSE = 1500;
/**
 * Milliseconds to wait for the platform's answer. Some platforms don't report a failed login, so the player may then
 * try again.
 */
const PATIENCE = 10_000;

const { external_test_pvhk, release_pvhk, external_test_pvcn, release_pvcn } = eWebsiteType;
/** Editions of the game that have a login button, by operating system. */
const withButton: Record<string, readonly eWebsiteType[]> = {
  [PlatformType.IOS]: [external_test_pvhk, release_pvhk, external_test_pvcn, release_pvcn],
  [PlatformType.ANDROID]: [eWebsiteType.external_test_kr, eWebsiteType.release_kr],
};

export class ChannelLogin {
  private isWaiting = false;

  constructor(
    private readonly view: Pick<LoginViewUI, 'imgBG' | 'btnViewLogin' | 'lbTap'>,
    private readonly showServerBox: (isShown: boolean) => void,
  ) {
    view.imgBG.on(NodeEvent.Tap, this, this.onTapCover);
    this.expectAnswer();
  }

  stop() {
    timer.clearAll(this);
  }

  private expectAnswer() {
    this.view.lbTap.visible = false;
    timer.once(PATIENCE, this, this.onSilence);
  }

  private onSilence() {
    if (Global.isSdkLogin) return;
    // The player can't try again while another screen covers the login screen, so this check is repeated later.
    const isWaiting = GameConfig.isGetConfig() && ViewMgr.it.getTop()?.getMediatorName() === 'LoginView';
    if (isWaiting) this.onAnswer(true);
    else this.expectAnswer();
  }

  /** Called when the platform has answered. If it has refused the login, the player may try again. */
  onAnswer(isRefused: boolean) {
    timer.clear(this, this.onSilence);
    this.showButton(isRefused);
    this.view.lbTap.visible = isRefused && !this.hasButton;
  }

  // ---- login button

  private get hasButton() {
    return !!withButton[Global.platformName]?.includes(GameConfig.websiteType);
  }

  /** Shows either the login button or the server box, which share the same space. */
  showButton(isShown: boolean) {
    const { btnViewLogin } = this.view;
    btnViewLogin.visible = isShown && this.hasButton;
    if (!this.hasButton) return;
    if (isShown) this.listen();
    else btnViewLogin.off(NodeEvent.Tap, this, this.onTapButton);
    this.showServerBox(!isShown);
  }

  private listen() {
    this.view.btnViewLogin.on(NodeEvent.Tap, this, this.onTapButton);
  }

  private onTapButton() {
    this.view.btnViewLogin.off(NodeEvent.Tap, this, this.onTapButton);
    timer.once(BUTTON_PAUSE, this, this.listen);
    this.logIn();
  }

  private logIn() {
    this.expectAnswer();
    SdkPlatform.instance.login({}, LoginProcedure.ins().login2Sdk);
  }

  // ---- taps on the background picture

  private onTapCover() {
    const { isSdkInit, isSdkLogin } = Global;
    if (this.isWaiting || (isSdkInit && (isSdkLogin || !GameConfig.isGetConfig()))) return;
    this.isWaiting = true;
    timer.once(PAUSE, this, this.endPause);
    if (isSdkInit) this.logIn();
    else SdkPlatform.instance.init2({}, (answer) => this.onStarted(answer));
  }

  private endPause() {
    this.isWaiting = false;
  }

  private onStarted(text: unknown) {
    const answer = readAnswer(text);
    Global.isSdkInit = answer === true || !!answer?.result;
    LoginLog.info(`sdk初始化${Global.isSdkInit ? '成功' : '失败'} ${maskSecrets(JSON.stringify(answer) ?? '')}`);
    if (!Global.isSdkInit) return;
    GameProcedure.getDeviceAgain();
    this.logIn();
  }
}
