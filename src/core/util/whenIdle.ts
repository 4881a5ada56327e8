/** Runs what nobody waits for once there is nothing better to do, at once where the host can't tell. */
import { Second } from '../defs/Constants';

export function whenIdle(run: () => unknown) {
  const { requestIdleCallback: wait } = globalThis as Partial<typeof globalThis>;
  if (wait) wait(() => run(), { timeout: Second });
  else run();
}
