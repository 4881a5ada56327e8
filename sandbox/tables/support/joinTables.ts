/**
 * `joinTables` joins the rows that several files export for the same data table. It throws an error if an id occurs
 * twice.
 */

export type Row = Record<string, unknown>;
/** Exports of a file in `sandbox/tables/`: rows by the name of their table, and `keys` if a table needs them. */
export type TableFile = Record<string, unknown> & { keys?: Keys };
/**
 * Names of the fields that identify a row, for tables whose rows have no unique `refId` or `id`. If several files have
 * rows of a table, only one of the files lists these names.
 */
export type Keys = Record<string, readonly string[]>;

export function joinTables(files: Record<string, TableFile>): Record<string, Row[]> {
  const keys: Keys = Object.assign({}, ...Object.values(files).map((file) => file.keys));
  const tables: Record<string, Row[]> = {};
  const places = new Map<string, string>();
  const doubled: string[] = [];
  for (const [file, exported] of Object.entries(files)) {
    for (const [name, rows] of Object.entries(exported)) {
      if (!/Ref(_\d+)?$/.test(name)) continue;
      tables[name] ??= [];
      for (const row of rows as Row[]) {
        const id = `${name} ${idOf(row, keys[name])}`;
        if (places.has(id)) doubled.push(`${id} is in both ${places.get(id)} and ${file}`);
        places.set(id, file);
        tables[name].push(row);
      }
    }
  }
  if (doubled.length) throw new Error(doubled.join('\n'));
  return tables;
}

/** Returns the row's id. If a row has no id, all its values together identify it. */
function idOf(row: Row, key?: readonly string[]) {
  const id = ['refId', 'id'].find((field) => field in row);
  return (key ?? (id ? [id] : Object.keys(row).sort())).map((field) => row[field]).join('_');
}
