/** Change in the number of an item that the player owns. */
import { type Long, longToNumber } from './longToNumber';

export class ItemCountChangedVO {
  /** Positive if the player got items, negative if they spent some. */
  readonly value: number;

  constructor(
    readonly itemId: number,
    count: Long,
  ) {
    this.value = longToNumber(count);
  }
}
