/** Which functions are open to a player, and since when. They open by themselves, once what they ask for is reached. */
import type { FunctionOpenRef, OpenCondition } from '../../../src/core/config/FunctionOpenRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';

const rows = table<FunctionOpenRef>('FunctionOpenRef');

/** By the kind of condition; other kinds never hold. */
const holds: Partial<Record<string, (condition: OpenCondition, player: Player) => boolean>> = {
  targetLevel: ({ target }, { level }) => level >= target,
};

export const handlers: Handlers = {
  [CmdCode.FuncOpenList]: (_, { player, server }) => ({ openTime: reached(server, player) }),
};

/** Tells the player what has opened to her since she last heard of it. */
export function openFunctions(server: GameServer, player: Player) {
  const known = new Set(Object.keys(openTimes(server, player)).map(Number));
  const openTime = reached(server, player).filter(({ refId }) => !known.has(refId));
  if (openTime.length) server.tell(player, CmdCode.FuncOpenBc, { openTime });
}

/** By function id, in milliseconds. */
const openTimes = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, number>>(player, 'funcOpen', () => ({}));

function reached(server: GameServer, player: Player) {
  const times = openTimes(server, player);
  const open = rows.filter(({ openCondition: asked }) => !asked || holds[asked.type]?.(asked, player));
  return open.map(({ refId }) => {
    times[refId] ??= server.now();
    return { refId, openTime: BigInt(times[refId]) };
  });
}
