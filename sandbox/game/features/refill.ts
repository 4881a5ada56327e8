/** Server side of items that refill with time, one by one, such as stamina. Features list these items in `refills`. */
import { Minute } from '../../../src/core/defs/Constants';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { joined } from '../allFeatures';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';

export const onCount: Feature['onCount'] = (server, player, kind, _amount, refId) => {
  if (kind === 'spend') awaitNext(server, player, Number(refId));
  // The number at which an item stops refilling can depend on each of these values.
  if (kind === 'level' || kind === 'vip' || kind === 'privilege') refillAll(server, player);
};

/**
 * Starts to refill every item of which the player has fewer than the limit. Skips items that the player has never
 * received.
 */
export function refillAll(server: GameServer, player: Player) {
  for (const id of Object.keys(joined.refills).map(Number)) if (id in player.items) awaitNext(server, player, id);
}

export const due: Feature['due'] = {
  next(server, player, refId: number) {
    delete nextTimes(server, player)[refId];
    if (lacks(server, player, refId)) server.stack(player, refId, 1);
    awaitNext(server, player, refId);
  },
};

/** Returns the name of the counter in `server.use` for today's purchases of an item. */
export const buysName = (itemRefId: number) => `counts${itemRefId}`;

/** Returns how many of this item the player has bought today, and when the player gets the next one for free. */
export function countInfo(server: GameServer, player: Player, itemRefId: number) {
  return {
    itemRefId,
    dailyBuyCount: server.used(player, buysName(itemRefId)),
    nextRestoreTime: BigInt(nextTimes(server, player)[itemRefId] ?? 0),
  };
}

function awaitNext(server: GameServer, player: Player, refId: number) {
  const times = nextTimes(server, player);
  if (times[refId] || !lacks(server, player, refId)) return;
  times[refId] = server.now() + joined.refills[refId].minutes * Minute;
  server.later(times[refId], 'refill.next', player, refId);
  server.tell(player, CmdCode.VipModuleChallengeCountBc, { countInfo: countInfo(server, player, refId) });
}

const lacks = (server: GameServer, player: Player, refId: number) =>
  (player.items[refId] ?? 0) < (joined.refills[refId]?.most(player, server) ?? 0);

/** Returns the times at which the player gets one more of each refilling item, by item id. */
const nextTimes = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, number>>(player, 'refill', () => ({}));
