/** The phase of an activity by its six time marks; each mark belongs to the phase that it begins. */
import { DynamicActivityState } from '../defs/DynamicActivityState';

/** In milliseconds. */
export interface ActivityMarks {
  openTime: number;
  startTime: number;
  endTime: number;
  awardStartTime: number;
  awardEndTime: number;
  closeTime: number;
}

const { notOpen, notStart, ongoing, activityEnd, rewarding, rewardEnd, closed } = DynamicActivityState;

const ends: readonly (readonly [keyof ActivityMarks, DynamicActivityState])[] = [
  ['openTime', notOpen],
  ['startTime', notStart],
  ['endTime', ongoing],
  ['awardStartTime', activityEnd],
  ['awardEndTime', rewarding],
  ['closeTime', rewardEnd],
];

/** With the time that is left of the phase; the last one has no end. */
export function activityPhase(marks: ActivityMarks, now: number): { state: DynamicActivityState; leftTime: number } {
  const next = ends.find(([mark]) => now < marks[mark]);
  return next ? { state: next[1], leftTime: marks[next[0]] - now } : { state: closed, leftTime: 0 };
}
