/** Tells the type checker which classes are called by name, so that calls to those that stand are held to their types. */
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const outFile = 'src/gen/classes.ts';

const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts') && !/\.test\.ts$|testing\/|^gen\//.test(file))
  .sort()
  .map((file) => ({ path: file.replace(/\.ts$/, ''), source: readFileSync(join('src', file), 'utf8') }));

const called = new Set(
  files.flatMap(({ source }) => Array.from(source.matchAll(/callByName\(\s*'(\w+)'/g), ([, name]) => name)),
);
const rows = new Map<string, string>();
for (const { path, source } of files) {
  for (const [, name] of source.matchAll(/^export (?:abstract )?class (\w+)/gm)) {
    if (called.has(name) && !rows.has(name)) rows.set(name, `  ${name}: typeof import('../${path}').${name};`);
  }
}

mkdirSync('src/gen', { recursive: true });
const text = `export interface Classes {\n${[...rows.values()].sort().join('\n')}\n}\n`;
writeFileSync(outFile, text);
