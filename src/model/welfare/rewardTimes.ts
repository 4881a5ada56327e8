/** When gifts of the day and of the weekend can be claimed; client and server reckon alike. */
import { Second } from '../../core/defs/Constants';
import type { GlobalTalentGiftRef } from './GlobalTalentGiftRefMgr';

/** Start and end in milliseconds of the day. */
export const windowOf = ({ rewardTime }: GlobalTalentGiftRef) =>
  rewardTime.split('_').map((seconds) => Number(seconds) * Second) as [start: number, end: number];

/** Both ends count. */
export function isInWindow(row: GlobalTalentGiftRef, timeOfDay: number) {
  const [start, end] = windowOf(row);
  return start <= timeOfDay && timeOfDay <= end;
}

/** The weekday of each of the weekend's rewards, from 1 Monday to 7 Sunday. */
const WEEKDAYS = [0, 6, 7, 1];

/** How many days it still takes until one can be claimed, 0 on its own day. */
export const daysUntil = (sort: number, weekday: number) => (WEEKDAYS[sort] - weekday + 7) % 7;
