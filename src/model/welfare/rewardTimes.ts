/**
 * Times at which players can claim the gifts of the day and the weekend rewards. The client and the server both use
 * this file.
 */
import { Second } from '../../core/defs/Constants';
import type { GlobalTalentGiftRef } from './GlobalTalentGiftRefMgr';

/** Returns the start and end of a gift's hours, in milliseconds since midnight. */
export const windowOf = ({ rewardTime }: GlobalTalentGiftRef) =>
  rewardTime.split('_').map((seconds) => Number(seconds) * Second) as [start: number, end: number];

/** Returns true if `timeOfDay` is within the hours in which the gift can be claimed, including their start and end. */
export function isInWindow(row: GlobalTalentGiftRef, timeOfDay: number) {
  const [start, end] = windowOf(row);
  return start <= timeOfDay && timeOfDay <= end;
}

/** Weekday of each weekend reward, from 1 (Monday) to 7 (Sunday). The index is the reward's `sort`. */
const WEEKDAYS = [0, 6, 7, 1];

/** Returns the number of days until a weekend reward can be claimed, 0 if that is today. */
export const daysUntil = (sort: number, weekday: number) => (WEEKDAYS[sort] - weekday + 7) % 7;
