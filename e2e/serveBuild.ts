/** Serves the client's test build and the sandbox (local test server) on a free port. */
import type { AddressInfo } from 'node:net';
import { pagesIn } from '../sandbox/pages';
import { startSandbox } from '../sandbox/server';

/**
 * If this is set, the server sends incomplete scripts for matching addresses. Browsers keep these scripts in their
 * cache.
 */
export const cutting: { script: RegExp | null } = { script: null };

const pages = pagesIn('dist/test');

export async function serveBuild() {
  const { server, game } = await startSandbox(0, (request, response) => {
    if (!cutting.script?.test(request.url ?? '')) return pages(request, response);
    response
      .writeHead(200, { 'content-type': 'text/javascript', 'cache-control': 'max-age=3600' })
      .end('const cut = {');
  });
  return { game, address: `http://localhost:${(server.address() as AddressInfo).port}/`, close: () => server.close() };
}
