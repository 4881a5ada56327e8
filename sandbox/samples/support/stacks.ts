/** Item stacks for samples, of the items that the table has. */
import { ItemRefMgr } from '../../../src/core/config/ItemRefMgr';
import { ItemVO } from '../../../src/model/item/ItemVO';

/** So many different items. */
export function someStacks(length: number): ItemVO[] {
  const rows = ItemRefMgr.it.getItemRefsAll();
  return Array.from({ length }, (_, index) => new ItemVO(rows[index % rows.length].refId, (index * 37 + 1) * 10));
}
