/** Limits how many frames per second the game draws, because some screens refresh more often than necessary. */

/**
 * Milliseconds by which a screen refresh may be early and still count as on time, because screens don't refresh at
 * exact intervals.
 */
const SLACK = 4;

/**
 * Limits the frame rate. Call the returned function at each screen refresh, with the time in milliseconds. It returns
 * true if a frame should be drawn.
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
