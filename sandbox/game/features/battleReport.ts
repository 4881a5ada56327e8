/** Server side of battle reports: saves battles, so that players can watch them again. */
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { decodeReply, encodeReply } from '../../../src/runtime/net/protocol/protocol';
import type { BattleResult } from '../battle';
import type { Handlers } from '../Call';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';

const GONE = 2801;
/** How many battles are kept for each player. */
const KEPT = 40;

/** Saved battles by player ID. `reply` is the server's encoded reply to a request to watch the battle again. */
const albums = (server: GameServer) =>
  server.world.state<Record<number, { id: number; reply: string }[]>>('battles', () => ({}));

/** Saves a battle as the player saw it, and returns its ID. */
export function keepBattle(server: GameServer, { playerId }: Player, result: BattleResult): number {
  const album = albums(server)[playerId] ?? [];
  const id = (album.at(-1)?.id ?? 0) + 1;
  const reply = Buffer.from(encodeReply(CmdCode.BattleReport, { result })).toString('base64');
  albums(server)[playerId] = [...album, { id, reply }].slice(-KEPT);
  return id;
}

export const handlers: Handlers = {
  [CmdCode.BattleReport]({ battleId }, { server, player }) {
    const battle = albums(server)[player.playerId]?.find(({ id }) => id === Number(battleId));
    if (!battle) throw error(GONE);
    return decodeReply(CmdCode.BattleReport, Buffer.from(battle.reply, 'base64'));
  },
};
