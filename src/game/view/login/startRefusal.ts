/** Checks whether the player can enter the chosen server now. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { escapeMarkup } from '../../../engine';
import { AccountManager } from '../../../login/account/AccountManager';
import { EServerState } from '../../../login/account/EServerState';
import type { ServerVO } from '../../../login/account/ServerVO';

interface Refusal {
  /**
   * `roles`: the client doesn't know yet on which servers the player has a character. `waiting`: the server opens
   * later. `closed`: it is under repair, or only testers can enter it. `full`: it takes no new players.
   */
  kind: 'roles' | 'banned' | 'waiting' | 'closed' | 'full';
  text: string;
}

const BANNED = 2;
const { WaitOpen, Full, Good } = EServerState;

/** Returns the reason why the player can't enter the server, or null if they can. */
export function startRefusal(server: ServerVO): Refusal | null {
  const accounts = AccountManager.ins();
  if (!accounts.knowsRoles) return { kind: 'roles', text: Lang.p516 };
  const role = accounts
    .getPlayerNameUrlResult()
    ?.content?.players?.find(({ serverId }) => Number(serverId) === server.id);
  if (Number(role?.status) === BANNED) {
    return { kind: 'banned', text: escapeMarkup(role?.abnormalReason ?? '') || Lang.p27 };
  }
  if (server.state === Good || accounts.isTestEnable(server)) return null;
  if (server.state === Full) return role ? null : { kind: 'full', text: Lang.p521 };
  if (server.state === WaitOpen) return { kind: 'waiting', text: openingText(server.openTime) };
  return { kind: 'closed', text: escapeMarkup(server.warning) || Lang.p520 };
}

/**
 * Returns a message with the time when the server opens. The time is in the device's time zone, because the server's
 * time zone isn't known before the login.
 */
function openingText(time: number) {
  const pattern = `yyyy${Lang.p182}M${Lang.p45}dd${Lang.p46} hh:mm`;
  return StringUtil.format(Lang.p519p, TimerUtils.timeFormat(time, pattern, false));
}
