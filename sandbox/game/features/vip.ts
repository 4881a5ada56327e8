/**
 * Server side of VIP: payments raise the player's VIP level, which unlocks packs. Players can also buy more stamina
 * here, and more attempts for other features.
 */
import type { ActivityCopyPriceRef } from '../../../src/core/config/ActivityCopyPriceRefMgr';
import type { VipLevelRef, VipLimitGiftRef } from '../../../src/core/config/VipLevelRefMgr';
import type { VipModuleChallengeCountRef } from '../../../src/core/config/VipModuleChallengeCountRefMgr';
import { eItem } from '../../../src/core/defs/eItem';
import { ePrivilegeEffectRefId } from '../../../src/core/defs/ePrivilegeEffectRefId';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { table } from '../../tables';
import { priced } from '../../tables/support/priced';
import { joined } from '../allFeatures';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Product } from '../offers';
import type { Player } from '../Player';
import { CLOSED } from '../refusals';
import { privilege } from './privilege';
import { buysName, countInfo } from './refill';

/**
 * Raises a player's VIP level from collected VIP_EXP and sells packs and extra attempts according
 * to that level. The `goods` entry is where the level changes; the unlock condition, the request
 * handlers, the refill limits and the offers all read `player.vipLevel` afterwards. Packs bought
 * with diamonds and with real money share one state record per player, reached through `boughtBy`,
 * but sit in separate lists, so owning one kind does not block the other.
 */
declare global {
  interface Figures {
    vip: true;
  }
}

const { Privige5, Privige6 } = ePrivilegeEffectRefId;
const LEVEL_TOO_LOW = 2401;
const BOUGHT = 2402;
const NOT_FOR_SALE = 2403;

interface Bought {
  /** VIP levels whose packs the player has bought with diamonds. */
  packs: number[];
  /** VIP levels whose packs the player has bought with real money. */
  gifts: number[];
}

const levels = table<VipLevelRef>('VipLevelRef');
/**
 * Row order matters here, because `offers` pairs these rows with its price list by index.
 */
const gifts = table<VipLimitGiftRef>('VipLimitGiftRef');
const counts = table<VipModuleChallengeCountRef>('VipModuleChallengeCountRef');
const prices = table<ActivityCopyPriceRef>('ActivityCopyPriceRef');

/**
 * The condition holds from the given level upward: with level "3", VIP 3 and VIP 5 pass and VIP 2
 * does not.
 */
export const unlocks: Feature['unlocks'] = { 2: (_, { vipLevel }, level) => vipLevel >= Number(level) };

export const handlers: Handlers = {
  [CmdCode.VipInfo]: (_, { server, player }) => {
    const { packs, gifts } = boughtBy(server, player);
    return { vipGiftRewards: packs, vipChargeGiftRewards: gifts };
  },

  // Any level up to the player's own can be bought, in any order, but each only once. The checks
  // come before `call.take`, so a refused request costs nothing.
  [CmdCode.VipBuyGift]({ vipRefId = 0, freeGift = false }, call) {
    const row = levels.find(({ refId }) => refId === vipRefId);
    // A request for the free gift gets the same refusal as an unknown level.
    if (!row || freeGift) throw error(CLOSED);
    if (vipRefId > call.player.vipLevel) throw error(LEVEL_TOO_LOW);
    const { packs } = boughtBy(call.server, call.player);
    if (packs.includes(vipRefId)) throw error(BOUGHT);
    call.take(row.price);
    packs.push(vipRefId);
    return { vipRefId, freeGift, reward: call.give(row.rewardBuy) };
  },

  [CmdCode.VipModuleChallengeCountList]: (_, { server, player }) => {
    // `Object.keys` returns strings, so they are turned into numbers first; otherwise the set
    // would keep 5 and "5" as two entries and list the item twice.
    const items = new Set([...counts.map(({ itemRefId }) => itemRefId), ...Object.keys(joined.refills).map(Number)]);
    return { countInfos: [...items].map((refId) => countInfo(server, player, refId)) };
  },

  [CmdCode.VipBuyModuleChallengeCount]({ itemRefId = 0, count = 1 }, call) {
    const { server, player } = call;
    const row = countsOf(player, itemRefId);
    if (!row) throw error(NOT_FOR_SALE);
    // Must be read before `call.use` adds the new purchases, since pricing starts from the number
    // bought earlier.
    const before = call.used(buysName(itemRefId));
    const more = itemRefId === eItem.POSTCARD ? privilege(server, player, Privige6) : 0;
    call.use(buysName(itemRefId), row.canBuyLimit + more, 'day', count);
    // The position of a row within its price type decides which purchase it prices, so the table
    // order is significant and the type needs at least one row.
    const steps = prices.filter(({ type }) => type === row.priceType);
    // Charges each purchase at its own step, and repeats the last step once the list runs out.
    // With three steps, one earlier purchase and a count of 3, the indexes are 1, 2 and 2.
    for (let bought = before; bought < before + count; bought++)
      call.take(steps[Math.min(bought, steps.length - 1)].cost);
    const reward = call.give(row.reward, count);
    return { countInfo: countInfo(server, player, itemRefId), reward };
  },
};

export const goods: Feature['goods'] = {
  // The experience is added first, because the level is worked out from the new total rather than
  // from the amount received.
  [eItem.VIP_EXP](server, player, refId, count) {
    server.stack(player, refId, count);
    // Takes the highest level whose score is reached, so one large payment can skip levels. If
    // levels 1, 2 and 3 needed 60, 300 and 900, a total of 400 would give 2. Including the current
    // level means that the result never drops, and that there is a value even if no row matches.
    const level = Math.max(
      ...levels.filter(({ vipScore }) => vipScore <= player.items[refId]).map((row) => row.refId),
      player.vipLevel,
    );
    if (level === player.vipLevel) return;
    player.vipLevel = level;
    server.figure(player, 'vip', level);
  },
};

/**
 * Describes an item that players regularly get for free, one at a time, up to a limit that depends on their VIP level.
 */
const refilling = (itemRefId: number, minutes: number, more = (_: Player, _server: GameServer) => 0) => ({
  [itemRefId]: {
    minutes,
    // A function rather than a number, so that a new VIP level changes the limit at once. Without
    // a row for the level, only the extra from `more` remains.
    most: (player: Player, server: GameServer) =>
      (countsOf(player, itemRefId)?.restoreLimit ?? 0) + more(player, server),
  },
});

export const refills: Feature['refills'] = {
  ...refilling(eItem.PHYSICAL, 6),
  ...refilling(eItem.POSTCARD, 60, (player, server) => privilege(server, player, Privige5)),
  ...refilling(eItem.HOUSE_CONTRACT, 60),
  ...refilling(eItem.BargainNum, 60),
  ...refilling(eItem.INJECTION_NUM, 60),
  ...refilling(eItem.FASHION_COMPETITION_LIKE_COUNT, 20),
  ...refilling(eItem.STALL_STRENGTH, 30),
};

/**
 * The cast relies on the products being built from these same rows, so each product id has a
 * match.
 */
const giftOf = ({ id }: Product) => gifts.find(({ productId }) => productId === id) as VipLimitGiftRef;

export const offers: Feature['offers'] = {
  [CmdPayType.vipChargeGift]: {
    products: gifts.map(({ productId, vipLevel }, index) =>
      priced(productId, `VIP${vipLevel}尊享礼包`, [600, 3_000, 6_800, 12_800, 32_800][index]),
    ),
    // Refuses before delivery if the level is too low or the pack is already owned; `deliver` does
    // not repeat the refusals.
    check(server, player, product) {
      const { vipLevel } = giftOf(product);
      if (player.vipLevel < vipLevel) throw error(LEVEL_TOO_LOW);
      if (boughtBy(server, player).gifts.includes(vipLevel)) throw error(BOUGHT);
    },
    deliver(server, player, product) {
      const { vipLevel, reward } = giftOf(product);
      const { gifts } = boughtBy(server, player);
      // Keeps each level in the list once, even if a delivery is repeated.
      if (!gifts.includes(vipLevel)) gifts.push(vipLevel);
      server.tell(player, CmdCode.VipChargeGiftBc, { vipLevel, reward: server.give(player, reward) });
    },
  },
};

/**
 * Matches the exact VIP level, not the nearest lower one, so the table needs a row for each level
 * at which an item is available.
 */
const countsOf = ({ vipLevel }: Player, refId: number) =>
  counts.find((row) => row.vipLevel === vipLevel && row.itemRefId === refId);

/**
 * Callers push into the returned lists without saving them, so they depend on getting the stored
 * object itself. As a `const` below its users, it can only be called once the module has loaded.
 */
const boughtBy = (server: GameServer, player: Player) =>
  server.stateOf<Bought>(player, 'vip', () => ({ packs: [], gifts: [] }));
