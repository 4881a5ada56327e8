/** Measures things against each other on a machine that does something besides. */

/** They take turns, and in going first, so that it meets all alike; of each the quickest run counts, in milliseconds. */
export async function quickest(rounds: number, ...runs: (() => unknown)[]): Promise<number[]> {
  return quickestOf(
    rounds,
    ...runs.map((run) => async () => {
      const start = performance.now();
      await run();
      return performance.now() - start;
    }),
  );
}

/** The same for runs that measure by themselves what counts of them. */
export async function quickestOf(rounds: number, ...runs: (() => number | Promise<number>)[]): Promise<number[]> {
  const best = runs.map(() => Number.POSITIVE_INFINITY);
  for (let round = 0; round < rounds; round++) {
    for (let turn = 0; turn < runs.length; turn++) {
      const index = (round + turn) % runs.length;
      best[index] = Math.min(best[index], await runs[index]());
    }
  }
  return best;
}
