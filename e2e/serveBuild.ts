/** Serves the built client with the test door, and the sandbox beside it, on a free port. */
import type { AddressInfo } from 'node:net';
import { pagesIn } from '../sandbox/pages';
import { startSandbox } from '../sandbox/server';

export async function serveBuild() {
  const { server, game } = await startSandbox(0, pagesIn('dist/test'));
  return { game, address: `http://localhost:${(server.address() as AddressInfo).port}/`, close: () => server.close() };
}
