/** Makes rows for the data tables of tasks. */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { TaskRef } from '../../../src/model/task/DailyTaskRefMgr';
import type { FinishCondition, MainTaskRef } from '../../../src/model/task/MainTaskRefMgr';

import { hints } from './guideRows';
import { stack, stacks } from './stacks';

/**
 * Daily task or achievement, with the kind of action that the server counts. The number to reach is `count` in
 * `TaskRef`, so `finishCondition` has no `target`.
 */
export type TaskRow = TaskRef & { finishCondition: Omit<FinishCondition, 'target'> };

/**
 * Returns the minute of play in which players get a main task. The task's id contains it: 10007 is for minute 7, 10251
 * for minute 25.
 */
const minuteOf = (id: number) => (id < 10_100 ? id - 10_000 : (id - 10_000) / 10);

/**
 * Returns the reward that every main task has: diamonds, silver, and about as many coins as the player's shops earn in
 * 20 seconds at that time of the game.
 */
export function payOf(id: number) {
  const coins = 5 + minuteOf(id) ** 1.32;
  const silver = 25 + minuteOf(id) / 2;
  return stacks([100001, 10 * Math.round(coins)], [100005, 10 * Math.round(silver)], [100002, 30]);
}

/**
 * Returns the data row of a main task. Its reward includes points for the shop celebration (庆典值), unless `own` names
 * another item. A task can't give both, because its dialog shows only five items.
 */
export const mainTask = (
  id: number,
  desc: string,
  finishCondition: FinishCondition,
  place: number | string,
  own = '1_100009_5',
  renown = 60,
): MainTaskRef => ({
  id,
  desc,
  finishCondition,
  reward: [payOf(id), own, stack(100004, renown)].join(),
  targetLocation: String(place),
});

/**
 * Ids of the main tasks that lead players to new buildings in the city. The id also decides when players get the task.
 */
const doors: Partial<Record<eFnId, number>> = {
  [eFnId.wishTree]: 10381,
  [eFnId.guild]: 10301,
  [eFnId.farm]: 10361,
  [eFnId.manor]: 10561,
  [eFnId.investor]: 10491,
  [eFnId.stall]: 10641,
  [eFnId.SilkRoad]: 10661,
  [eFnId.supper]: 10771,
  [eFnId.Temple]: 10851,
};

/**
 * Returns the main task that leads players to a building, and hints that point at the controls there one by one:
 * `leadsTo(eFnId.wishTree, '…', { type: 'wish', target: 1 }, place, control)`.
 */
export function leadsTo(
  door: eFnId,
  desc: string,
  finishCondition: FinishCondition,
  place: number,
  ...controls: number[]
) {
  const id = doors[door];
  if (!id) throw new Error(`no main task id is reserved for the feature ${eFnId[door]} (${door})`);
  const tasks = [mainTask(id, desc, finishCondition, place)];
  return { MainTaskRef: tasks, GuideNewRef: hints(tasks, 0, { [id]: controls }) };
}
