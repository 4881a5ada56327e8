/** Opens a dialog while the client reconnects to the game server, and closes it when this succeeds or fails. */
import { Global } from '../core/defs/Global';
import { NotifyName } from '../core/defs/NotifyName';
import { Lang } from '../core/text/Lang';
import { Command } from '../framework/Command';
import type { Notification } from '../framework/Notification';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { UIHelper } from '../mg/view/tips/UIHelper';
import { LogEvent } from '../runtime/log/LogEvent';
import { GameStartup } from './GameStartup';
import { SocketReconnectDialog } from './SocketReconnectDialog';

/**
 * Branches on the name of the notification. The start pushes the dialog; any other name first
 * closes it, and then a failure goes to `GameStartup.logout`, while whatever is left counts as
 * success. A further notification registered for this command would therefore be treated as a
 * successful reconnect unless it gets its own branch.
 */
export class SocketReconnectCmd extends Command {
  override execute(notification: Notification) {
    const name = notification.getName();
    if (name === NotifyName.START_SOCKET_RECONNECT) return ViewMgr.it.push(SocketReconnectDialog);
    ViewMgr.it.popByName(SocketReconnectDialog.NAME);
    if (name === NotifyName.SOCKET_RECONNECT_FAIL) return GameStartup.logout();
    UIHelper.showTips(Lang.p881);
    Global.OPEN_FLAG = 5;
    LogEvent.deviceActivation();
  }
}
