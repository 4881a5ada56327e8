/** Keeps the frame loop to a number of frames a second on screens that refresh faster. */

/** A refresh may come this much early: screens are never quite even. */
const SLACK = 4;

/** Answers for each refresh, by its time in milliseconds, whether a frame is due. */
export function framePace(framesPerSecond: number): (now: number) => boolean {
  const interval = 1000 / framesPerSecond;
  let due = 0;
  return (now) => {
    if (now < due - SLACK) return false;
    due = Math.max(due + interval, now);
    return true;
  };
}
