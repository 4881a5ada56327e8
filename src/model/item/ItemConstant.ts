/**
 * How many minutes of the shops' income a money card is worth. Players exchange these cards for coins. The name of each
 * constant ends with the item ID of the card.
 */
export class ItemConstant {
  static readonly ITEM_RATIO_200011 = 1;
  static readonly ITEM_RATIO_200012 = 60;
}
