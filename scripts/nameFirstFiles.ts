/**
 * Writes the names of the files that the game needs first into the built HTML pages. The pages can then load these
 * files immediately, without waiting for the list of all files.
 */
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { settings } from '../src/runtime/boot/settings';

export function nameFirstFiles(folder: string, names: Record<string, string>) {
  for (const file of readdirSync(folder).filter((name) => name.endsWith('.html'))) {
    const page = readFileSync(join(folder, file), 'utf8');
    const asked = Array.from(page.matchAll(/'([\w./]+)'/g), ([, path]) => path).filter((path) => names[path]);
    const firstNames = Object.fromEntries(asked.map((path) => [path, names[path]]));
    writeFileSync(join(folder, file), fill(page, { resources: settings.resources, firstNames }));
  }
}

function fill(page: string, values: Record<string, unknown>) {
  return Object.entries(values).reduce((text, [name, value]) => {
    const place = new RegExp(`const ${name} = .*;`);
    if (!place.test(text)) throw new Error(`a built page has no line that begins with "const ${name} ="`);
    return text.replace(place, () => `const ${name} = ${JSON.stringify(value)};`);
  }, page);
}
