/** Keeps what was made, so that only what changed is made again. */
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import { writeWhole } from '../art/writeWhole';

export type Files = Map<string, Buffer>;

export class Cache {
  private readonly used = new Set<string>();

  constructor(private readonly folder: string) {
    mkdirSync(folder, { recursive: true });
  }

  /** What was made under a key before, or is made now. */
  async files(key: string, make: () => Promise<Files>): Promise<Files> {
    this.used.add(key);
    const path = join(this.folder, key);
    if (existsSync(path)) {
      try {
        return deserialize(readFileSync(path)) as Files;
      } catch {
        // Cut off while it was written: made anew.
      }
    }
    const files = await make();
    writeWhole(path, serialize(files));
    return files;
  }

  /** Forgets what this run had no use for. */
  prune() {
    for (const key of readdirSync(this.folder))
      if (!this.used.has(key)) rmSync(join(this.folder, key), { force: true });
  }
}
