/**
 * Server side of the fortune festival, a timed activity: players do tasks, exchange items, and get rewards for days on
 * which they pay.
 */
import { Day } from '../../../src/core/defs/Constants';
import { ShzfPrice } from '../../../src/model/shzf/shzfTables';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { priced } from '../../tables/support/priced';
import { kindsOfDays, shzf } from '../../tables/support/shzfRound';
import { checkRound, isPlayed, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, CLOSED, NOT_DONE, USED_UP } from '../refusals';
import { claimIn, kindsOf, leftOf, taskIn } from '../roundTasks';
import { dayOf, weekdayOf } from '../serverZone';
import { paidToday } from './recharge';

const { Shzf } = CmdEnumActivityType;

/**
 * Kept separately for each player and round. The offers' counts, the task claims and the paid days
 * don't depend on each other.
 */
interface Hub {
  /**
   * Ids of the claimed tasks. Claimed rewards for paid days are in `days` instead, under the entry
   * that they belong to.
   */
  claimed: number[];
  /** How often the player has bought each offer of the item exchange, by the offer's id. */
  bought: Record<number, number>;
  /**
   * Data for each entry of `kindsOfDays`, by its id. `on` lists the days on which the player has paid the sum that the
   * entry requires, `claimed` lists the ids of the claimed rewards.
   */
  days: Record<number, { on: number[]; claimed: number[] }>;
}

/**
 * Creates an empty record on first use. Callers change the returned object in place and never
 * write it back, so it has to be the stored record itself, not a copy.
 */
const hubOf = (server: GameServer, player: Player, round: Round) =>
  stateIn<Hub>(server, player, round, () => ({ claimed: [], bought: {}, days: {} }));

/**
 * Copies `finshConditior` to `condition`, so that the rows carry it under that name when they go
 * to the shared task helpers.
 */
const tasks = shzf.shzfTaskRef.map((row) => ({ ...row, condition: row.finshConditior }));
/**
 * In each row, `type` is the id of an entry in `kindsOfDays`, and `day` is how many paid days of
 * that entry the reward needs.
 */
const milestones = shzf.shzfRechargeCountRef;

const tasksOf = (server: GameServer, player: Player, round: Round) =>
  tasks.map((task) => taskIn(server, player, round, task, hubOf(server, player, round).claimed));

/**
 * `continuityDays` is the number of listed days, which needn't be consecutive: payments on days 1,
 * 2 and 5 give 3. The fallback for an entry without data isn't stored, so a claim must be pushed
 * to the hub's own `days`, not to this result.
 */
function daysOf(server: GameServer, player: Player, round: Round, refId: number) {
  const { on, claimed } = hubOf(server, player, round).days[refId] ?? { on: [], claimed: [] };
  return { refId, continuityDays: on.length, rewardedCountIds: claimed };
}

const allDaysOf = (server: GameServer, player: Player, round: Round) =>
  kindsOfDays.map(({ refId }) => daysOf(server, player, round, refId));

export const activities: Feature['activities'] = {
  shzf: {
    type: Shzf,
    shown: { activityName: '四海招福' },
    played: 7 * Day,
    counts: kindsOf(tasks),
    counted(server, player, round) {
      const { activityId } = round;
      server.tell(player, CmdCode.ShzfTaskBc, { activityId, shzfTaskInfos: tasksOf(server, player, round) });
    },
    unclaimed(server, player, round) {
      // Keeps the rewards that the player has earned but not claimed. With 3 paid days, rows for
      // days 1 to 3 can be due, a row for day 4 can't.
      const due = milestones.filter(({ refId, type, day }) => {
        const { continuityDays, rewardedCountIds } = daysOf(server, player, round, type);
        return day <= continuityDays && !rewardedCountIds.includes(refId);
      });
      const done = leftOf(server, player, round, tasks, hubOf(server, player, round).claimed);
      // Empty strings are dropped before joining, so that no stray commas appear. If nothing is
      // left, the result is `undefined` rather than an empty string.
      return [done, ...due.map(({ reward }) => reward)].filter(Boolean).join(',') || undefined;
    },
    tables: shzf,
  },
};

/**
 * After a payment, adds today to the player's `days` with payments. Each entry of `kindsOfDays` only counts days on
 * which the player has paid at least its minimum (`least`).
 */
export const onCount: Feature['onCount'] = (server, player, kind) => {
  if (kind !== 'pay') return;
  const today = dayOf(server.now());
  for (const round of roundsOf(server, Shzf).filter((one) => isPlayed(server, one))) {
    const { days } = hubOf(server, player, round);
    for (const { refId, least } of kindsOfDays) {
      // Creates the entry even if today's sum is still too small, because the next line reads and
      // changes it.
      days[refId] ??= { on: [], claimed: [] };
      // This runs after every payment, so a later payment can still add a day that fell short
      // before. The `includes` check keeps a day from counting twice.
      if (paidToday(server, player) >= least && !days[refId].on.includes(today)) days[refId].on.push(today);
    }
    const shzfRechargeCountTaskInfos = allDaysOf(server, player, round);
    server.tell(player, CmdCode.ShzfRechargeCountTaskBc, { activityId: round.activityId, shzfRechargeCountTaskInfos });
  }
};

const boughtOf = (server: GameServer, player: Player, round: Round, refId: number) => ({
  refId,
  purchaseCount: hubOf(server, player, round).bought[refId] ?? 0,
});

/** Returns an offer of the item exchange. Refuses the request if the player can't buy this offer now. */
function goodsFor(server: GameServer, player: Player, round: Round, refId: number | undefined) {
  const row = shzf.shzfExchangeRef.find((one) => one.refId === refId);
  if (!row) throw error(BAD_REQUEST);
  // An offer with no weekdays in `option` is open on every day.
  if (row.option?.length && !row.option.includes(weekdayOf(server.now()))) throw error(CLOSED);
  // `num` is the limit for the round: with 2, counts of 0 and 1 pass, and a count of 2 is refused.
  if (boughtOf(server, player, round, row.refId).purchaseCount >= row.num) throw error(USED_UP);
  return row;
}

/**
 * Counts the purchase and gives the goods without checking anything, so callers must run
 * `goodsFor` first. Both the exchange request and the delivery of paid packs end here.
 */
function hand(server: GameServer, player: Player, round: Round, { refId, reward }: { refId: number; reward: string }) {
  const { bought } = hubOf(server, player, round);
  bought[refId] = (bought[refId] ?? 0) + 1;
  return {
    activityId: round.activityId,
    shzfExchangeInfo: boughtOf(server, player, round, refId),
    rewards: server.give(player, reward),
  };
}

export const handlers: Handlers = {
  // Without an `activityId`, the reply covers all rounds. An id that matches none gives an empty
  // list.
  [CmdCode.ShzfInfo]: ({ activityId }, { server, player }) => ({
    shzfInfos: roundsOf(server, Shzf)
      .filter((round) => !activityId || round.activityId === activityId)
      .map((round) => ({
        activityId: round.activityId,
        shzfTaskInfos: tasksOf(server, player, round),
        shzfRechargeCountTaskInfos: allDaysOf(server, player, round),
        shzfExchangeInfos: shzf.shzfExchangeRef.map(({ refId }) => boughtOf(server, player, round, refId)),
      })),
  }),

  [CmdCode.ShzfBuy]({ activityId, refId }, call) {
    const { server, player } = call;
    const round = checkRound(server, Shzf, activityId);
    const row = goodsFor(server, player, round, refId);
    // Offers for real money are only handed out through `offers`, after a payment.
    if (row.type === ShzfPrice.Money) throw error(BAD_REQUEST);
    // Takes the price before `hand` runs, so if this throws, no purchase is counted and no goods
    // are given.
    if (row.type === ShzfPrice.Items) call.take(row.diamond);
    return hand(server, player, round, row);
  },

  [CmdCode.ShzfTaskReward]({ activityId, taskId }, call) {
    const { server, player } = call;
    const round = checkRound(server, Shzf, activityId);
    const task = tasks.find(({ refId }) => refId === taskId);
    const { claimed } = hubOf(server, player, round);
    // Must come before the reply is built, so that `taskIn` sees the list of claims as it is after
    // this claim. `task` is undefined for an unknown id, which is left to `claimIn`.
    const rewards = call.give(claimIn(server, player, round, task, claimed));
    return { activityId, shzfTaskInfo: task && taskIn(server, player, round, task, claimed), rewards };
  },

  [CmdCode.ShzfRechargeCount]({ activityId, taskId }, call) {
    const { server, player } = call;
    const round = checkRound(server, Shzf, activityId);
    const row = milestones.find(({ refId }) => refId === taskId);
    if (!row) throw error(BAD_REQUEST);
    const { continuityDays, rewardedCountIds } = daysOf(server, player, round, row.type);
    if (rewardedCountIds.includes(row.refId)) throw error(CLAIMED);
    if (continuityDays < row.day) throw error(NOT_DONE);
    // The entry exists here if the row needs at least one day, because only `onCount` adds days
    // and it creates the entry first. The claim is recorded before the reward is given.
    hubOf(server, player, round).days[row.type].claimed.push(row.refId);
    const shzfRechargeCountTaskInfo = daysOf(server, player, round, row.type);
    return { activityId, shzfRechargeCountTaskInfo, rewards: call.give(row.reward) };
  },
};

const sold = shzf.shzfExchangeRef.filter(({ type }) => type === ShzfPrice.Money);
/** Price of the pack that is sold for real money, in hundredths of a yuan. */
const PRICE = 1_200;

/** Returns the current activity round, or refuses the request if there is none. */
const current = (server: GameServer) => checkRound(server, Shzf, roundsOf(server, Shzf).at(0)?.activityId);
/**
 * Gives `undefined` for an unknown product, which `goodsFor` then refuses as a bad request.
 */
const rowOf = (product: number) => sold.find(({ productId }) => productId === product)?.refId;

export const offers: Feature['offers'] = {
  [CmdPayType.ShzfExchange]: {
    products: sold.map(({ productId: id, name }) => priced(id, name, PRICE)),
    // Only the refusal matters here, so the row is discarded.
    check: (server, player, { id }) => void goodsFor(server, player, current(server), rowOf(id)),
    // Checks the offer again, since the weekday or the purchase count may differ from those at the
    // time of `check`. `goodsFor` is evaluated before `hand`, so a refusal leaves the count
    // unchanged.
    deliver(server, player, { id }) {
      const round = current(server);
      server.tell(player, CmdCode.ShzfBuyBc, hand(server, player, round, goodsFor(server, player, round, rowOf(id))));
    },
  },
};
