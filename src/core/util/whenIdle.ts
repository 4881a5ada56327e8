/**
 * Waits until the browser is idle, but at most a second, and then runs a task that isn't urgent. If the browser can't
 * tell when it is idle, runs the task immediately.
 */
import { Second } from '../defs/Constants';

export function whenIdle(run: () => unknown) {
  const { requestIdleCallback: wait } = globalThis as Partial<typeof globalThis>;
  if (wait) wait(() => run(), { timeout: Second });
  else run();
}
