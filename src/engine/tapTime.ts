/**
 * Knows which tap has led to the running code. So the client can tell whether the player waits for what the code does.
 */
import { clock } from './Clock';

/** Time for code that no tap has led to, for example when the server has sent a push. */
const NEVER = Number.NEGATIVE_INFINITY;
/** Time for code that continues after a reply for which the player has waited, however long ago the tap was. */
const STILL = Number.POSITIVE_INFINITY;

let lastTap = NEVER;
/** Undefined if it isn't known what has led to the running code, for example after a picture has loaded. */
let current: number | undefined;
/** Timer that will call `endTask`. */
let ending: unknown;

/** Returns the time of the tap that has led to the running code, or of the last tap if that isn't known. */
export const tapTime = () => current ?? lastTap;

/** Returns the time of the tap for code that a timer runs later. Timers don't prolong the waiting, unlike replies. */
export const tapTimeLater = () => Math.min(tapTime(), lastTap);

/** Called when the player taps. */
export function noteTap() {
  lastTap = clock.now();
  current = undefined;
}

/** From now on, the player no longer waits for what earlier taps have started. */
export function forgetTaps() {
  lastTap = NEVER;
  followTap(false);
}

/**
 * Says whether a tap has led to the running code. This also applies to the code that runs after an `await`, until the
 * browser starts its next task.
 */
export function followTap(isFollowing: boolean) {
  current = isFollowing ? STILL : NEVER;
  // A waiting call is enough, because it also runs after the current task.
  ending ??= setTimeout(endTask);
}

export function endTask() {
  current = ending = undefined;
}

/** Runs a function. The tap that has led to it was at the given time. */
export function runAfterTap(time: number | undefined, run: () => void) {
  const outer = current;
  current = time;
  try {
    run();
  } finally {
    current = outer;
  }
}
