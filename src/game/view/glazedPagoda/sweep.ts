/**
 * Animation of a prize draw in the glazed pagoda: a light runs over the rewards of a floor and stops at the drawn one.
 */

/** Milliseconds that the light stays on each reward while it runs back and forth. */
const SWEEP = 300;
/**
 * A light runs over the rewards, and stops at the one that the player has won. In its last run, it stays this many
 * milliseconds on each reward.
 */
const RETURN = 200;

/**
 * Calculates when the light reaches each reward (`steps`) and when it stops at `target` (`end`), in milliseconds. The
 * light skips rewards that the player already owns: their `isOpen` is false.
 */
export function sweep(isOpen: readonly boolean[], target: number) {
  const steps: { index: number; time: number }[] = [];
  let time = 0;
  const light = (index: number, pace: number) => {
    if (!isOpen[index]) return;
    steps.push({ index, time });
    time += pace;
  };
  const last = isOpen.length - 1;
  for (let index = 0; index <= last; index++) light(index, SWEEP);
  for (let index = last - 1; index >= 0; index--) light(index, SWEEP);
  for (let index = 1; index <= last; index++) light(index, SWEEP);
  for (let index = last - 1; index >= target; index--) light(index, RETURN);
  return { steps, end: time };
}
