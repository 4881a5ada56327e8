/** Server side of income goals (赚钱目标): players reach an income per minute for a reward, one goal after another. */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { DollarRewardRef } from '../../../src/model/task/DollarRewardRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { CLAIMED, CLOSED, NOT_DONE } from '../refusals';
import { isOpen } from './funcOpen';

const rows = table<DollarRewardRef>('DollarRewardRef');

interface Own {
  /** How many rewards the player has claimed. */
  taken: number;
  /** Income that the client was last told, or -1 if it wasn't told any. */
  told: number;
}

const ownOf = (server: GameServer, player: Player) =>
  server.stateOf<Own>(player, 'moneyTarget', () => ({ taken: 0, told: -1 }));

const currentOf = (server: GameServer, player: Player) => ({
  refId: rows[ownOf(server, player).taken]?.refId ?? 0,
  progress: BigInt(Math.floor(server.income(player))),
});

export const handlers: Handlers = {
  [CmdCode.DollarRewardInfo]: (_, { server, player }) => currentOf(server, player),

  [CmdCode.DollarRewardTake](_, call) {
    const { server, player } = call;
    if (!isOpen(server, player, eFnId.makeMoney)) throw error(CLOSED);
    const own = ownOf(server, player);
    const row = rows[own.taken];
    if (!row) throw error(CLAIMED);
    if (server.income(player) < row.need) throw error(NOT_DONE);
    own.taken++;
    return { reward: call.give(row.reward), ...currentOf(server, player) };
  },
};

/** When the player's income has changed, counts the new value for tasks, and sends it to the client. */
export const follow: Feature['follow'] = (server, player) => {
  const own = ownOf(server, player);
  const income = Math.floor(server.income(player));
  if (income === own.told) return;
  own.told = income;
  server.figure(player, 'income', income);
  server.tell(player, CmdCode.DollarRewardInfoBc, currentOf(server, player));
};
