/** Tells players why the server threw them out, and leads them back to the login. */
import { Lang } from '../../core/text/Lang';
import { escapeMarkup, timer } from '../../engine';
import { LoginGameProxy } from '../../login/LoginGameProxy';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import type { AlertFields } from '../../mg/view/tips/alertArgs';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { SocketClient } from '../../runtime/net/SocketClient';
import { GameMgr } from '../session/GameMgr';
import { GlobalData } from './GlobalData';

const BANNED = 2;
/** The reason of a ban may follow the kick. */
const BAN_PATIENCE = 1000;

/** By the kick's type: logged in elsewhere, no connection. */
const reasons = () => [Lang.p26, Lang.p27];

/** The owner's timers carry what comes later. */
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

/** No dialog of its own: the one of a lost connection serves. */
function leave() {
  SocketClient.it.disconnect();
  GameMgr.it.onLogout();
}

/** With a reason the connection isn't taken up again. No pop-up that waits comes over the notice. */
function markKicked(type: number) {
  GlobalData.isKick = true;
  LoginGameProxy.re.beKickedType = type;
  DialogViewManager.ins().clear();
}

function tell(fields: AlertFields) {
  UIHelper.showWayOn(fields, () => GameMgr.it.exitGame());
}
