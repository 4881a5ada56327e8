/** Resolves in the first frame after the given number of milliseconds. */
import { timer } from '../../engine';

export function sleep(ms: number): Promise<void> {
  return new Promise((resolve) => timer.once(ms, {}, resolve));
}
