/** How long a player has been there today: it pays, by the minute. */
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { dayOf, startOfDay } from './serverZone';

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
  const midnight = startOfDay(dayOf(until));
  return since < midnight ? until - midnight : until - since + before;
}

/** On the day that ends with a moment; who has left was there until she was last seen. */
export function timeOfDay(server: GameServer, player: Player, end: number) {
  const until = server.isOnline(player.playerId) ? end : Math.min(end, player.lastSeenTime);
  return dayOf(until) === dayOf(end) ? onlineTime(server, player, until) : 0;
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
