import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts', 'scripts/**/*.test.ts'],
    silent: 'passed-only',
    setupFiles: ['src/engine/testing/headless.ts'],
  },
});
