/** `npm test`: runs all checks and tests. It also works in a fresh clone. */
import { spawn } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { delimiter, resolve } from 'node:path';
import { stripVTControlCharacters } from 'node:util';
import { findBrowser, installPackages } from './install.mjs';

installPackages();
const PATH = [resolve('node_modules/.bin'), process.env.PATH].join(delimiter);
const env = { ...process.env, PATH, BROWSER_PATH: findBrowser() };

/** Steps that run one after another. */
const first = {
  'Generated code': 'node scripts/generate.mjs',
  'Format and lint': 'biome check . --error-on-warnings',
  Layers: 'tsx scripts/checkLayers.ts',
  Types: 'tsc --noEmit',
};

/**
 * Steps that run at the same time if the machine has enough cores. `nice` slows some of them down in favour of the
 * browser test, which plays in real time.
 */
const last = {
  // Also draws the pictures that the step "Every screen" needs.
  'Production build': 'tsx scripts/build.ts',
  'Browser test of the build': 'vitest run --config e2e/vitest.config.ts',
  'Every screen': 'nice tsx scripts/shot.ts --tour',
  'Unit tests': 'nice vitest run',
};
const ENOUGH_CORES = 6;
/** Steps that can only start after the build. */
const onBuild = ['Browser test of the build', 'Every screen'];

const running = new Set();
for (const signal of ['SIGINT', 'SIGTERM'])
  process.once(signal, () => {
    for (const child of running) child.kill(signal);
    process.exit(1);
  });

/**
 * Returns the test files that Vitest couldn't start because the machine was too busy. Returns none if anything else has
 * failed.
 */
function unstarted(text) {
  const plain = stripVTControlCharacters(text);
  const files = [...plain.matchAll(/Failed to start \w+ worker for test files (\S+)\./g)].map(([, file]) => file);
  const errors = Number(/^ *Errors +(\d+)/m.exec(plain)?.[1]);
  return errors === files.length && !/^ *Test Files .*failed/m.test(plain) ? files : [];
}

/**
 * Runs a step, and resolves to true if it succeeds. If `isBeside` is true, other steps run at the same time, so the
 * output is printed only when the step has ended.
 */
function run([name, line], isBeside = false, isAgain = false) {
  const started = Date.now();
  const [command, ...args] = line.split(' ');
  if (!isBeside) console.log(`\n— ${name}`);
  const child = spawn(command, args, { env, stdio: isBeside ? 'pipe' : 'inherit' });
  running.add(child);
  const said = [];
  for (const stream of [child.stdout, child.stderr]) stream?.on('data', (part) => said.push(part));
  return new Promise((done) => {
    child.once('close', (code) => {
      running.delete(child);
      const text = `${Buffer.concat(said)}`;
      if (isBeside) console.log(`\n— ${name}\n${text}`);
      const seconds = ((Date.now() - started) / 1000).toFixed(1);
      console.log(code === 0 ? `  ${seconds} s` : `  ${name} failed after ${seconds} s`);
      // Starts the missing tests again only once. Otherwise `npm test` would never end if no test can start.
      const again = code === 0 || isAgain ? [] : unstarted(text);
      const step = [`${name}: files that didn't start`, `${line} ${again.join(' ')}`];
      done(again.length ? run(step, isBeside, true) : code === 0);
    });
  });
}

const isOneByOne = availableParallelism() < ENOUGH_CORES;
for (const step of Object.entries(isOneByOne ? { ...first, ...last } : first)) if (!(await run(step))) process.exit(1);
if (!isOneByOne) {
  console.log(
    `\n${Object.keys(last).join(', ')}: running at the same time, each prints its output when it has ended …`,
  );
  const runs = {};
  for (const step of Object.entries(last)) {
    const begin = () => run(step, true);
    runs[step[0]] = onBuild.includes(step[0]) ? runs['Production build'].then((stands) => stands && begin()) : begin();
  }
  await Promise.all(Object.values(runs));
  const failed = [];
  for (const name in runs) if (!(await runs[name])) failed.push(name);
  if (failed.length) console.error(`\nFailed: ${failed.join(', ')}`);
  process.exitCode = failed.length ? 1 : 0;
}
