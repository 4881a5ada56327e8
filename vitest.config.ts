import { defineConfig } from 'vitest/config';
// Generates code from the layouts and messages before the tests run, because `git pull` may have changed them.
import './scripts/generate.mjs';
import { bundleTests } from './scripts/bundleTests.ts';

export default defineConfig({
  plugins: [bundleTests()],
  test: {
    setupFiles: ['src/testing/noFaults.ts', 'src/testing/luck.ts'],
    include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts', 'scripts/**/*.test.ts'],
    maxWorkers: '100%',
    // Very long, because tests are slow while the machine builds something, and some machines stop for minutes.
    testTimeout: 1_800_000,
    hookTimeout: 1_800_000,
    // Long enough for busy machines. Tests continue as soon as the expected value is there.
    expect: { poll: { timeout: 60_000, interval: 20 } },
    silent: 'passed-only',
    // Ignores error codes from the server. The player has already seen a tip, so no code has to handle them.
    // Also ignores the last log messages of a test process that has already finished.
    onUnhandledError: ({ message }) =>
      typeof message !== 'number' && !String(message).includes('"onUserConsoleLog" was pending'),
  },
});
