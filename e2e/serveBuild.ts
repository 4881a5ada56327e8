/** Serves the built client with the test door, and the sandbox beside it, on a free port. */
import { createReadStream, existsSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { startSandbox } from '../sandbox/server';

const folder = 'dist/test';
const types: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript', '.css': 'text/css' };

export async function serveBuild() {
  const { server, game } = await startSandbox(0, (request, response) => {
    const path = normalize(new URL(request.url ?? '/', 'http://localhost').pathname);
    const file = join(folder, path === '/' ? 'index.html' : path);
    if (!existsSync(file)) {
      response.writeHead(404).end();
      return;
    }
    response.writeHead(200, { 'content-type': types[extname(file)] ?? 'application/octet-stream' });
    createReadStream(file).pipe(response);
  });
  return { game, address: `http://localhost:${(server.address() as AddressInfo).port}/`, close: () => server.close() };
}
