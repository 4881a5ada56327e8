/** Provides the files of the web page for `npm run shot`. Bundles them again only if their sources have changed. */
import { fork } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { deserialize } from 'node:v8';
import { readCached } from '../../sandbox/art/cached';
import { hash, stampOf } from '../../sandbox/assets/stamps';

type PageFiles = Map<string, string | Uint8Array>;

const kept = '.cache/shots/page';
const sources = ['src', 'scripts/shot', 'sandbox/samples', 'sandbox/tables', 'sandbox/backend'];

export async function pageFiles(): Promise<PageFiles> {
  // The lock file is part of the stamp, so a changed dependency leads to a new bundle even if the
  // source folders are the same.
  const stamp = hash(stampOf(sources) + readFileSync('package-lock.json', 'utf8'));
  const before = read();
  if (before?.stamp === stamp) return before.files;
  await new Promise<void>((done, fail) => {
    fork(fileURLToPath(new URL('./buildPage.ts', import.meta.url)), [kept, stamp])
      .once('error', fail)
      .once('exit', (code) => (code ? fail(new Error('the page could not be bundled')) : done()));
  });
  // The child process passes its result on only through the cache, so the cache is read again. The
  // `!` relies on the child having stored the page under `kept`.
  return read()!.files;
}

function read(): { stamp: string; files: PageFiles } | undefined {
  const page = readCached(kept);
  return page && deserialize(page);
}
