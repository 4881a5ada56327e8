/** Rows of tasks. */
import { eFnId } from '../../../src/core/defs/eFnId';
import type { TaskRef } from '../../../src/model/task/DailyTaskRefMgr';
import type { FinishCondition, MainTaskRef } from '../../../src/model/task/MainTaskRefMgr';

import { hints } from './guideRows';

/** A daily task or an achievement as the server reads it: with what it counts. The target is the row's `count`. */
export type TaskRow = TaskRef & { finishCondition: Omit<FinishCondition, 'target'> };

/** A main task with what each of them brings; the coins are what she earns in twenty seconds of that minute. */
export const mainTask = (
  id: number,
  desc: string,
  finishCondition: FinishCondition,
  place: number,
  coins: number,
  renown = 60,
): MainTaskRef => ({
  id,
  desc,
  finishCondition,
  reward: `1_100001_${coins},1_100005_250,1_100002_30,1_100009_5,1_100004_${renown}`,
  targetLocation: String(place),
});

/** Where the road of main tasks has room for houses that still wait for their feature, and the coins of that minute. */
const doors: Partial<Record<eFnId, readonly [id: number, coins: number]>> = {
  [eFnId.wishTree]: [10150, 370],
  [eFnId.guild]: [10146, 550],
  [eFnId.farm]: [10169, 650],
  [eFnId.manor]: [10275, 800],
  [eFnId.investor]: [10345, 1_100],
  [eFnId.stall]: [10405, 1_300],
  [eFnId.SilkRoad]: [10460, 1_550],
  [eFnId.supper]: [10520, 1_850],
  [eFnId.Temple]: [10590, 2_000],
};

/**
 * The main task that leads to a house, with the hint that points at the control there:
 * `export const { MainTaskRef, GuideNewRef } = leadsTo(eFnId.wishTree, '…', { type: 'wish', target: 1 }, place, control)`.
 */
export function leadsTo(door: eFnId, desc: string, finishCondition: FinishCondition, place: number, control: number) {
  const room = doors[door];
  if (!room) throw new Error(`the main task's road has no room for ${eFnId[door]} (${door})`);
  const tasks = [mainTask(room[0], desc, finishCondition, place, room[1])];
  return { MainTaskRef: tasks, GuideNewRef: hints(tasks, control) };
}
