/** The server's days and hours: it stands eight hours east of UTC, wherever it runs. */
export const ZONE = 8;

export const HOUR = 3_600_000;

export function hourOf(time: number) {
  return Math.floor(time / HOUR + ZONE) % 24;
}

/** Counts days, so that two times can be compared. */
export function dayOf(time: number) {
  return Math.floor((time / HOUR + ZONE) / 24);
}

/** Counts weeks, which begin on Mondays. */
export function weekOf(time: number) {
  return Math.floor((dayOf(time) + 3) / 7);
}

/** Counts months. */
export function monthOf(time: number) {
  const date = new Date(time + ZONE * HOUR);
  return date.getUTCFullYear() * 12 + date.getUTCMonth();
}
