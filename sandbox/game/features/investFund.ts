/** Server side of the dividend fund (商股分红): players buy a fund with real money, and claim a reward every day. */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { InvestFundTaskRef, InvestFundTypeRef } from '../../../src/model/investFund/InvestFundTypeRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { table } from '../../tables';
import { priced } from '../../tables/support/priced';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { requireLevelOf } from '../gates';
import type { Product } from '../offers';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, CLOSED, USED_UP } from '../refusals';
import { dayOf } from '../serverZone';

const types = table<InvestFundTypeRef>('InvestFundTypeRef');
const days = table<InvestFundTaskRef>('InvestFundTaskRef');
/** Prices in hundredths of a yuan, by fund id. */
const prices: Record<number, number> = { 1: 3_000, 2: 6_800, 4: 16_800 };

/**
 * A record exists only for a fund that has been delivered. Both fields start at 0 and change
 * together when a reward is claimed.
 */
interface Fund {
  /** How many daily rewards the player has claimed. */
  day: number;
  /** When the player claimed the last reward; 0 if they haven't claimed any. */
  rewardTime: number;
}

/**
 * The record is keyed by fund id and starts empty. An entry's presence is what marks a fund as
 * bought, both for claims and for the purchase check.
 */
const fundsOf = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, Fund>>(player, 'investFunds', () => ({}));

/**
 * Returns undefined when the fund has no row for that day. Callers use this to recognise a fund
 * whose rewards have all been claimed.
 */
const rewardOf = (refId: number, day: number) => days.find((row) => row.taskTpe === refId && row.sort === day)?.reward;
const recordOf = (refId: number, { day, rewardTime }: Fund) => ({ refId, day, rewardTime: BigInt(rewardTime) });

export const handlers: Handlers = {
  [CmdCode.InvestFundInfo]: (_, { server, player }) => ({
    vos: Object.entries(fundsOf(server, player)).map(([refId, fund]) => recordOf(Number(refId), fund)),
  }),

  [CmdCode.InvestFundReward]({ refId = 0 }, call) {
    const fund = fundsOf(call.server, call.player)[refId];
    // Rewards are claimed in order: with `day` at 0 this looks up the row with `sort` 1. A missed
    // day delays the remaining rewards but skips none.
    const reward = fund && rewardOf(refId, fund.day + 1);
    if (!reward) throw error(BAD_REQUEST);
    // The days are compared, not the hours between claims. The initial `rewardTime` of 0 lies far
    // in the past, so the first reward can be claimed on the day of purchase.
    if (dayOf(fund.rewardTime) === dayOf(call.now)) throw error(CLAIMED);
    // This updates the stored record in place, so the reply below already contains the new day.
    Object.assign(fund, { day: fund.day + 1, rewardTime: call.now });
    return { vo: recordOf(refId, fund), reward: call.give(reward) };
  },
};

/**
 * The cast holds for products from `offers` below, since they are built from these same rows.
 */
const typeOf = ({ id }: Product) => types.find(({ productId }) => productId === id) as InvestFundTypeRef;

export const offers: Feature['offers'] = {
  [CmdPayType.investFund]: {
    products: types.map(({ productId, desc, refId }) => priced(productId, desc, prices[refId])),
    check(server, player, product) {
      requireLevelOf(player, eFnId.InvestFund);
      const { refId, unlockNextRefId } = typeOf(product);
      const funds = fundsOf(server, player);
      if (funds[refId]) throw error(USED_UP);
      // Despite its name, `unlockNextRefId` is the fund that must be finished before this one can
      // be bought. If that fund's `day` is 4 and a row for day 5 exists, the purchase is refused.
      // A value of 0 means that nothing is required first.
      const before = funds[unlockNextRefId];
      if (unlockNextRefId && (!before || rewardOf(unlockNextRefId, before.day + 1))) throw error(CLOSED);
    },
    deliver(server, player, product) {
      const { refId } = typeOf(product);
      const fund = { day: 0, rewardTime: 0 };
      // This replaces any existing record and would restart its progress, so it relies on `check`
      // refusing a fund that the player already has.
      fundsOf(server, player)[refId] = fund;
      server.tell(player, CmdCode.InvestFundBc, { vo: recordOf(refId, fund) });
    },
  },
};
