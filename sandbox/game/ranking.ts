/** Who stands before whom, among players and the town's own people. */
import type { CmdRankInfoVO } from '../../src/gen/proto/rank_pb';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { dataOf } from './Watch';

/** So many of each town fill the boards. */
const TOWN = 60;

export interface Place {
  player: Player;
  score: number;
  /** What else is told of her. */
  besides?: object;
  /** What the board shows in her place: her guild. */
  row?: Init<CmdRankInfoVO>;
}

/** Everybody of these servers with a place, the first one first. */
export function ranking(
  server: GameServer,
  servers: readonly number[],
  scoreOf: (server: GameServer, player: Player) => number,
): Place[] {
  for (const serverId of servers) server.neighbours.strangers(TOWN, serverId);
  const places = server.world.players
    .filter((player) => servers.includes(dataOf(player).serverId))
    .map((player) => ({ player, score: scoreOf(server, player) }))
    .filter(({ score }) => score > 0);
  // Who was there first stays ahead of her equals.
  return places.sort((a, b) => b.score - a.score || a.player.registerTime - b.player.registerTime);
}

/** Her place among them, 0 without one. */
export const placeAmong = (places: readonly Place[], player: Player) =>
  places.findIndex((place) => place.player === player) + 1;
