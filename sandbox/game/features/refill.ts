/** Items that come back by themselves, such as stamina: one after the other, up to a limit. Features name theirs in `refills`. */
import { Minute } from '../../../src/core/defs/Constants';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { joined } from '../allFeatures';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';

export const onCount: Feature['onCount'] = (server, player, kind, _amount, refId) => {
  if (kind === 'spend') awaitNext(server, player, Number(refId));
  // These raise the limits. A newcomer is about to get her first items.
  if (kind === 'level' || kind === 'vip' || kind === 'privilege') refillAll(server, player);
};

/** A limit may have risen. */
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

/** Under this name, the counts that she bought today are kept. */
export const buysName = (itemRefId: number) => `counts${itemRefId}`;

/** What the client knows of such an item, besides how many she has. */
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

/** When the next one comes, by item. */
const nextTimes = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, number>>(player, 'refill', () => ({}));
