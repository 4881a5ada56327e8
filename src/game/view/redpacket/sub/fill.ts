/** Fills a list with entries, or shows a text if there are none. */
import type { List, Node } from '../../../../engine';
import { EmptyTip } from '../../../../mg/view/common/EmptyTip';

export function fill<T>(
  list: List,
  Row: new () => Node & { setData(row: T): void },
  rows: readonly T[],
  emptyText = '',
) {
  list.itemRender = Row;
  list.renderHandler = (cell: InstanceType<typeof Row>, index: number) => cell.setData(rows[index]);
  list.array = [...rows];
  EmptyTip.checkTip(!rows.length, emptyText, list);
}
