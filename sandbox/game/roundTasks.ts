/** Tasks of timed activities: the player's progress since the activity round began, and the rewards. */
import type { FinishCondition } from '../../src/model/task/MainTaskRefMgr';
import { TaskState } from '../../src/runtime/net/protocol/enums';
import { stackOf } from '../tables/support/stacks';
import { progressIn, type Round } from './activities';
import { kindOf } from './conditions';
import { error } from './GameError';
import type { GameServer } from './GameServer';
import type { Deed, Figure } from './kinds';
import type { Player } from './Player';
import { CLAIMED, NO_TASK, NOT_DONE } from './refusals';

/** Data row of a task. Its condition is written as JSON. */
interface Task {
  refId: number;
  condition: string;
  reward: string;
}

const read = ({ condition }: Task): FinishCondition => JSON.parse(condition);

/** Returns what an activity has to record for these tasks: actions of the player, and values such as their power. */
export const kindsOf = (tasks: readonly Task[]): (Deed | Figure)[] => [
  ...new Set(tasks.map((task) => kindOf(read(task)))),
];

export function taskIn(server: GameServer, player: Player, round: Round, task: Task, claimed: readonly number[]) {
  const condition = read(task);
  const progress = progressIn(server, player, round, condition);
  const isReached = progress >= condition.target;
  const state = claimed.includes(task.refId) ? TaskState.Finished : isReached ? TaskState.Achieved : TaskState.Accepted;
  return { taskId: task.refId, progress: BigInt(progress), state };
}

/** Marks a task as claimed, and returns its reward. Refuses the request if the player can't claim it. */
export function claimIn(server: GameServer, player: Player, round: Round, task: Task | undefined, claimed: number[]) {
  if (!task) throw error(NO_TASK);
  const { state } = taskIn(server, player, round, task, claimed);
  if (state === TaskState.Finished) throw error(CLAIMED);
  if (state !== TaskState.Achieved) throw error(NOT_DONE);
  claimed.push(task.refId);
  return task.reward;
}

/** Returns the rewards of finished tasks that the player hasn't claimed, as an item string. */
export function leftOf(
  server: GameServer,
  player: Player,
  round: Round,
  tasks: readonly Task[],
  claimed: readonly number[],
) {
  const left = tasks.filter((task) => taskIn(server, player, round, task, claimed).state === TaskState.Achieved);
  return left.map(({ reward }) => reward).join(',');
}

/**
 * Replaces prize draw tickets in an item string with random prizes. Call this when players can no longer use tickets.
 */
export function drawnOut(goods: string, draws: Readonly<Record<number, () => string>>) {
  const drawn = goods.split(',').flatMap((entry) => {
    const [refId, count] = stackOf(entry);
    return draws[refId] ? Array.from({ length: count }, draws[refId]) : entry;
  });
  return drawn.join(',');
}
