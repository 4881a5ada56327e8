/**
 * Server side of the seven-day festival: each day opens more tasks and packs. Both give points, which unlock a suit of
 * clothes.
 */
import { Day } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdSevenDayActivityInfo } from '../../../src/gen/proto/sevenDayActivity_pb';
import type { CmdTaskVO } from '../../../src/gen/proto/task_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdRedPointType, TaskState } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { festivals, type SevenDayTask as Task } from '../../tables/support/sevenDays';
import { stackOf } from '../../tables/support/stacks';
import { checkRound, dayIn, doneIn, isPlayed, type Round, roundsOf, stateIn } from '../activities';
import type { Call, Handlers } from '../Call';
import { isMeant, type Kind, kindOf, progressOf } from '../conditions';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, CLAIMED, CLOSED, NO_TASK, NOT_DONE, USED_UP } from '../refusals';
import { isOpen } from './funcOpen';

const { SevenDayActivity } = CmdEnumActivityType;
const { ongoing, activityEnd, rewarding } = DynamicActivityState;

/**
 * What a player has done in one round: ids of claimed tasks in `claimed`, number of purchases by
 * pack id in `bought`, and ids of claimed milestones in `phases`.
 */
interface Own {
  claimed: number[];
  bought: Record<number, number>;
  phases: number[];
  ignoreTips: boolean;
  /**
   * Progress of the tasks that depend on a value in `figures`, by task id. Stored so that it doesn't change after the
   * last day for tasks.
   */
  reached: Record<number, number>;
}

/**
 * Tasks for one of these values look at what the player has now, such as their level. All other tasks only count what
 * players do during the festival.
 */
const figures: ReadonlySet<Kind> = new Set<Kind>(['level', 'power', 'petPower', 'clothes', 'income']);

/**
 * Seven days for tasks, then two more in which players can still claim rewards and buy packs.
 */
const [PLAYED, AWARDED] = [7 * Day, 2 * Day];
/**
 * Pause after the first festival, which is only for new servers. The pause is so long that this festival never takes
 * place again.
 */
const NEVER_AGAIN = 10_000 * Day;
const length = PLAYED + AWARDED;

/**
 * The first festival has no number in its name: the names run `sevenDays`, `sevenDays1`,
 * `sevenDays2` and so on. `festivalIn` looks festivals up by these names.
 */
const byName = new Map(festivals.map((festival, turn) => [`sevenDays${turn || ''}`, festival]));

/**
 * Cuts the number of the round off the activity id, so `sevenDays1_3` leads to the festival
 * `sevenDays1`. An unknown name gives the first festival.
 */
const festivalIn = ({ activityId }: Round) => byName.get(activityId.replace(/_\d+$/, '')) ?? festivals[0];

/**
 * The festivals follow each other without overlap, each `length` (nine days) after the one before.
 * From the second on they repeat: with four festivals, the second runs from day 9 to 18, then
 * pauses for (4 - 2) * 9 = 18 days while the third and fourth take place, and returns on day 36.
 * The set in `counts` removes duplicates, since several tasks can count the same kind.
 */
export const activities: Feature['activities'] = Object.fromEntries(
  [...byName].map(([name, { tasks, tables }], turn) => [
    name,
    {
      type: SevenDayActivity,
      shown: { activityName: '七日庆典' },
      played: PLAYED,
      awarded: AWARDED,
      since: turn * length,
      pause: turn ? (festivals.length - 2) * length : NEVER_AGAIN,
      counts: [...new Set(tasks.map(({ condition }) => kindOf(condition)))],
      unclaimed: leftLying,
      currency: [eItem.SEVEN_DAY_ACTIVITY_SCORE],
      tables,
    },
  ]),
);

/**
 * Returns the stored object itself, so changes that the handlers make to it are kept for the
 * round.
 */
const ownIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Own>(server, player, round, () => ({ claimed: [], bought: {}, phases: [], ignoreTips: false, reached: {} }));

/**
 * Returns the progress of a task, never more than its target. For `figures` this also writes: it
 * stores the current value while the days for tasks last, and afterwards only reads it.
 */
function progressIn(server: GameServer, player: Player, round: Round, task: Task) {
  const { condition, target, sevenDayGoalTaskRefId: id } = task;
  const kind = kindOf(condition);
  if (!figures.has(kind)) return Math.min(doneIn(server, player, round, kind), target);
  const { reached } = ownIn(server, player, round);
  // After the last day for tasks, the value from the last call counts. If that was level 28 of 30,
  // reaching level 30 later doesn't finish the task. A task that was never looked at in time stays
  // at 0.
  if (isPlayed(server, round)) reached[id] = Math.min(progressOf(server, player, condition), target);
  return reached[id] ?? 0;
}

function recordOf(server: GameServer, player: Player, round: Round, task: Task): Init<CmdTaskVO> {
  const progress = progressIn(server, player, round, task);
  const isClaimed = ownIn(server, player, round).claimed.includes(task.sevenDayGoalTaskRefId);
  // A claim counts before progress, because a value such as power can fall below the target again,
  // which must not reopen the task. With a target of 3, progress 2 gives `Accepted` and 3 gives
  // `Achieved`.
  const state = isClaimed ? TaskState.Finished : progress < task.target ? TaskState.Accepted : TaskState.Achieved;
  return { taskRefId: task.sevenDayGoalTaskRefId, state, progress: BigInt(progress) };
}

/**
 * Lists the tasks of all days, including those that aren't open yet. Since `recordOf` leads to
 * `progressIn`, building this list also stores the current `figures`.
 */
function infoOf(server: GameServer, player: Player, round: Round): Init<CmdSevenDayActivityInfo> {
  const { bought, phases, ignoreTips } = ownIn(server, player, round);
  return {
    activityId: round.activityId,
    taskInfo: festivalIn(round).tasks.map((task) => recordOf(server, player, round, task)),
    giftInfo: Object.entries(bought).map(([refId, buyCount]) => ({ refId: Number(refId), buyCount })),
    activeRewardRefId: phases,
    ignoreTips,
  };
}

const isPoint = (entry: string) => stackOf(entry)[0] === eItem.SEVEN_DAY_ACTIVITY_SCORE;

/**
 * Returns the rewards that the player hasn't claimed: those of finished tasks, and of all milestones that the player
 * reaches with the points from these tasks.
 */
function leftLying(server: GameServer, player: Player, round: Round) {
  // Milestones are measured against the points that the player holds, so this must run while these
  // are still among the player's items.
  const { phases } = ownIn(server, player, round);
  const { tasks, tables } = festivalIn(round);
  const done = tasks
    .filter((task) => recordOf(server, player, round, task).state === TaskState.Achieved)
    .flatMap(({ reward }) => reward.split(','));
  // Points from unclaimed tasks aren't among the player's items yet, so they are added up here. A
  // player with 80 points and finished tasks worth 30 still reaches a milestone at 100.
  const points = done.filter(isPoint).reduce((sum, entry) => sum + stackOf(entry)[1], 0);
  const opened = tables.sevenDayActiveRewardRef.filter(
    ({ refId, needActive }) => !phases.includes(refId) && hasPoints(player, needActive, points),
  );
  // Leaves the points themselves out, since they have already done their work by opening
  // milestones. Gives an empty string if nothing is left.
  return [...done.filter((entry) => !isPoint(entry)), ...opened.map(({ reward }) => reward)].join(',');
}

/**
 * Refuses the request unless the festival is open. Players can claim rewards and buy packs until it closes, even after
 * the last day for tasks.
 */
function enter(call: Call, activityId?: string) {
  const { server, player } = call;
  if (!isOpen(server, player, eFnId.sevenDayActivity)) throw error(CLOSED);
  // Names the accepted states because `activityEnd` and `rewarding` must pass as well as
  // `ongoing`. Each handler that changes something for the player starts here.
  const round = checkRound(server, SevenDayActivity, activityId, [ongoing, activityEnd, rewarding]);
  return { round, own: ownIn(server, player, round) };
}

export const handlers: Handlers = {
  [CmdCode.SevenDayActivityInfo]: (_, { server, player }) => ({
    infos: roundsOf(server, SevenDayActivity).map((round) => infoOf(server, player, round)),
  }),

  [CmdCode.SevenDayActivityTaskReward]({ activityId, refId }, call) {
    const { server, player } = call;
    const { round, own } = enter(call, activityId);
    const task = festivalIn(round).tasks.find((row) => row.sevenDayGoalTaskRefId === refId);
    // A task of a later day is refused as if it didn't exist: on day 2, a request for a task with
    // `days` 3 gets `NO_TASK`, even if its target is already reached.
    if (!task || task.days > dayIn(server, round)) throw error(NO_TASK);
    const { state } = recordOf(server, player, round, task);
    if (state === TaskState.Finished) throw error(CLAIMED);
    if (state !== TaskState.Achieved) throw error(NOT_DONE);
    // Marks the task before the reply is built, so `recordOf` reports it as `Finished`, and a
    // repeated request ends at `CLAIMED`.
    own.claimed.push(task.sevenDayGoalTaskRefId);
    return { taskInfo: recordOf(server, player, round, task), reward: call.give(task.reward) };
  },

  [CmdCode.SevenDayActivityPurchaseGift]({ activityId, refId = 0 }, call) {
    const { round, own } = enter(call, activityId);
    const pack = festivalIn(round).tables.sevenDayGoalShopRef.find((row) => row.sevenDayGoalShopRefId === refId);
    if (!pack || pack.days > dayIn(call.server, round)) throw error(BAD_REQUEST);
    // Works out the new count but stores it only after `call.take`. If taking the price throws,
    // the purchase doesn't count towards the limit.
    const buyCount = (own.bought[refId] ?? 0) + 1;
    if (buyCount > pack.canPayCount) throw error(USED_UP);
    call.take(pack.realPrice);
    own.bought[refId] = buyCount;
    return { giftInfo: { refId, buyCount }, reward: call.give(pack.reward) };
  },

  [CmdCode.SevenDayActivityActiveReward]({ activityId, refId = 0 }, call) {
    const { round, own } = enter(call, activityId);
    const phase = festivalIn(round).tables.sevenDayActiveRewardRef.find((row) => row.refId === refId);
    if (!phase) throw error(BAD_REQUEST);
    if (own.phases.includes(refId)) throw error(CLAIMED);
    // Only compares the points and doesn't take them, so the same points open several milestones:
    // 100 points are enough for one at 40 and another at 100.
    if (!hasPoints(call.player, phase.needActive)) throw error(NOT_DONE);
    own.phases.push(refId);
    return { refId, reward: call.give(phase.reward) };
  },

  [CmdCode.SevenDayActivityVipTips]({ activityId, ignoreTips = false }, call) {
    enter(call, activityId).own.ignoreTips = ignoreTips;
    return { ignoreTips };
  },
};

/**
 * `needActive` names an item and a number, in the same form as a reward. `more` stands for points
 * that the player is due but doesn't hold yet; only `leftLying` passes it.
 */
function hasPoints(player: Player, needActive: string, more = 0) {
  const [refId, need] = stackOf(needActive);
  return (player.items[refId] ?? 0) + more >= need;
}

/** Sends the client all tasks on which the player has just made progress. */
export const onCount: Feature['onCount'] = (server, player, kind, amount, detail) => {
  for (const round of roundsOf(server, SevenDayActivity)) {
    const tasks = festivalIn(round).tasks.filter(({ condition }) => isMeant(condition, kind, detail));
    // After the last day for tasks, progress is fixed, so there is nothing to send.
    if (!tasks.length || !isPlayed(server, round)) continue;
    // Takes the total from the same kind of source as the task itself: the player's overall value
    // for `figures`, and otherwise what was done in this round.
    const total = figures.has(kind) ? server.sum(player, kind) : doneIn(server, player, round, kind);
    // `total` includes `amount`, so the difference is the value before this change. This drops
    // tasks that were already finished: with a target of 5, going from 4 to 6 is sent, but going
    // from 6 to 7 isn't.
    const nearer = tasks.filter(({ target }) => total - amount < target);
    // For `figures`, this also stores the new value through `progressIn`, so it is kept even if
    // the player never opens the festival.
    const taskInfo = nearer.map((task) => recordOf(server, player, round, task));
    if (taskInfo.length)
      server.tell(player, CmdCode.SevenDayActivityTaskBc, { activityId: round.activityId, taskInfo });
  }
};

export const badges: Feature['badges'] = {
  [CmdRedPointType.SevenDayActivityRed]: (server, player) =>
    roundsOf(server, SevenDayActivity).some((round) => {
      const { phases } = ownIn(server, player, round);
      const { tasks, tables } = festivalIn(round);
      // The check of the day matters for `figures`: a player's level can already meet a task of
      // day 5 on day 2. The dot would then point to a reward that `SevenDayActivityTaskReward`
      // still refuses.
      const isOwed = tasks.some(
        (task) =>
          task.days <= dayIn(server, round) && recordOf(server, player, round, task).state === TaskState.Achieved,
      );
      return (
        isOwed ||
        tables.sevenDayActiveRewardRef.some(
          ({ refId, needActive }) => !phases.includes(refId) && hasPoints(player, needActive),
        )
      );
    }),
};
