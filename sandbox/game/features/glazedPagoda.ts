/** Server side of the glazed pagoda (琉璃宝塔), a prize draw: players win all rewards of a floor to reach the next one. */
import { Day } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdRedPointType } from '../../../src/runtime/net/protocol/enums';
import { pagoda } from '../../tables/support/pagodaRound';
import { checkRound, dayIn, findRound, isPlayed, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { earnedToday, isEarned } from '../paymentGifts';
import { BAD_REQUEST, NOT_DONE, USED_UP } from '../refusals';
import { claimIn, drawnOut, kindsOf, leftOf, taskIn } from '../roundTasks';
import { isOpen } from './funcOpen';

/**
 * Runs a draw without replacement, floor by floor, next to daily gifts and tasks that bring
 * rewards. Per round it stores only which rewards were drawn and which tasks were claimed; the
 * current floor is worked out from the draws each time. The handlers change this state directly
 * and then build their replies from it, so the replies show the new situation. The badge repeats
 * the conditions of the handlers and must be kept in step with them.
 */
const { GlazedPagoda } = CmdEnumActivityType;

interface Climb {
  /**
   * IDs of the reward rows drawn so far. The floor is not stored, since `layerOf` derives it from
   * this list.
   */
  drawn: number[];
  claimed: number[];
}

const tasks = pagoda.glazedPagodaTaskRef.map((row) => ({ ...row, condition: row.finishCondition }));

/**
 * Rewards of the lowest floor. Tickets are useless after the activity's end, so each ticket that the player hasn't
 * claimed by then is replaced with a random one of these rewards.
 */
const lowest = pagoda.glazedPagodaRewardRef.filter(({ layer }) => layer === 1);
/**
 * A function rather than a fixed reward, so that the random choice is made on each call and not
 * once when the module loads.
 */
const tickets = { [eItem.XiangNang]: () => lowest[Math.floor(Math.random() * lowest.length)].reward };

export const activities: Feature['activities'] = {
  glazedPagoda: {
    type: GlazedPagoda,
    shown: { activityName: '琉璃宝塔' },
    played: 3 * Day,
    counts: [...kindsOf(tasks), 'pay'],
    counted(server, player, round) {
      server.tell(player, CmdCode.GlazedPagodaTaskUpdateBc, { taskInfos: tasksOf(server, player, round) });
    },
    unclaimed: (server, player, round) =>
      drawnOut(leftOf(server, player, round, tasks, climbOf(server, player, round).claimed), tickets),
    // Gives undefined while the feature is closed to the player, so gifts they could not have
    // claimed are not handed out.
    unclaimedToday: (server, player, round) =>
      isOpen(server, player, eFnId.GlazedPagoda)
        ? earnedToday(server, player, round, pagoda.glazedPagodaGiftRef, ({ giftId }) => giftKey(giftId), tickets)
        : undefined,
    currency: [eItem.XiangNang],
    tables: pagoda,
  },
};

/**
 * Callers push to the lists of the returned object, so it has to be the stored state itself and
 * not a copy.
 */
const climbOf = (server: GameServer, player: Player, round: Round) =>
  stateIn<Climb>(server, player, round, () => ({ drawn: [], claimed: [] }));

/**
 * Keeps the order of the table. `layerOf` takes the first remaining row as the lowest floor, so
 * the table must be sorted by floor.
 */
const leftIn = ({ drawn }: Climb) => pagoda.glazedPagodaRewardRef.filter(({ refId }) => !drawn.includes(refId));

/** Returns the lowest floor that has rewards left. If all are drawn, returns the number after the last floor. */
const layerOf = (climb: Climb) => leftIn(climb)[0]?.layer ?? pagoda.glazedPagodaCostRef.length + 1;

/** Returns the tasks that are open by now: more of them open each day. */
function tasksOf(server: GameServer, player: Player, round: Round) {
  const { claimed } = climbOf(server, player, round);
  return openTasks(server, round).map((task) => {
    // The messages call the ID `taskRefId`, so it is renamed here, and the other fields are passed
    // on as they are.
    const { taskId, ...told } = taskIn(server, player, round, task, claimed);
    return { taskRefId: taskId, ...told };
  });
}

/**
 * A task with `days` 2 is left out while `dayIn` returns 1, and stays open from 2 on.
 */
const openTasks = (server: GameServer, round: Round) => tasks.filter(({ days }) => days <= dayIn(server, round));

/**
 * The key has no activity ID, so purchases made on the same day count together, whatever the
 * round.
 */
const giftKey = (giftId: number) => `pagoda gift ${giftId}`;
const giftOf = (server: GameServer, player: Player, giftId: number) => ({
  giftId,
  buyCountDaily: server.used(player, giftKey(giftId)),
});

export const handlers: Handlers = {
  [CmdCode.GlazedPagodaInfo]({ activityId }, { server, player }) {
    const round = findRound(server, GlazedPagoda, activityId);
    // An unknown round gets an empty reply, while the other handlers go through `checkRound`.
    if (!round) return {};
    const climb = climbOf(server, player, round);
    return {
      activityId,
      layer: layerOf(climb),
      rewardRefId: climb.drawn,
      taskInfos: tasksOf(server, player, round),
      gifts: pagoda.glazedPagodaGiftRef.map(({ giftId }) => giftOf(server, player, giftId)),
    };
  },

  [CmdCode.GlazedPagodaSummon]({ activityId }, call) {
    const { server, player } = call;
    const climb = climbOf(server, player, checkRound(server, GlazedPagoda, activityId));
    const layer = layerOf(climb);
    // The IDs in the cost table are floor numbers. With 7 floors, `layerOf` returns 8 once
    // everything is drawn, no price is found, and the draw is refused.
    const price = pagoda.glazedPagodaCostRef.find(({ refId }) => refId === layer);
    if (!price) throw error(USED_UP);
    call.take(price.cost);
    // Only rewards left on the current floor take part, each with the same chance. A floor with 3
    // rewards is therefore finished after exactly 3 draws.
    const rows = leftIn(climb).filter((row) => row.layer === layer);
    const { refId, reward } = rows[Math.floor(Math.random() * rows.length)];
    climb.drawn.push(refId);
    // The floor is worked out again after the push: drawing the last reward of floor 2 reports
    // floor 3.
    return { summonRefId: refId, layer: layerOf(climb), reward: call.give(reward) };
  },

  [CmdCode.GlazedPagodaBuyGift]({ activityId, giftId = 0, count = 1 }, call) {
    const { server, player } = call;
    checkRound(server, GlazedPagoda, activityId);
    const gift = pagoda.glazedPagodaGiftRef.find((row) => row.giftId === giftId);
    if (!gift) throw error(BAD_REQUEST);
    if (!isEarned(server, player, gift)) throw error(NOT_DONE);
    // `buyLimit` applies per day, and `count` packs are used up at once.
    call.use(giftKey(giftId), gift.buyLimit, 'day', count);
    if (gift.cost) call.take(gift.cost, count);
    return { gift: giftOf(server, player, giftId), reward: call.give(gift.reward, count) };
  },

  [CmdCode.GlazedPagodaTakeTaskReward]({ activityId, taskRefId }, call) {
    const { server, player } = call;
    const round = checkRound(server, GlazedPagoda, activityId);
    // A task that is not open yet is not found, so `claimIn` has to deal with undefined.
    const task = openTasks(server, round).find(({ refId }) => refId === taskRefId);
    const reward = call.give(claimIn(server, player, round, task, climbOf(server, player, round).claimed));
    // Built after the claim, so the client sees the task in its new state.
    return { taskInfo: tasksOf(server, player, round).find((one) => one.taskRefId === taskRefId), reward };
  },
};

/** The badge is shown if the player can draw a reward, or can claim a free pack or the reward of a task. */
export const badges: Feature['badges'] = {
  [CmdRedPointType.GlazedPagodaRed]: (server, player) =>
    isOpen(server, player, eFnId.GlazedPagoda) &&
    roundsOf(server, GlazedPagoda).some((round) => {
      const climb = climbOf(server, player, round);
      const layer = layerOf(climb);
      // Takes the price of a floor to be its number, so floor 3 needs 3 tickets. The draw itself
      // reads the price from the cost table, so the two must agree. The first check excludes a
      // finished pagoda, whose floor is one past the last.
      const canDraw = layer <= pagoda.glazedPagodaCostRef.length && (player.items[eItem.XiangNang] ?? 0) >= layer;
      const hasGift = pagoda.glazedPagodaGiftRef.some(
        (gift) =>
          !gift.cost && isEarned(server, player, gift) && server.used(player, giftKey(gift.giftId)) < gift.buyLimit,
      );
      // Only tasks that are open by now count here, whereas `unclaimed` looks at all of them.
      return (
        isPlayed(server, round) &&
        (canDraw || hasGift || !!leftOf(server, player, round, openTasks(server, round), climb.claimed))
      );
    }),
};
