/** Finds the thing that a picture shows. Each file of `things/` is a family: `things` by name, and the `words` that speak of them. */
import { readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { hashOf } from '../brush/random';
import type { Thing } from './thingParts';

interface Family {
  things: Record<string, Thing>;
  words: Record<string, RegExp>;
}

interface Entry {
  name: string;
  /** The source that draws it. */
  file: string;
  words?: RegExp;
  draw: Thing;
}

const folder = new URL('./things/', import.meta.url);
const entries: Entry[] = [];
for (const file of readdirSync(folder).sort()) {
  const { things, words } = (await import(/* @vite-ignore */ `./things/${file.slice(0, -3)}.ts`)) as Family;
  for (const [name, draw] of Object.entries(things)) {
    entries.push({ name, draw, words: words[name], file: fileURLToPath(new URL(file, folder)) });
  }
}

/** What a picture shows: "gift+moon" is a gift with a small moon beside it. */
export const thingsOf = ({ look, path }: { look: string; path: string }): Entry[] =>
  look.split('+').map((part) => thingOf({ look: part, path }));

/** The thing that a name speaks of, or one that the path's chance gives. */
export function thingOf({ look, path }: { look: string; path: string }): Entry {
  const called = entries.find(({ name }) => name === look);
  if (called) return called;
  const spoken = best(entries, ({ words }) => (words ? weigh(words, look) : 0));
  // Counted for each by itself, so that a new thing changes few pictures.
  return spoken ?? best(entries, ({ name }) => hashOf(`${path} ${name}`) + 1)!;
}

/** The last word says what a thing is, the longer one says it better: a silk fan is a fan. */
function weigh(words: RegExp, name: string): number {
  const found = [...name.matchAll(new RegExp(words, `g${words.flags}`))].at(-1);
  return found ? (found.index + found[0].length) * 100 + found[0].length : 0;
}

function best<T>(all: readonly T[], weight: (one: T) => number): T | undefined {
  let found: T | undefined;
  let most = 0;
  for (const one of all) {
    const own = weight(one);
    if (own > most) [found, most] = [one, own];
  }
  return found;
}
