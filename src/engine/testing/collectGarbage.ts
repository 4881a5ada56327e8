/** Frees all objects to which nothing refers any more, so that a test can look for leaks with `WeakRef`. */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';

export async function collectGarbage() {
  setFlagsFromString('--expose_gc');
  // The current task keeps all objects in memory that it has read from a `WeakRef`.
  await new Promise((next) => setTimeout(next));
  runInNewContext('gc')();
}
