/** Server side of the first-payment packs (首充豪礼): players buy each pack once, and claim its rewards on three days. */
import { Day } from '../../../src/core/defs/Constants';
import { eFirstStatu } from '../../../src/core/defs/eFirstStatu';
import type { CmdDynamicFirstChargeInfo } from '../../../src/gen/proto/welfare_pb';
import type { FirstChargeDailyRef, FirstChargeRef } from '../../../src/model/firstCharge/DyFirstChargeVO';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { praisedSuit, praisedTalents } from '../../tables/support/firstOffer';
import { priced } from '../../tables/support/priced';
import { stack, stacks } from '../../tables/support/stacks';
import { checkRound, findRound, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, CLOSED, NOT_DONE, USED_UP } from '../refusals';
import { dayOf } from '../serverZone';

/**
 * Sells the packs and pays out their rewards in parts. A delivered payment only creates a `Tier`
 * record in the state of the activity's round; the two claim requests then check and mark that
 * record, and `unclaimed` works out from it what is still owed. The `refId`, 1 to 4, ties
 * everything together: it is the key of the state, the `type` of the daily rows, the offset of the
 * product ID and, less 1, the index in `tiers` and `firstChargeRef`.
 */
const { FirstCharge } = CmdEnumActivityType;
const PRODUCTS = 5600;

/**
 * Exists only for a pack that has been paid for; a missing record means not bought. `isClaimed` is
 * about the pack's immediate reward, `since` is the time of delivery.
 */
interface Tier {
  since: number;
  isClaimed: boolean;
  /**
   * Numbers of the days, 2 or 3, whose daily reward has been claimed.
   */
  days: number[];
}

/** ID of the pet in the second pack. */
const PET = 610303;

/**
 * Packs, with their price in hundredths of a yuan. `openDays` is the first day on which a pack is sold; the server
 * opened on day 1. `tickets` is the number of recruiting tickets that the player can claim immediately.
 */
const tiers = [
  { price: 600, openDays: 1, tickets: 3 },
  { price: 3_000, openDays: 1, tickets: 10 },
  { price: 19_800, openDays: 2, tickets: 30 },
  { price: 64_800, openDays: 3, tickets: 80 },
].map((tier, index) => ({ ...tier, refId: index + 1 }));

/**
 * Pack 1 contains the garments of a suit, the others a talent, and pack 2 also the pet. For pack
 * 2, the price 3000 becomes "30元", the product ID is 5602, and its 10 tickets also bring 2000 of
 * item 100005.
 */
const firstChargeRef: FirstChargeRef[] = tiers.map(({ refId, price, openDays, tickets }) => {
  const talent = stack(praisedTalents[refId], 1);
  const main =
    refId === 1
      ? praisedSuit.garments.map((piece) => stack(piece.refId, 1)).join(',')
      : `${talent}${refId === 2 ? `,${stack(PET, 1)}` : ''}`;
  return {
    refId,
    name: `${price / 100}元`,
    openDays,
    productId: PRODUCTS + refId,
    reward: `${main},1_200118_${tickets},1_100005_${tickets * 200}`,
    mainReward: refId === 1 ? stack(2_000_000 + praisedSuit.id, 1) : main,
  };
});

/**
 * Day 1 has no row, because the pack's immediate reward covers it. Pack 1 with 3 tickets gets rows
 * 12 and 13, each with 2 tickets, as half of 3 is rounded up.
 */
const firstChargeDailyRef: FirstChargeDailyRef[] = tiers.flatMap(({ refId: type, tickets }) =>
  [2, 3].map((day) => ({
    refId: type * 10 + day,
    type,
    day,
    days: day,
    reward: stacks([200118, Math.ceil(tickets / 2)], [200012, day], [100002, tickets * 10]),
  })),
);

export const activities: Feature['activities'] = {
  firstCharge: {
    type: FirstCharge,
    shown: { activityName: '首充豪礼' },
    played: 365 * Day,
    /**
     * Returns all rewards that the player hasn't claimed, even those of later days, because they have been paid for.
     */
    unclaimed(server, player, round) {
      const bought = boughtIn(server, player, round);
      const whole = firstChargeRef.filter(({ refId }) => bought[refId] && !bought[refId].isClaimed);
      const days = firstChargeDailyRef.filter(({ type, day }) => bought[type] && !bought[type].days.includes(day));
      return [...whole, ...days].map(({ reward }) => reward).join(',');
    },
    tables: { firstChargeRef, firstChargeDailyRef },
  },
};

/**
 * Callers change the returned object in place and don't save it anywhere else, so it must be the
 * stored state and not a copy.
 */
const boughtIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Record<number, Tier>>(server, player, round, () => ({}));

/**
 * The status covers the immediate reward only. Claimed daily rewards are listed in `receivedDays`,
 * and a pack that wasn't bought has the time 0.
 */
function infoOf(refId: number, tier?: Tier): Init<CmdDynamicFirstChargeInfo> {
  const status = !tier ? eFirstStatu.notReceive : tier.isClaimed ? eFirstStatu.isReceive : eFirstStatu.canReceive;
  return { refId, status, receivedDays: tier?.days ?? [], activeTime: BigInt(tier?.since ?? 0) };
}

export const handlers: Handlers = {
  [CmdCode.DynamicFirstChargeInfoList]({ activityId }, { server, player }) {
    const round = findRound(server, FirstCharge, activityId);
    // Without a matching round, all packs are reported as not bought, instead of refusing the
    // request.
    const bought = round ? boughtIn(server, player, round) : {};
    return { activityId, infos: tiers.map(({ refId }) => infoOf(refId, bought[refId])) };
  },

  [CmdCode.DynamicFirstChargeReward]({ activityId, refId = 0 }, call) {
    const tier = boughtIn(call.server, call.player, checkRound(call.server, FirstCharge, activityId))[refId];
    if (!tier) throw error(NOT_DONE);
    if (tier.isClaimed) throw error(CLAIMED);
    // Must come before `infoOf` below, so that the answer already shows the pack as claimed.
    tier.isClaimed = true;
    return { activityId, info: infoOf(refId, tier), reward: call.give(firstChargeRef[refId - 1].reward) };
  },

  [CmdCode.DynamicFirstChargeDailyReward]({ activityId, refId = 0, day = 0 }, call) {
    const tier = boughtIn(call.server, call.player, checkRound(call.server, FirstCharge, activityId))[refId];
    const row = firstChargeDailyRef.find((row) => row.type === refId && row.day === day);
    if (!row) throw error(BAD_REQUEST);
    // The day of purchase counts as day 1. For a pack bought on day 10, the row for day 3 opens on
    // day 12, since 12 - 10 + 1 = 3. Missed days stay claimable.
    if (!tier || dayOf(call.now) - dayOf(tier.since) + 1 < row.days) throw error(NOT_DONE);
    if (tier.days.includes(day)) throw error(CLAIMED);
    tier.days.push(day);
    return { activityId, info: infoOf(refId, tier), reward: call.give(row.reward) };
  },
};

export const offers: Feature['offers'] = {
  [CmdPayType.FirstCharges]: {
    products: tiers.map(({ refId, price }) => priced(PRODUCTS + refId, `首充${price / 100}元`, price)),
    check(server, player, { id }) {
      // Product 5603 gives index 2, the third pack.
      const tier = tiers[id - PRODUCTS - 1];
      const [round] = roundsOf(server, FirstCharge);
      // Counts the opening day as 1, so a pack with `openDays` 3 goes on sale two days after the
      // opening.
      const serverDay = dayOf(server.now()) - dayOf(server.world.openTime) + 1;
      if (serverDay < tier.openDays) throw error(CLOSED);
      if (boughtIn(server, player, round)[tier.refId]) throw error(USED_UP);
    },
    deliver(server, player, { id }) {
      const refId = id - PRODUCTS;
      const [round] = roundsOf(server, FirstCharge);
      const bought = boughtIn(server, player, round);
      // Keeps an existing record, so that a repeated delivery resets neither the claims nor the
      // date from which the days are counted.
      bought[refId] ??= { since: server.now(), isClaimed: false, days: [] };
      server.tell(player, CmdCode.DynamicFirstChargeActiveBc, {
        activityId: round.activityId,
        info: infoOf(refId, bought[refId]),
      });
    },
  },
};
