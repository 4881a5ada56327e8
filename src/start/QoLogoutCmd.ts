/** Removes the loading pictures when the login screen is visible, and logs out when the platform asks for it. */
import { Second } from '../core/defs/Constants';
import { NotifyName } from '../core/defs/NotifyName';
import { sleep } from '../core/util/sleep';
import { timer } from '../engine';
import { Command } from '../framework/Command';
import { host } from '../framework/host';
import type { Notification } from '../framework/Notification';
import { GameMgr } from '../model/session/GameMgr';
import { LoadManager } from '../runtime/assets/LoadManager';
import { SysLog } from '../runtime/log/loggers';
import { SdkUtils } from '../sdk/SdkUtils';

/**
 * If the code of the game's features loads within this many milliseconds, the connection is fast, and all fonts are
 * loaded at the same time. Otherwise, they are loaded one after another.
 */
const QUICK = 1500;

interface HostSdk {
  hideWxLoading?(): void;
}

export class QoLogoutCmd extends Command {
  override execute(notification: Notification) {
    switch (notification.getName()) {
      case NotifyName.FORCE_EXIT_GAME:
        GameMgr.it.forceExitGame(!!notification.getBody());
        break;
      case NotifyName.OPEN_AGREESTATEMENT:
        hideHostLoading();
        break;
      case NotifyName.REMOVE_PRE_LOADING_BG:
        SdkUtils.removePreLoadingBg();
        hideHostLoading();
        timer.once(3 * Second, QoLogoutCmd, removePagePicture);
        timer.frameOnce(2, QoLogoutCmd, fetchTheRest);
        break;
    }
  }
}

function hideHostLoading() {
  if (host.isMiniGame) (globalThis as { WxSDK?: HostSdk }).WxSDK?.hideWxLoading?.();
}

/** Loads what the login screen doesn't need: first the features, then the fonts, which are the largest files. */
async function fetchTheRest() {
  const features = GameMgr.features().then(
    () => true,
    (error) => void SysLog.warn("can't load the features yet; the login will try again", error),
  );
  const isQuick = await Promise.race([features, sleep(QUICK)]);
  await features;
  LoadManager.ins().preLoadFonts(!isQuick);
}

/** Removes the picture that the web page shows during startup. By now, the login screen covers it. */
function removePagePicture() {
  globalThis.document?.getElementById('cover')?.remove();
}
