/** Tasks of players: which ones they have, their progress, and which are claimed. */
import type { GetAwayRef } from '../../src/core/config/GetAwayRefMgr';
import type { CmdTaskVO } from '../../src/gen/proto/task_pb';
import { CmdTaskType, TaskState } from '../../src/runtime/net/protocol/enums';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { table, tables } from '../tables';
import { type Condition, isMeant, type Kind, progressOf } from './conditions';
import { isOpen } from './features/funcOpen';
import type { GameServer } from './GameServer';
import type { Player } from './Player';

const { dailyType, mainType } = CmdTaskType;

export interface Task {
  type: CmdTaskType;
  id: number;
  condition: Condition;
  target: number;
  reward: string;
  /** Feature in which the task is done, 0 for none. */
  fnId: number;
}

interface Kept {
  /** IDs of claimed tasks, by type of task. */
  claimed: Record<number, number[]>;
  /** IDs of opened reward chests, by type of task. */
  chests: Record<number, number[]>;
  /** ID of the current main task. */
  mainId: number;
}

/** Name of the data table that contains the tasks of each type. */
const tableOf: Partial<Record<CmdTaskType, string>> = {
  [dailyType]: 'DailyTaskRef',
  [CmdTaskType.achievementType]: 'AchievementTaskRef',
  [mainType]: 'MainTaskRef',
  [CmdTaskType.identityTask]: 'IdentityTaskRef',
  [CmdTaskType.interactTarget]: 'InteractTargetRef',
  [CmdTaskType.clothesTarget]: 'ClothesTargetRef',
  [CmdTaskType.targetTask]: 'TargetTaskRef',
};

const jumps = new Map(table<GetAwayRef>('GetAwayRef').map((row) => [row.id, row]));

/** All tasks. Those of one type are sorted by ID, because several files add rows to the same data table. */
const tasks: readonly Task[] = Object.entries(tableOf).flatMap(([type, name]) =>
  ((tables[name] ?? []) as any[]).map((row) => read(Number(type), row)).sort((a, b) => a.id - b.id),
);

function read(type: CmdTaskType, { id, refId, count, finishCondition, reward, targetLocation }: any): Task {
  const fnId = jumps.get(Number(targetLocation))?.jumpClass ?? 0;
  const target = count ?? finishCondition.target;
  return { type, id: id ?? refId, condition: finishCondition, target, reward, fnId };
}

export const keptOf = (server: GameServer, player: Player) =>
  server.stateOf<Kept>(player, 'task', () => ({ claimed: {}, chests: {}, mainId: 0 }));

/**
 * Returns the tasks that the player can see: of the main tasks only the current one, and daily tasks only if their
 * feature is open.
 */
export function tasksOf(server: GameServer, player: Player): Task[] {
  const main = mainTaskOf(server, player);
  return tasks.filter((task) => {
    if (task.type === mainType) return task === main;
    return task.type !== dailyType || isOpen(server, player, task.fnId);
  });
}

export function recordOf(server: GameServer, player: Player, task: Task): Init<CmdTaskVO> {
  const { type, id: taskRefId, target } = task;
  const progress = progressIn(server, player, task);
  const isClaimed = keptOf(server, player).claimed[type]?.includes(taskRefId);
  const state = isClaimed ? TaskState.Finished : progress < target ? TaskState.Accepted : TaskState.Achieved;
  return { type, taskRefId, state, progress: BigInt(Math.min(progress, target)) };
}

/** Returns the progress of a task. It can be higher than the target. */
function progressIn(server: GameServer, player: Player, { type, id, condition }: Task) {
  return type === dailyType ? server.used(player, todayOf(id)) : progressOf(server, player, condition);
}

/** Name under which the progress of a daily task is counted. These counts start again every day. */
const todayOf = (id: number) => `task ${id}`;

/**
 * Adds an action to the progress of the player's daily tasks. Returns all tasks that the action has advanced, including
 * tasks of other types, whose progress is counted elsewhere.
 */
export function advance(
  server: GameServer,
  player: Player,
  kind: Kind,
  amount: number,
  detail?: number | string,
): Task[] {
  const meant = tasks.filter((task) => isMeant(task.condition, kind, detail));
  for (const { type, id } of meant) if (type === dailyType) server.use(player, todayOf(id), Infinity, 'day', amount);
  const hers = meant.length ? tasksOf(server, player) : [];
  return meant.filter((task) => hers.includes(task) && progressIn(server, player, task) - amount < task.target);
}

// ---- main tasks

/**
 * Returns the player's current main task. It stays the same until the player claims it, even if an update of the game
 * adds tasks before it. If an update removes the task, the next one becomes the current one.
 */
export function mainTaskOf(server: GameServer, player: Player): Task | undefined {
  const kept = keptOf(server, player);
  const open = openMainTasks(server, player);
  const isClaimed = kept.claimed[mainType]?.includes(kept.mainId);
  const current = open.find(({ id }) => !isClaimed && id >= kept.mainId) ?? open.at(0);
  kept.mainId = current?.id ?? 0;
  return current;
}

/** Returns unclaimed main tasks that precede the player's current one. An update of the game can add such tasks. */
export function missedMainTasks(server: GameServer, player: Player): Task[] {
  const current = mainTaskOf(server, player);
  return openMainTasks(server, player).filter(({ id }) => current && id < current.id);
}

function openMainTasks(server: GameServer, player: Player) {
  const claimed = keptOf(server, player).claimed[mainType] ?? [];
  return tasks.filter(({ type, id }) => type === mainType && !claimed.includes(id));
}
