/** By how much the count of an item changed. */
import { type Long, longToNumber } from './longToNumber';

export class ItemCountChangedVO {
  readonly value: number;

  constructor(
    readonly itemId: number,
    count: Long,
  ) {
    this.value = longToNumber(count);
  }
}
