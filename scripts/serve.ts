/**
 * Starts the sandbox, which also serves the built client. With `--live`, it serves the client's sources instead,
 * and reloads the web page when they change.
 */
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { createServer as createHttpServer } from 'node:http';
import { resolve, sep } from 'node:path';
import { fileURLToPath } from 'node:url';
import { hash, stampOf } from '../sandbox/assets/stamps';
import { claimWorld } from '../sandbox/claimWorld';
import { pagesIn } from '../sandbox/pages';
import { StartError } from '../sandbox/StartError';
import { startSandbox } from '../sandbox/server';

const port = Number(process.env.PORT ?? 8080);
const isLive = process.argv.includes('--live');
const folder = 'dist/test';
/** File that records the state of this folder after the last build, and the state of the sources. */
const mark = '.cache/client';

/** Folders with layouts, data tables and placeholder pictures. Vite doesn't know that the web page loads them. */
const resources = ['scenes', 'sandbox/tables', 'sandbox/art'].map((path) => resolve(path) + sep);

/**
 * With `--live`, Vite waits here for the connections that reload web pages. They arrive at the sandbox's port, so this
 * server never listens at one.
 */
const reloads = createHttpServer();

const world = fileURLToPath(new URL('../.cache/sandbox/world.json', import.meta.url));

try {
  await claimWorld(world);
  const { server, game } = await startSandbox(port, isLive ? await fromSources() : await built(), world);
  server.on('upgrade', (...connection) => reloads.emit('upgrade', ...connection));
  // Lets the simulated players act by themselves.
  game.neighbours.live();
  console.log(`\n  The game is open at http://localhost:${port}\n`);
} catch (error) {
  const { message, syscall } = error as NodeJS.ErrnoException;
  // Errors of the operating system, such as a full disk, need no stack either.
  if (!(error instanceof StartError || syscall)) throw error;
  console.error(`\n  ${message}\n`);
  process.exit(1);
}

async function built() {
  const files = ['index.html', 'vite.config.ts', 'package-lock.json'].map((file) => readFileSync(file, 'utf8'));
  const stamp = () => hash([stampOf(['src', folder]), ...files].join('\n'));
  if (!existsSync(mark) || readFileSync(mark, 'utf8') !== stamp()) {
    const { build } = await import('vite');
    await build({ mode: 'test', logLevel: 'warn' });
    writeFileSync(mark, stamp());
  }
  return pagesIn(folder);
}

async function fromSources() {
  const { createServer } = await import('vite');
  const server = { middlewareMode: true, ws: { server: reloads } };
  const { middlewares, watcher, ws } = await createServer({ server, appType: 'spa', logLevel: 'warn' });
  watcher.on('all', (_, file) => {
    if (resources.some((path) => file.startsWith(path))) ws.send({ type: 'full-reload' });
  });
  return middlewares;
}
