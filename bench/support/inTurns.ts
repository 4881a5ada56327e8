/** Measures things against each other on a machine that does something besides. */

type Run<T> = () => T | Promise<T>;

/** They take turns, and in going first, so that it meets all alike; of each the quickest run counts, in milliseconds. */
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

/** The same for runs that measure by themselves what counts of them. */
export async function quickestOf(rounds: number, ...runs: Run<number>[]): Promise<number[]> {
  return (await inTurns(rounds, runs)).map((times) => Math.min(...times));
}

/** The same for runs of many frames, which tell the time of each: some always wait, so each frame's quickest time counts. */
export async function quickestFrames(rounds: number, ...runs: Run<number[]>[]): Promise<number[]> {
  return (await inTurns(rounds, runs)).map((turns) =>
    turns[0].reduce((sum, _, frame) => sum + Math.min(...turns.map((times) => times[frame])), 0),
  );
}

/** What takes long never finds the machine at rest: there the middle run counts. */
export async function middleOf(rounds: number, ...runs: Run<number>[]): Promise<number[]> {
  return (await inTurns(rounds, runs)).map((times) => times.sort((a, b) => a - b)[rounds >> 1]);
}

/** What each run answered, turn by turn. */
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
