/**
 * Runs a function and reports its errors, so that the caller can continue after a failure.
 * Error replies of the server are not reported: they reject with a number, and the player has already seen a message.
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
