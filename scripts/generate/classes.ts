/** Generates types from the source code: the classes that `callByName` can call, and the names of all screens. */
import { mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => file.endsWith('.ts') && !/\.test\.ts$|testing\/|^gen\//.test(file))
  .sort()
  .map((file) => ({ path: file.replace(/\.ts$/, ''), source: readFileSync(join('src', file), 'utf8') }));

/**
 * Finds only names written as a single-quoted literal directly after the bracket. A name passed in
 * a variable adds nothing to this set.
 */
const called = new Set(
  files.flatMap(({ source }) => Array.from(source.matchAll(/callByName\(\s*'(\w+)'/g), ([, name]) => name)),
);
const rows = new Map<string, string>();
const bases = new Map<string, string>();
/** Name with which each screen is opened, by class. */
const named = new Map<string, string>();

for (const { path, source } of files) {
  // Each piece starts at the word `class` and ends before the next exported class, so the searches
  // below can't pick up the NAME of a later exported class. `slice(1)` drops the text before the
  // first one.
  for (const text of source.split(/^export (?:abstract )?(?=class )/m).slice(1)) {
    const [, name, base] = text.match(/^class (\w+)(?:(?:<[\s\S]*?>)? extends (\w+))?/) ?? [];
    // If two files export the same name, the first path in sorted order wins.
    if (called.has(name) && !rows.has(name)) rows.set(name, `  ${name}: typeof import('../${path}').${name};`);
    bases.set(name, base);
    const [, ownName] = text.match(/^ {2}static override readonly NAME(?:: string)? = '(\w+)'/m) ?? [];
    if (ownName) named.set(name, ownName);
  }
}

/**
 * Climbs from base to base. A class without a known base yields undefined, which ends the climb
 * with false.
 */
const isScreen = (name?: string): boolean => name === 'BaseMediator' || (!!name && isScreen(bases.get(name)));
const screens = [...named].filter(([name]) => isScreen(name)).map(([, ownName]) => `  | '${ownName}'`);

mkdirSync('src/gen', { recursive: true });
writeFileSync('src/gen/classes.ts', `export interface Classes {\n${[...rows.values()].sort().join('\n')}\n}\n`);
writeFileSync('src/gen/screens.ts', `export type ScreenName =\n${screens.sort().join('\n')};\n`);
