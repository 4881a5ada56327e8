/**
 * Cache for files that take long to make. It compresses them, because the checksum of a compressed file shows if the
 * file was damaged, for example by a power cut.
 */
import { readFileSync } from 'node:fs';
import { gunzipSync, gzipSync } from 'node:zlib';
import { writeWhole } from './writeWhole';

/** Level 0 only adds the checksum. Most of these files are pictures, which are compressed already. */
const level = 0;

export function writeCached(path: string, content: string | Buffer) {
  writeWhole(`${path}.gz`, gzipSync(content, { level }));
}

/** Returns undefined if the file is missing or damaged. */
export function readCached(path: string): Buffer | undefined {
  try {
    return gunzipSync(readFileSync(`${path}.gz`));
  } catch {
    return undefined;
  }
}
