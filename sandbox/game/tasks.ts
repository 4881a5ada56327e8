/** The player's tasks of every kind: which are hers, how far she is, and what she has claimed. */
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
  /** The function in which it is done, 0 for none. */
  fnId: number;
}

interface Kept {
  /** Claimed tasks and opened chests, by kind. */
  claimed: Record<number, number[]>;
  chests: Record<number, number[]>;
  /** The main task that she is at. */
  mainId: number;
}

/** Where the tasks of each kind stand. Those of features that are still to come have no rows. */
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

/** In the order of their ids, whatever file they come from. */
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

/** What she can see: of the main tasks the one that she is at, of the daily ones those of open functions. */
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

/** Beyond the target as well. */
function progressIn(server: GameServer, player: Player, { type, id, condition }: Task) {
  return type === dailyType ? server.used(player, todayOf(id)) : progressOf(server, player, condition);
}

/** What has been done of a daily task, counted apart: it begins anew by itself. */
const todayOf = (id: number) => `task ${id}`;

/** Those of her tasks that a deed has brought nearer to their target. */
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

/** She stays at hers, though others were put in before it, until it is claimed; where it is gone, at the one behind it. */
export function mainTaskOf(server: GameServer, player: Player): Task | undefined {
  const kept = keptOf(server, player);
  const open = openMainTasks(server, player);
  const isClaimed = kept.claimed[mainType]?.includes(kept.mainId);
  const current = open.find(({ id }) => !isClaimed && id >= kept.mainId) ?? open.at(0);
  kept.mainId = current?.id ?? 0;
  return current;
}

/** Those that were put in before hers. */
export function missedMainTasks(server: GameServer, player: Player): Task[] {
  const current = mainTaskOf(server, player);
  return openMainTasks(server, player).filter(({ id }) => current && id < current.id);
}

function openMainTasks(server: GameServer, player: Player) {
  const claimed = keptOf(server, player).claimed[mainType] ?? [];
  return tasks.filter(({ type, id }) => type === mainType && !claimed.includes(id));
}
