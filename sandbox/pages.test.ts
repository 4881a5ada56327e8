/** Tests for the server of built files. */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterEach, expect, it } from 'vitest';
import { pagesIn } from './pages';

const server = createServer(pagesIn('sandbox'));
afterEach(() => void server.close());

it('answers a request for a folder like one for a missing file, and goes on serving', async () => {
  await new Promise<void>((ready) => server.listen(0, ready));
  const { port } = server.address() as AddressInfo;
  const statusOf = async (path: string) => (await fetch(`http://localhost:${port}/${path}`)).status;
  expect([await statusOf('tables'), await statusOf('missing.js'), await statusOf('pages.ts')]).toEqual([404, 404, 200]);
});
