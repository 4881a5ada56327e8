/** Starts the platform's SDK, and switches between the phases of a session: the login, the game and the logout. */
import { REQ } from '../../core/defs/classes';
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { clock, timer } from '../../engine';
import { AppFacade } from '../../framework/AppFacade';
import { callByName } from '../../framework/callByName';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { WindowMgr } from '../../runtime/boot/WindowMgr';
import { LogEvent } from '../../runtime/log/LogEvent';
import { LoginLog } from '../../runtime/log/loggers';
import { maskSecrets } from '../../runtime/log/maskSecrets';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { GameMgr } from './GameMgr';
import { readAnswer } from './readAnswer';
import { StartNotice } from './StartNotice';
import { gameStartSteps, runSteps } from './sessionSteps';

export interface Procedure {
  enterProcedure(): void;
  exitProcedure(): void;
}

/** Milliseconds that the client waits for the platform's SDK before it offers to start the SDK again. */
const SDK_PATIENCE = 20_000;

export class GameProcedure {
  /**
   * After the platform has logged the player out, the client ignores further logouts by the platform for this many
   * milliseconds.
   */
  static readonly lastLogoutTimeInterval = 5000;
  /** When the platform last logged the player out, by the engine's clock. */
  static lastLogoutTime = 0;
  private static current: Procedure | null = null;

  static enterProcedure(procedure: Procedure) {
    if (procedure === GameProcedure.current) return;
    GameProcedure.current?.exitProcedure();
    GameProcedure.current = procedure;
    procedure.enterProcedure();
  }

  static initGame() {
    runSteps(gameStartSteps);
    GameConfig.initDefaultFont();
    GameConfig.getGameUrl();
    SdkPlatform.instance.initBridge();
    callByName('Localization', 'showAgreeStatement');
  }

  static loginGame() {
    const login = REQ<Procedure>('LoginProcedure') as { ins(): Procedure } | undefined;
    if (login) GameProcedure.enterProcedure(login.ins());
  }

  // ---- platform's SDK

  /** Starts the platform's SDK. Opens the login as soon as the SDK reports success, even if it is late. */
  static sdkInit() {
    SdkPlatform.instance.globalCallBack?.((answer) => GameProcedure.onChannelMessage(answer));
    LogEvent.sdkInitStart();
    timer.once(SDK_PATIENCE, GameProcedure, GameProcedure.offerRetry);
    SdkPlatform.instance.init({}, (answer) => GameProcedure.onSdkInit(readAnswer(answer)));
  }

  private static onSdkInit(answer: any) {
    const isStarted = answer === true || !!answer?.result;
    // Ignores a failed start if the SDK is already running. `current` is only set after a successful start.
    if (!isStarted && GameProcedure.current) return;
    Global.isSdkInit = isStarted;
    LogEvent.sdkInitCompleted(isStarted, JSON.stringify(answer));
    if (isStarted) GameProcedure.getDeviceAgain();
    const onLogout = (isSwitch: unknown) => GameProcedure.onNativeLogout(isSwitch);
    Global.onNativeSendLogoutCallback = onLogout;
    Object.assign(globalThis, { onNativeSendLogoutCallback: onLogout });
    if (answer?.result) {
      timer.clear(GameProcedure, GameProcedure.offerRetry);
      StartNotice.it.hide();
      // Some platforms report success again while the player is already in the game.
      if (!GameProcedure.current) GameProcedure.loginGame();
    } else if (!isStarted) {
      GameProcedure.offerRetry();
    }
  }

  private static offerRetry() {
    timer.clear(GameProcedure, GameProcedure.offerRetry);
    StartNotice.it.show(Lang.p1, () => {
      StartNotice.it.hide();
      GameProcedure.sdkInit();
    });
  }

  /**
   * Handles messages from the platform. Types 4 and 5 return the player to the login. With type 5, the player stays
   * logged in on the platform.
   */
  private static onChannelMessage(answer: unknown) {
    LoginLog.info(`SDK globalCallBack callBack:${maskSecrets(JSON.stringify(answer) ?? '')}`);
    if (!answer) return;
    const apiType = Number(readAnswer(answer)?.apiType);
    if (apiType === 4) GameMgr.it.forceExitGame();
    else if (apiType === 5) GameMgr.it.forceExitGame(true);
  }

  private static onNativeLogout(isSwitch: unknown) {
    LoginLog.info(`onNativeSendLogoutCallback ${isSwitch}`);
    if (clock.now() - GameProcedure.lastLogoutTime < GameProcedure.lastLogoutTimeInterval) {
      LoginLog.info('onNativeSendLogoutCallback ignore');
      return;
    }
    GameProcedure.lastLogoutTime = clock.now();
    if (Global.OPEN_FLAG !== 2) Global.resetSessionId = false;
    AppFacade.it.sendNotification(NotifyName.FORCE_EXIT_GAME, !!isSwitch);
  }

  /** Requests the device's data again, because some platforms only have them after their SDK has started. */
  static getDeviceAgain() {
    if (WindowMgr.ins().urlParams.isGetDeviceInfo === '1') {
      LogEvent.sendClientEventOpenAfterInit();
      return;
    }
    SdkPlatform.instance.sendMessageToPlatform({ type: 'getDeviceInfoAgain' }, (answer) => {
      if (!answer) return;
      const details = readAnswer(answer)?.result;
      // Some platforms answer with a whole URL, others only with its query string.
      if (typeof details === 'string') WindowMgr.ins().updateUrlParams(details.includes('?') ? details : `?${details}`);
      LogEvent.getDeviceParams(true);
      LogEvent.sendClientEventOpenAfterInit();
    });
  }
}
