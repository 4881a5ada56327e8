/** Keeps what was made, so that only what changed is made again. */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import { writeWhole } from '../art/writeWhole';

export type Files = Map<string, Buffer>;

export const hash = (content: string | Buffer) => createHash('md5').update(content).digest('hex');

/** Changes whenever a file in one of the folders does. */
export function stampOf(folders: readonly string[]): string {
  const stamps = folders.flatMap((folder) =>
    filesIn(folder).map((file) => {
      const { mtimeMs, size } = statSync(join(folder, file));
      return `${folder}/${file} ${mtimeMs} ${size}`;
    }),
  );
  return hash(stamps.join('\n'));
}

/** The same by content alone. */
export function contentOf(folder: string, counts: (file: string) => boolean): string {
  const files = filesIn(folder).filter(counts);
  return hash(files.map((file) => file + readFileSync(join(folder, file), 'utf8')).join('\n'));
}

function filesIn(folder: string): string[] {
  if (!existsSync(folder)) return [];
  const found = readdirSync(folder, { recursive: true, withFileTypes: true }).filter((entry) => entry.isFile());
  return found.map(({ parentPath, name }) => join(parentPath, name).slice(folder.length + 1)).sort();
}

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
