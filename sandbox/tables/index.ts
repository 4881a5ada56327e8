/**
 * Data tables of the sandbox, joined from all files of this folder.
 * Each file exports rows under the names of their tables. If the rows of a table have neither `refId` nor `id`, the
 * export `keys` names the fields that identify them.
 */
import { readdirSync } from 'node:fs';
import type { ConstantRef } from '../../src/core/config/ConstantRefMgr';
import { followFunctions } from './support/followFunctions';
import { joinTables, type TableFile } from './support/joinTables';

type Tables = Record<string, readonly object[]>;

/** Data tables that the client loads before the login. */
const EARLY = ['PreDescRef', 'SponsorshipRef'];
/** Data tables that the client loads one by one, from separate files, when it needs them. */
const SINGLE = ['ShieldWordRef', 'StepRef_1', 'StepRef_2', 'DialogueMainRef_1', 'DialogueMainRef_2', 'DialogueCardRef'];
const NO_TABLES = /^(index|pack)\.ts$|\.test\.ts$/;

const files: Record<string, TableFile> = {};
for (const file of readdirSync(new URL('.', import.meta.url)).sort()) {
  if (/\.ts$/.test(file) && !NO_TABLES.test(file))
    files[file] = await import(/* @vite-ignore */ `./${file.slice(0, -3)}.ts`);
}
const all: Tables = joinTables(files);
Object.assign(all, followFunctions(all));

/** Returns the rows of a data table, for the server and for tests. */
export function table<Row = any>(name: string): readonly Row[] {
  if (!all[name]) throw new Error(`no file in sandbox/tables has rows for the data table ${name}`);
  return all[name] as Row[];
}

const constants = new Map(table<ConstantRef>('ConstantRef').map(({ refId, value }) => [refId, value]));

/** Returns a text from the data table `ConstantRef`, such as a price or a list. */
export function constantText(key: string) {
  const value = constants.get(key);
  if (value === undefined) throw new Error(`no file in sandbox/tables has the constant ${key} of ConstantRef`);
  return value;
}

/** Returns a number from the data table `ConstantRef`. */
export function constant(key: string) {
  const value = Number(constantText(key));
  if (Number.isNaN(value)) throw new Error(`the constant ${key} isn't a number: ${constantText(key)}`);
  return value;
}

const pick = (isWanted: (name: string) => boolean): Tables =>
  Object.fromEntries(Object.entries(all).filter(([name]) => isWanted(name)));

export const preTables = pick((name) => EARLY.includes(name));
export const singleTables = pick((name) => SINGLE.includes(name));
/** Data tables that the client loads together in one file. */
export const tables = pick((name) => ![...EARLY, ...SINGLE].includes(name));
