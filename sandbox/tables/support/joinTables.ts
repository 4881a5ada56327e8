/** Joins the rows that several files give to the same tables, and refuses ids that stand twice. */
export type Row = Record<string, unknown>;
/** What a file exports: rows under tables' names, and perhaps `keys`. */
export type TableFile = Record<string, unknown> & { keys?: Keys };
/** The fields that tell a table's rows apart, where neither `refId` nor `id` does. A table's are named in one file. */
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
        if (places.has(id)) doubled.push(`${id} stands in ${places.get(id)} and in ${file}`);
        places.set(id, file);
        tables[name].push(row);
      }
    }
  }
  if (doubled.length) throw new Error(doubled.join('\n'));
  return tables;
}

/** Rows without an id of their own are told apart by all that they hold. */
function idOf(row: Row, key?: readonly string[]) {
  const id = ['refId', 'id'].find((field) => field in row);
  return (key ?? (id ? [id] : Object.keys(row).sort())).map((field) => row[field]).join('_');
}
