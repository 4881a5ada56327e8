/** Functions that measure and compare how long other functions take, even if other programs keep the machine busy. */

type Run<T> = () => T | Promise<T>;

/**
 * Returns the shortest time of each function in milliseconds. The functions run in turn, so that other programs disturb
 * all of them equally.
 */
export async function quickest(rounds: number, ...runs: Run<unknown>[]): Promise<number[]> {
  return quickestOf(
    rounds,
    ...runs.map((run) => async () => {
      const start = performance.now();
      await run();
      return performance.now() - start;
    }),
  );
}

/** Like `quickest`, for functions that measure their own time and return it. */
export async function quickestOf(rounds: number, ...runs: Run<number>[]): Promise<number[]> {
  return (await inTurns(rounds, runs)).map((times) => Math.min(...times));
}

/**
 * Like `quickest`, for functions that return the time of each frame. Adds up the shortest time of each frame, because
 * in every run some frames are delayed.
 */
export async function quickestFrames(rounds: number, ...runs: Run<number[]>[]): Promise<number[]> {
  return (await inTurns(rounds, runs)).map((turns) =>
    turns[0].reduce((sum, _, frame) => sum + Math.min(...turns.map((times) => times[frame])), 0),
  );
}

/**
 * Returns the median time of each function in milliseconds. Use it for functions that take long, because other programs
 * disturb every run of them.
 */
export async function middleOf(rounds: number, ...runs: Run<number>[]): Promise<number[]> {
  return (await inTurns(rounds, runs)).map((times) => times.sort((a, b) => a - b)[rounds >> 1]);
}

/** Runs all functions `rounds` times in turn, and returns the results of each. */
async function inTurns<T>(rounds: number, runs: readonly Run<T>[]): Promise<T[][]> {
  const answers = runs.map((): T[] => []);
  for (let round = 0; round < rounds; round++) {
    for (let turn = 0; turn < runs.length; turn++) {
      const index = (round + turn) % runs.length;
      answers[index].push(await runs[index]());
    }
  }
  return answers;
}
