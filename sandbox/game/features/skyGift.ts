/**
 * Server side of the sky gift, a timed activity: players wish for a prize, and get it after a certain number of draws.
 * They also do tasks, open chests, and buy and exchange items.
 */
import { Day } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdSkyGiftInitInfo } from '../../../src/gen/proto/skyGift_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import {
  CmdBuyType,
  CmdEnumActivityType,
  CmdKfRankType,
  CmdPayType,
  TaskState,
} from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { priced } from '../../tables/support/priced';
import { leastOf, PETAL, SKY_PRODUCT, skyGift } from '../../tables/support/skyGiftRound';
import { stack } from '../../tables/support/stacks';
import { acrossServers } from '../acrossServers';
import { checkRound, dayIn, isPlayed, type Round, roundsOf, stateIn } from '../activities';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { levelOf } from '../gates';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, NOT_DONE, USED_UP } from '../refusals';
import { claimIn, drawnOut, kindsOf, leftOf, taskIn } from '../roundTasks';
import { dayOf } from '../serverZone';
import { weighted } from '../weighted';
import { timesOf } from '../wheel';

declare global {
  interface Deeds {
    /** Counts the prizes that the player has drawn in the sky gift activity. */
    skyDraw: true;
  }
}

const { SkyGift } = CmdEnumActivityType;
/** How many tickets for the prize draw each player gets when an activity round begins. */
const LANTERNS = 3;
/**
 * Prizes that replace the activity's tickets and petals among unclaimed rewards. Players get these rewards by mail
 * after the activity, when tickets and petals are useless.
 */
const tickets = {
  [eItem.SKY_DRAW_ITEM]: () => weighted(skyGift.skyGiftDrawLotteryRef).reward,
  // Replaces each petal with silver (`eItem.GOLD`), at the same rate as in the activity's item exchange.
  [PETAL]: () => stack(eItem.GOLD, 100),
};

/** Days in a row on which the player has paid at least a certain sum. */
interface Streak {
  /** Last day on which the player paid the sum that this streak requires. */
  last: number;
  days: number;
  /**
   * Length of the longest streak in this activity round, in days. Missing in older saved data until the player pays
   * again.
   */
  longest?: number;
  /** Ids of the rewards that the player has claimed for this streak. */
  claimed: number[];
}

interface Gift {
  wish: number;
  /** How many draws the player has made since they last got the prize that they wished for. */
  draws: number;
  claimed: number[];
  /** Points that the player has got for tasks in `skyGiftActiveTaskRef`. Players need them to open chests. */
  points: number;
  /** Ids of the tasks whose points the player has claimed. */
  activeClaimed: number[];
  /** Ids of the opened chests. */
  chests: number[];
  exchanged: Record<number, number>;
  bought: Record<number, number>;
  streaks: Record<number, Streak>;
  paid: { day: number; sum: number };
  /** True if the player has got the free tickets of this activity round. */
  isWelcome?: boolean;
}

const tasks = skyGift.skyGiftTaskRef.map((row) => ({ ...row, condition: row.finshConditior }));
const activeTasks = skyGift.skyGiftActiveTaskRef.map((row) => ({ ...row, condition: row.finshConditior }));

export const activities: Feature['activities'] = {
  skyGift: {
    type: SkyGift,
    shown: { activityName: '天赐福礼' },
    played: 7 * Day,
    counts: kindsOf([...tasks, ...activeTasks]),
    counted(server, player, round) {
      const { activityId } = round;
      server.tell(player, CmdCode.SkyGiftTaskBc, { activityId, taskInfos: tasksOf(server, player, round) });
      const skyGiftActiveTaskInfos = activeTasksOf(server, player, round);
      server.tell(player, CmdCode.SkyGiftActiveTaskBc, { activityId, skyGiftActiveTaskInfos });
    },
    unclaimed: leftLying,
    currency: [eItem.SKY_DRAW_ITEM, PETAL],
    tables: skyGift,
  },
  skyGiftContest: acrossServers({
    board: CmdKfRankType.kfSkyGift,
    name: '三城祈愿榜',
    title: '祈愿次数',
    desc: '在天赐福礼中祈愿，次数越多名次越高。',
    by: { counts: ['skyDraw'] },
    pace: 20,
    stages: [10, 30, 60, 100],
    played: 6 * Day,
    awarded: Day,
  }),
};

const giftOf = (server: GameServer, player: Player, round: Round) =>
  stateIn<Gift>(server, player, round, () => ({
    wish: 0,
    draws: 0,
    claimed: [],
    points: 0,
    activeClaimed: [],
    chests: [],
    exchanged: {},
    bought: {},
    streaks: {},
    paid: { day: 0, sum: 0 },
  }));

/**
 * Gives the player a few free tickets for their first draws, because all other ways to get tickets are on other tabs.
 */
function welcome(server: GameServer, player: Player, round: Round) {
  const gift = giftOf(server, player, round);
  if (gift.isWelcome || player.level < levelOf(eFnId.SkyGift) || !isPlayed(server, round)) return;
  gift.isWelcome = true;
  server.later(server.now(), 'skyGift.lanterns', player);
}

export const due: Feature['due'] = {
  /**
   * Gives the free tickets after the current request. Otherwise, the item list that the client is just loading would
   * overwrite them.
   */
  lanterns: (server, player) => void server.give(player, [[eItem.SKY_DRAW_ITEM, LANTERNS]]),
};

const tasksOf = (server: GameServer, player: Player, round: Round) =>
  tasks.map((task) => taskIn(server, player, round, task, giftOf(server, player, round).claimed));

/** Returns the tasks that give points, except for tasks that open on a later day. */
function activeTasksOf(server: GameServer, player: Player, round: Round) {
  const { activeClaimed } = giftOf(server, player, round);
  return openTasks(server, round).map((task) => taskIn(server, player, round, task, activeClaimed));
}

const openTasks = (server: GameServer, round: Round) =>
  activeTasks.filter(
    ({ type }) => (skyGift.skyGiftActiveTypeRef.find(({ refId }) => refId === type)?.day ?? 0) <= dayIn(server, round),
  );

/**
 * Returns the rewards that the player hasn't claimed: for tasks, chests and days in a row with payments. Tickets among
 * them are replaced by prizes.
 */
function leftLying(server: GameServer, player: Player, round: Round) {
  const { claimed, activeClaimed, points, chests } = giftOf(server, player, round);
  const done = openTasks(server, round).filter(
    (task) => taskIn(server, player, round, task, activeClaimed).state === TaskState.Achieved,
  );
  const total = done.reduce((sum, { value }) => sum + value, points);
  const closed = skyGift.skyGiftActiveConfigRef.filter(({ refId, value }) => value <= total && !chests.includes(refId));
  const milestones = skyGift.skyGiftRechargeCountRef.filter(({ refId, type, day }) => {
    const { continuityDays, rewardedCountIds } = streakOf(server, player, round, type);
    return day <= continuityDays && !rewardedCountIds.includes(refId);
  });
  const others = [...done, ...closed, ...milestones].map(({ reward }) => reward);
  const left = [leftOf(server, player, round, tasks, claimed), ...others].filter(Boolean).join(',');
  return drawnOut(left, tickets);
}

const packKey = ({ activityId }: Round, refId: number) => `${activityId} pack ${refId}`;

function boughtOf(server: GameServer, player: Player, round: Round, refId: number) {
  const isDaily = skyGift.skyGiftRef.find((row) => row.refId === refId)?.daily;
  return isDaily ? server.used(player, packKey(round, refId)) : (giftOf(server, player, round).bought[refId] ?? 0);
}

const packOf = (server: GameServer, player: Player, round: Round, refId: number) => ({
  refId,
  purchaseCount: boughtOf(server, player, round, refId),
});

/**
 * Returns for how many days in a row the player has paid enough. If the player can still claim a reward for a longer
 * streak, returns the number of days for that reward instead.
 */
function streakOf(server: GameServer, player: Player, round: Round, refId: number) {
  const streak = giftOf(server, player, round).streaks[refId] ?? newStreak();
  const { last, days, claimed } = streak;
  const current = last >= dayOf(server.now()) - 1 ? days : 0;
  const reached = skyGift.skyGiftRechargeCountRef.filter(
    (row) => row.type === refId && row.day <= longestOf(streak) && !claimed.includes(row.refId),
  );
  return { refId, continuityDays: Math.max(current, ...reached.map(({ day }) => day)), rewardedCountIds: claimed };
}

const newStreak = (): Streak => ({ last: 0, days: 0, claimed: [] });
const longestOf = ({ days, longest = 0 }: Streak) => Math.max(days, longest);

function infoOf(server: GameServer, player: Player, round: Round): Init<CmdSkyGiftInitInfo> {
  const gift = giftOf(server, player, round);
  return {
    activityId: round.activityId,
    skyGiftTaskInfos: tasksOf(server, player, round),
    skyGiftDrawInfos: { refId: gift.wish, wishCount: gift.draws },
    skyGiftExchangeInfos: Object.entries(gift.exchanged).map(([refId, exchangeCount]) => ({
      refId: Number(refId),
      exchangeCount,
    })),
    skyGiftInfos: skyGift.skyGiftRef.map(({ refId }) => packOf(server, player, round, refId)),
    skyGiftRechargeCountTaskInfos: skyGift.skyGiftRechargeRef.map(({ refId }) =>
      streakOf(server, player, round, refId),
    ),
    skyGiftActive: {
      totalValue: gift.points,
      takeRefIds: gift.chests,
      skyGiftActiveTaskInfos: activeTasksOf(server, player, round),
    },
  };
}

const roundIn = ({ server }: Call, activityId: string | undefined) => checkRound(server, SkyGift, activityId);

export const handlers: Handlers = {
  [CmdCode.SkyGiftInfo]: ({ activityId }, { server, player }) => ({
    skyGiftInitInfos: roundsOf(server, SkyGift)
      .filter((round) => !activityId || round.activityId === activityId)
      .map((round) => {
        welcome(server, player, round);
        return infoOf(server, player, round);
      }),
  }),

  [CmdCode.SkyGiftDraw]({ activityId, buyType }, call) {
    const { server, player } = call;
    const gift = giftOf(server, player, roundIn(call, activityId));
    const [config] = skyGift.skyGiftDrawConfigRef;
    const times = timesOf(buyType);
    call.take(times === CmdBuyType.Ten_Times ? config.tenItemCost : config.oneItemCost);
    const goods = Array.from({ length: times }, () => {
      gift.draws++;
      const wish = skyGift.skyGiftWishRef.find(({ refId }) => refId === gift.wish);
      if (!wish || gift.draws < config.wishCount) return weighted(skyGift.skyGiftDrawLotteryRef).reward;
      gift.draws = 0;
      return wish.reward;
    });
    server.count(player, 'skyDraw', times);
    const rewards = call.give(`${goods.join(',')},${stack(PETAL, times)}`);
    return { skyGiftDrawInfo: { refId: gift.wish, wishCount: gift.draws }, rewards };
  },

  [CmdCode.SkyGiftWish]({ activityId, refId = 0 }, call) {
    const gift = giftOf(call.server, call.player, roundIn(call, activityId));
    if (!skyGift.skyGiftWishRef.some((row) => row.refId === refId)) throw error(BAD_REQUEST);
    gift.wish = refId;
    return { skyGiftDrawInfo: { refId, wishCount: gift.draws } };
  },

  [CmdCode.SkyGiftBuy]({ activityId, refId = 0 }, call) {
    const { server, player } = call;
    const round = roundIn(call, activityId);
    const pack = skyGift.skyGiftRef.find((row) => row.refId === refId);
    if (!pack || pack.productId) throw error(BAD_REQUEST);
    if (pack.diamond) call.take(pack.diamond);
    const reward = hand(server, player, round, refId);
    return { activityId, skyGiftInfo: packOf(server, player, round, refId), reward };
  },

  [CmdCode.SkyGiftTaskReward]({ activityId, taskId }, call) {
    const { server, player } = call;
    const round = roundIn(call, activityId);
    const task = tasks.find(({ refId }) => refId === taskId);
    const { claimed } = giftOf(server, player, round);
    const rewards = call.give(claimIn(server, player, round, task, claimed));
    return { activityId, skyGiftTaskInfo: task && taskIn(server, player, round, task, claimed), rewards };
  },

  [CmdCode.SkyGiftExchange]({ activityId, refId = 0, num = 1 }, call) {
    const { exchanged } = giftOf(call.server, call.player, roundIn(call, activityId));
    const row = skyGift.skyGiftExchangeRef.find((one) => one.refId === refId);
    if (!row) throw error(BAD_REQUEST);
    const exchangeCount = (exchanged[refId] ?? 0) + num;
    if (exchangeCount > row.maxNum) throw error(USED_UP);
    call.take(row.costReward, num);
    exchanged[refId] = exchangeCount;
    return { activityId, skyGiftExchangeInfo: { refId, exchangeCount }, rewards: call.give(row.reward, num) };
  },

  [CmdCode.SkyGiftRechargeCounttaskReward]({ activityId, taskId }, call) {
    const { server, player } = call;
    const round = roundIn(call, activityId);
    const row = skyGift.skyGiftRechargeCountRef.find(({ refId }) => refId === taskId);
    if (!row) throw error(BAD_REQUEST);
    const { continuityDays, rewardedCountIds } = streakOf(server, player, round, row.type);
    if (rewardedCountIds.includes(row.refId)) throw error(CLAIMED);
    if (continuityDays < row.day) throw error(NOT_DONE);
    giftOf(server, player, round).streaks[row.type].claimed.push(row.refId);
    const rechargeCountTaskInfo = streakOf(server, player, round, row.type);
    return { activityId, rechargeCountTaskInfo, rewards: call.give(row.reward) };
  },

  [CmdCode.SkyGiftActiveTaskReward]({ activityId, taskId }, call) {
    const { server, player } = call;
    const round = roundIn(call, activityId);
    const gift = giftOf(server, player, round);
    const task = openTasks(server, round).find(({ refId }) => refId === taskId);
    const rewards = call.give(claimIn(server, player, round, task, gift.activeClaimed));
    gift.points += task?.value ?? 0;
    const skyGiftActiveTaskInfo = task && taskIn(server, player, round, task, gift.activeClaimed);
    return { activityId, totalValue: gift.points, skyGiftActiveTaskInfo, rewards };
  },

  [CmdCode.SkyGiftActiveReward]({ activityId, refId = 0 }, call) {
    const { chests, points } = giftOf(call.server, call.player, roundIn(call, activityId));
    const chest = skyGift.skyGiftActiveConfigRef.find((row) => row.refId === refId);
    if (!chest || points < chest.value) throw error(NOT_DONE);
    if (chests.includes(refId)) throw error(CLAIMED);
    chests.push(refId);
    return { activityId, takeRefIds: chests, rewards: call.give(chest.reward) };
  },
};

/** Gives the player a pack, and counts it. Refuses the request if the pack's limit is reached. */
function hand(server: GameServer, player: Player, round: Round, refId: number) {
  const pack = skyGift.skyGiftRef.find((row) => row.refId === refId);
  if (!pack || boughtOf(server, player, round, refId) >= pack.num) throw error(USED_UP);
  const { bought } = giftOf(server, player, round);
  if (pack.daily) server.use(player, packKey(round, refId), pack.num);
  else bought[refId] = (bought[refId] ?? 0) + 1;
  return server.give(player, pack.reward);
}

const [paidPack] = skyGift.skyGiftRef.filter(({ productId }) => productId);

export const offers: Feature['offers'] = {
  [CmdPayType.SkyGiftOne]: {
    products: [priced(SKY_PRODUCT, '天赐锦匣', 1800)],
    check(server, player) {
      const [round] = roundsOf(server, SkyGift);
      if (!round || boughtOf(server, player, round, paidPack.refId) >= paidPack.num) throw error(USED_UP);
    },
    deliver(server, player) {
      const [round] = roundsOf(server, SkyGift);
      if (!round) return void server.give(player, paidPack.reward);
      const rewards = hand(server, player, round, paidPack.refId);
      const skyGiftInfo = packOf(server, player, round, paidPack.refId);
      server.tell(player, CmdCode.SkyGiftBuyBc, { activityId: round.activityId, skyGiftInfo, rewards });
    },
  },
};

/**
 * Gives the free tickets when the player reaches the level for this activity. After a payment, adds a day to each
 * streak if today's payments reach the sum that this streak requires.
 */
export const onCount: Feature['onCount'] = (server, player, kind, amount) => {
  if (kind === 'level') for (const round of roundsOf(server, SkyGift)) welcome(server, player, round);
  if (kind !== 'pay') return;
  const today = dayOf(server.now());
  for (const round of roundsOf(server, SkyGift).filter((one) => isPlayed(server, one))) {
    const { paid, streaks } = giftOf(server, player, round);
    Object.assign(paid, { day: today, sum: (paid.day === today ? paid.sum : 0) + amount });
    for (const [type, least] of leastOf) {
      streaks[type] ??= newStreak();
      const streak = streaks[type];
      if (paid.sum < least || streak.last === today) continue;
      streak.longest = longestOf(streak);
      streak.days = streak.last === today - 1 ? streak.days + 1 : 1;
      streak.last = today;
    }
    const skyGiftRechargeCountTaskInfos = [...leastOf.keys()].map((type) => streakOf(server, player, round, type));
    const { activityId } = round;
    server.tell(player, CmdCode.SkyGiftRechargeCountTaskBc, { activityId, skyGiftRechargeCountTaskInfos });
  }
};
