/** Items for sample data, taken from the data table of all items. */
import { ItemRefMgr } from '../../../src/core/config/ItemRefMgr';
import { ItemVO } from '../../../src/model/item/ItemVO';

/** Returns this many different items, each with a different count. */
export function someStacks(length: number): ItemVO[] {
  const rows = ItemRefMgr.it.getItemRefsAll();
  return Array.from({ length }, (_, index) => new ItemVO(rows[index % rows.length].refId, (index * 37 + 1) * 10));
}
