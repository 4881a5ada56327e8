/**
 * Server side of the clothing sale (霓裳特卖): players buy a limited number of garments from fine suits, with tickets or
 * real money.
 */
import { Day } from '../../../src/core/defs/Constants';
import type { GarmentShopRef } from '../../../src/model/dressSale/garmentSaleTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { garmentShopConfigRef, garmentShopRef, garmentTabRef } from '../../tables/support/garmentSale';
import { garments } from '../../tables/support/garments';
import { priced } from '../../tables/support/priced';
import { stackOf } from '../../tables/support/stacks';
import { checkRound, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';

/**
 * Keeps a list, per player and sale round, of the rows the player has bought, and sells only while
 * that list is short enough. Rows with a cost are bought by request, rows with a product ID
 * through a payment in `offers`. Both ways run the same `check` and add to the same list, so they
 * share one limit. The client then gets the whole list anew.
 */
const { GarmentShop } = CmdEnumActivityType;
const UNKNOWN = 9501;
const OWNED = 9502;
const FULL = 9503;
const [{ activeCount }] = garmentShopConfigRef;

export const activities: Feature['activities'] = {
  garmentSale: {
    type: GarmentShop,
    shown: { activityName: '霓裳特卖', description: '华服一件件地卖，看中哪件便带走哪件。' },
    played: 7 * Day,
    pause: 7 * Day,
    tables: { garmentShopConfigRef, garmentTabRef, garmentShopRef },
  },
};

export const handlers: Handlers = {
  [CmdCode.GarmentShopInfo]: (_, { server, player }) => ({
    shopInfo: roundsOf(server, GarmentShop).map((round) => shopOf(server, player, round)),
  }),

  [CmdCode.GarmentShopItemBuy]({ activityId, refId }, call) {
    const { server, player } = call;
    const round = checkRound(server, GarmentShop, activityId);
    const row = garmentShopRef.find((one) => one.refId === refId);
    // A row without a cost is refused like an unknown one, so garments sold only for real money
    // can't be had through this request.
    if (!row?.cost) throw error(UNKNOWN);
    // Must come before the payment, so that a refused purchase costs nothing.
    check(server, player, round, row);
    call.take(row.cost);
    boughtIn(server, player, round).push(row.refId);
    return { reward: call.give(row.reward), shopInfo: shopOf(server, player, round) };
  },
};

const sold = garmentShopRef.filter(({ productId }) => productId);
/**
 * The cast hides a failed search: the ID must be a product ID from `sold`.
 */
const rowOf = (id: number) => sold.find(({ productId }) => productId === id) as GarmentShopRef;
/**
 * Only the first item of the reward counts as the garment, both for its price and for the test
 * whether the player owns it.
 */
const garmentOf = ({ reward }: GarmentShopRef) => stackOf(reward)[0];
const qualityOf = (row: GarmentShopRef) => garments.find(({ refId }) => refId === garmentOf(row))?.quality ?? 1;

export const offers: Feature['offers'] = {
  [CmdPayType.garmentShopType]: {
    products: sold.map((row) => {
      const name = garments.find(({ refId }) => refId === garmentOf(row))?.name ?? '';
      // Quality 6 costs 1200 and quality 5 costs 600. A garment without a data row counts as
      // quality 1, so it gets the lower price.
      return priced(row.productId, name, qualityOf(row) > 5 ? 1200 : 600);
    }),
    check(server, player, { id }) {
      const [round] = roundsOf(server, GarmentShop);
      if (!round) throw error(UNKNOWN);
      check(server, player, round, rowOf(id));
    },
    deliver(server, player, { id }) {
      const row = rowOf(id);
      const [round] = roundsOf(server, GarmentShop);
      const reward = server.give(player, row.reward);
      boughtIn(server, player, round).push(row.refId);
      server.tell(player, CmdCode.GarmentShopBuyBc, { reward, shopInfo: shopOf(server, player, round) });
    },
  },
};

const boughtIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<number[]>(server, player, round, () => []);

function check(server: GameServer, player: Player, round: Round, row: GarmentShopRef) {
  if (player.items[garmentOf(row)]) throw error(OWNED);
  // With a limit of 3, the third purchase finds 2 entries and passes, and the fourth finds 3 and
  // is refused.
  if (boughtIn(server, player, round).length >= activeCount) throw error(FULL);
}

function shopOf(server: GameServer, player: Player, round: Round) {
  const bought = boughtIn(server, player, round);
  return {
    activityId: round.activityId,
    nowCount: bought.length,
    shopItems: bought.map((refId) => ({ refId, buyCount: 1 })),
  };
}
