/** Item stacks for samples, from the sandbox's own table. */
import { ItemVO } from '../../../src/model/item/ItemVO';
import { ItemRef } from '../../tables/ItemRef';

/** So many different items. */
export function someStacks(length: number): ItemVO[] {
  return Array.from({ length }, (_, index) => new ItemVO(ItemRef[index % ItemRef.length].refId, (index * 37 + 1) * 10));
}
