/** Server side of the payment puzzle (良辰拼图): each day with a large enough payment completes a piece of a picture. */
import { Day } from '../../../src/core/defs/Constants';
import type { CmdPayPuzzleTabTask } from '../../../src/gen/proto/payPuzzle_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, TaskState } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { payPuzzle } from '../../tables/support/payPuzzles';
import { checkRound, findRound, type Round, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, NOT_DONE } from '../refusals';
import { dayOf } from '../serverZone';
import { paidToday } from './recharge';

/**
 * Turns daily payments into puzzle pieces and gives out the rewards for pieces and whole pictures.
 * Each tab of the table is one picture with its own state per player and round. A payment reaches
 * `counted`, which adds at most one entry per day to a picture's `days`. The number of entries
 * decides how many pieces are complete, in the order of the task table, so gaps between the days
 * don't matter. The reward handlers check that number and then mark `claimed` or `isDone`, and
 * `unclaimed` lists what remains.
 */
const { PayPuzzle } = CmdEnumActivityType;
const { payPuzzleTabRef: tabs, payPuzzleTaskRef: tasks } = payPuzzle;

/**
 * The entry at position n of `days` belongs to the picture's task at position n, so entries must
 * stay in the order in which they were added.
 */
interface Picture {
  /**
   * Days on which the player paid enough to complete a piece of the puzzle. `paid` is the day's total at that moment,
   * in hundredths of a yuan.
   */
  days: { day: number; paid: number }[];
  /** Ids of the puzzle pieces whose rewards the player has claimed. */
  claimed: number[];
  /** True once the player has claimed the reward for the whole picture. */
  isDone: boolean;
}

/**
 * The state of a round is one object keyed by tab id. A picture is created on first access, even
 * by a mere query, and callers change the returned object in place.
 */
function pictureOf(server: GameServer, player: Player, round: Round, tabId: number): Picture {
  const pictures = stateIn<Record<number, Picture>>(server, player, round, () => ({}));
  pictures[tabId] ??= { days: [], claimed: [], isDone: false };
  return pictures[tabId];
}

/** Returns the VIP experience for a payment in hundredths of a yuan. */
const vipExpOf = (paid: number) => Math.floor(paid / 10);
/**
 * Keeps the order of the table, which decides which piece comes next.
 */
const tasksOf = (tabId: number) => tasks.filter((task) => task.tabId === tabId);

/** Returns the completed pieces of a puzzle, and the piece that the player can still complete today. */
function recordsOf(server: GameServer, player: Player, round: Round, tabId: number): Init<CmdPayPuzzleTabTask>[] {
  const { days, claimed } = pictureOf(server, player, round, tabId);
  const hasCounted = days.some(({ day }) => day === dayOf(server.now()));
  // If today hasn't counted yet, today's payments so far stand for the next piece. This builds a
  // new array, because pushing to `days` would count the day as completed.
  const begun = hasCounted ? days : [...days, { paid: paidToday(server, player) }];
  // With two counted days and nothing counted today, this yields three records: two completed
  // pieces and one in progress. If all pieces are complete, the extra entry has no task and drops
  // out.
  return tasksOf(tabId)
    .slice(0, begun.length)
    .map(({ refId: taskId }, index) => {
      const { paid } = begun[index];
      const isReached = index < days.length;
      // `claimed` is tested first because a claimed piece is also a reached one.
      const state = claimed.includes(taskId) ? TaskState.Finished : isReached ? TaskState.Achieved : TaskState.Accepted;
      // A payment of 600 gives a progress of 60 in VIP experience and a `rechargeCount` of 6 in
      // whole yuan.
      return { tabId, taskId, state, progress: BigInt(vipExpOf(paid)), rechargeCount: Math.floor(paid / 100) };
    });
}

const allRecords = (server: GameServer, player: Player, round: Round) =>
  tabs.flatMap(({ refId }) => recordsOf(server, player, round, refId));

/**
 * Uses `>=` because `counted` goes on adding days after the last piece is complete.
 */
const isFull = ({ days }: Picture, tabId: number) => days.length >= tasksOf(tabId).length;

export const activities: Feature['activities'] = {
  payPuzzle: {
    type: PayPuzzle,
    shown: { activityName: '良辰拼图' },
    played: 10 * Day,
    counts: ['pay'],
    // Checks each picture against its own threshold, so one payment can complete a piece in
    // several pictures.
    counted(server, player, round) {
      const paid = paidToday(server, player);
      const day = dayOf(server.now());
      for (const { refId, payAmount } of tabs) {
        const { days } = pictureOf(server, player, round, refId);
        // `payAmount` is compared with VIP experience, not money: a threshold of 60 takes a
        // payment of 600. Once today is recorded, later payments today neither add a piece nor
        // change the recorded `paid`.
        if (vipExpOf(paid) >= payAmount && !days.some((one) => one.day === day)) days.push({ day, paid });
      }
      const { activityId } = round;
      // Sent even if no day was added, because the payment may have moved the progress of the open
      // piece.
      server.tell(player, CmdCode.PayPuzzleTaskChangeBc, { activityId, tasks: allRecords(server, player, round) });
    },
    unclaimed(server, player, round) {
      const left = tabs.flatMap(({ refId, bigReward }) => {
        const picture = pictureOf(server, player, round, refId);
        const reached = tasksOf(refId).slice(0, picture.days.length);
        const rewards = reached.filter((task) => !picture.claimed.includes(task.refId)).map(({ reward }) => reward);
        // The reward for the picture is added only if all pieces are complete and it hasn't been
        // claimed. Unclaimed pieces don't hold it back.
        return isFull(picture, refId) && !picture.isDone ? [...rewards, bigReward] : rewards;
      });
      return left.join(',') || undefined;
    },
    tables: payPuzzle,
  },
};

const doneIn = (server: GameServer, player: Player, round: Round) =>
  tabs.filter(({ refId }) => pictureOf(server, player, round, refId).isDone).map(({ refId }) => refId);

export const handlers: Handlers = {
  // Without a matching round, the reply is empty, whereas the two reward requests go through
  // `checkRound`.
  [CmdCode.PayPuzzleInfo]({ activityId }, { server, player }) {
    const round = findRound(server, PayPuzzle, activityId);
    if (!round) return {};
    return {
      activityId,
      endTime: BigInt(round.endTime),
      tasks: allRecords(server, player, round),
      rewardTabIds: doneIn(server, player, round),
    };
  },

  [CmdCode.PayPuzzleTaskReward]({ activityId, tabId = 0, taskId }, call) {
    const { server, player } = call;
    const round = checkRound(server, PayPuzzle, activityId);
    const task = tasksOf(tabId).find(({ refId }) => refId === taskId);
    if (!task) throw error(BAD_REQUEST);
    const { days, claimed } = pictureOf(server, player, round, tabId);
    // Compares the task's id with the number of counted days, which presumes that ids run from 1
    // within each tab. With three counted days, tasks 1 to 3 can be claimed.
    if (task.refId > days.length) throw error(NOT_DONE);
    if (claimed.includes(task.refId)) throw error(CLAIMED);
    claimed.push(task.refId);
    // Read after the id was pushed, so the record in the reply has the state `Finished`.
    const record = recordsOf(server, player, round, tabId).find((one) => one.taskId === taskId);
    return { task: record, reward: call.give(task.reward) };
  },

  [CmdCode.PayPuzzleBigReward]({ activityId, tabId }, call) {
    const { server, player } = call;
    const round = checkRound(server, PayPuzzle, activityId);
    const tab = tabs.find(({ refId }) => refId === tabId);
    if (!tab) throw error(BAD_REQUEST);
    const picture = pictureOf(server, player, round, tab.refId);
    // Only completed pieces matter here; their own rewards may still be unclaimed.
    if (!isFull(picture, tab.refId)) throw error(NOT_DONE);
    if (picture.isDone) throw error(CLAIMED);
    // Set before `doneIn` runs, so that the returned list includes this picture.
    picture.isDone = true;
    return { rewardTabIds: doneIn(server, player, round), reward: call.give(tab.bigReward) };
  },
};
