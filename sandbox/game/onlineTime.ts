/** How long a player has been there today: it pays, by the minute. */
import { Hour } from '../../src/core/defs/Constants';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { dayOf, ZONE } from './serverZone';

interface Presence {
  /** When she came in. */
  since: number;
  /** What she had spent that day before, in milliseconds. */
  before: number;
}

const presence = (server: GameServer, player: Player) =>
  server.stateOf<Presence>(player, 'onlineTime', () => ({ since: server.now(), before: 0 }));

/** Up to a time of her stay; what she played before midnight is another day's. */
export function onlineTime(server: GameServer, player: Player, until = server.now()) {
  const { since, before } = presence(server, player);
  const midnight = (dayOf(until) * 24 - ZONE) * Hour;
  return since < midnight ? until - midnight : until - since + before;
}

/** She comes in again; the answer is what counts already today. */
export function startOnlineTime(server: GameServer, player: Player) {
  const now = server.now();
  const { lastSeenTime } = player;
  const isSameDay = !!lastSeenTime && dayOf(lastSeenTime) === dayOf(now);
  const before = isSameDay ? onlineTime(server, player, lastSeenTime) : 0;
  Object.assign(presence(server, player), { since: now, before });
  return before;
}
