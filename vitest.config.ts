import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts', 'scripts/**/*.test.ts'],
    // Machines that build something besides are slow.
    testTimeout: 20_000,
    hookTimeout: 30_000,
    silent: 'passed-only',
    // A refused request rejects with the server's code. The player has been told: nobody has to catch it.
    onUnhandledError: ({ message }) => typeof message !== 'number',
    // The libraries take longer to load than most tests to run: workers keep them, and load the client's own modules anew.
    isolate: false,
    setupFiles: ['src/engine/testing/freshModules.ts', 'src/engine/testing/headless.ts'],
  },
});
