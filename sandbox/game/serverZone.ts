/** Days and hours of the server. They follow the time zone UTC+8, wherever the server runs. */
import { Day, Hour } from '../../src/core/defs/Constants';

/** Hours by which the server's time zone is ahead of UTC. */
export const ZONE = 8;

export function hourOf(time: number) {
  return Math.floor(time / Hour + ZONE) % 24;
}

/** Returns the number of the day that contains this time. Days are counted from January 1, 1970. */
export function dayOf(time: number) {
  return Math.floor((time / Hour + ZONE) / 24);
}

/** Returns the time at which a day begins. `day` is its number from `dayOf`. */
export const startOfDay = (day: number) => day * Day - ZONE * Hour;

/** Returns the weekday, from 1 for Monday to 7 for Sunday. */
export function weekdayOf(time: number) {
  return ((dayOf(time) + 3) % 7) + 1;
}

/** Returns how many weeks have passed since the beginning of 1970. Weeks begin on Monday. */
export function weekOf(time: number) {
  return Math.floor((dayOf(time) + 3) / 7);
}

/** Returns the time at which a week begins. `week` is its number from `weekOf`. */
export const startOfWeek = (week: number) => (7 * week - 3) * Day - ZONE * Hour;

/** Returns how many months have passed since the year 0, so that months of different years can be compared. */
export function monthOf(time: number) {
  const date = new Date(time + ZONE * Hour);
  return date.getUTCFullYear() * 12 + date.getUTCMonth();
}

/** Returns 1 on the day of `openTime`, 2 on the next day, and so on. */
export const openDayOf = (openTime: number, now: number) => dayOf(now) - dayOf(openTime) + 1;
