/** Rows of tasks. */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { TaskRef } from '../../../src/model/task/DailyTaskRefMgr';
import type { FinishCondition, MainTaskRef } from '../../../src/model/task/MainTaskRefMgr';

import { hints } from './guideRows';
import { stack, stacks } from './stacks';

/** A daily task or an achievement as the server reads it: with what it counts. The target is the row's `count`. */
export type TaskRow = TaskRef & { finishCondition: Omit<FinishCondition, 'target'> };

/** Main tasks are numbered by the minute in which she comes to them: 10007 by the seventh, 10251 by the 25th. */
const minuteOf = (id: number) => (id < 10_100 ? id - 10_000 : (id - 10_000) / 10);

/** What every main task pays: coins that her shops earn in some twenty seconds by then, and silver for her talents. */
export function payOf(id: number) {
  const coins = 5 + minuteOf(id) ** 1.32;
  const silver = 25 + minuteOf(id) / 2;
  return stacks([100001, 10 * Math.round(coins)], [100005, 10 * Math.round(silver)], [100002, 30]);
}

/** A main task; what it brings of its own stands in place of the points: its dialog shows five things. */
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

/** Where the road of main tasks has room for houses that still wait for their feature. */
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
 * The main task that leads to a house, with the hints that point at the control there, or at one after the other:
 * `export const { MainTaskRef, GuideNewRef } = leadsTo(eFnId.wishTree, '…', { type: 'wish', target: 1 }, place, control)`.
 */
export function leadsTo(
  door: eFnId,
  desc: string,
  finishCondition: FinishCondition,
  place: number,
  ...controls: number[]
) {
  const id = doors[door];
  if (!id) throw new Error(`the main task's road has no room for ${eFnId[door]} (${door})`);
  const tasks = [mainTask(id, desc, finishCondition, place)];
  return { MainTaskRef: tasks, GuideNewRef: hints(tasks, 0, { [id]: controls }) };
}
