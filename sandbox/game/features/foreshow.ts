/**
 * Server side of the feature preview (新功能预告), a list of features that open later. When one opens, the player can claim
 * a gift for it.
 */
import type { FunctionForeshowRef } from '../../../src/core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../src/core/defs/eFnId';
import type { CmdFuncForeShowVO } from '../../../src/gen/proto/funcOpen_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { TaskState } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, CLOSED } from '../refusals';
import { isOpen } from './funcOpen';

const rows = table<FunctionForeshowRef>('FunctionForeshowRef');
/** A feature can give a gift when it is unlocked. Returns the ids of the features whose gift the player has claimed. */
const takenOf = (server: GameServer, player: Player) => server.stateOf<number[]>(player, 'foreshow', () => []);

function infoOf(server: GameServer, player: Player, refId: number): Init<CmdFuncForeShowVO> {
  const isReached = isOpen(server, player, refId);
  const state = isReached ? TaskState.Achieved : TaskState.Accepted;
  const isTaken = takenOf(server, player).includes(refId);
  return { refId, progress: isReached ? 1n : 0n, state: isTaken ? TaskState.Finished : state };
}

export const handlers: Handlers = {
  [CmdCode.FuncForeShowInfo]: (_, { server, player }) => ({
    infos: rows.map(({ refId }) => infoOf(server, player, refId)),
  }),

  [CmdCode.FuncForeShowReward]({ refId = 0 }, call) {
    const { server, player } = call;
    const row = rows.find((row) => row.refId === refId);
    if (!row) throw error(BAD_REQUEST);
    if (![eFnId.foreshow, refId].every((fnId) => isOpen(server, player, fnId))) throw error(CLOSED);
    const taken = takenOf(server, player);
    if (taken.includes(refId)) throw error(CLAIMED);
    taken.push(refId);
    return { info: infoOf(server, player, refId), reward: call.give(row.reward) };
  },
};
