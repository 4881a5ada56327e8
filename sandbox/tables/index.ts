/** The sandbox's configuration tables: what the files of this folder export under the tables' names, by the file that the client loads them from. */
import { readdirSync } from 'node:fs';

type Tables = Record<string, readonly object[]>;

/** Needed by the login screen. */
const EARLY = ['PreDescRef', 'SponsorshipRef'];
/** Each in a file of its own, loaded when it is needed. */
const SINGLE = ['ShieldWordRef'];

const all: Tables = {};
for (const file of readdirSync(new URL('.', import.meta.url)).sort()) {
  if (/Ref\.ts$/.test(file)) Object.assign(all, await import(/* @vite-ignore */ `./${file}`));
}
const pick = (isWanted: (name: string) => boolean): Tables =>
  Object.fromEntries(Object.entries(all).filter(([name]) => isWanted(name)));

export const preTables = pick((name) => EARLY.includes(name));
export const singleTables = pick((name) => SINGLE.includes(name));
/** Loaded after the login. */
export const tables = pick((name) => ![...EARLY, ...SINGLE].includes(name));
