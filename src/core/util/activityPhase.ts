/** Finds the current phase of a timed activity, for example whether players can already claim its rewards. */
import { DynamicActivityState } from '../defs/DynamicActivityState';

/** Times in milliseconds at which one phase of an activity ends and the next one begins. */
export interface ActivityMarks {
  openTime: number;
  startTime: number;
  endTime: number;
  awardStartTime: number;
  awardEndTime: number;
  closeTime: number;
}

const { notOpen, notStart, ongoing, activityEnd, rewarding, rewardEnd, closed } = DynamicActivityState;

/** Phases of an activity, each with the time at which it ends. The last phase is missing, because it never ends. */
const ends: readonly (readonly [keyof ActivityMarks, DynamicActivityState])[] = [
  ['openTime', notOpen],
  ['startTime', notStart],
  ['endTime', ongoing],
  ['awardStartTime', activityEnd],
  ['awardEndTime', rewarding],
  ['closeTime', rewardEnd],
];

/** Returns the current phase, and how many milliseconds are left of it. The last phase never ends: returns 0 for it. */
export function activityPhase(marks: ActivityMarks, now: number): { state: DynamicActivityState; leftTime: number } {
  const next = ends.find(([mark]) => now < marks[mark]);
  return next ? { state: next[1], leftTime: marks[next[0]] - now } : { state: closed, leftTime: 0 };
}
