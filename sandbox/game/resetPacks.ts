/** Lasting offers whose packs can be had once a day, a week or ever. */
import type { eFnId } from '../../src/core/defs/eFnId';
import { ResetType } from '../../src/model/recharge/ResetType';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import { requireLevelOf } from './gates';
import type { Period } from './limits';
import type { Offer } from './offers';
import type { Player } from './Player';
import { CLOSED, USED_UP } from './refusals';

interface Pack {
  refId: number;
  name: string;
  reward: string;
  productId: number;
  resetType: number;
  /** What must be bought before it. */
  lockRefId?: number;
}

/**
 * Reset types without an entry here fall back to 'ever' in `periodOf`, so such a pack can be
 * bought once.
 */
const periods: Readonly<Record<number, Period>> = { [ResetType.Daily]: 'day', [ResetType.Weekly]: 'week' };

/** How its packs stand, and the offer that sells them; prices are in hundredths, pack by pack. */
export function resetPacks<Row extends Pack>(
  fnId: eFnId,
  packs: readonly Row[],
  prices: readonly number[],
  tell: (server: GameServer, player: Player, pack: Row) => void,
) {
  // The key contains `fnId`, so packs of different offers can share a `refId` without sharing a
  // purchase count.
  const key = ({ refId }: Row) => `pack ${fnId} ${refId}`;
  const periodOf = ({ resetType }: Row) => periods[resetType] ?? 'ever';
  // The usage count is the only record of a purchase. It must be read with the same key and period
  // that `deliver` writes.
  const isBought = (server: GameServer, player: Player, pack: Row) =>
    server.used(player, key(pack), periodOf(pack)) > 0;
  const stateOf = (server: GameServer, player: Player, pack: Row) => ({
    refId: pack.refId,
    state: isBought(server, player, pack) ? 1 : 0,
  });
  // The cast relies on `product` being an id from `offer.products`, which is built from the same
  // `packs`. If two packs had the same `productId`, the first would be found for both.
  const sold = (product: number) => packs.find(({ productId }) => productId === product) as Row;
  // Prices are matched by index, so `prices` must be in the same order as `packs`. A price of 600
  // gives 60 `vipExp`.
  const offer: Offer = {
    products: packs.map(({ productId, name }, index) => ({
      id: productId,
      name,
      price: prices[index],
      vipExp: prices[index] / 10,
    })),
    check(server, player, { id }) {
      requireLevelOf(player, fnId);
      const pack = sold(id);
      if (isBought(server, player, pack)) throw error(USED_UP);
      // Without a `lockRefId` no pack matches, and nothing is locked. The earlier pack is judged
      // by its own period, so a daily one unlocks this pack only on days when it has been bought.
      const first = packs.find(({ refId }) => refId === pack.lockRefId);
      if (first && !isBought(server, player, first)) throw error(CLOSED);
    },
    deliver(server, player, { id }) {
      const pack = sold(id);
      // The purchase is counted before `tell` runs, so a `stateOf` call in there already gives 1.
      server.use(player, key(pack), 1, periodOf(pack));
      tell(server, player, pack);
    },
  };
  return {
    offer,
    stateOf,
    all: (server: GameServer, player: Player) => packs.map((pack) => stateOf(server, player, pack)),
  };
}
