/** Leaves the game when the host says so, and clears away what stood on the page until the login came. */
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

/** A line that brings the features within so many milliseconds has the fonts in before she misses any letter. */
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

/** The login screen has been drawn: time for all that it did without. The fonts are the largest, and come last. */
async function fetchTheRest() {
  const features = GameMgr.features().then(
    () => true,
    (error) => void SysLog.warn('the features will be fetched again', error),
  );
  const isQuick = await Promise.race([features, sleep(QUICK)]);
  await features;
  LoadManager.ins().preLoadFonts(!isQuick);
}

/** By now the login screen covers it. */
function removePagePicture() {
  globalThis.document?.getElementById('cover')?.remove();
}
