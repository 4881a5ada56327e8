/**
 * Values of money cards, items that players exchange for coins: how many minutes of the shops' income a card gives.
 * Each name ends with the item ID of the card.
 */
export class ItemConstant {
  static readonly ITEM_RATIO_200011 = 1;
  static readonly ITEM_RATIO_200012 = 60;
}
