/**
 * Runs a task that isn't urgent when the browser is idle, but at most a second later. Runs it at once if the browser
 * can't tell when it is idle.
 */
import { Second } from '../defs/Constants';

export function whenIdle(run: () => unknown) {
  const { requestIdleCallback: wait } = globalThis as Partial<typeof globalThis>;
  if (wait) wait(() => run(), { timeout: Second });
  else run();
}
