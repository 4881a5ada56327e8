import { defineConfig } from 'vitest/config';
// A run begins with the generated code: somebody may just have pulled a screen.
import './scripts/generate.mjs';
import { bundleTests } from './scripts/bundleTests.ts';

export default defineConfig({
  plugins: [bundleTests()],
  test: {
    setupFiles: ['src/testing/noFaults.ts', 'src/testing/luck.ts'],
    include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts', 'scripts/**/*.test.ts'],
    maxWorkers: '100%',
    // Machines that build something besides are slow, and some stand still for minutes.
    testTimeout: 1_800_000,
    hookTimeout: 1_800_000,
    // Nobody waits that long for what comes: a busy machine takes its time.
    expect: { poll: { timeout: 60_000, interval: 20 } },
    silent: 'passed-only',
    // A refused request rejects with the server's code. The player has been told: nobody has to catch it.
    // A worker's last log line may still be under way when its run is over.
    onUnhandledError: ({ message }) =>
      typeof message !== 'number' && !String(message).includes('"onUserConsoleLog" was pending'),
  },
});
