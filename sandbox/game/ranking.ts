/** Ranks players by score, together with simulated players. */
import type { CmdRankInfoVO } from '../../src/gen/proto/rank_pb';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import type { GameServer } from './GameServer';
import type { Player } from './Player';
import { dataOf } from './Watch';

/** Minimum number of simulated players from each server who compete on leaderboards. */
const TOWN = 60;

/** Entry of a leaderboard. Its position in the list is the rank. */
export interface Place {
  player: Player;
  score: number;
  /** Additional data for the client. */
  besides?: object;
  /** Entry about the player's guild, if the leaderboard ranks guilds. */
  row?: Init<CmdRankInfoVO>;
}

/** Returns everybody on these servers who has a score, the best first. */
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
  // If two players have the same score, the one who registered first is ahead.
  return places.sort((a, b) => b.score - a.score || a.player.registerTime - b.player.registerTime);
}

/** Returns the player's rank, or 0 if they aren't on the leaderboard. */
export const placeAmong = (places: readonly Place[], player: Player) =>
  places.findIndex((place) => place.player === player) + 1;
