/** Kinds of purchase limits for an item, such as a daily limit: the `buyType` column in data tables. */
export enum ShopItemBuyType {
  NO_LIMIT = 3,
}
