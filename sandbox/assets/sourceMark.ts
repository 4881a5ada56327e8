/** Calculates a hash of source files and of the files that they import. */
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { hash } from './stamps';

/**
 * Files that decide which drawing a picture gets. `sourceMark` leaves them out of its hash, because the picture's cache
 * key already names that drawing.
 */
const choosers = /\/art\/(catalogue|kinds|named|names|fonts)\.ts$/;

const imports = /^(?:import|export)\s(?!type\s)(?:[^'";]*?\sfrom\s+)?'(\.[^']+)'/gm;
const read = new Map<string, { text: string; needs: string[] }>();

/** Returns one hash for several files together. Files are read only once, so later changes don't affect the hash. */
export function sourceMark(...files: string[]): string {
  const all = new Set<string>();
  files.forEach((file) => {
    collect(file, all);
  });
  return hash(
    [...all]
      .sort()
      .map((file) => sourceOf(file).text)
      .join('\n'),
  );
}

function collect(file: string, all: Set<string>) {
  if (all.has(file) || choosers.test(file)) return;
  all.add(file);
  for (const needed of sourceOf(file).needs) collect(needed, all);
}

function sourceOf(file: string) {
  let source = read.get(file);
  if (!source) {
    const text = readFileSync(file, 'utf8');
    const needs = Array.from(text.matchAll(imports), ([, from]) => join(dirname(file), `${from}.ts`));
    source = { text, needs: needs.filter(existsSync) };
    read.set(file, source);
  }
  return source;
}
