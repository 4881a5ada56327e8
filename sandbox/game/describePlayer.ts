/** Data about a player that others see in chats, on leaderboards and in friend lists. */
import type { CmdPlayerDescVO } from '../../src/gen/proto/player_pb';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { lookOf } from './features/dress';
import type { GameServer } from './GameServer';
import { introduce } from './introduce';
import type { Player } from './Player';

export function describePlayer(server: GameServer, player: Player): Init<CmdPlayerDescVO> {
  const { guildId, declaration } = server.record(player);
  return { ...introduce(player), guildId, declaration, look: { clothingRefId: lookOf(server, player) } };
}
