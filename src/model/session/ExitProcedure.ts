/** Logs the player out: closes the connection and all screens, clears the player's data, and returns to the login. */
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { AppFacade } from '../../framework/AppFacade';
import { attempt } from '../../framework/attempt';
import { BaseManager } from '../../framework/BaseManager';
import { host } from '../../framework/host';
import { AccountManager } from '../../login/account/AccountManager';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { TipsManager } from '../../mg/view/tips/TipsManager';
import { LoadManager } from '../../runtime/assets/LoadManager';
import { LogEvent } from '../../runtime/log/LogEvent';
import { Http } from '../../runtime/net/Http';
import { SocketClient } from '../../runtime/net/SocketClient';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { GameProcedure, type Procedure } from './GameProcedure';
import { exitSteps, leavingSteps, runSteps } from './sessionSteps';

export class ExitProcedure extends BaseManager implements Procedure {
  enterProcedure() {
    // Disconnects first, so that no push for this account arrives after its data has been cleared.
    SocketClient.it.disconnect();
    SdkPlatform.instance.sendMessageToPlatform({ type: 'resetUserInfo' });
    this.endAnalyticsSession();
    if (host.isNative) host.nativeRuntime?.closeExternalLink?.();
    Global.isLogin = false;
    runSteps(leavingSteps);
    ViewMgr.it.popAll();
    ViewMgr.it.clearWaiting();
    DialogViewManager.ins().clear();
    TipsManager.it.clear();
    runSteps([['MusicManager', 'dispose']]);
    AppFacade.it.sendNotification(NotifyName.GameRedPointClear);
    AppFacade.it.sendNotification(NotifyName.GuideClear);
    for (const proxy of AppFacade.it.model.proxyMap.values()) attempt(() => proxy.clear());
    runSteps(exitSteps);
    LoadManager.ins().clear();
    Http.reset();
    if (!Global.isIgnoreLoginAfterLogout) {
      // Makes the player log in to the platform (website or app store) again.
      Global.isSdkLogin = false;
      AccountManager.ins().clearServers();
    }
    GameProcedure.loginGame();
  }

  exitProcedure() {}

  /**
   * Ends the session in the analytics logs if `resetSessionId` is true. It is false at the first logout and when the
   * platform has logged the player out: then the session goes on after the next login.
   */
  private endAnalyticsSession() {
    if (Global.resetSessionId) LogEvent.sessionId = '';
    Global.resetSessionId = true;
  }
}
