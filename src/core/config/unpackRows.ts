/**
 * Rows of a data table as its file contains them: the number of columns, the column names, then the values row by row.
 */
export type PackedRows = unknown[];

export function unpackRows<Row extends object>(packed: PackedRows): Row[] {
  const rows: Row[] = [];
  const width = packed[0] as number;
  if (!(width > 0)) return rows;
  const names = packed.slice(1, width + 1) as string[];
  for (let at = width + 1; at < packed.length; at += width) {
    const row: Record<string, unknown> = {};
    for (let column = 0; column < width; column++) row[names[column]] = packed[at + column];
    rows.push(row as Row);
  }
  return rows;
}
