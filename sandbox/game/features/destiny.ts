/** Server side of the destiny feature (天命), where players buy lasting bonuses, suits and packs. */
import type { ClothingSuitRef } from '../../../src/core/config/ClothingSuitRefMgr';
import type { eDestinyPrivigeEffect } from '../../../src/core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../../src/core/defs/eFnId';
import type {
  DestinyComeRef,
  DestinyPrivigeEffectRef,
  DestinyPrivigeRef,
  DestinyStoreRef,
} from '../../../src/model/destiny/DestinyRefMgr';
import { effectSum } from '../../../src/model/destiny/destinyEffects';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, CLOSED, USED_UP } from '../refusals';
import { refillAll } from './refill';

declare global {
  interface Deeds {
    /**
     * Counts the lasting bonuses that the player has bought. Increase this count before a new bonus takes effect: the
     * change makes `suitShow.ts` add up the income that was earned without the bonus.
     */
    destiny: true;
  }
}

const privileges = table<DestinyPrivigeRef>('DestinyPrivigeRef');
const stores = table<DestinyStoreRef>('DestinyStoreRef');
const comes = table<DestinyComeRef>('DestinyComeRef');
const effects = table<DestinyPrivigeEffectRef>('DestinyPrivigeEffectRef');
const suits = table<ClothingSuitRef>('ClothingSuitRef');

/** How often the player has bought each suit or pack, by the ID of its data row. */
type Counts = Record<number, number>;

/**
 * `privileges` is a plain list because each bonus can be bought once. Suits and packs need counts
 * because their rows allow a limited number of purchases.
 */
interface Destiny {
  privileges: number[];
  stores: Counts;
  comes: Counts;
}

const destinyOf = (server: GameServer, player: Player) =>
  server.stateOf<Destiny>(player, 'destiny', () => ({ privileges: [], stores: {}, comes: {} }));

const effectOf = (id: number) => effects.find(({ refId }) => refId === id);

/** Returns the sum of the player's lasting bonuses of one kind, such as a higher income from stalls. */
export function destiny(server: GameServer, player: Player, effect: eDestinyPrivigeEffect) {
  // The bonuses are read from the player's state on every call, so a purchase counts from the
  // moment its ID is in the list.
  const bought = destinyOf(server, player).privileges;
  return effectSum(
    effectOf(effect),
    privileges.filter(({ refId }) => bought.includes(refId)),
  );
}

/** Returns the player's total bonus of one kind from packs of the destiny feature. */
export const comeEffect = (server: GameServer, player: Player, effect: number) =>
  effectSum(
    effectOf(effect),
    comes.filter(({ refId }) => destinyOf(server, player).comes[refId]),
  );

/**
 * Object keys are text, so the IDs are turned back into numbers for the client. Rows that the
 * player has never bought have no entry and are left out of the list.
 */
const listOf = (counts: Counts) => Object.entries(counts).map(([refId, count]) => ({ refId: Number(refId), count }));
/**
 * Builds the key under which a claim is recorded. The daily reward handler and `claimedOf` must
 * use the same key, or claimed rewards would show as open.
 */
const reward = (refId: number) => `destiny ${refId}`;
/**
 * Goes through the bought bonuses only and keeps those whose claim key has been used.
 */
const claimedOf = (server: GameServer, player: Player) =>
  destinyOf(server, player).privileges.filter((refId) => server.used(player, reward(refId)));

/**
 * Finds the row for an ID sent by the client. A missing or unknown ID ends the request with
 * `BAD_REQUEST`, so callers can use the result without testing it.
 */
function rowOf<Row extends { refId: number }>(rows: readonly Row[], refId: number | undefined): Row {
  const row = rows.find((row) => row.refId === refId);
  if (!row) throw error(BAD_REQUEST);
  return row;
}

export const handlers: Handlers = {
  [CmdCode.DestinyInfo](_, { server, player }) {
    const own = destinyOf(server, player);
    return {
      destinyInfo: {
        activePrivileges: own.privileges,
        dailyPrivileges: claimedOf(server, player),
        stores: listOf(own.stores),
        comes: listOf(own.comes),
      },
    };
  },

  [CmdCode.DestinyPrivilegeBuy]({ refId }, call) {
    requireLevelOf(call.player, eFnId.DestinyPrivige);
    const row = rowOf(privileges, refId);
    const own = destinyOf(call.server, call.player);
    // Checked before the cost is taken, so a second purchase of the same bonus costs nothing.
    if (own.privileges.includes(row.refId)) throw error(USED_UP);
    call.take(row.cost);
    call.server.count(call.player, 'destiny');
    own.privileges.push(row.refId);
    // Runs after the push, so that anything it works out through `destiny` includes the new bonus.
    refillAll(call.server, call.player);
    return { activePrivileges: own.privileges, reward: call.give(row.reward) };
  },

  [CmdCode.DestinyPrivilegeDailyReward]({ refId }, call) {
    const row = rowOf(privileges, refId);
    // The row exists, but the player must also have bought this bonus to claim its reward.
    if (!destinyOf(call.server, call.player).privileges.includes(row.refId)) throw error(BAD_REQUEST);
    if (call.used(reward(row.refId))) throw error(CLAIMED);
    // The claim is recorded before `claimedOf` builds the answer, which therefore includes this
    // bonus. The reward is the same `row.reward` that the purchase itself gives.
    call.use(reward(row.refId), 1);
    return { dailyPrivileges: claimedOf(call.server, call.player), reward: call.give(row.reward) };
  },

  [CmdCode.DestinyStoreBuy]({ refId }, call) {
    requireLevelOf(call.player, eFnId.DestinyStore);
    const row = rowOf(stores, refId);
    const own = destinyOf(call.server, call.player);
    buy(own.stores, row);
    call.take(row.cost);
    // The store row points to a suit, and the player gets its garments one by one. A suit with
    // garments a and b becomes the list [a, 1], [b, 1].
    const pieces = rowOf(suits, row.clothingSuitRefId).clothingRefIds;
    return { stores: listOf(own.stores), reward: call.give(pieces.map((piece) => [piece, 1] as const)) };
  },

  [CmdCode.DestinyComeBuy]({ refId }, call) {
    requireLevelOf(call.player, eFnId.DestinyCome);
    const row = rowOf(comes, refId);
    const own = destinyOf(call.server, call.player);
    // A pack can depend on another one, which must have been bought at least once. If
    // `unlockRefId` is 0 or missing, there is no such condition.
    if (row.unlockRefId && !own.comes[row.unlockRefId]) throw error(CLOSED);
    buy(own.comes, row);
    call.take(row.cost);
    return { comes: listOf(own.comes), reward: call.give(row.reward) };
  },
};

/**
 * Adds one purchase to the given counts, in place, or throws before changing them if the row's
 * limit is reached. With a limit of 2, a missing entry counts as 0, so the purchases at 0 and 1
 * pass and the third is refused.
 */
function buy(counts: Counts, { refId, count }: { refId: number; count: number }) {
  if ((counts[refId] ?? 0) >= count) throw error(USED_UP);
  counts[refId] = (counts[refId] ?? 0) + 1;
}
