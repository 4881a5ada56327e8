/** Serves the built client with the sandbox beside it; `--live` serves it from its sources and reloads the page when they change. */
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { hash, stampOf } from '../sandbox/assets/stamps';
import { pagesIn } from '../sandbox/pages';
import { startSandbox } from '../sandbox/server';

const port = Number(process.env.PORT ?? 8080);
const isLive = process.argv.includes('--live');
const folder = 'dist/test';
/** Tells which sources the build is of; any other build of the folder removes it. */
const mark = `${folder}/.sources`;

const world = fileURLToPath(new URL('../.cache/sandbox/world.json', import.meta.url));

const { game } = await startSandbox(port, isLive ? await fromSources() : await built(), world);
game.neighbours.live();
console.log(`\n  The game is open at http://localhost:${port}\n`);

async function built() {
  const files = ['index.html', 'vite.config.ts', 'package-lock.json'].map((file) => readFileSync(file, 'utf8'));
  const stamp = hash([stampOf(['src']), ...files].join('\n'));
  if (!existsSync(mark) || readFileSync(mark, 'utf8') !== stamp) {
    const { build } = await import('vite');
    await build({ mode: 'test', logLevel: 'warn' });
    writeFileSync(mark, stamp);
  }
  return pagesIn(folder);
}

async function fromSources() {
  const { createServer } = await import('vite');
  const server = { middlewareMode: true, hmr: { port: port + 1 } };
  return (await createServer({ server, appType: 'spa', logLevel: 'warn' })).middlewares;
}
