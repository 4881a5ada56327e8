/** A player as others see her: in chats, on boards, in lists of friends. */
import type { CmdPlayerDescVO } from '../../src/gen/proto/player_pb';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { lookOf } from './features/dress';
import type { GameServer } from './GameServer';
import type { Player } from './Player';

/** What every description of her begins with. */
export function introduce(server: GameServer, player: Player) {
  const { playerId, serverId, nickname, level, vipLevel, identityRefId, personality } = player;
  const { guildId } = server.record(player);
  return { playerId, serverId, nickname, level, vipLevel, identityRefId, playerPersonality: personality, guildId };
}

export function describePlayer(server: GameServer, player: Player): Init<CmdPlayerDescVO> {
  return {
    ...introduce(server, player),
    declaration: server.record(player).declaration,
    look: { clothingRefId: lookOf(server, player) },
  };
}
