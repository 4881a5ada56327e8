/**
 * Server side of the payment titles (名动江湖): players get titles and daily rewards for payments. When the holder
 * of a title logs in, other players are told.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { CustomRumorRef } from '../../../src/model/customRumor/CustomRumorRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import { stack } from '../../tables/support/stacks';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { CLAIMED } from '../refusals';
import { isOpen } from './funcOpen';
import { paidBy } from './recharge';

const UNPAID = 10051;
const rows = table<CustomRumorRef>('CustomRumorRef');
const NAME = 'customRumor';

/** Titles that the player holds, as IDs of rows in `CustomRumorRef`. */
const heldOf = (server: GameServer, player: Player) => server.stateOf<number[]>(player, NAME, () => []);

const recordOf = (server: GameServer, player: Player, { refId }: CustomRumorRef) => ({
  refId,
  active: heldOf(server, player).includes(refId),
  dailyReward: !!server.used(player, `${NAME}${refId}`),
});

export const handlers: Handlers = {
  [CmdCode.CustomRumorInfo]: (_, { server, player }) => ({
    infos: rows.map((row) => recordOf(server, player, row)),
  }),

  [CmdCode.CustomRumorDailyReward]({ refId = 0 }, call) {
    const { server, player } = call;
    const row = rows.find((one) => one.refId === refId);
    if (!row || Math.floor(paidBy(server, player) / 100) < row.payAmount) throw error(UNPAID);
    if (server.used(player, `${NAME}${refId}`)) throw error(CLAIMED);
    call.use(`${NAME}${refId}`, 1);
    const held = heldOf(server, player);
    const isNew = !held.includes(refId);
    if (isNew) held.push(refId);
    const reward = call.give(isNew ? `${stack(row.title, 1)},${row.targetReward}` : row.dailyReward);
    return { info: recordOf(server, player, row), reward };
  },
};

/** Tells all online players who have unlocked this feature that the holder of a title has logged in. */
export function arrive(server: GameServer, { playerId, nickname: playerName }: Player, title: number) {
  for (const other of server.neighbours.guests()) {
    if (other.playerId !== playerId && isOpen(server, other, eFnId.CustomRumor))
      server.tell(other, CmdCode.CustomRumorLoginBc, { playerId, playerName, title });
  }
}

/** Called when a player has logged in. Tells others about it if the player holds a title. */
export function announce(server: GameServer, player: Player) {
  const held = heldOf(server, player);
  const row = rows.findLast(({ refId }) => held.includes(refId));
  if (row) arrive(server, player, row.title);
}

/** Once a day, announces the login of each simulated player with a high level, as if they held the highest title. */
export const neighbours: Feature['neighbours'] = (server, neighbour, { places }) => {
  if (!places.includes('boards') || neighbour.level < 13 || server.used(neighbour, NAME)) return false;
  server.use(neighbour, NAME, 1);
  arrive(server, neighbour, rows[rows.length - 1].title);
  return true;
};
