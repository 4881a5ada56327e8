/**
 * Server side of the lantern fair (走马灯会), a timed activity: players get rewards for logins, tasks, payments and a paid
 * investment, and exchange lantern parts for more.
 */
import { Day } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType, CmdRedPointType, TaskState } from '../../../src/runtime/net/protocol/enums';
import {
  FAIR_PRODUCT,
  fairCharges,
  fairExchanges,
  fairInvestment,
  fairLogins,
  fairTables,
  fairTasks,
  PICTURE,
  SILK,
  TASSEL,
} from '../../tables/support/lanternFair';
import { priced } from '../../tables/support/priced';
import { stackOf } from '../../tables/support/stacks';
import { checkRound, dayIn, doneIn, findRound, OVER, phaseOf, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, NOT_DONE, USED_UP } from '../refusals';
import { claimIn, kindsOf, leftOf, taskIn } from '../roundTasks';

/**
 * Runs the fair from one stored record per player and round, which holds what has been claimed,
 * bought and exchanged. Progress itself is not in that record: login days, payments and task
 * progress are derived from the round's counters on each read. One function works out which login,
 * investment and payment rewards are open, and the badges, the investment and payment claims and
 * the collection of unclaimed rewards all use it. Handlers that give something first check the
 * round, then the claim, then update the record. The investment is sold as a separate offer, which
 * only sets a flag in the same record.
 */
const { CyclicityActivity } = CmdEnumActivityType;
const { ongoing, rewarding } = DynamicActivityState;
const LATE_COST = '1_100002_50';
/**
 * The shared task helpers receive these rows, with the finish condition repeated under the name
 * `condition`.
 */
const tasks = fairTasks.map((row) => ({ ...row, condition: row.finishCondition }));

interface Visit {
  /** Login days whose reward the player has claimed. */
  logins: number[];
  /** Number of missed login days whose reward the player has bought. */
  late: number;
  /**
   * Handed to the shared task helpers, which need it to tell the state of a task; no code here
   * writes to it directly.
   */
  tasks: number[];
  hasInvested: boolean;
  /**
   * `refId` values of claimed investment rewards. The same number is the day of the fair from
   * which the reward is open.
   */
  investment: number[];
  charges: number[];
  /**
   * Number of exchanges made, by `refId` of the exchange row. A missing key means none so far.
   */
  exchanged: Record<string, number>;
  /** Tab pages that the player has already opened. */
  seen: number[];
  /** Login days and payments in the last message to the client. A new message is sent only if they have changed. */
  told: string;
}

/**
 * Callers change the returned record in place and rely on later calls seeing the change, for
 * example when a bought login day must show up in the same answer. The function passed here
 * supplies the record for a player who has none yet.
 */
const visitOf = (server: GameServer, player: Player, round: Round) =>
  stateIn<Visit>(server, player, round, () => ({
    logins: [],
    late: 0,
    tasks: [],
    hasInvested: false,
    investment: [],
    charges: [],
    exchanged: {},
    seen: [],
    told: '',
  }));

/**
 * Bought days count like real logins, but the sum can't exceed the current day of the fair. With 3
 * logins and 1 bought day, the result is 4 on day 5. Someone who buys day 3 on day 3 and then logs
 * in again that day can't get ahead of the calendar.
 */
const loginsOf = (server: GameServer, player: Player, round: Round) =>
  Math.min(doneIn(server, player, round, 'loginDay') + visitOf(server, player, round).late, dayIn(server, round));
/**
 * Returns the VIP experience for the player's payments during the fair. Payments are counted in hundredths of a yuan;
 * ten of these give one point of VIP experience.
 */
const paidOf = (server: GameServer, player: Player, round: Round) =>
  Math.floor(doneIn(server, player, round, 'pay') / 10);

/**
 * Progress is converted to a plain number for the client's message format.
 */
function tasksOf(server: GameServer, player: Player, round: Round) {
  const visit = visitOf(server, player, round);
  return tasks.map((task) => {
    const { taskId, state, progress } = taskIn(server, player, round, task, visit.tasks);
    return { taskRefId: taskId, state, progress: Number(progress) };
  });
}

/** Returns the rewards that the player can claim now, by tab page. */
function waitingOf(server: GameServer, player: Player, round: Round) {
  const { logins, investment, charges, hasInvested } = visitOf(server, player, round);
  const [loginDays, paid, day] = [loginsOf(server, player, round), paidOf(server, player, round), dayIn(server, round)];
  return {
    logins: fairLogins.filter(({ days }) => days <= loginDays && !logins.includes(days)),
    investment: hasInvested ? fairInvestment.filter(({ refId }) => refId <= day && !investment.includes(refId)) : [],
    charges: fairCharges.filter(({ refId, vipExp }) => vipExp <= paid && !charges.includes(refId)),
  };
}

export const activities: Feature['activities'] = {
  lanternFair: {
    type: CyclicityActivity,
    shown: {
      activityName: '走马灯会',
      title: '走马灯会',
      giftIcon: LATE_COST,
      description: '灯影轮转，七日不歇。扎一盏灯，换一份礼。',
    },
    played: 7 * Day,
    awarded: Day,
    counts: [...new Set([...kindsOf(tasks), 'loginDay', 'pay'] as const)],
    // Task progress is sent on every call, without finished tasks. The login and payment messages
    // follow only if one of these two values differs from the pair sent last.
    counted(server, player, round) {
      const visit = visitOf(server, player, round);
      const taskInfos = tasksOf(server, player, round).filter(({ state }) => state !== TaskState.Finished);
      server.tell(player, CmdCode.CyclicityActivityTaskUpdateBc, { taskInfos });
      const loginDays = loginsOf(server, player, round);
      const cumulativeVipExp = paidOf(server, player, round);
      if (visit.told === `${loginDays} ${cumulativeVipExp}`) return;
      // Must be saved before the next call, or the same two messages would be sent again each time
      // a task makes progress.
      visit.told = `${loginDays} ${cumulativeVipExp}`;
      server.tell(player, CmdCode.CyclicityActivityInfoBc, { loginDays });
      server.tell(player, CmdCode.CyclicityActivityChargeUpdateBc, { cumulativeVipExp });
    },
    /**
     * Returns the unclaimed rewards without lantern parts, because players lose all lantern parts when the fair closes.
     */
    unclaimed(server, player, round) {
      const { logins, investment, charges } = waitingOf(server, player, round);
      const rewards = [...logins, ...investment, ...charges].map(({ reward }) => reward);
      rewards.push(leftOf(server, player, round, tasks, visitOf(server, player, round).tasks));
      // The underscore after the ID makes the match exact, so an item whose longer ID merely
      // begins with the same digits is kept.
      const isPart = (entry: string) => [PICTURE, SILK, TASSEL].some((part) => entry.startsWith(`1_${part}_`));
      // One reward can hold several entries separated by commas, so all rewards are joined and
      // split again to test each entry alone. Empty pieces are dropped, which matters when no task
      // reward is left over.
      const lasting = rewards
        .join(',')
        .split(',')
        .filter((entry) => entry && !isPart(entry));
      return lasting.join(',');
    },
    currency: [PICTURE, SILK, TASSEL],
    tables: fairTables,
  },
};

export const badges: Feature['badges'] = {
  [CmdRedPointType.CyclicityActivityRed](server, player) {
    const [round] = roundsOf(server, CyclicityActivity);
    // Without a round, all badges are explicitly switched off.
    if (!round) return { loginRed: false, taskRed: false, investmentRed: false, chargeRed: false, collectRed: false };
    const { logins, investment, charges } = waitingOf(server, player, round);
    const { exchanged } = visitOf(server, player, round);
    // Tells whether the player owns enough for one exchange. Every entry of the cost must be
    // covered, and an item the player doesn't have counts as 0.
    const has = (cost: string) =>
      cost.split(',').every((entry) => {
        const [refId, count] = stackOf(entry);
        return (player.items[refId] ?? 0) >= count;
      });
    return {
      loginRed: logins.length > 0,
      taskRed: tasksOf(server, player, round).some(({ state }) => state === TaskState.Achieved),
      investmentRed: investment.length > 0 && phaseOf(server, round) === ongoing,
      chargeRed: charges.length > 0,
      collectRed: fairExchanges.some(({ refId, count, cost }) => (exchanged[refId] ?? 0) < count && has(cost)),
    };
  },
};

/** Returns the activity round with this ID, or refuses the request if the fair has closed. */
const check = (server: GameServer, activityId: string | undefined) =>
  checkRound(server, CyclicityActivity, activityId, [ongoing, rewarding]);

export const handlers: Handlers = {
  [CmdCode.CyclicityActivityInfo]({ activityId }, { server, player }) {
    const round = findRound(server, CyclicityActivity, activityId);
    // After this error, the client closes the screen.
    if (!round) throw error(OVER);
    const visit = visitOf(server, player, round);
    return {
      activityId,
      loginDays: loginsOf(server, player, round),
      loginReward: visit.logins,
      task: tasksOf(server, player, round),
      redPoint: visit.seen.map((type) => ({ type, value: true })),
      buyInvestment: visit.hasInvested,
      investmentReward: visit.investment,
      chargeVipExp: paidOf(server, player, round),
      chargeReward: visit.charges,
      collectInfo: Object.entries(visit.exchanged).map(([refId, exchangeCount]) => ({
        refId: Number(refId),
        exchangeCount,
      })),
    };
  },

  [CmdCode.CyclicityActivityRedPointUpdate]({ activityId, type = 0 }, { server, player }) {
    const round = findRound(server, CyclicityActivity, activityId);
    const seen = round && visitOf(server, player, round).seen;
    // Each page is stored once, however often the client reports it. A request for an unknown
    // round changes nothing and still gets the normal empty answer.
    if (seen && !seen.includes(type)) seen.push(type);
    return {};
  },

  // Login days are claimed by number, and a missed one can be bought only directly after the days
  // already counted. With 2 logins on day 5, days 1 and 2 are free, day 3 can be bought, and day 4
  // is refused until day 3 has been bought. Day 6 is refused because it hasn't come yet.
  [CmdCode.CyclicityActivityTakeLoginReward]({ activityId, days = 0, lost }, call) {
    const { server, player } = call;
    const round = check(server, activityId);
    const visit = visitOf(server, player, round);
    const row = fairLogins.find((row) => row.days === days);
    if (!row) throw error(BAD_REQUEST);
    if (visit.logins.includes(days)) throw error(CLAIMED);
    const loginDays = loginsOf(server, player, round);
    if (days > dayIn(server, round) || days > loginDays + 1) throw error(NOT_DONE);
    if (days > loginDays) {
      // The client must ask for a late claim explicitly with `lost`, so an ordinary claim never
      // costs anything.
      if (!lost) throw error(NOT_DONE);
      // Payment comes before the record changes, so if it fails with an error, neither the bought
      // day nor the claim is saved.
      call.take(LATE_COST);
      visit.late++;
    }
    visit.logins.push(days);
    return {
      loginDays: loginsOf(server, player, round),
      loginReward: visit.logins,
      reward: call.give(row.reward),
    };
  },

  [CmdCode.CyclicityActivityTakeTaskReward]({ activityId, refId = 0 }, call) {
    const { server, player } = call;
    const round = check(server, activityId);
    const task = tasks.find((task) => task.refId === refId);
    // An unknown `refId` reaches `claimIn` as undefined, so refusing it is left to that function.
    const reward = call.give(claimIn(server, player, round, task, visitOf(server, player, round).tasks));
    return { task: tasksOf(server, player, round), reward };
  },

  [CmdCode.CyclicityActivityTakeInvestmentReward]({ activityId, refId = 0 }, call) {
    const { server, player } = call;
    const round = check(server, activityId);
    const { investment } = visitOf(server, player, round);
    // This check must come first: `waitingOf` leaves out claimed rewards, so a repeated claim
    // would otherwise be answered with NOT_DONE.
    if (investment.includes(refId)) throw error(CLAIMED);
    const row = waitingOf(server, player, round).investment.find((row) => row.refId === refId);
    // Covers an unknown ID, a day still to come and a player who hasn't invested, since none of
    // these is in the waiting list.
    if (!row) throw error(NOT_DONE);
    investment.push(refId);
    return { investmentReward: investment, reward: call.give(row.reward) };
  },

  [CmdCode.CyclicityActivityTakeChargeReward]({ activityId, refId = 0 }, call) {
    const { server, player } = call;
    const round = check(server, activityId);
    const { charges } = visitOf(server, player, round);
    if (charges.includes(refId)) throw error(CLAIMED);
    const row = waitingOf(server, player, round).charges.find((row) => row.refId === refId);
    // Reached both for an unknown ID and for a payment total below the row's `vipExp`.
    if (!row) throw error(NOT_DONE);
    charges.push(refId);
    return { chargeReward: charges, reward: call.give(row.reward) };
  },

  [CmdCode.CyclicityActivityCollectExchange]({ activityId, refId = 0, count = 1 }, call) {
    const { exchanged } = visitOf(call.server, call.player, check(call.server, activityId));
    const row = fairExchanges.find((row) => row.refId === refId);
    if (!row) throw error(BAD_REQUEST);
    const exchangeCount = (exchanged[refId] ?? 0) + count;
    // The limit applies to the total for the round, not to one request: after 2 exchanges, a
    // request for 3 more needs a limit of at least 5.
    if (exchangeCount > row.count) throw error(USED_UP);
    // The cost is taken before the new total is stored, and cost and reward are both multiplied by
    // `count`.
    call.take(row.cost, count);
    exchanged[refId] = exchangeCount;
    return { collectInfo: { refId, exchangeCount }, reward: call.give(row.reward, count) };
  },

  // The client can also show a prize draw and a treasure at a lantern fair. This server's fair has neither, so both
  // requests are refused.
  [CmdCode.CyclicityActivitySummon]() {
    throw error(BAD_REQUEST);
  },

  [CmdCode.CyclicityActivityTreasure]() {
    throw error(BAD_REQUEST);
  },
};

export const offers: Feature['offers'] = {
  [CmdPayType.CyclicityActivityInvestmentType]: {
    products: [priced(FAIR_PRODUCT, '灯会投资', 3_000)],
    // Allows one purchase per round, and only in the ongoing phase, although rewards can still be
    // claimed in the rewarding phase.
    check(server, player) {
      const [round] = roundsOf(server, CyclicityActivity);
      if (!round || phaseOf(server, round) !== ongoing || visitOf(server, player, round).hasInvested)
        throw error(USED_UP);
    },
    deliver(server, player) {
      const [round] = roundsOf(server, CyclicityActivity);
      // The flag opens the rewards of all days so far, not just later ones: after a purchase on
      // day 4, those with `refId` 1 to 4 can be claimed at once.
      if (round) visitOf(server, player, round).hasInvested = true;
      server.tell(player, CmdCode.CyclicityActivityTakeInvestmentBuyBc, { buyInvestment: true });
    },
  },
};
