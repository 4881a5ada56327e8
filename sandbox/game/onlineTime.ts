/** Time that players have spent in the game today. They get rewards for it. */
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { dayOf, startOfDay } from './serverZone';

interface Presence {
  /** When the player logged in. */
  since: number;
  /** Milliseconds that the player had spent in the game on the same day before this login. */
  before: number;
}

const presence = (server: GameServer, player: Player) =>
  server.stateOf<Presence>(player, 'onlineTime', () => ({ since: server.now(), before: 0 }));

/** Returns how many milliseconds the player was online on the day of `until`, up to that time. */
export function onlineTime(server: GameServer, player: Player, until = server.now()) {
  const { since, before } = presence(server, player);
  const midnight = startOfDay(dayOf(until));
  return since < midnight ? until - midnight : until - since + before;
}

/** Returns how many milliseconds the player spent in the game on one day. `end` is the last millisecond of that day. */
export function timeOfDay(server: GameServer, player: Player, end: number) {
  const until = server.isOnline(player.playerId) ? end : Math.min(end, player.lastSeenTime);
  return dayOf(until) === dayOf(end) ? onlineTime(server, player, until) : 0;
}

/** Starts to measure a player's online time at login. Returns the milliseconds that they were online earlier today. */
export function startOnlineTime(server: GameServer, player: Player) {
  const now = server.now();
  const { lastSeenTime } = player;
  const isSameDay = !!lastSeenTime && dayOf(lastSeenTime) === dayOf(now);
  const before = isSameDay ? onlineTime(server, player, lastSeenTime) : 0;
  Object.assign(presence(server, player), { since: now, before });
  return before;
}
