/**
 * Writes a file in one step, so that other processes never read an incomplete one. Waits until the content is on the
 * disk, because a power cut could leave an empty file otherwise.
 */
import { mkdirSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

export function writeWhole(path: string, content: string | Buffer) {
  mkdirSync(dirname(path), { recursive: true });
  const draft = `${path}.${process.pid}`;
  writeFileSync(draft, content, { flush: true });
  renameSync(draft, path);
}
