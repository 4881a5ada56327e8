/** Finds the current phase of a timed activity. Six times separate its seven phases. */
import { DynamicActivityState } from '../defs/DynamicActivityState';

/** Times at which the next phase begins, in milliseconds. */
export interface ActivityMarks {
  openTime: number;
  startTime: number;
  endTime: number;
  awardStartTime: number;
  awardEndTime: number;
  closeTime: number;
}

const { notOpen, notStart, ongoing, activityEnd, rewarding, rewardEnd, closed } = DynamicActivityState;

/** Each phase with the time at which it ends. */
const ends: readonly (readonly [keyof ActivityMarks, DynamicActivityState])[] = [
  ['openTime', notOpen],
  ['startTime', notStart],
  ['endTime', ongoing],
  ['awardStartTime', activityEnd],
  ['awardEndTime', rewarding],
  ['closeTime', rewardEnd],
];

/** Returns the current phase, and the milliseconds until it ends. The last phase never ends: returns 0 for it. */
export function activityPhase(marks: ActivityMarks, now: number): { state: DynamicActivityState; leftTime: number } {
  const next = ends.find(([mark]) => now < marks[mark]);
  return next ? { state: next[1], leftTime: marks[next[0]] - now } : { state: closed, leftTime: 0 };
}
