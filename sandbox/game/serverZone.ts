/** The server's days and hours: it stands eight hours east of UTC, wherever it runs. */
import { Day, Hour } from '../../src/core/defs/Constants';

export const ZONE = 8;

export function hourOf(time: number) {
  return Math.floor(time / Hour + ZONE) % 24;
}

/** Counts days, so that two times can be compared. */
export function dayOf(time: number) {
  return Math.floor((time / Hour + ZONE) / 24);
}

/** When a day begins, by its count. */
export const startOfDay = (day: number) => day * Day - ZONE * Hour;

/** From 1 for Monday to 7 for Sunday. */
export function weekdayOf(time: number) {
  return ((dayOf(time) + 3) % 7) + 1;
}

/** Counts weeks, which begin on Mondays. */
export function weekOf(time: number) {
  return Math.floor((dayOf(time) + 3) / 7);
}

/** When a week begins, by its count. */
export const startOfWeek = (week: number) => (7 * week - 3) * Day - ZONE * Hour;

/** Counts months. */
export function monthOf(time: number) {
  const date = new Date(time + ZONE * Hour);
  return date.getUTCFullYear() * 12 + date.getUTCMonth();
}

/** The number of the day for who opened at a time; the first one is 1. */
export const openDayOf = (openTime: number, now: number) => dayOf(now) - dayOf(openTime) + 1;
