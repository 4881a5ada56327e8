/** Limits the number of frames per second on screens that refresh more often. */

/**
 * Milliseconds. A screen refresh that comes this much too early still counts as on time, because screens don't refresh
 * at exact intervals.
 */
const SLACK = 4;

/**
 * Returns a function to call at each screen refresh with the time in milliseconds. It returns true if a frame should be
 * drawn.
 */
export function framePace(framesPerSecond: number): (now: number) => boolean {
  const interval = 1000 / framesPerSecond;
  let due = 0;
  return (now) => {
    if (now < due - SLACK) return false;
    due = Math.max(due + interval, now);
    return true;
  };
}
