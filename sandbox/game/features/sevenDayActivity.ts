/** The seven-day activity: each day opens more tasks and packs, whose points bring a suit piece by piece. */
import { Day } from '../../../src/core/defs/Constants';
import { DynamicActivityState } from '../../../src/core/defs/DynamicActivityState';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import type { CmdSevenDayActivityInfo } from '../../../src/gen/proto/sevenDayActivity_pb';
import type { CmdTaskVO } from '../../../src/gen/proto/task_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdRedPointType, TaskState } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import {
  sevenDayActiveRewardRef,
  sevenDayGoalShopRef,
  sevenDayGoalTaskRef,
  sevenDayGoalTypeRef,
  sevenDayTasks,
} from '../../tables/support/sevenDays';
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

type Task = (typeof sevenDayTasks)[number];

interface Own {
  claimed: number[];
  bought: Record<number, number>;
  phases: number[];
  ignoreTips: boolean;
  /** How far she was with what she has, such as her level: it counts only while the round is played. */
  reached: Record<number, number>;
}

/** What she has counts as it is, whenever she got it. */
const figures: ReadonlySet<Kind> = new Set<Kind>(['level', 'power', 'petPower', 'clothes', 'income']);

export const activities: Feature['activities'] = {
  sevenDays: {
    type: SevenDayActivity,
    shown: { activityName: '七日庆典' },
    played: 7 * Day,
    awarded: 2 * Day,
    counts: [...new Set(sevenDayTasks.map(({ condition }) => kindOf(condition)))],
    unclaimed: leftLying,
    currency: [eItem.SEVEN_DAY_ACTIVITY_SCORE],
    tables: { sevenDayGoalTypeRef, sevenDayGoalTaskRef, sevenDayGoalShopRef, sevenDayActiveRewardRef },
  },
};

const ownIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Own>(server, player, round, () => ({ claimed: [], bought: {}, phases: [], ignoreTips: false, reached: {} }));

function progressIn(server: GameServer, player: Player, round: Round, task: Task) {
  const { condition, target, sevenDayGoalTaskRefId: id } = task;
  const kind = kindOf(condition);
  if (!figures.has(kind)) return Math.min(doneIn(server, player, round, kind), target);
  const { reached } = ownIn(server, player, round);
  if (isPlayed(server, round)) reached[id] = Math.min(progressOf(server, player, condition), target);
  return reached[id] ?? 0;
}

function recordOf(server: GameServer, player: Player, round: Round, task: Task): Init<CmdTaskVO> {
  const progress = progressIn(server, player, round, task);
  const isClaimed = ownIn(server, player, round).claimed.includes(task.sevenDayGoalTaskRefId);
  const state = isClaimed ? TaskState.Finished : progress < task.target ? TaskState.Accepted : TaskState.Achieved;
  return { taskRefId: task.sevenDayGoalTaskRefId, state, progress: BigInt(progress) };
}

function infoOf(server: GameServer, player: Player, round: Round): Init<CmdSevenDayActivityInfo> {
  const { bought, phases, ignoreTips } = ownIn(server, player, round);
  return {
    activityId: round.activityId,
    taskInfo: sevenDayTasks.map((task) => recordOf(server, player, round, task)),
    giftInfo: Object.entries(bought).map(([refId, buyCount]) => ({ refId: Number(refId), buyCount })),
    activeRewardRefId: phases,
    ignoreTips,
  };
}

const isPoint = (entry: string) => Number(entry.split('_')[1]) === eItem.SEVEN_DAY_ACTIVITY_SCORE;

/** The tasks that she has done, and what all her points together open. */
function leftLying(server: GameServer, player: Player, round: Round) {
  const { phases } = ownIn(server, player, round);
  const done = sevenDayTasks
    .filter((task) => recordOf(server, player, round, task).state === TaskState.Achieved)
    .flatMap(({ reward }) => reward.split(','));
  const points = done.filter(isPoint).reduce((sum, entry) => sum + Number(entry.split('_')[2]), 0);
  const opened = sevenDayActiveRewardRef.filter(
    ({ refId, needActive }) => !phases.includes(refId) && hasPoints(player, needActive, points),
  );
  return [...done.filter((entry) => !isPoint(entry)), ...opened.map(({ reward }) => reward)].join(',');
}

/** Rewards and packs wait until the round closes. */
function enter(call: Call, activityId?: string) {
  const { server, player } = call;
  if (!isOpen(server, player, eFnId.sevenDayActivity)) throw error(CLOSED);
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
    const task = sevenDayTasks.find((row) => row.sevenDayGoalTaskRefId === refId);
    if (!task || task.days > dayIn(server, round)) throw error(NO_TASK);
    const { state } = recordOf(server, player, round, task);
    if (state === TaskState.Finished) throw error(CLAIMED);
    if (state !== TaskState.Achieved) throw error(NOT_DONE);
    own.claimed.push(task.sevenDayGoalTaskRefId);
    return { taskInfo: recordOf(server, player, round, task), reward: call.give(task.reward) };
  },

  [CmdCode.SevenDayActivityPurchaseGift]({ activityId, refId = 0 }, call) {
    const { round, own } = enter(call, activityId);
    const pack = sevenDayGoalShopRef.find((row) => row.sevenDayGoalShopRefId === refId);
    if (!pack || pack.days > dayIn(call.server, round)) throw error(BAD_REQUEST);
    const buyCount = (own.bought[refId] ?? 0) + 1;
    if (buyCount > pack.canPayCount) throw error(USED_UP);
    call.take(pack.realPrice);
    own.bought[refId] = buyCount;
    return { giftInfo: { refId, buyCount }, reward: call.give(pack.reward) };
  },

  [CmdCode.SevenDayActivityActiveReward]({ activityId, refId = 0 }, call) {
    const { own } = enter(call, activityId);
    const phase = sevenDayActiveRewardRef.find((row) => row.refId === refId);
    if (!phase) throw error(BAD_REQUEST);
    if (own.phases.includes(refId)) throw error(CLAIMED);
    if (!hasPoints(call.player, phase.needActive)) throw error(NOT_DONE);
    own.phases.push(refId);
    return { refId, reward: call.give(phase.reward) };
  },

  [CmdCode.SevenDayActivityVipTips]({ activityId, ignoreTips = false }, call) {
    enter(call, activityId).own.ignoreTips = ignoreTips;
    return { ignoreTips };
  },
};

function hasPoints(player: Player, needActive: string, more = 0) {
  const [, refId, need] = needActive.split('_').map(Number);
  return (player.items[refId] ?? 0) + more >= need;
}

/** Tells her of the tasks that a deed has brought nearer to their target. */
export const onCount: Feature['onCount'] = (server, player, kind, amount, detail) => {
  const tasks = sevenDayTasks.filter(({ condition }) => isMeant(condition, kind, detail));
  if (!tasks.length) return;
  for (const round of roundsOf(server, SevenDayActivity)) {
    if (!isPlayed(server, round)) continue;
    const total = figures.has(kind) ? server.sum(player, kind) : doneIn(server, player, round, kind);
    const nearer = tasks.filter(({ target }) => total - amount < target);
    const taskInfo = nearer.map((task) => recordOf(server, player, round, task));
    if (taskInfo.length)
      server.tell(player, CmdCode.SevenDayActivityTaskBc, { activityId: round.activityId, taskInfo });
  }
};

export const badges: Feature['badges'] = {
  [CmdRedPointType.SevenDayActivityRed]: (server, player) =>
    roundsOf(server, SevenDayActivity).some((round) => {
      const { phases } = ownIn(server, player, round);
      const isOwed = sevenDayTasks.some(
        (task) =>
          task.days <= dayIn(server, round) && recordOf(server, player, round, task).state === TaskState.Achieved,
      );
      return (
        isOwed ||
        sevenDayActiveRewardRef.some(
          ({ refId, needActive }) => !phases.includes(refId) && hasPoints(player, needActive),
        )
      );
    }),
};
