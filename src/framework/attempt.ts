/**
 * Runs something whose failure must keep nobody else from their turn; it is reported like any uncaught error.
 * A request that the server refuses rejects with its code, and the player has been told: that is no fault.
 */
import { reportLater } from '../engine';

export function attempt<T>(run: () => T): T | undefined {
  try {
    const result = run();
    if (result instanceof Promise) result.catch(report);
    return result;
  } catch (error) {
    report(error);
    return undefined;
  }
}

function report(error: unknown) {
  if (typeof error !== 'number') reportLater(error);
}
