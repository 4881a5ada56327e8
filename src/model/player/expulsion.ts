/** Tells players why the server has logged them out, and leads them back to the login. */
import { Lang } from '../../core/text/Lang';
import { escapeMarkup, timer } from '../../engine';
import { LoginGameProxy } from '../../login/LoginGameProxy';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import type { AlertFields } from '../../mg/view/tips/alertArgs';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { SocketClient } from '../../runtime/net/SocketClient';
import { GameMgr } from '../session/GameMgr';
import { GlobalData } from './GlobalData';

/** Value of `LoginGameProxy.beKickedType` for a banned player. */
const BANNED = 2;
/** Milliseconds to wait for a message about a ban. The server may send it after it has logged the player out. */
const BAN_PATIENCE = 1000;

/** Texts for the types of logout: 0 for a login elsewhere, 1 for a lost connection. */
const reasons = () => [Lang.p26, Lang.p27];

/**
 * Tells the player why the server has logged them out. If the reason is unknown, first waits for a message about a ban.
 * The timer for this wait belongs to `owner`, so `onBan` needs the same `owner` to stop it.
 */
export function onKick(type: number, owner: object) {
  markKicked(type);
  const reason = reasons()[type];
  if (reason) tell({ content: reason, isSingleBtn: false });
  else timer.once(BAN_PATIENCE, owner, leave);
}

export function onBan(serverText: string, owner: object) {
  timer.clear(owner, leave);
  markKicked(BANNED);
  tell({ content: escapeMarkup(serverText) || Lang.p27, hideClose: true });
}

/** Disconnects, and tells the player that the connection was lost. Used if the reason for the logout is unknown. */
function leave() {
  SocketClient.it.disconnect();
  GameMgr.it.onLogout();
}

/**
 * Saves the reason for the logout in `beKickedType`, which also keeps the client from reconnecting. Removes waiting
 * pop-ups, so that they don't cover the dialog about the logout.
 */
function markKicked(type: number) {
  GlobalData.isKick = true;
  LoginGameProxy.re.beKickedType = type;
  DialogViewManager.ins().clear();
}

function tell(fields: AlertFields) {
  UIHelper.showWayOn(fields, () => GameMgr.it.exitGame());
}
