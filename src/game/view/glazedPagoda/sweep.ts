/** Animation of a draw in the glazed pagoda: a light runs over the rewards of a floor and stops at the drawn one. */
const SWEEP = 300;
const RETURN = 200;

/**
 * Returns the times, in milliseconds, at which the rewards light up and the light stops. Rewards that the player
 * already owns stay dark: their `isOpen` is false.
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
