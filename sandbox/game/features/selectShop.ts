/** Server side of custom packs: players choose what is in a pack, then buy it. */
import { Day } from '../../../src/core/defs/Constants';
import { getOrderSelectCount, type SelectShopRef, tiers } from '../../../src/model/selectShop/selectShopTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { priced } from '../../tables/support/priced';
import { selectShops } from '../../tables/support/selectShops';
import { checkRound, findRound, type Round, rounds, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLOSED, USED_UP } from '../refusals';

const { selectShop } = CmdEnumActivityType;

export const activities: Feature['activities'] = Object.fromEntries(
  selectShops.map(({ activity, name, tables }) => [
    activity,
    { type: selectShop, shown: { activityName: name }, played: 7 * Day, tables },
  ]),
);

/**
 * What one player has done with one pack in one round of the activity.
 */
interface Own {
  bought: number;
  /** Ids of the chosen items, in the order of the pack's slots. */
  chosen: number[];
}

/**
 * Creates the entry on first use and returns the stored object itself, not a copy.
 * `SelectShopConfirm` and `deliver` rely on this when they change `chosen` and `bought` in place.
 */
const packIn = (server: GameServer, player: Player, round: Round, refId: number): Own => {
  const packs = stateIn<Record<number, Own>>(server, player, round, () => ({}));
  packs[refId] ??= { bought: 0, chosen: [] };
  return packs[refId];
};

const packsOf = ({ activity }: Round) => activity.tables.selectShopRef ?? [];
const goodsOf = ({ activity }: Round) => activity.tables.selectShopItemRef ?? [];

/**
 * Numbers the slots anew from 0 by their position in `chosen`. If the client sent the indexes 2
 * and 5, it gets back 0 and 1.
 */
function infoOf(server: GameServer, player: Player, round: Round, refId: number) {
  const { bought, chosen } = packIn(server, player, round, refId);
  return { refId, buyCount: bought, items: chosen.map((shopItemRefId, index) => ({ index, shopItemRefId })) };
}

/** Returns true if the player has chosen the right number of items from each tier, and no item twice. */
function isWhole(round: Round, pack: SelectShopRef, chosen: readonly number[]) {
  // Picks table rows, not entries of `chosen`, so an id that is chosen twice gives one row, and an
  // id from another pack gives none.
  const rows = goodsOf(round).filter(({ refId, shopId }) => shopId === pack.refId && chosen.includes(refId));
  const isFull = tiers.every(
    (tier) => rows.filter(({ order }) => order === tier).length === getOrderSelectCount(pack, tier),
  );
  // Catches duplicates and foreign ids, for which there are fewer rows than choices. For example,
  // the choice 7, 7, 8 finds two rows for three entries and is refused, even if two rows would
  // fill the tiers.
  return isFull && rows.length === chosen.length;
}

export const handlers: Handlers = {
  [CmdCode.SelectShopInfo]({ activityId }, { server, player }) {
    // Without a running round the client gets an empty list instead of an error, unlike in
    // `SelectShopConfirm`.
    const round = findRound(server, selectShop, activityId);
    return {
      activityId,
      infos: round ? packsOf(round).map(({ refId }) => infoOf(server, player, round, refId)) : [],
    };
  },

  [CmdCode.SelectShopConfirm]({ activityId, refId, items = [] }, { server, player }) {
    const round = checkRound(server, selectShop, activityId);
    const pack = packsOf(round).find((row) => row.refId === refId);
    // Sorts a copy, so the request stays as it came. Missing fields count as 0, and an id of 0
    // must pass `isWhole` like any other.
    const chosen = [...items].sort((a, b) => (a.index ?? 0) - (b.index ?? 0)).map((item) => item.shopItemRefId ?? 0);
    if (!pack || !isWhole(round, pack, chosen)) throw error(BAD_REQUEST);
    // Replaces the whole earlier choice, but only after the checks, so a refused request leaves
    // the old one in place. The number of purchases stays the same.
    packIn(server, player, round, pack.refId).chosen = chosen;
    return { info: infoOf(server, player, round, pack.refId) };
  },
};

/** Returns the pack with this product id, and the activity round that sells it now. */
function saleOf(server: GameServer, product: number): { round: Round; pack: SelectShopRef } {
  // A payment carries only a product id, so this searches the packs of all shops and takes the
  // first match. Product ids therefore have to be unique across shops.
  for (const { activity, tables } of selectShops) {
    const pack = tables.selectShopRef.find(({ productId }) => productId === product);
    if (pack) return { pack, round: checkRound(server, selectShop, rounds(server, [activity]).at(0)?.activityId) };
  }
  throw error(CLOSED);
}

/**
 * Prices belong to packs by position within each shop, so `prices` must have the same order as the
 * rows of `selectShopRef`.
 */
export const offers: Feature['offers'] = {
  [CmdPayType.SelectShop]: {
    products: selectShops.flatMap(({ tables, prices }) =>
      tables.selectShopRef.map(({ productId, name }, index) => priced(productId, name, prices[index])),
    ),
    check(server, player, { id }) {
      const { round, pack } = saleOf(server, id);
      const { bought, chosen } = packIn(server, player, round, pack.refId);
      if (bought >= pack.count) throw error(USED_UP);
      // The pack that unlocks this one must have been bought at least once in the same round.
      // Purchases from earlier rounds don't count.
      if (pack.uPunlockRefid && !packIn(server, player, round, pack.uPunlockRefid).bought) throw error(CLOSED);
      // Needed although `SelectShopConfirm` checks every choice: a player who has never confirmed
      // one still has the empty list from `packIn`.
      if (!isWhole(round, pack, chosen)) throw error(BAD_REQUEST);
    },
    deliver(server, player, { id }) {
      const { round, pack } = saleOf(server, id);
      const own = packIn(server, player, round, pack.refId);
      // Leaves `chosen` as it is, so the next purchase of this pack delivers the same items unless
      // the player confirms others.
      own.bought++;
      const goods = own.chosen.map((refId) => goodsOf(round).find((row) => row.refId === refId)?.item);
      // Joins the fixed reward and the chosen items into one list, so that the client gets a
      // single `reward`. With two chosen items, the string has the fixed part first and then both
      // items in slot order.
      const reward = server.give(player, [pack.reward, ...goods].join(','));
      // Reads the pack again after the count went up, so `buyCount` includes this purchase.
      server.tell(player, CmdCode.SelectShopBuyBc, { info: infoOf(server, player, round, pack.refId), reward });
    },
  },
};
