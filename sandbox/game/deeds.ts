/** History of what other players did to a player: pranks, and gifts of flowers. */
import type { CmdPrankHistory } from '../../src/gen/proto/friend_pb';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import type { GameServer } from './GameServer';
import { guildOf } from './guilds';
import type { Player } from './Player';

interface Deed {
  /** Id of the player who played the prank or sent the flowers. */
  playerId: number;
  /** Id of the prank that was played, or 0 if flowers were sent instead. */
  refId: number;
  time: number;
}

const KEPT = 50;

const deedsOf = (server: GameServer, player: Player) =>
  server.stateOf<{ deeds: Deed[] }>(player, 'deeds', () => ({ deeds: [] }));

/** Adds a prank or a gift of flowers to the history of `target`. The latest entries come first. */
export function noteDeed(server: GameServer, target: Player, { playerId }: Player, refId = 0) {
  const state = deedsOf(server, target);
  state.deeds = [{ playerId, refId, time: server.now() }, ...state.deeds].slice(0, KEPT);
}

export function listDeeds(server: GameServer, player: Player, isTrick: boolean): Init<CmdPrankHistory>[] {
  return deedsOf(server, player)
    .deeds.filter(({ refId }) => refId > 0 === isTrick)
    .flatMap(({ playerId, refId, time }) => {
      const other = server.world.byId(playerId);
      if (!other) return [];
      const { nickname, personality } = other;
      const baseInfo = { playerId, nickname, playerPersonality: personality };
      return [{ baseInfo, guildName: guildOf(server, other)?.name, refId, time: BigInt(time) }];
    });
}
