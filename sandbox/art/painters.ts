/** Collects all painters by the kind of picture that they draw. Each file in `painters/` exports its own ones. */
import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
// Loads everything that painters wait for. Since Node.js 26.15, `import()` can return a file that is still waiting for
// its own imports, if another file has started to load it. Its exports can't be used yet.
import '../tables';
import type { Painter } from './brush/pen';
import './painters/thingOf';

interface Entry {
  paint: Painter;
  /** Source file that contains the painter. */
  file: string;
}

const folder = new URL('./painters/', import.meta.url);

export const painters: Record<string, Entry> = {};
for (const source of readdirSync(folder).sort()) {
  if (!source.endsWith('.ts')) continue;
  const name = source.slice(0, -3);
  const found = (await import(/* @vite-ignore */ `./painters/${name}.ts`))[name];
  if (typeof found !== 'object') continue;
  const file = fileURLToPath(new URL(source, folder));
  for (const [kind, paint] of Object.entries(found as Record<string, Painter>)) {
    if (painters[kind]) throw new Error(`${painters[kind].file} and ${file} both export a painter for ${kind}`);
    painters[kind] = { paint, file };
  }
}
