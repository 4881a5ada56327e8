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
export async function quickestOf(rounds: number, ...runs: Measured[]): Promise<number[]> {
  return (await timesOf(rounds, runs)).map((times) => times[0]);
}

/** What takes long never finds the machine at rest: there the middle run counts. */
export async function middleOf(rounds: number, ...runs: Measured[]): Promise<number[]> {
  return (await timesOf(rounds, runs)).map((times) => times[rounds >> 1]);
}

type Measured = () => number | Promise<number>;

/** Of each run, the shortest first. */
async function timesOf(rounds: number, runs: readonly Measured[]): Promise<number[][]> {
  const times = runs.map((): number[] => []);
  for (let round = 0; round < rounds; round++) {
    for (let turn = 0; turn < runs.length; turn++) {
      const index = (round + turn) % runs.length;
      times[index].push(await runs[index]());
    }
  }
  return times.map((taken) => taken.sort((a, b) => a - b));
}
