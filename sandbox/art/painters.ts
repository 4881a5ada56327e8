/** All painters by the kind of picture that they paint: each file of `painters/` exports its own under its name. */
import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Painter } from './brush/pen';

interface Entry {
  paint: Painter;
  /** The source that it stands in. */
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
    if (painters[kind]) throw new Error(`${painters[kind].file} and ${file} both paint ${kind}`);
    painters[kind] = { paint, file };
  }
}
