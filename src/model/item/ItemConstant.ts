/**
 * How many minutes of the shops' income the player gets for a money card. Each name ends with the item ID of the card.
 */
export class ItemConstant {
  static readonly ITEM_RATIO_200011 = 1;
  static readonly ITEM_RATIO_200012 = 60;
}
