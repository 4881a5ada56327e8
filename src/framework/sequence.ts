/** Runs asynchronous steps one after another. If a step fails, the rest don't run. */
export async function sequence(steps: readonly (() => unknown)[]): Promise<true> {
  for (const step of steps) await step();
  return true;
}
