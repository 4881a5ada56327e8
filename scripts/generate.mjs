/**
 * `npm run generate`: runs each script in `scripts/generate/`, unless the files that it reads and writes are unchanged.
 */
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Files and folders that each script reads and writes. A script that isn't listed runs every time. */
const files = {
  // This script writes only into `src`, which is already listed in `reads`.
  classes: { reads: ['src'], writes: [] },
  proto: { reads: ['proto', 'src/runtime/net/CmdCode.ts', 'package-lock.json'], writes: ['src/gen/proto'] },
  scenes: { reads: ['scenes', 'src/engine', ...classesIn('scenes')], writes: ['src/gen/ui'] },
};

const scriptsDir = 'scripts/generate';
const stateFile = '.cache/generate.json';
const state = readState();

/** Returns the hashes of earlier runs. If their file is missing or damaged, there are none, and each script runs. */
function readState() {
  try {
    return JSON.parse(readFileSync(stateFile, 'utf8'));
  } catch {
    return {};
  }
}

/** Returns the source files of all classes that layouts name as `runtime`. */
function classesIn(dir) {
  const layouts = readdirSync(dir, { recursive: true }).filter((file) => file.endsWith('.json'));
  const text = layouts.map((file) => readFileSync(join(dir, file), 'utf8')).join();
  const names = Array.from(text.matchAll(/"runtime": *"([^"]+?)(?:\.[tj]s)?"/g), ([, name]) => name);
  return [...new Set(names)].sort().map((name) => `src/${name}.ts`);
}

function hashOf(paths) {
  const hash = createHash('sha1');
  const add = (path) => {
    if (!existsSync(path)) return hash.update(`${path} is missing`);
    if (!statSync(path).isDirectory()) return hash.update(path).update(readFileSync(path));
    for (const name of readdirSync(path).sort()) add(join(path, name));
  };
  paths.forEach(add);
  return hash.digest('hex');
}

for (const script of readdirSync(scriptsDir).sort()) {
  const name = script.replace(/\.ts$/, '');
  const path = join(scriptsDir, script);
  const known = files[name];
  const hash = () => known && hashOf([path, ...known.reads, ...known.writes]);
  if (known && state[name] === hash()) continue;

  console.log(`${name}:`);
  const { status, error } = spawnSync('node_modules/.bin/tsx', [path], { stdio: 'inherit' });
  if (error) console.error(`${error.message}: run \`npm install\` first`);
  if (status !== 0) process.exit(1);
  state[name] = hash();
  mkdirSync('.cache', { recursive: true });
  writeFileSync(stateFile, JSON.stringify(state));
}
