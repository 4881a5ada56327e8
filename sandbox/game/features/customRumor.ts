/** Titles that come with what was paid: the gifts on earning one, those of each day, and the town's word when a holder arrives. */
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

/** The titles that she holds. */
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

/** The highest title of somebody who comes to town is told to all who know of titles. */
export function arrive(server: GameServer, { playerId, nickname: playerName }: Player, title: number) {
  for (const other of server.neighbours.guests()) {
    if (other.playerId !== playerId && isOpen(server, other, eFnId.CustomRumor))
      server.tell(other, CmdCode.CustomRumorLoginBc, { playerId, playerName, title });
  }
}

/** A player who holds titles comes to town with her highest. */
export function announce(server: GameServer, player: Player) {
  const held = heldOf(server, player);
  const row = rows.findLast(({ refId }) => held.includes(refId));
  if (row) arrive(server, player, row.title);
}

/** The richest of the neighbours comes once a day. */
export const neighbours: Feature['neighbours'] = (server, neighbour, { places }) => {
  if (!places.includes('boards') || neighbour.level < 13 || server.used(neighbour, NAME)) return false;
  server.use(neighbour, NAME, 1);
  arrive(server, neighbour, rows[rows.length - 1].title);
  return true;
};
