/** Waits in the engine's time, which stands still with the game. */
import { timer } from '../../engine';

export function sleep(ms: number): Promise<void> {
  return new Promise((resolve) => timer.once(ms, {}, resolve));
}
