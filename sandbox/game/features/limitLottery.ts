/**
 * Server side of the magpie tree (鹊桥许愿), a prize draw: players throw rings into a tree to win clothes. Each ring also
 * gives a pearl, and pearls pay for more clothes.
 */
import { Day } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import { eItem } from '../../../src/core/defs/eItem';
import type { LimitLotteryGiftRef } from '../../../src/model/limitLottery/limitLotteryTables';
import { FREE, ringPrice } from '../../../src/model/limitLottery/ringPrice';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import {
  CmdEnumActivityType,
  CmdPayType,
  CmdRedPointType,
  DynamicLotteryTimes,
  TaskState,
} from '../../../src/runtime/net/protocol/enums';
import { magpieGifts, magpieTables, magpieTasks, magpieTrades, RING_PRODUCT } from '../../tables/support/magpieRound';
import { priced } from '../../tables/support/priced';
import { checkRound, doneIn, findRound, isPlayed, OVER, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, NOT_DONE, USED_UP } from '../refusals';
import { claimIn, drawnOut, kindsOf, leftOf, taskIn } from '../roundTasks';
import { weighted } from '../weighted';

/**
 * Players throw rings for random prizes, trade the pearls for clothes, claim task rewards and buy
 * gifts, all within a round of the activity. The round's state keeps claimed tasks and trades,
 * while free throws and gift purchases use daily counters of the server. VIP experience is not
 * stored but worked out from the payments counted in the round. Throws and gifts need a round that
 * is being played, whereas trades and task rewards stay open in the rewarding phase. Progress is
 * pushed to the client by `counted`, and `unclaimed` collects the task rewards left over.
 */
declare global {
  interface Deeds {
    /** Counts how many rings the player has thrown into the magpie tree. */
    ringWish: true;
  }
}

const { LimitLottery } = CmdEnumActivityType;
const { ongoing, rewarding } = DynamicActivityState;
/**
 * The task rows name their condition `finishCondition`; the copy adds it as `condition` for the
 * shared task helpers.
 */
const tasks = magpieTasks.map((row) => ({ ...row, condition: row.finishCondition }));
const [settings] = magpieTables.limitLotteryConfigRef;
/**
 * Rings are tickets for a prize draw, and useless after the activity's end. Each ring in an unclaimed reward is then
 * replaced with a random prize.
 */
const tickets = { [eItem.LimitLotteryRing]: () => weighted(magpieTables.limitLotteryPoolRef).reward };

interface Wishes {
  /**
   * Ids of the tasks whose reward has been claimed.
   */
  tasks: number[];
  /**
   * Number of trades made in this round, by the id of the trade. Unlike the gift limits, it does
   * not start again each day.
   */
  exchanged: Record<string, number>;
  /** VIP experience that the client was last told. */
  told: number;
}

const wishesOf = (server: GameServer, player: Player, round: Round) =>
  stateIn<Wishes>(server, player, round, () => ({ tasks: [], exchanged: {}, told: 0 }));

/**
 * Works out each task's state afresh from the round's counts and the claimed ids, so a call after
 * a claim already shows the change.
 */
function tasksOf(server: GameServer, player: Player, round: Round) {
  const { tasks: claimed } = wishesOf(server, player, round);
  return tasks.map((task) => {
    const { taskId, state, progress } = taskIn(server, player, round, task, claimed);
    return { refId: taskId, state, progress: Number(progress) };
  });
}

/** Returns the VIP experience that the player got for payments during the activity. */
const vipExpOf = (server: GameServer, player: Player, round: Round) =>
  Math.floor(doneIn(server, player, round, 'pay') / 10);
/**
 * Names the counter of a gift's purchases, which `LimitLotteryBuy` limits per day.
 */
const limitOf = ({ giftId }: LimitLotteryGiftRef) => `ring gift ${giftId}`;
/**
 * Contains the activity's id, so free throws in one round do not use up those of another.
 */
const freeOf = ({ activityId }: Round) => `${activityId} free`;
const playerInfoOf = (server: GameServer, player: Player, round: Round) => ({
  dailyFreeTimes: server.used(player, freeOf(round)),
});

export const activities: Feature['activities'] = {
  magpieTree: {
    type: LimitLottery,
    shown: { activityName: '鹊桥许愿', description: '鹊鸟衔来新衣，抛一枚许愿环，看它落在谁家。' },
    played: 6 * Day,
    awarded: Day,
    counts: [...new Set([...kindsOf(tasks), 'pay'] as const)],
    counted(server, player, round) {
      // Finished tasks are left out, which keeps the message to those that can still change.
      const changed = tasksOf(server, player, round).filter(({ state }) => state !== TaskState.Finished);
      server.tell(player, CmdCode.LimitLotteryTaskBc, { tasks: changed });
      const vipExp = vipExpOf(server, player, round);
      const wishes = wishesOf(server, player, round);
      // Sends the VIP experience just when it has changed. Since `vipExpOf` rounds down, payments
      // that grow from 95 to 99 leave it at 9, and no message follows.
      if (wishes.told === vipExp) return;
      wishes.told = vipExp;
      server.tell(player, CmdCode.LimitLotteryVipExpChangeBc, { vipExp });
    },
    unclaimed: (server, player, round) =>
      drawnOut(leftOf(server, player, round, tasks, wishesOf(server, player, round).tasks), tickets),
    currency: [eItem.LimitLotteryRing, eItem.LimitLotteryPearl],
    tables: magpieTables,
  },
};

export const badges: Feature['badges'] = {
  [CmdRedPointType.LimitLotteryRed](server, player) {
    const [round] = roundsOf(server, LimitLottery);
    if (!round) return false;
    const hasTask = tasksOf(server, player, round).some(({ state }) => state === TaskState.Achieved);
    // An achieved task is enough for the badge. Once play has ended, it is also the sole reason
    // left, because throws and gifts are closed by then.
    if (hasTask || !isPlayed(server, round)) return hasTask;
    // Free means neither product nor cost, and the player must have reached the gift's VIP
    // experience, as `LimitLotteryBuy` also demands.
    const isFree = (gift: LimitLotteryGiftRef) =>
      !gift.productId && !gift.cost && gift.vipExp <= vipExpOf(server, player, round);
    return (
      server.used(player, freeOf(round)) < FREE ||
      magpieGifts.some((gift) => isFree(gift) && server.used(player, limitOf(gift)) < gift.buyLimit)
    );
  },
};

export const handlers: Handlers = {
  [CmdCode.LimitLotteryInfo]({ activityId }, { server, player }) {
    const round = findRound(server, LimitLottery, activityId);
    // An empty reply instead of a refusal lets the client ask when no round is on.
    if (!round) return {};
    const exchanged = Object.entries(wishesOf(server, player, round).exchanged);
    return {
      playerInfo: playerInfoOf(server, player, round),
      exchangeInfos: exchanged.map(([refId, count]) => ({ refId: Number(refId), count })),
      tasks: tasksOf(server, player, round),
      gifts: magpieGifts.map((gift) => ({ refId: gift.giftId, count: server.used(player, limitOf(gift)) })),
      vipExp: vipExpOf(server, player, round),
    };
  },

  [CmdCode.LimitLottery]({ activityId, times = 0 }, call) {
    const { server, player } = call;
    const round = checkRound(server, LimitLottery, activityId);
    // Numeric enums have their values as keys too, so this accepts just the listed numbers of
    // throws. It must come first, since `times` sets the price and the number of prizes below.
    if (!(times in DynamicLotteryTimes)) throw error(BAD_REQUEST);
    // The free throw covers a single ring. A larger throw is charged by `ringPrice` even if the
    // free one is still unused.
    const isFree = times === DynamicLotteryTimes.ONE_TIMES && server.used(player, freeOf(round)) < FREE;
    if (isFree) call.use(freeOf(round), FREE);
    else call.take(ringPrice(times, player.items[settings.lotteryItem] ?? 0, settings));
    // Gives each prize separately, so that the client shows two equal prizes as two.
    const reward = Array.from({ length: times }, () => call.give(weighted(magpieTables.limitLotteryPoolRef).reward));
    // Adds one pearl per ring, free throws included.
    reward.push(call.give([[eItem.LimitLotteryPearl, times]]));
    // Advances the count behind the `ringWish` deed by the number of rings, not by one per
    // request.
    server.count(player, 'ringWish', times);
    return { playerInfo: playerInfoOf(server, player, round), reward: reward.flat() };
  },

  [CmdCode.LimitLotteryExchange]({ activityId, refId = 0, count = 1 }, call) {
    const { server, player } = call;
    // Accepts the rewarding phase too, so that pearls can still be spent after the last throw.
    const { exchanged } = wishesOf(server, player, checkRound(server, LimitLottery, activityId, [ongoing, rewarding]));
    const row = magpieTrades.find((row) => row.refId === refId);
    if (!row) throw error(BAD_REQUEST);
    // Worked out before the payment but stored after it, so a payment that fails with an error
    // leaves the count alone. With a limit of 3 and 2 trades done, a count of 2 gives 4 and is
    // refused.
    const done = (exchanged[refId] ?? 0) + count;
    if (done > row.count) throw error(USED_UP);
    call.take(row.cost, count);
    exchanged[refId] = done;
    return { exchangeInfo: { refId, count: done }, reward: call.give(row.reward, count) };
  },

  [CmdCode.LimitLotteryTaskReward]({ activityId, refId = 0 }, call) {
    const { server, player } = call;
    const round = checkRound(server, LimitLottery, activityId, [ongoing, rewarding]);
    const task = tasks.find((task) => task.refId === refId);
    const earned = claimIn(server, player, round, task, wishesOf(server, player, round).tasks);
    // A reward claimed after play has ended would bring rings that can no longer be thrown, so
    // `drawnOut` swaps them for prizes.
    const reward = call.give(isPlayed(server, round) ? earned : drawnOut(earned, tickets));
    // Read after the claim, so the reply shows the task's new state.
    return { task: tasksOf(server, player, round).find((task) => task.refId === refId), reward };
  },

  [CmdCode.LimitLotteryBuy]({ activityId, refId = 0, count = 1 }, call) {
    const { server, player } = call;
    const round = checkRound(server, LimitLottery, activityId);
    const gift = magpieGifts.find(({ giftId }) => giftId === refId);
    // The gift sold for money is refused here, because it is delivered through `offers`.
    if (!gift || gift.productId) throw error(BAD_REQUEST);
    if (gift.vipExp > vipExpOf(server, player, round)) throw error(NOT_DONE);
    // Counts the purchase against the daily limit before taking the cost. The reply then reads the
    // new total from the same counter.
    call.use(limitOf(gift), gift.buyLimit, 'day', count);
    if (gift.cost) call.take(gift.cost, count);
    return { gift: { refId, count: call.used(limitOf(gift)) }, reward: call.give(gift.reward, count) };
  },
};

/**
 * The cast relies on the gift table having a row for `RING_PRODUCT`. Without one, reading
 * `sold.desc` below would fail as soon as the module loads.
 */
const sold = magpieGifts.find(({ productId }) => productId === RING_PRODUCT) as LimitLotteryGiftRef;

export const offers: Feature['offers'] = {
  [CmdPayType.LimitLotteryActivityType]: {
    products: [priced(RING_PRODUCT, sold.desc, 6_800)],
    check(server, player) {
      const isOn = roundsOf(server, LimitLottery).some((round) => isPlayed(server, round));
      if (!isOn) throw error(OVER);
      // The limit is applied here, before the payment.
      if (server.used(player, limitOf(sold)) >= sold.buyLimit) throw error(USED_UP);
    },
    deliver(server, player) {
      // The purchase is already paid for, so it is counted with no limit, and the client is told
      // the new total.
      const count = server.use(player, limitOf(sold), Infinity);
      const reward = server.give(player, sold.reward);
      server.tell(player, CmdCode.LimitLotteryBuyBc, { gift: { refId: sold.giftId, count }, reward });
    },
  },
};
