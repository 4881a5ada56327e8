/** `npm test`: everything that must hold, from a fresh clone on. */
import { findBrowser, installPackages, run, tool } from './install.mjs';

installPackages();
const browser = findBrowser();

const steps = [
  ['Generated code', () => run('node', ['scripts/generate.mjs'])],
  ['Format and lint', () => tool('biome', ['check', '.', '--error-on-warnings'])],
  ['Rooms', () => tool('tsx', ['scripts/checkRooms.ts'])],
  ['Types', () => tool('tsc', ['--noEmit'])],
  // Paints what the tests look at, on all cores.
  ['Production build', () => tool('tsx', ['scripts/build.ts'])],
  ['Unit tests', () => tool('vitest', ['run'])],
  [
    'A road through the build',
    () => tool('vitest', ['run', '--config', 'e2e/vitest.config.ts'], { BROWSER_PATH: browser }),
  ],
  ['Every screen', () => tool('tsx', ['scripts/shot.ts', '--tour'], { BROWSER_PATH: browser })],
];

for (const [name, step] of steps) {
  const started = Date.now();
  console.log(`\n— ${name}`);
  step();
  console.log(`  ${((Date.now() - started) / 1000).toFixed(1)} s`);
}
