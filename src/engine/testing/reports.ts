/** Collects the errors that are handed to the host, which would otherwise fail the test run. */
import { vi } from 'vitest';

/** The texts of all errors from now on, until the test's globals are given back. */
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
