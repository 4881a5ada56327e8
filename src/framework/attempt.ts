/** Runs something whose failure must keep nobody else from their turn; it is reported like any uncaught error. */
import { reportLater } from '../engine';

export function attempt<T>(run: () => T): T | undefined {
  try {
    const result = run();
    if (result instanceof Promise) result.catch(reportLater);
    return result;
  } catch (error) {
    reportLater(error);
    return undefined;
  }
}
