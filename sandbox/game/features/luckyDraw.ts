/** Server side of three prize draws: lucky draw (鸿运大抽奖), lucky wheels (幸运转盘, 名士转盘), mansion wheel (豪宅转盘). */
import { Day } from '../../../src/core/defs/Constants';
import { eItem } from '../../../src/core/defs/eItem';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdBuyType, CmdEnumActivityType, CmdKfRankType } from '../../../src/runtime/net/protocol/enums';
import { luckyDrawTasks } from '../../tables/luckyDraw';
import {
  LUCKY_TOKEN,
  luckyDraw,
  MANSION_TOKEN,
  mansionWheel,
  talentWheel,
  treasureWheel,
} from '../../tables/support/wheelRounds';
import { acrossServers } from '../acrossServers';
import { checkRound, findRound, type Round, roundsOf, stateIn } from '../activities';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { placeAmong, ranking } from '../ranking';
import { BAD_REQUEST, CLAIMED, NOT_DONE, USED_UP } from '../refusals';
import { claimIn, drawnOut, kindsOf, leftOf, taskIn } from '../roundTasks';
import { weighted } from '../weighted';
import { freeOf, timesOf, turnWheel } from '../wheel';
import { entry } from './rank';

declare global {
  interface Deeds {
    /** Counts how many prizes the player has drawn in the lucky draw or on a lucky wheel. */
    luckyDraw: true;
  }
}

/** Error code: the player wants to pay for more spins with diamonds than the limit allows. */
const TOO_FEW_TURNS = 6601;

const { LuckyDraw, LuckyTurn, HouseTurntable } = CmdEnumActivityType;
/**
 * Adds the column's value under the name condition for the task functions. The original rows go
 * unchanged into the activity's table.
 */
const tasks = luckyDrawTasks.map((row) => ({ ...row, condition: row.finshConditior }));

/**
 * Tickets for these prize draws are useless after the activity's end. Each ticket in an unclaimed reward is then
 * replaced with a random prize.
 */
const tickets = {
  // These are functions rather than fixed rewards, so that a new prize is drawn at every call.
  [eItem.LUCK_DRAE_QUAN]: () => weighted(luckyDraw.luckyDrawLotteryRef).reward,
  [LUCKY_TOKEN]: () => weighted(treasureWheel.luckyTurnLotteryRef).reward,
  [MANSION_TOKEN]: () => weighted(mansionWheel.luckyMansionLotteryRef).reward,
};

/**
 * A player's state in one round of the lucky draw. Tasks are claimed by id, independently of the
 * number of draws.
 */
interface Draws {
  count: number;
  claimed: number[];
}

interface Turns {
  /** How many times the player has spun the wheel, including free spins. */
  all: number;
  /** How many spins the player has paid for with diamonds. */
  paid: number;
  /**
   * Ids of the milestones whose rewards the player has taken.
   */
  claimed: number[];
  /**
   * Units bought in the wheel's shop, by the id of the shop row; checked against the row's limit.
   */
  bought: Record<number, number>;
}

/**
 * luckyTurn and talentTurn share one activity type, so the wheel handlers read prices and prizes
 * from the round's own tables. The contest across servers scores the 'luckyDraw' deed, to which
 * both the lucky draw and these wheels add.
 */
export const activities: Feature['activities'] = {
  luckyDraw: {
    type: LuckyDraw,
    shown: { activityName: '鸿运大抽奖' },
    played: 7 * Day,
    counts: kindsOf(tasks),
    // Sends the state of all tasks, not just of the one that changed.
    counted(server, player, round) {
      const taskInfo = { activityId: round.activityId, luckyDrawTaskInfo: tasksOf(server, player, round) };
      server.tell(player, CmdCode.LuckyDrawTaskBc, { taskInfo });
    },
    // Collects the rewards of unclaimed tasks first, then passes them on with the ticket table,
    // because tickets in them would be useless by then.
    unclaimed: (server, player, round) =>
      drawnOut(leftOf(server, player, round, tasks, drawsOf(server, player, round).claimed), tickets),
    currency: [eItem.LUCK_DRAE_QUAN],
    tables: { ...luckyDraw, luckyDrawTaskRef: luckyDrawTasks },
  },
  luckyTurn: {
    type: LuckyTurn,
    shown: { activityName: '幸运转盘' },
    played: 7 * Day,
    tables: treasureWheel,
    unclaimed: stepsLeft,
  },
  talentTurn: {
    type: LuckyTurn,
    shown: { activityName: '名士转盘' },
    played: 3 * Day,
    tables: talentWheel,
    unclaimed: stepsLeft,
  },
  houseTurntable: { type: HouseTurntable, shown: { activityName: '豪宅转盘' }, played: 5 * Day, tables: mansionWheel },
  luckContest: acrossServers({
    board: CmdKfRankType.kfLuckyDraw,
    name: '三城鸿运榜',
    title: '抽奖次数',
    desc: '在鸿运大抽奖、幸运转盘与名士转盘中抽奖，次数越多名次越高。',
    by: { counts: ['luckyDraw'] },
    pace: 20,
    stages: [10, 30, 60, 100],
    played: 6 * Day,
    awarded: Day,
  }),
};

/**
 * A player's first access in a round starts with no draws and no claims. Handlers change the
 * returned object directly.
 */
const drawsOf = (server: GameServer, player: Player, round: Round) =>
  stateIn<Draws>(server, player, round, () => ({ count: 0, claimed: [] }));
const tasksOf = (server: GameServer, player: Player, round: Round) =>
  tasks.map((task) => taskIn(server, player, round, task, drawsOf(server, player, round).claimed));

/**
 * Kept per round, so spins, claims and shop purchases start from zero in a new round.
 */
const turnsOf = (server: GameServer, player: Player, round: Round) =>
  stateIn<Turns>(server, player, round, () => ({ all: 0, paid: 0, claimed: [], bought: {} }));

/**
 * Returns the player's unclaimed rewards for milestones, such as 50 spins of the prize wheel. The result is an item
 * string: "1_100002_50" is 50 diamonds.
 */
function stepsLeft(server: GameServer, player: Player, round: Round) {
  // Works only on the stored totals and marks nothing as claimed. It is a function declaration
  // because activities refers to it further up.
  const { all, claimed } = turnsOf(server, player, round);
  const steps = round.activity.tables.luckyTurnProcessRewardRef ?? [];
  // A milestone counts as reached when its count equals the total: with 50 spins, the one for 50
  // is included.
  const left = steps.filter(({ refId, count }) => count <= all && !claimed.includes(refId));
  return left.map(({ reward }) => reward).join(',');
}

/**
 * Combines two sources: free spins come from the server's usage counter for this activity, the
 * rest from the round's state. Handlers call it after their changes, so that the reply shows the
 * new values.
 */
function wheelInfo({ server, player }: Call, round: Round) {
  const { paid, claimed } = turnsOf(server, player, round);
  const dailyFreeCount = server.used(player, freeOf(round.activityId));
  return { dailyFreeCount, diamondCount: paid, takeRefIds: claimed };
}

export const handlers: Handlers = {
  // Without an activityId, the reply covers all rounds of the lucky draw, otherwise just the
  // matching one.
  [CmdCode.LuckyDrawActivityInfo]({ activityId }, { server, player }) {
    const rounds = roundsOf(server, LuckyDraw).filter((round) => !activityId || round.activityId === activityId);
    return {
      luckyDrawInfos: rounds.map((round) => ({
        activityId: round.activityId,
        drawCount: drawsOf(server, player, round).count,
      })),
      taskInfos: rounds.map((round) => ({
        activityId: round.activityId,
        luckyDrawTaskInfo: tasksOf(server, player, round),
      })),
    };
  },

  [CmdCode.LuckyDraw]({ activityId, buyType }, call) {
    const { server, player } = call;
    const draws = drawsOf(server, player, checkRound(server, LuckyDraw, activityId));
    const [{ oneItemCost, tenItemCost }] = luckyDraw.luckyDrawConfigRef;
    const times = timesOf(buyType);
    // Ten draws have their own price in the config, so it isn't derived from the price of one.
    call.take(times === CmdBuyType.Ten_Times ? tenItemCost : oneItemCost);
    draws.count += times;
    // Draws from the full table each time, so the same prize can come up more than once in a set
    // of ten.
    const goods = Array.from({ length: times }, () => weighted(luckyDraw.luckyDrawLotteryRef).reward);
    // Adds to the deed that the contest across servers scores; draws.count is separate and holds
    // just this round's total.
    server.count(player, 'luckyDraw', times);
    return { luckyDrawInfo: { activityId, drawCount: draws.count }, rewards: call.give(goods.join(',')) };
  },

  [CmdCode.LuckyDrawTaskReward]({ activityId, taskId }, call) {
    const { server, player } = call;
    const round = checkRound(server, LuckyDraw, activityId);
    // This is the stored list, handed to claimIn and then to taskIn. The order matters: the task's
    // state for the reply is read after the claim.
    const { claimed } = drawsOf(server, player, round);
    const task = tasks.find(({ refId }) => refId === taskId);
    const rewards = call.give(claimIn(server, player, round, task, claimed));
    return { luckyDrawTaskInfo: task && taskIn(server, player, round, task, claimed), rewards };
  },

  // ---- lucky wheels

  [CmdCode.LuckyTurnInfo]({ activityId }, call) {
    // Without a matching round, info is undefined and no error is thrown, unlike in the handlers
    // that spin, claim or buy.
    const round = findRound(call.server, LuckyTurn, activityId);
    return { info: round && wheelInfo(call, round) };
  },

  [CmdCode.LuckyTurnDigs]({ activityId, buyType }, call) {
    const { server, player } = call;
    const round = checkRound(server, LuckyTurn, activityId);
    // The empty defaults cover tables that lack these entries, since the fields are optional for
    // activities in general.
    const { luckyTurnConfigRef: [config] = [], luckyTurnLotteryRef: prizes = [] } = round.activity.tables;
    const turns = turnsOf(server, player, round);
    const { refs, reward, paid } = turnWheel(call, round.activityId, config, prizes, buyType);
    if (turns.paid + paid > config.maxNum) throw error(TOO_FEW_TURNS);
    // Free spins count towards all, which decides the milestones, but not towards paid, which is
    // held against the config's maxNum.
    turns.paid += paid;
    turns.all += refs.length;
    // Counts spins the same way as lucky draws: ten spins add ten to the shared deed.
    server.count(player, 'luckyDraw', refs.length);
    return { info: wheelInfo(call, round), refs, reward };
  },

  [CmdCode.LuckyTurnProcessReward]({ activityId, refId }, call) {
    const round = checkRound(call.server, LuckyTurn, activityId);
    const turns = turnsOf(call.server, call.player, round);
    const row = round.activity.tables.luckyTurnProcessRewardRef?.find((one) => one.refId === refId);
    // An unknown milestone id gets the same answer as one that hasn't been reached.
    if (!row || turns.all < row.count) throw error(NOT_DONE);
    if (turns.claimed.includes(row.refId)) throw error(CLAIMED);
    // Must come before wheelInfo, so that takeRefIds in the reply includes this milestone.
    turns.claimed.push(row.refId);
    return { info: wheelInfo(call, round), reward: call.give(row.reward) };
  },

  [CmdCode.LuckyTurnRankLocalInfo]({ activityId }, { server, player }) {
    const round = findRound(server, LuckyTurn, activityId);
    if (!round) return {};
    // Simulated players have no openId and score 0, since they don't spin the wheel.
    const scoreOf = (_: GameServer, other: Player) => (other.openId ? turnsOf(server, other, round).all : 0);
    // Ranks the players of the caller's own server by all their spins in this round, including
    // free ones.
    const places = ranking(server, [player.serverId], scoreOf);
    const myRank = { myRank: placeAmong(places, player), myScore: BigInt(scoreOf(server, player)) };
    return { rankInfos: places.map((place) => entry(server, place)), myRank };
  },

  [CmdCode.LuckyTurnShopBuy]({ activityId, refId, buyCount: count = 1 }, call) {
    const round = checkRound(call.server, LuckyTurn, activityId);
    const row = round.activity.tables.luckyTurnShopRef?.find((one) => one.refId === refId);
    if (!row) throw error(BAD_REQUEST);
    const { bought } = turnsOf(call.server, call.player, round);
    // The total after this purchase, tested before anything is taken. With a limit of 5 and 4
    // units bought, asking for 2 gives 6 and is refused as a whole.
    const buyCount = (bought[row.refId] ?? 0) + count;
    if (buyCount > row.limit) throw error(USED_UP);
    call.take(row.cost, count);
    // Stored after the payment, so an error while taking the cost leaves the purchase uncounted.
    bought[row.refId] = buyCount;
    return { shopInfo: { refId, buyCount }, reward: call.give(row.reward, count) };
  },

  // ---- mansion wheel

  [CmdCode.HouseTurntableInfo]: ({ activityId = '' }, call) => ({
    info: { dailyFreeCount: call.used(freeOf(activityId)) },
  }),

  // Unlike the lucky wheels, this one keeps no state per round: it has no milestones, no limit on
  // paid spins here, and adds nothing to the 'luckyDraw' deed.
  [CmdCode.HouseTurntableDigs]({ activityId, buyType }, call) {
    const round = checkRound(call.server, HouseTurntable, activityId);
    const {
      luckyMansionConfigRef: [prices],
      luckyMansionLotteryRef: prizes,
    } = mansionWheel;
    const { refs, reward } = turnWheel(call, round.activityId, prices, prizes, buyType);
    // Reads the counter after the spin, so that the client gets the current number of free spins
    // used.
    return { info: { dailyFreeCount: call.used(freeOf(round.activityId)) }, refs, reward };
  },
};
