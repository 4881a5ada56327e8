/**
 * Server side of the welcome gifts (进城贺礼): new players claim some gifts immediately, and another one at each of the
 * first levels.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { EnterGameRewardsRef } from '../../../src/model/enterGame/EnterGameRewardsRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { CLOSED, NOTHING_READY } from '../refusals';
import { isOpen } from './funcOpen';

declare global {
  interface Figures {
    /** Number of welcome gifts that the player has claimed for reaching a level. */
    levelGifts: true;
  }
}

/** Data rows with this number in their column `row` are gifts for reaching a level. */
const LADDER = 4;

const rows = table<EnterGameRewardsRef>('EnterGameRewardsRef');

export const claimedOf = (server: GameServer, player: Player) =>
  server.stateOf<number[]>(player, 'enterGame', () => []);

function tellTaken(server: GameServer, player: Player) {
  const taken = claimedOf(server, player);
  server.figure(player, 'levelGifts', rows.filter(({ refId, row }) => row === LADDER && taken.includes(refId)).length);
}

/** Marks all welcome gifts as claimed. Tests use this for players who aren't new. */
export function welcomed(server: GameServer, player: Player) {
  claimedOf(server, player).splice(0, rows.length, ...rows.map(({ refId }) => refId));
  tellTaken(server, player);
}

export const handlers: Handlers = {
  [CmdCode.EnterGameRewardInfo]: (_, { server, player }) => {
    // Updates the number of claimed gifts, because older accounts may have claimed some before the server counted them.
    tellTaken(server, player);
    return { refIds: claimedOf(server, player) };
  },

  [CmdCode.EnterGameRewardGet](_, call) {
    const { player, server } = call;
    if (!isOpen(server, player, eFnId.EenterGame)) throw error(CLOSED);
    const refIds = claimedOf(server, player);
    const ready = rows.filter(({ refId, level }) => level <= player.level && !refIds.includes(refId));
    if (!ready.length) throw error(NOTHING_READY);
    refIds.push(...ready.map(({ refId }) => refId));
    tellTaken(server, player);
    return { refIds, reward: call.give(ready.map(({ reward }) => reward).join(',')) };
  },
};
