/** Server side of the refunded packs: the player gets the price of a pack back after some days. */
import type { ZeroBuyRef } from '../../../src/model/zeroBuy/ZeroBuyRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { table } from '../../tables';
import { priced } from '../../tables/support/priced';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, CLOSED, LOW_VIP, NOTHING_READY, USED_UP } from '../refusals';
import { openDayOf } from '../serverZone';

/**
 * Sells packs that pay out on purchase, pay their price back later and may add a reward for each
 * day. A pack is bought either with items through a request or with real money through `offers`;
 * both ways pass `checkSale` and end in `hand`, which stores the purchase. The refund and the
 * daily rewards then find that record through `ownOf` and count days from its start.
 */
const packs = table<ZeroBuyRef>('ZeroBuyRef');
/** Prices in hundredths of a yuan, by product id. */
const PRICES: Record<number, number> = { 7701: 600 };

interface Bought {
  /**
   * The server time of the purchase, from which `ownOf` counts the days.
   */
  since: number;
  isRefunded: boolean;
  /** Days whose daily reward the player has claimed. The day of the purchase is 1. */
  days: number[];
}

/**
 * Keyed by the pack's `refId`. An entry stays after the refund, which is why a pack can be bought
 * only once.
 */
const boughtBy = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, Bought>>(player, 'zeroBuy', () => ({}));

/**
 * Needs an existing purchase, because destructuring a missing entry would throw.
 */
function infoOf(server: GameServer, player: Player, refId: number) {
  const { since, isRefunded, days } = boughtBy(server, player)[refId];
  return { refId, buyTime: BigInt(since), receivedReturnReward: isRefunded, dailyRewardDays: days };
}

function checkSale(server: GameServer, player: Player, { refId, limit, vipLevel }: ZeroBuyRef) {
  if (player.level < limit) throw error(CLOSED);
  if (player.vipLevel < vipLevel) throw error(LOW_VIP);
  if (boughtBy(server, player)[refId]) throw error(USED_UP);
}

function hand(server: GameServer, player: Player, { refId, reward }: ZeroBuyRef) {
  // Stored before `infoOf` runs, since that reads the entry back.
  boughtBy(server, player)[refId] = { since: server.now(), isRefunded: false, days: [] };
  return { info: infoOf(server, player, refId), reward: server.give(player, reward) };
}

/** Returns a pack that the player has bought. `today` is 1 on the day of the purchase, 2 on the next day, and so on. */
function ownOf(server: GameServer, player: Player, refId = 0) {
  const pack = packs.find((row) => row.refId === refId);
  const bought = boughtBy(server, player)[refId];
  if (!pack || !bought) throw error(BAD_REQUEST);
  return { pack, bought, today: openDayOf(bought.since, server.now()) };
}

export const handlers: Handlers = {
  [CmdCode.ZeroBuyInfo]: (_, { server, player }) => ({
    info: Object.keys(boughtBy(server, player)).map((refId) => infoOf(server, player, Number(refId))),
  }),

  [CmdCode.ZeroBuy]({ refId }, call) {
    const pack = packs.find((row) => row.refId === refId);
    // Packs with a product id cost real money and are refused here, so they can't be had through
    // the item price.
    if (!pack || pack.productId) throw error(BAD_REQUEST);
    checkSale(call.server, call.player, pack);
    call.take(pack.cost);
    return hand(call.server, call.player, pack);
  },

  [CmdCode.ZeroBuyReturnReward]({ refId }, call) {
    const { pack, bought, today } = ownOf(call.server, call.player, refId);
    if (bought.isRefunded) throw error(CLAIMED);
    // The day of purchase counts as 1, so a pack with 7 days is refunded from the sixth day after
    // it.
    if (today < pack.days) throw error(NOTHING_READY);
    // Set before the reply is built, so that the client sees the refund as received.
    bought.isRefunded = true;
    return { info: infoOf(call.server, call.player, pack.refId), reward: call.give(pack.returnReward) };
  },

  [CmdCode.ZeroBuyDailyReward]({ refId, day = 0 }, call) {
    const { pack, bought, today } = ownOf(call.server, call.player, refId);
    // Earlier days stay claimable, but future ones are not. On day 3 of a 7-day pack, days 1 to 3
    // are open; on day 10, it is days 1 to 7. A missing day becomes 0 and is refused.
    if (!pack.dailyReward || day < 1 || day > Math.min(today, pack.days)) throw error(NOTHING_READY);
    if (bought.days.includes(day)) throw error(CLAIMED);
    bought.days.push(day);
    return { info: infoOf(call.server, call.player, pack.refId), reward: call.give(pack.dailyReward) };
  },
};

const sold = packs.filter(({ productId }) => productId);
const packOf = (product: number) => sold.find(({ productId }) => productId === product) as ZeroBuyRef;

/**
 * Prices come from `PRICES` by product id, so a pack newly sold for real money needs an entry
 * there as well.
 */
export const offers: Feature['offers'] = {
  [CmdPayType.zeroBuy]: {
    products: sold.map(({ productId: id, name }) => priced(id, name, PRICES[id])),
    check: (server, player, { id }) => checkSale(server, player, packOf(id)),
    deliver: (server, player, { id }) => server.tell(player, CmdCode.ZeroBuyPayBc, hand(server, player, packOf(id))),
  },
};
