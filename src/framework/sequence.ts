/** Runs asynchronous steps strictly one after another; the first that fails ends the row. */
export async function sequence(steps: readonly (() => unknown)[]): Promise<true> {
  for (const step of steps) await step();
  return true;
}
