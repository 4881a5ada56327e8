/** Writes into built pages how the files that they ask for first are called: they need not wait for the list of all. */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const UNKNOWN = 'const firstNames = null;';

export function nameFirstFiles(folder: string, names: Record<string, string>) {
  for (const file of readdirSync(folder).filter((name) => name.endsWith('.html'))) {
    const page = readFileSync(join(folder, file), 'utf8');
    if (!page.includes(UNKNOWN)) throw new Error(`${file} has no place for the names of its first files`);
    const asked = Array.from(page.matchAll(/'([\w./]+)'/g), ([, path]) => path).filter((path) => names[path]);
    const first = Object.fromEntries(asked.map((path) => [path, names[path]]));
    writeFileSync(join(folder, file), page.replace(UNKNOWN, `const firstNames = ${JSON.stringify(first)};`));
  }
}
