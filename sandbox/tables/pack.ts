/** Converts the data tables into the files that the client loads. */
import type { ShieldWordRef } from '../../src/core/config/ShieldWordRefMgr';
import { preTables, singleTables, table, tables } from './index';

type Rows = readonly object[];

/**
 * Key that encodes the list of forbidden words, so that nobody reads these words by accident. The client has the same
 * key.
 */
const WORD_KEY = 0x5a3c;

/** Returns the files that contain the data tables in one language. The keys of the map are the file names. */
export function packTables(lang = 'CN'): Map<string, string> {
  const mark = lang === 'CN' ? '' : `_${lang}`;
  const files = new Map<string, string>();
  const add = (name: string, content: Record<string, Rows>) => files.set(`ref/${name}${mark}.json`, packFile(content));
  add('ref0', tables);
  add('preRef', preTables);
  for (const [name, rows] of Object.entries({ ...singleTables, ShieldWordRef: scrambledWords() })) {
    add(name, { [name]: rows });
  }
  return files;
}

/** Caches the text of each data table. This saves time in tests, which start many clients with the same tables. */
const packed = new WeakMap<Rows, string>();

/** Returns the content of a file with these data tables. */
export function packFile(content: Record<string, Rows>): string {
  const tables = Object.entries(content).map(([name, rows]) => {
    const text = packed.get(rows) ?? JSON.stringify(packRows(rows));
    packed.set(rows, text);
    return `${JSON.stringify(name)}:${text}`;
  });
  return `{${tables.join()}}`;
}

/** Returns a list with the number of columns, then the names of the columns, then the values of all rows. */
function packRows(rows: Rows): unknown[] {
  const names = [...new Set(rows.flatMap(Object.keys))];
  return [
    names.length,
    ...names,
    ...rows.flatMap((row) => names.map((name) => (row as Record<string, unknown>)[name])),
  ];
}

function scrambledWords() {
  return table<ShieldWordRef>('ShieldWordRef').map(({ k, v }) => ({ k, v: scramble(v) }));
}

function scramble(word: string) {
  const digits = (unit: string) => (unit.charCodeAt(0) ^ WORD_KEY).toString(16).padStart(4, '0');
  return word.split('').map(digits).join('');
}
