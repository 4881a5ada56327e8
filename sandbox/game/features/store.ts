/**
 * Server side of the item shops: lists their items and counts purchases. Some shops offer random items, which change at
 * set times or when the player asks for others.
 */
import type { ActivityCopyPriceRef } from '../../../src/core/config/ActivityCopyPriceRefMgr';
import { Day, Second } from '../../../src/core/defs/Constants';
import { eShopId } from '../../../src/core/defs/eShopId';
import { eShopRefreshType } from '../../../src/core/defs/eShopRefreshType';
import { eShopType } from '../../../src/core/defs/eShopType';
import { discounted } from '../../../src/model/shop/discounted';
import { isDiamondKind, refreshPrice } from '../../../src/model/shop/refreshPrice';
import type { ShopItemRef } from '../../../src/model/shop/ShopItemRefMgr';
import type { ShopRef } from '../../../src/model/shop/ShopRefMgr';
import type { ShopRefreshRef } from '../../../src/model/shop/ShopRefreshRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import { stackOf } from '../../tables/support/stacks';
import { joined } from '../allFeatures';
import type { Call, Handlers } from '../Call';
import { dreamOf, isDreamOpen } from '../dreams';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Period } from '../limits';
import type { Player } from '../Player';
import { CLOSED } from '../refusals';
import { dayOf, startOfDay } from '../serverZone';
import { checkReserve } from '../silkReserve';
import { requireRoomFor } from '../vehicles';
import { isOpen } from './funcOpen';

declare global {
  interface Deeds {
    /** Counts the items that the player has bought in shops, in total and by shop id. */
    purchase: true;
  }
}

const GONE = 1801;
const LOCKED = 1802;
const SOLD_OUT = 1803;
const NO_REFRESH = 1804;
const NO_OTHERS = 1805;

const FULL_PRICE = 10_000;
/** Prices of random items, in ten-thousandths of the full price. The price of each item is drawn from this list. */
const discounts = [FULL_PRICE, FULL_PRICE, FULL_PRICE, FULL_PRICE, 9_000, 8_500, 7_000];
/** How many random items a shop offers at a time. */
const DRAWN = 8;

/** Random items that a shop offers to a player. */
interface Drawn {
  since: number;
  goods: { id: number; discount: number; bought: number }[];
}

const shops = table<ShopRef>('ShopRef');
const goods = table<ShopItemRef>('ShopItemRef');
const refreshes = table<ShopRefreshRef>('ShopRefreshRef');
const prices = table<ActivityCopyPriceRef>('ActivityCopyPriceRef');

/**
 * Shop that the client has to request by its id. If the reply with all shops contained this shop, the client would
 * assume that the player has seen its new items.
 */
const lookedAtAlone = eShopId.TalentRandomShop;

const EVER = 2;
/** Period for which purchases of an item are limited, by the `buyType` of the item's data row. */
const periods: Partial<Record<number, Period>> = { 1: 'day', [EVER]: 'ever', 4: 'week', 5: 'month' };

export const handlers: Handlers = {
  /** Returns the requested shop. If the request has no id, returns all shops that are unlocked for the player. */
  [CmdCode.ShopInfo]({ shopId = 0 }, call) {
    if (shopId) return { vos: [shopRecord(call, openShop(call, shopId))] };
    const open = shops.filter((shop) => isOpenTo(call, shop) && shop.id !== lookedAtAlone);
    return { vos: open.map((shop) => shopRecord(call, shop)) };
  },

  [CmdCode.ShopPurchaseItem]({ shopId = 0, shopItemRefId = 0, count = 1 }, call) {
    const shop = openShop(call, shopId);
    const row = goods.find(({ id }) => id === shopItemRefId);
    if (row?.shopId !== shopId) throw error(GONE);
    if (!isUnlocked(row, call)) throw error(LOCKED);
    requireRoomFor(call.server, call.player, row.item, count);
    const { discount } = sell(call, shop, row, count);
    const costs = costsOf(row).map(
      ([refId, price]) => [refId, discounted(price * count, discount / FULL_PRICE)] as const,
    );
    checkReserve(call.player, costs);
    call.take(costs);
    const reward = call.give(row.item, count);
    call.server.count(call.player, 'purchase', count, shopId);
    return { shopId, item: goodsRecord(call, shop, row), reward };
  },

  [CmdCode.ShopRefresh]({ shopId = 0 }, call) {
    const shop = openShop(call, shopId);
    if (shop.type !== eShopRefreshType.Random) throw error(NO_REFRESH);
    if (!hasOthers(call, shop)) throw error(NO_OTHERS);
    payRefresh(call, shop);
    draw(call, shop);
    const { item, refreshInfo } = shopRecord(call, shop);
    return { shopId, item, refreshInfo };
  },
};

// ---- shops

function openShop(call: Call, shopId: number) {
  const shop = shops.find(({ id }) => id === shopId);
  if (!shop || !isOpenTo(call, shop)) throw error(CLOSED);
  return shop;
}

const isOpenTo = ({ server, player }: Call, { isOpen: isUsed, funcOpenId }: ShopRef) =>
  isUsed === 1 && (!funcOpenId || isOpen(server, player, funcOpenId));

function shopRecord(call: Call, shop: ShopRef) {
  const rows = isDrawn(shop)
    ? drawnOf(call, shop).goods.map(({ id }) => goods.find((row) => row.id === id) as ShopItemRef)
    : goods.filter((row) => row.shopId === shop.id && isAlwaysThere(call, shop, row));
  return {
    shopId: shop.id,
    item: rows.map((row) => goodsRecord(call, shop, row)),
    refreshInfo: refreshInfo(call, shop),
  };
}

/**
 * Returns true if the shop always offers this item, not only by chance. Pieces of a dream suit (a fine set of clothes)
 * are always on offer once the player has unlocked the suit.
 */
function isAlwaysThere({ player }: Call, shop: ShopRef, { id }: ShopItemRef) {
  const dream = dreamOf(id);
  return dream ? isDreamOpen(player, dream) : !isDrawn(shop);
}

/**
 * Returns an item's discount and number of purchases in the shop's random offer. Undefined if the shop has no such
 * offer, or if the item's purchase limit never resets, because `server.use` counts purchases of such items.
 */
const drawnFor = (call: Call, shop: ShopRef, { id, buyType }: ShopItemRef) =>
  isDrawn(shop) && buyType !== EVER ? drawnOf(call, shop).goods.find((one) => one.id === id) : undefined;

function goodsRecord(call: Call, shop: ShopRef, row: ShopItemRef) {
  const { id, buyType } = row;
  const drawn = drawnFor(call, shop, row);
  const period = periods[buyType];
  const purchaseTimes = drawn?.bought ?? (period ? call.used(`goods${id}`, period) : 0);
  return { shopItemRefId: id, purchaseTimes, discount: drawn?.discount ?? FULL_PRICE };
}

/** Counts a purchase, and returns the discount. Refuses the request if the item isn't on offer or is sold out. */
function sell(call: Call, shop: ShopRef, row: ShopItemRef, count: number) {
  const { id, amount, buyType } = row;
  const limit = amount > 0 ? amount : Number.POSITIVE_INFINITY;
  const isThere = isDrawn(shop) && drawnOf(call, shop).goods.some((one) => one.id === id);
  if (!isThere && !isAlwaysThere(call, shop, row)) throw error(GONE);
  const drawn = drawnFor(call, shop, row);
  if (drawn) {
    drawn.bought += count;
    if (drawn.bought > limit) throw error(SOLD_OUT);
    return drawn;
  }
  const period = periods[buyType];
  if (period && call.used(`goods${id}`, period) + count > limit) throw error(SOLD_OUT);
  if (period) call.use(`goods${id}`, limit, period, count);
  return { discount: FULL_PRICE };
}

const costsOf = ({ price }: ShopItemRef) => price.split(',').flatMap((entry) => (entry ? [stackOf(entry)] : []));

/** Condition for items that are only sold to players of certain levels. Other features add other conditions. */
export const unlocks: Feature['unlocks'] = {
  1: (_, { level }, parameter) => {
    const [from, to] = parameter.split('_').map(Number);
    return from <= level && level <= to;
  },
};

const isUnlocked = ({ purchaseAuthority, parameter }: ShopItemRef, { server, player }: Call) =>
  !!joined.unlocks[purchaseAuthority]?.(server, player, parameter);

// ---- random items

const isDrawn = ({ type }: ShopRef) => type === eShopRefreshType.Random;

function drawnOf(call: Call, shop: ShopRef): Drawn {
  const drawn = drawnGoods(call.server, call.player)[shop.id];
  return drawn && drawn.since >= lastDelivery(shop, call.now) ? drawn : draw(call, shop);
}

const changingGoods = ({ id: shopId, fixedRefId }: ShopRef) =>
  goods.filter((row) => row.shopId === shopId && row.id !== fixedRefId);

const isSoldForEver = (call: Call, { id, buyType, amount }: ShopItemRef) =>
  buyType === EVER && call.used(`goods${id}`, 'ever') >= amount;

/**
 * Returns true if a refresh of the random items can bring other items, or new stock of the items on sale. Items whose
 * purchase limit never resets get no new stock.
 */
function hasOthers(call: Call, shop: ShopRef) {
  const onSale = drawnOf(call, shop).goods.map(({ id }) => id);
  return changingGoods(shop)
    .filter((row) => isUnlocked(row, call) && !isSoldForEver(call, row))
    .some(({ id, buyType }) => buyType !== EVER || !onSale.includes(id));
}

/** Picks new random items for the shop's offer. If the shop has a fixed item, it is always part of the offer. */
function draw(call: Call, shop: ShopRef): Drawn {
  const { id: shopId, fixedRefId } = shop;
  const others = changingGoods(shop);
  const unsold = others.filter((row) => !isSoldForEver(call, row));
  const chosen = (unsold.length ? unsold : others)
    .map(({ id }) => ({ id, place: Math.random() }))
    .sort((a, b) => a.place - b.place)
    .slice(0, DRAWN);
  const drawn = {
    since: call.now,
    goods: [...(fixedRefId ? [{ id: fixedRefId }] : []), ...chosen].map(({ id }) => ({
      id,
      discount: discounts[Math.floor(Math.random() * discounts.length)],
      bought: 0,
    })),
  };
  drawnGoods(call.server, call.player)[shopId] = drawn;
  return drawn;
}

/** Returns the last time at which the shop's random items were due to change by themselves. */
function lastDelivery({ refreshTimes }: ShopRef, now: number) {
  const midnight = startOfDay(dayOf(now));
  const times = refreshTimes
    .split('_')
    .filter(Boolean)
    .map((time) => midnight + Number(time) * Second);
  const past = [...times, ...times.map((time) => time - Day)].filter((time) => time <= now);
  return Math.max(0, ...past);
}

const drawnGoods = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, Drawn>>(player, 'store', () => ({}));

// ---- new random items at the player's request

const kindsOf = ({ refreshCostSort }: ShopRef) => refreshCostSort.split(',').filter(Boolean).map(Number);
const usesOf = ({ id }: ShopRef, kind: number) => `refresh${id}_${kind}`;
const FREE = 0;

function refreshInfo(call: Call, shop: ShopRef) {
  const info = kindsOf(shop).map((type) => ({ type, refreshCount: call.used(usesOf(shop, type)) }));
  return { freeRefreshCount: call.used(usesOf(shop, FREE)), info };
}

/**
 * Pays for new random items. Uses a free refresh if the player has one left, otherwise takes the first price that the
 * player can afford.
 */
function payRefresh(call: Call, shop: ShopRef) {
  const rows = refreshes.filter(({ shopRefId }) => shopRefId === shop.id);
  const most = rows.find(({ vipRefId }) => vipRefId === call.player.vipLevel) ?? rows.at(-1);
  const { freeRefreshCount, info } = refreshInfo(call, shop);
  const count = (kind: number) => call.use(usesOf(shop, kind), Number.POSITIVE_INFINITY);
  if (freeRefreshCount < (most?.freeRefreshCount ?? 0)) return count(FREE);
  const paid = info.reduce((sum, { refreshCount }) => sum + refreshCount, 0);
  const diamonds = info.findLast(({ type }) => isDiamondKind(prices, type))?.refreshCount ?? 0;
  let missing = '';
  for (const { type } of info) {
    const isTicket = type === eShopType.Talent && !isDiamondKind(prices, type);
    const price = refreshPrice(prices, type, diamonds);
    if (!price || (isTicket ? 0 : paid) >= (most?.itemRefreshCount ?? 0)) continue;
    const [refId, needed] = stackOf(price);
    missing = price;
    if ((call.player.items[refId] ?? 0) < needed) continue;
    call.take(price);
    return count(type);
  }
  // The player can't pay any of the prices. `take` refuses the request, and tells the player which item is missing.
  if (missing) call.take(missing);
  throw error(NO_REFRESH);
}
