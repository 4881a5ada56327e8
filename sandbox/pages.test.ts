/** Tests for serving the files of a built client. */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterEach, expect, it } from 'vitest';
import { pagesIn } from './pages';

const server = createServer(pagesIn('sandbox'));
afterEach(() => void server.close());

it('answers requests for folders and missing files with 404, and keeps serving', async () => {
  // Port 0 lets the system choose a free port, which is read back from `address()`.
  await new Promise<void>((ready) => server.listen(0, ready));
  const { port } = server.address() as AddressInfo;
  const statusOf = async (path: string) => (await fetch(`http://localhost:${port}/${path}`)).status;
  // `tables` is a folder, and `pages.ts/more` treats a file as a folder. Only `pages.ts` is a file
  // that can be served.
  const answers = ['tables', 'missing.js', 'pages.ts/more', 'pages.ts'].map(statusOf);
  expect(await Promise.all(answers)).toEqual([404, 404, 404, 200]);
});
