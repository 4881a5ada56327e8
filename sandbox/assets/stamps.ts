/** Hashes that change when files change, and the path of the cache folder for resources. */
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** Cache folder, relative to the project folder. */
export const kept = '.cache/assets';

export const hash = (content: string | Buffer) => createHash('md5').update(content).digest('hex');

/** Returns a hash that changes when a file in one of the folders changes. */
export function stampOf(folders: readonly string[]): string {
  const stamps = folders.flatMap((folder) =>
    filesIn(folder).map((file) => {
      const { mtimeMs, size } = statSync(join(folder, file));
      return `${folder}/${file} ${mtimeMs} ${size}`;
    }),
  );
  return hash(stamps.join('\n'));
}

function filesIn(folder: string): string[] {
  if (!existsSync(folder)) return [];
  const found = readdirSync(folder, { recursive: true, withFileTypes: true }).filter((entry) => entry.isFile());
  return found.map(({ parentPath, name }) => join(parentPath, name).slice(folder.length + 1)).sort();
}
