/** Server side of the silk road: the player's caravan buys trade goods in one city and sells them in another. */
import type { VipModuleChallengeCountRef } from '../../../src/core/config/VipModuleChallengeCountRefMgr';
import { eDestinyPrivigeEffect } from '../../../src/core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import { numbersIn } from '../../../src/model/silkRoad/bands';
import type {
  SilkRoadCityRef,
  SilkRoadConfigRef,
  SilkRoadItemRef,
  SilkRoadMoveRef,
} from '../../../src/model/silkRoad/SilkRoadRefMgr';
import { buyPrice, salePrice } from '../../../src/model/silkRoad/tradePrices';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { CLOSED } from '../refusals';
import { hourOf } from '../serverZone';
import { periodOf, pricesOn } from '../silkPrices';
import { destiny } from './destiny';
import { isOpen } from './funcOpen';
import { eventsOf, meetSomebody } from './silkRoadEvents';
import { addProfit, lastRankTips } from './silkRoadRank';

declare global {
  interface Deeds {
    /** Counts the trade goods that the player has sold on the silk road. */
    silkSale: true;
  }
}

const NO_WAY = 6911;
const NOT_HERE = 6912;
const SOLD_OUT = 6913;
const FULL = 6914;
const DEARER = 6915;
const NO_PARCEL = 6916;
const AT_A_LOSS = 6917;

const { SILK_ROAD_COIN: COIN, SILK_ROAD_COIN1: MONEY, SILK_ROAD_COIN2: STAMINA } = eItem;
/** How much trading money each new player gets. */
const STAKE = 10_000;
/** Minutes until the player gets back one point of stamina, which journeys cost. */
const MINUTES = 10;
/** Chance that the player meets an event, such as a pedlar, after a journey. */
const MEETINGS = 0.6;

const cities = table<SilkRoadCityRef>('SilkRoadCityRef');
const cityIds = cities.map(({ cityId }) => cityId);
const goods = new Map(table<SilkRoadItemRef>('SilkRoadItemRef').map((row) => [row.itemRefId, row]));
const moves = table<SilkRoadMoveRef>('SilkRoadMoveRef');
const [{ capacity }] = table<SilkRoadConfigRef>('SilkRoadConfigRef');
const limits = table<VipModuleChallengeCountRef>('VipModuleChallengeCountRef').filter(
  ({ itemRefId }) => itemRefId === STAMINA,
);

const madeIn = (cityId: number) => numbersIn(cities.find((city) => city.cityId === cityId)?.itemRefId ?? '');
const originOf = (itemRefId: number) => cityIds.find((cityId) => madeIn(cityId).includes(itemRefId)) ?? 0;

export const startItems: Feature['startItems'] = { [MONEY]: STAKE, [STAMINA]: 60 };

export const refills: Feature['refills'] = {
  [STAMINA]: {
    minutes: MINUTES,
    most: (player, server) =>
      (limits.find(({ vipLevel }) => vipLevel === player.vipLevel)?.restoreLimit ?? 0) +
      destiny(server, player, eDestinyPrivigeEffect.Privige13),
  },
};

// ---- the caravan

interface Parcel {
  itemRefId: number;
  count: number;
  price: number;
  index: number;
}

interface Caravan {
  city: number;
  /** Trade goods that the caravan carries, sorted by slot. */
  parcels: Parcel[];
  /** How many of each item the player has bought since the cities last got new goods. */
  bought: { period: number; counts: Record<number, number> };
}

function caravanOf(server: GameServer, player: Player) {
  const caravan = server.stateOf<Caravan>(player, 'silkRoad', () => ({
    city: cityIds[0],
    parcels: [],
    bought: { period: 0, counts: {} },
  }));
  const period = periodOf(server.now());
  if (caravan.bought.period !== period) caravan.bought = { period, counts: {} };
  return caravan;
}

function opened({ server, player }: Call) {
  if (!isOpen(server, player, eFnId.SilkRoad)) throw error(CLOSED);
  return caravanOf(server, player);
}

const loadOf = ({ parcels }: Caravan) => parcels.reduce((sum, { count }) => sum + count, 0);

/**
 * Returns the current prices of one kind of trade goods. `price` is the price in the city that makes them, `brings`
 * returns the selling price in any city.
 */
function market(now: number, itemRefId: number) {
  const row = goods.get(itemRefId);
  if (!row) throw error(NOT_HERE);
  const prices = pricesOn(now, row, originOf(itemRefId), cityIds);
  return {
    prices,
    price: buyPrice(prices, hourOf(now)),
    brings: (city: number) => salePrice(prices, city, hourOf(now)),
  };
}

const stockOf = ({ bought }: Caravan, cityId: number) =>
  madeIn(cityId).map((itemId) => ({ itemId, buyCount: bought.counts[itemId] ?? 0 }));

// ---- travelling, buying and selling

function travel(call: Call, caravan: Caravan, to: number) {
  const way = moves.find((move) => move.from === caravan.city && move.to === to);
  if (!way) throw error(NO_WAY);
  call.take(way.moveCost);
  caravan.city = to;
  if (Math.random() < MEETINGS) meetSomebody(call.server, call.player);
}

/**
 * Buys trade goods. Goods of the same kind and price share a slot of the caravan, others get the first free slot.
 * Refuses the request if the price differs from `offered`, the price that the player has seen.
 */
function buy(call: Call, caravan: Caravan, itemRefId: number, count: number, offered?: number) {
  const { price } = market(call.now, itemRefId);
  const { counts } = caravan.bought;
  if (!madeIn(caravan.city).includes(itemRefId) || count < 1) throw error(NOT_HERE);
  if (loadOf(caravan) + count > capacity) throw error(FULL);
  if ((counts[itemRefId] ?? 0) + count > (goods.get(itemRefId)?.repertory ?? 0)) throw error(SOLD_OUT);
  if (offered !== undefined && offered !== price) throw error(DEARER);
  call.take([[MONEY, price]], count);
  counts[itemRefId] = (counts[itemRefId] ?? 0) + count;
  const alike = caravan.parcels.find((parcel) => parcel.itemRefId === itemRefId && parcel.price === price);
  if (alike) alike.count += count;
  else {
    const taken = caravan.parcels.map(({ index }) => index);
    const index =
      Array.from({ length: capacity }, (_, place) => place + 1).find((place) => !taken.includes(place)) ?? 0;
    caravan.parcels = [...caravan.parcels, { itemRefId, count, price, index }].sort((a, b) => a.index - b.index);
  }
  return price * count;
}

/**
 * Sells trade goods and returns the income. The player gets this sum twice: as money for buying more goods, and as
 * coins for the silk road's shop.
 */
function sell(call: Call, caravan: Caravan, sold: readonly Partial<Parcel>[]) {
  let [income, spent, units] = [0, 0, 0];
  for (const { itemRefId = 0, index, count = 0 } of sold) {
    const parcel = caravan.parcels.find((one) => one.index === index && one.itemRefId === itemRefId);
    if (!parcel || count < 1 || parcel.count < count) throw error(NO_PARCEL);
    const brings = market(call.now, itemRefId).brings(caravan.city);
    if (brings < parcel.price) throw error(AT_A_LOSS);
    parcel.count -= count;
    income += brings * count;
    spent += parcel.price * count;
    units += count;
  }
  caravan.parcels = caravan.parcels.filter(({ count }) => count);
  if (!units) return 0;
  call.give([
    [MONEY, income],
    [COIN, income],
  ]);
  addProfit(call.server, call.player, income - spent);
  call.server.count(call.player, 'silkSale', units);
  return income;
}

// ---- automatic trade

const gainIn = ({ now }: Call, city: number, { itemRefId, price }: Pick<Parcel, 'itemRefId' | 'price'>) =>
  market(now, itemRefId).brings(city) - price;
const neighboursOf = (city: number) => cityIds.filter((cityId) => Math.abs(cityId - city) === 1);

const leftOf = ({ bought }: Caravan, itemRefId: number) =>
  (goods.get(itemRefId)?.repertory ?? 0) - (bought.counts[itemRefId] ?? 0);

/**
 * Returns the neighbouring city where the carried goods earn most. If they earn nothing in any neighbouring city,
 * returns the neighbouring city that is closest to a city where the caravan can trade.
 */
function nextCity(call: Call, caravan: Caravan) {
  const { city, parcels } = caravan;
  const worth = (to: number) =>
    parcels.reduce((sum, parcel) => sum + Math.max(0, gainIn(call, to, parcel)) * parcel.count, 0);
  const isStocked = (to: number) => madeIn(to).some((itemRefId) => leftOf(caravan, itemRefId) > 0);
  const aims = cityIds.filter((to) => to !== city && (worth(to) > 0 || isStocked(to)));
  if (!aims.length) throw error(SOLD_OUT);
  const way = (from: number) => Math.min(...aims.map((to) => Math.abs(to - from)));
  return neighboursOf(city).sort((a, b) => worth(b) - worth(a) || way(a) - way(b))[0];
}

/** Buys the goods that earn most in a neighbouring city, as long as there is money and room. */
function stockUp(call: Call, caravan: Caravan) {
  const offers = madeIn(caravan.city)
    .map((itemRefId) => ({ itemRefId, price: market(call.now, itemRefId).price }))
    .map((offer) => ({ ...offer, gain: Math.max(...neighboursOf(caravan.city).map((to) => gainIn(call, to, offer))) }))
    .filter(({ gain }) => gain > 0)
    .sort((a, b) => b.gain - a.gain);
  return offers.flatMap(({ itemRefId, price }) => {
    const affordable = Math.floor((call.player.items[MONEY] ?? 0) / price);
    const count = Math.min(leftOf(caravan, itemRefId), affordable, capacity - loadOf(caravan));
    if (count < 1) return [];
    buy(call, caravan, itemRefId, count);
    return [{ itemRefId, count, price }];
  });
}

// ---- requests

export const handlers: Handlers = {
  [CmdCode.SilkRoadInfo](_, { server, player }) {
    if (!isOpen(server, player, eFnId.SilkRoad)) return {};
    const { city, parcels } = caravanOf(server, player);
    return {
      items: parcels,
      curCity: city,
      event: eventsOf(server, player),
      lastRankTips: lastRankTips(server, player),
    };
  },

  /**
   * Replies with nothing if the silk road isn't open for the player yet, because the client sends this request every
   * hour even then.
   */
  [CmdCode.SilkRoadCityInfo]({ cityRefId = 0 }, { server, player }) {
    if (!isOpen(server, player, eFnId.SilkRoad)) return {};
    const caravan = caravanOf(server, player);
    const asked = cityIds.filter((cityId) => !cityRefId || cityId === cityRefId);
    return { cityInfo: asked.map((cityId) => ({ cityRefId: cityId, itemRepertory: stockOf(caravan, cityId) })) };
  },

  [CmdCode.SilkRoadPriceInfo]: ({ itemId = 0 }, call) => {
    opened(call);
    return { priceInfo: market(call.now, itemId).prices };
  },

  [CmdCode.SilkRoadStart]({ cityRefId = 0 }, call) {
    const caravan = opened(call);
    travel(call, caravan, cityRefId);
    return { curCity: caravan.city };
  },

  [CmdCode.SilkRoadBuy]({ buyItem }, call) {
    const caravan = opened(call);
    const { itemRefId = 0, count = 0, price = 0 } = buyItem ?? {};
    const buyCost = BigInt(buy(call, caravan, itemRefId, count, price));
    return { itemRepertory: stockOf(caravan, caravan.city), items: caravan.parcels, buyCost };
  },

  [CmdCode.SilkRoadSale]({ saleItems = [] }, call) {
    const caravan = opened(call);
    if (!saleItems.length) throw error(NO_PARCEL);
    const income = BigInt(sell(call, caravan, saleItems));
    return { items: caravan.parcels, saleReward: income, rewardSilkCoin: income };
  },

  [CmdCode.SilkRoadOneKeyDeal]({ localDeal = false }, call) {
    const caravan = opened(call);
    if (!isOpen(call.server, call.player, eFnId.SilkRoadAuto)) throw error(CLOSED);
    if (!localDeal) travel(call, caravan, nextCity(call, caravan));
    const items = caravan.parcels.filter((parcel) => gainIn(call, caravan.city, parcel) > 0).map((one) => ({ ...one }));
    // In the list of sold goods, the client shows the selling prices, not the prices that the player paid.
    const sold = items.map((one) => ({ ...one, price: market(call.now, one.itemRefId).brings(caravan.city) }));
    const income = BigInt(sell(call, caravan, items));
    const bought = stockUp(call, caravan);
    const buyCost = BigInt(bought.reduce((sum, { price, count }) => sum + price * count, 0));
    const result = {
      tradeCity: caravan.city,
      sale: { items: sold, saleReward: income, rewardSilkCoin: income },
      buy: { items: bought, buyCost },
    };
    return { curCity: caravan.city, items: caravan.parcels, results: [result] };
  },
};
