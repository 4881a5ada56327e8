/** Draws one row at random. A row with a higher weight is drawn more often. */
export function weighted<Row extends { weight: number }>(rows: readonly Row[]): Row {
  let rest = Math.random() * rows.reduce((sum, { weight }) => sum + weight, 0);
  const row = rows.find(({ weight }) => {
    rest -= weight;
    return rest < 0;
  });
  if (!row) throw new Error('there is no row with a weight above 0');
  return row;
}
