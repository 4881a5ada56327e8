/** Days and hours of the server. They follow the time zone UTC+8, wherever the server runs. */
import { Day, Hour } from '../../src/core/defs/Constants';

/** Hours ahead of UTC. */
export const ZONE = 8;

export function hourOf(time: number) {
  return Math.floor(time / Hour + ZONE) % 24;
}

/** Returns the number of a day, so that days can be compared. */
export function dayOf(time: number) {
  return Math.floor((time / Hour + ZONE) / 24);
}

/** Returns when a day begins, by its number. */
export const startOfDay = (day: number) => day * Day - ZONE * Hour;

/** Returns 1 for Monday to 7 for Sunday. */
export function weekdayOf(time: number) {
  return ((dayOf(time) + 3) % 7) + 1;
}

/** Returns the number of a week. Weeks begin on Monday. */
export function weekOf(time: number) {
  return Math.floor((dayOf(time) + 3) / 7);
}

/** Returns when a week begins, by its number. */
export const startOfWeek = (week: number) => (7 * week - 3) * Day - ZONE * Hour;

/** Returns the number of a month. */
export function monthOf(time: number) {
  const date = new Date(time + ZONE * Hour);
  return date.getUTCFullYear() * 12 + date.getUTCMonth();
}

/** Returns how many days have begun since `openTime`, including its own day. */
export const openDayOf = (openTime: number, now: number) => dayOf(now) - dayOf(openTime) + 1;
