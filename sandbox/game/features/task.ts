/**
 * Server side of tasks (任务): players claim a reward for each task that they have finished. To add tasks, a feature adds
 * data rows, and reports what the player does.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import type { ActiveRewardRef } from '../../../src/model/task/ActiveRewardRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdTaskType, TaskState } from '../../../src/runtime/net/protocol/enums';
import { table } from '../../tables';
import { stackOf } from '../../tables/support/stacks';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { CLAIMED, CLOSED, NO_TASK, NOT_DONE } from '../refusals';
import { advance, keptOf, mainTaskOf, missedMainTasks, recordOf, type Task, tasksOf } from '../tasks';
import { isOpen } from './funcOpen';

declare global {
  interface Deeds {
    /** Counts the tasks whose reward the player has claimed, in total and by type of task. */
    task: true;
  }
}

const { dailyType, achievementType, mainType, interactTarget, clothesTarget, targetTask } = CmdTaskType;

const chests = table<ActiveRewardRef>('ActiveRewardRef');

/**
 * Feature that has to be open before players can claim the rewards of a type of task. What players did earlier still
 * counts towards these tasks.
 */
const functionOf: Partial<Record<CmdTaskType, eFnId>> = {
  [dailyType]: eFnId.achieve,
  [achievementType]: eFnId.achieve,
  [interactTarget]: eFnId.interactTarget,
  [clothesTarget]: eFnId.clothesTarget,
  [targetTask]: eFnId.MakeTotalTarge,
};

function checkOpen({ server, player }: Call, type: CmdTaskType) {
  const fnId = functionOf[type];
  if (fnId && !isOpen(server, player, fnId)) throw error(CLOSED);
}

export const handlers: Handlers = {
  [CmdCode.TaskInfoList]({ type = [] }, { server, player }) {
    const asked = tasksOf(server, player).filter((task) => !type.length || type.includes(task.type));
    const opened = Object.keys(keptOf(server, player).chests).map(Number);
    return {
      taskInfo: asked.map((task) => recordOf(server, player, task)),
      activeRewardInfo: opened.map((kind) => chestsOf(server, player, kind)),
    };
  },

  [CmdCode.TaskReward]({ type = 0, taskRefId = 0 }, call) {
    checkOpen(call, type);
    const task = tasksOf(call.server, call.player).find((task) => task.type === type && task.id === taskRefId);
    if (!task) throw error(NO_TASK);
    const { state } = recordOf(call.server, call.player, task);
    if (state === TaskState.Finished) throw error(CLAIMED);
    if (state !== TaskState.Achieved) throw error(NOT_DONE);
    return { type, taskRefId: [taskRefId], reward: claim(call, [task]) };
  },

  [CmdCode.TaskOnceReward]({ type = 0 }, call) {
    const { server, player } = call;
    checkOpen(call, type);
    const done = tasksOf(server, player).filter(
      (task) => task.type === type && recordOf(server, player, task).state === TaskState.Achieved,
    );
    if (!done.length) throw error(NOT_DONE);
    const reward = claim(call, done);
    return { type, taskRefId: done.map(({ id }) => id), reward, activeRewardInfo: chestsOf(server, player, type) };
  },

  [CmdCode.TaskActiveReward]({ type = 0, activeRewardRefId = 0 }, call) {
    const { server, player } = call;
    checkOpen(call, type);
    const chest = chests.find((row) => row.type === type && row.activeRewardRefId === activeRewardRefId);
    if (!chest) throw error(NO_TASK);
    const opened = keptOf(server, player).chests;
    if (opened[type]?.includes(activeRewardRefId)) throw error(CLAIMED);
    if (!hasPoints(player, chest)) throw error(NOT_DONE);
    opened[type] = [...(opened[type] ?? []), activeRewardRefId];
    return { activeRewardInfo: chestsOf(server, player, type), reward: call.give(chest.reward) };
  },

  /**
   * An update of the game can add main tasks that come before the player's current one. The player decides whether to
   * do the added tasks or to skip them for good.
   */
  [CmdCode.TaskMainSweep]({ sweep = false }, { server, player }) {
    const kept = keptOf(server, player);
    const missed = missedMainTasks(server, player).map(({ id }) => id);
    if (sweep) kept.mainId = 0;
    else kept.claimed[mainType] = [...(kept.claimed[mainType] ?? []), ...missed];
    const next = mainTaskOf(server, player);
    return { sweep, newTask: next && recordOf(server, player, next) };
  },
};

export const record: Feature['record'] = (player, server) => ({
  sweepTaskFlag: missedMainTasks(server, player).length > 0,
});

export const onCount: Feature['onCount'] = (server, player, kind, ...deed) => {
  tell(server, player, advance(server, player, kind, ...deed));
  // A higher level, VIP level or stage can unlock features with daily tasks. The client doesn't have these tasks yet.
  if (kind === 'level' || kind === 'vip' || kind === 'stage')
    tell(
      server,
      player,
      tasksOf(server, player).filter(({ type }) => type === dailyType),
    );
};

/** Resets the daily tasks, their points, and the chests that the points open. */
export const daily: Feature['daily'] = (server, player) => {
  const { claimed, chests } = keptOf(server, player);
  claimed[dailyType] = [];
  chests[dailyType] = [];
  server.stack(player, eItem.DAILY_POINT, -(player.items[eItem.DAILY_POINT] ?? 0));
};

function claim(call: Call, done: readonly Task[]) {
  const { server, player } = call;
  const { claimed } = keptOf(server, player);
  for (const { type, id } of done) {
    claimed[type] = [...(claimed[type] ?? []), id];
    server.count(player, 'task', 1, type);
  }
  // When a main task is claimed, the client also needs the next one.
  if (done.some(({ type }) => type === mainType)) tell(server, player, [...done, mainTaskOf(server, player)]);
  return call.give(done.map(({ reward }) => reward).join(','));
}

/** Returns the rewards that the player has earned with points from daily tasks, but hasn't claimed. */
export const missed: Feature['missed'] = {
  [eFnId.achieve](server, player) {
    const opened = keptOf(server, player).chests[dailyType] ?? [];
    const closed = chests.filter(({ type, activeRewardRefId: id }) => type === dailyType && !opened.includes(id));
    const ready = closed.filter((chest) => hasPoints(player, chest));
    return ready.map(({ reward }) => reward).join(',');
  },
};

function hasPoints(player: Player, { needActive }: ActiveRewardRef) {
  const [point, need] = stackOf(needActive);
  return (player.items[point] ?? 0) >= need;
}

function tell(server: GameServer, player: Player, changed: readonly (Task | undefined)[]) {
  const taskInfo = changed.flatMap((task) => (task ? recordOf(server, player, task) : []));
  if (taskInfo.length) server.tell(player, CmdCode.TaskInfoVobc, { taskInfo });
}

function chestsOf(server: GameServer, player: Player, type: CmdTaskType) {
  return { type, activeRewardRefId: keptOf(server, player).chests[type] ?? [] };
}
