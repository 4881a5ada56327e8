/** How many minutes of the shops' income a money card is worth. */
export class ItemConstant {
  static readonly ITEM_RATIO_200011 = 1;
  static readonly ITEM_RATIO_200012 = 60;
}
