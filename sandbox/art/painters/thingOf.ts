/**
 * Finds the drawing for a picture by the name of a thing, such as "lantern", or by an item's Chinese name.
 * Each file in `things/` exports its drawings as `things`, and regular expressions for the names of items as `words`.
 */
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
  /** Source file that draws the thing. */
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

/** Returns the things in a picture: "gift+moon" is a gift with a small moon beside it. */
export const thingsOf = ({ look, path }: { look: string; path: string }): Entry[] =>
  look.split('+').map((part) => thingOf({ look: part, path }));

/**
 * Returns the thing named `look`, or the one whose regular expression fits `look` best.
 * If none fits, chooses one by the hash of the picture's path, so that the picture always shows the same thing.
 */
export function thingOf({ look, path }: { look: string; path: string }): Entry {
  const called = entries.find(({ name }) => name === look);
  if (called) return called;
  const spoken = best(entries, ({ words }) => (words ? weigh(words, look) : 0));
  // Takes the thing with the highest hash, so that a thing added later changes only a few pictures.
  return spoken ?? best(entries, ({ name }) => hashOf(`${path} ${name}`) + 1)!;
}

/** Rates how well `words` matches a name. A match near the end counts more, because a silk fan is a fan. */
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
