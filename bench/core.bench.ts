/** Measures shared code: loading data tables, finding data rows, and masking blocked words in texts. */
import '../src/engine/testing/headless';
import { RefLoader } from '../src/core/config/RefLoader';
import { WordFilter } from '../src/core/util/WordFilter';
import { loader } from '../src/engine';
import { Dictionary } from '../src/framework/Dictionary';
import { forgetSingles } from '../src/framework/single';
import { quickest } from './support/inTurns';

/**
 * Path under which tableFile stores its text in the loader, so that loadRef finds generated tables
 * there.
 */
const FILE = 'ref/ref0.json';
const MEGABYTES = 8;

export async function figures() {
  return [
    {
      name: `loading ${MEGABYTES} MB of data tables, compared with JSON.parse and a loop`,
      ratio: await tableFile(),
      goal: 1.2,
    },
    { name: 'finding a data row by its id, compared with a Map', ratio: await rowById(), goal: 2 },
    {
      name: 'checking a text of 60 characters for 10,000 blocked words',
      value: await wordCheck(),
      unit: 'ms',
      goal: 1,
    },
  ];
}

/**
 * Returns how many times as long `ours` takes as `bare`: 1 means equally fast, and 1.2 means 20%
 * slower. Both run in the same call of quickest, so they are measured under the same conditions.
 */
async function compare(rounds: number, ours: () => unknown, bare: () => unknown) {
  const [own, least] = await quickest(rounds, ours, bare);
  return own / least;
}

async function tableFile() {
  const text = tablesOfSize(MEGABYTES * 2 ** 20);
  const ratio = await compare(
    12,
    async () => {
      // Runs before each load so that a round doesn't reuse the singles of the round before.
      forgetSingles();
      loader.put(FILE, text);
      await RefLoader.it.loadRef();
      // A load that finds no tables would be over at once and look very fast, so an empty first
      // table stops the benchmark.
      if (!RefLoader.it.get('SampleRef_0')?.length) throw new Error('no data tables were loaded');
    },
    () => {
      // Does the least that any loader of this format must do: parse the text, build an object for
      // each row and keep the rows by table name.
      const tables: Record<string, unknown[]> = JSON.parse(text);
      const read = new Map<string, object[]>();
      for (const name in tables) read.set(name, bareRows(tables[name]));
    },
  );
  forgetSingles();
  return ratio;
}

/**
 * Expects the number of columns, then the column names, then the values row after row. For
 * example, [2, 'refId', 'column1', 7, 'a', 8, 'b'] has width 2, so the values start at index 3 and
 * the rows are {refId: 7, column1: 'a'} and {refId: 8, column1: 'b'}.
 */
function bareRows(packed: unknown[]) {
  const width = packed[0] as number;
  const rows: object[] = [];
  for (let at = width + 1; at < packed.length; at += width) {
    const row: Record<string, unknown> = {};
    for (let column = 0; column < width; column++) row[packed[column + 1] as string] = packed[at + column];
    rows.push(row);
  }
  return rows;
}

/**
 * Returns about `size` characters of JSON with data tables. Like real tables, they contain numbers, texts and lists.
 */
function tablesOfSize(size: number) {
  const tables: Record<string, unknown[]> = {};
  for (let table = 0, length = 0; length < size; table++) {
    const columns = Array.from({ length: 5 + (table % 16) }, (_, column) => (column ? `column${column}` : 'refId'));
    const values = Array.from({ length: 800 }, (_, row) => columns.map((_, column) => sample(row, column)));
    // `flat` removes only the level of the rows, so a cell that is a list, such as [row, 3], stays
    // a single value and the columns stay aligned.
    tables[`SampleRef_${table}`] = [columns.length, ...columns, ...values.flat()];
    length += JSON.stringify(tables[`SampleRef_${table}`]).length;
  }
  return JSON.stringify(tables);
}

/**
 * Column 0 yields the row number, so each `refId` is unique within its table. Column 3 yields a
 * list, but column 7 yields a number, because 7 % 8 isn't 3.
 */
function sample(row: number, column: number) {
  if (column % 4 === 1) return `第${row}行的说明`;
  if (column % 4 === 2) return `1_${100000 + row}_${column}`;
  return column % 8 === 3 ? [row, column] : row + column;
}

function rowById() {
  const rows = new Dictionary<{ id: number }>();
  const bare = new Map<number, { id: number }>();
  const ids = Array.from({ length: 3000 }, (_, index) => 100_000 + index * 7);
  for (const id of ids) {
    // Rows are stored under text keys, but the client looks them up by number.
    rows.set(String(id), { id });
    bare.set(id, { id });
  }
  const lookUp = (get: (id: number) => { id: number } | null | undefined) => {
    // Adding up the ids uses each result, so that the engine can't drop the lookups as dead code.
    let sum = 0;
    for (let round = 0; round < 300; round++) for (const id of ids) sum += get(id)?.id ?? 0;
    return sum;
  };
  return compare(
    10,
    () => lookUp((id) => rows.get(id)),
    () => lookUp((id) => bare.get(id)),
  );
}

/** Returns the average milliseconds for checking a text that contains two blocked words. */
async function wordCheck() {
  // The first two characters alone tell the words apart, because their remainders repeat together
  // only after 21,000 words. The third code may be a fraction, which `fromCharCode` cuts off:
  // 9,999 / 100 counts as 99.
  const word = (index: number) =>
    String.fromCharCode(0x4e00 + (index % 3000), 0x5e00 + (index % 700), 0x6e00 + index / 100);
  const filter = new WordFilter(Array.from({ length: 10_000 }, (_, index) => word(index)));
  // Padding to 57 characters leaves room for the three of the last word. One blocked word is near
  // the start and one at the very end.
  const text = `今日小店开张${word(9_999)}欢迎各位街坊前来捧场`.padEnd(57, '茶') + word(5);
  if (text.length !== 60 || filter.check(text).result)
    throw new Error('the sample text must have 60 characters and contain blocked words');
  const checks = 200;
  const [taken] = await quickest(10, () => {
    for (let check = 0; check < checks; check++) filter.check(text);
  });
  // One check is too short to time by itself, so each round times 200 and the result is divided.
  return taken / checks;
}
