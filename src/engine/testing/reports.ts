/** Collects errors that the engine reports with `reportLater`. Otherwise they would make the test run fail. */
import { vi } from 'vitest';

/** Returns a list to which the messages of all later errors are added, until the test calls `vi.unstubAllGlobals`. */
export function collectReports(): string[] {
  const reports: string[] = [];
  vi.stubGlobal('queueMicrotask', (task: () => void) => {
    try {
      task();
    } catch (error) {
      reports.push(error instanceof Error ? error.message : String(error));
    }
  });
  return reports;
}
