/** Makes sure that only one server at a time uses a saved world. */
import { randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { existsSync, mkdirSync, readdirSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { dirname, relative } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { StartError } from './StartError';

/** Milliseconds after which a server that gave up has surely ended. */
const ENDED = 500;

/**
 * Fails if another server uses the world. For this, each server listens at a socket file of its own beside the world.
 * The operating system ends that together with the process, even if the process is killed. So if nobody answers at a
 * socket file, an earlier server has left it behind.
 */
export async function claimWorld(world: string) {
  // A relative path, because the paths of socket files must be shorter than about 100 characters.
  const start = relative('', `${world}.server-`);
  const own = `${start}${process.pid}-${randomUUID().slice(0, 8)}`;
  const socket = await listen(own);
  let others = await running(start, own);
  // Servers that start at the same moment find each other. All of them give up except the first in the alphabet.
  if (others.length && others.every((other) => other > own)) {
    await wait(ENDED);
    others = await running(start, own);
  }
  if (others.length) {
    socket.close();
    const id = parseInt(others[0].slice(start.length), 10);
    throw new StartError(`The game is already running in this folder, as process ${id}. End it first.`);
  }
  // Creates the file again if somebody deletes it while the server runs, for example with `git clean`.
  setInterval(() => existsSync(own) || listen(own), 1000).unref();
}

async function listen(path: string) {
  const socket = createServer((visitor) => visitor.destroy()).unref();
  try {
    mkdirSync(dirname(path), { recursive: true });
    await once(socket.listen({ path, writableAll: true }), 'listening');
  } catch {
    // Some shared folders of virtual machines can't contain sockets. The game works there, too, but unprotected.
  }
  return socket;
}

/** Returns the socket files of other servers that are running, and deletes those of servers that have ended. */
async function running(start: string, own: string) {
  const folder = dirname(start);
  const files = existsSync(folder) ? readdirSync(folder).map((name) => `${folder}/${name}`) : [];
  const found: string[] = [];
  for (const file of files) {
    if (!file.startsWith(start) || file === own) continue;
    if (await isAnswered(file)) found.push(file);
    else rmSync(file, { force: true });
  }
  return found;
}

async function isAnswered(path: string) {
  const visitor = connect(path);
  try {
    await once(visitor, 'connect');
    return true;
  } catch {
    return false;
  } finally {
    visitor.destroy();
  }
}
