/**
 * Server side of blessing packs and expert packs, which players buy with real money: each pack once a day, once a week
 * or only once ever.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { DisBlessingsRef } from '../../../src/model/disBlessings/DisBlessingsRefMgr';
import type { ExpertPurchaseRef } from '../../../src/model/expertPurchase/ExpertPurchaseRefMgr';
import { ResetType } from '../../../src/model/recharge/ResetType';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { table } from '../../tables';
import { priced } from '../../tables/support/priced';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import type { Period } from '../limits';
import type { Offer } from '../offers';
import type { Player } from '../Player';
import { CLOSED, USED_UP } from '../refusals';

/**
 * `lockRefId` is optional because only blessing rows have it. Expert rows pass through the same
 * code without a prerequisite.
 */
type Pack = ExpertPurchaseRef & Partial<Pick<DisBlessingsRef, 'lockRefId'>>;

/**
 * A reset type that isn't listed here falls back to 'ever' in `periodOf`, so such a pack can be
 * bought once and never again.
 */
const periods: Readonly<Record<number, Period>> = { [ResetType.Daily]: 'day', [ResetType.Weekly]: 'week' };

/**
 * Puts packs on sale. Returns the `offer` for payments, and a function that tells which packs a player has bought.
 * `prices` has one price for each pack, in hundredths of a yuan.
 */
function sells(
  fnId: eFnId,
  packs: readonly Pack[],
  prices: readonly number[],
  news: typeof CmdCode.DisBlessingsBc | typeof CmdCode.ExpertPurchaseBc,
) {
  // The counter name contains `fnId` because both kinds of packs share the counters of
  // `server.use`. Without it, a blessing pack and an expert pack with the same `refId` would block
  // each other.
  const key = ({ refId }: Pack) => `pack ${fnId} ${refId}`;
  const periodOf = ({ resetType }: Pack) => periods[resetType] ?? 'ever';
  const isBought = (server: GameServer, player: Player, pack: Pack) =>
    server.used(player, key(pack), periodOf(pack)) > 0;
  const stateOf = (server: GameServer, player: Player, pack: Pack) => ({
    refId: pack.refId,
    state: isBought(server, player, pack) ? 1 : 0,
  });
  // The cast holds only for product ids from `products` below, which come from the same `packs`.
  // For another id, `find` returns undefined and the callers fail when they read the pack.
  const sold = (product: number) => packs.find(({ productId }) => productId === product) as Pack;
  const offer: Offer = {
    products: packs.map(({ productId, name }, index) => priced(productId, name, prices[index])),
    check(server, player, { id }) {
      requireLevelOf(player, fnId);
      const pack = sold(id);
      if (isBought(server, player, pack)) throw error(USED_UP);
      // Stays undefined if the pack has no `lockRefId` or if no pack has that id, and then nothing
      // needs to be bought first.
      const first = packs.find(({ refId }) => refId === pack.lockRefId);
      // The prerequisite counts within its own period, not that of the pack on sale. If it resets
      // daily, a purchase from yesterday no longer unlocks this pack.
      if (first && !isBought(server, player, first)) throw error(CLOSED);
    },
    deliver(server, player, { id }) {
      const pack = sold(id);
      // Counts the purchase before `stateOf` runs in the next line, so that the message already
      // shows the pack with state 1.
      server.use(player, key(pack), 1, periodOf(pack));
      server.tell(player, news, { vo: stateOf(server, player, pack), reward: server.give(player, pack.reward) });
    },
  };
  const vos = (server: GameServer, player: Player) => packs.map((pack) => stateOf(server, player, pack));
  return { offer, vos };
}

const { DisBlessings, ExpertPurchase } = eFnId;
const blessings = table<DisBlessingsRef>('DisBlessingsRef');
const experts = table<ExpertPurchaseRef>('ExpertPurchaseRef');
/**
 * Prices belong to packs by position: the first row costs 100, which is 1 yuan, and the fifth
 * 6,800, which is 68 yuan. Anyone who adds, removes or reorders rows in the table must change this
 * list too.
 */
const ofBlessings = sells(DisBlessings, blessings, [100, 600, 1_200, 3_000, 6_800], CmdCode.DisBlessingsBc);
const ofExperts = sells(ExpertPurchase, experts, [600, 3_000, 9_800], CmdCode.ExpertPurchaseBc);

export const handlers: Handlers = {
  [CmdCode.DisBlessingsInfo]: (_, { server, player }) => ({ vos: ofBlessings.vos(server, player) }),
  [CmdCode.ExpertPurchaseInfo]: (_, { server, player }) => ({ vos: ofExperts.vos(server, player) }),
};

export const offers: Feature['offers'] = {
  [CmdPayType.disBlessings]: ofBlessings.offer,
  [CmdPayType.expertPurchase]: ofExperts.offer,
};
