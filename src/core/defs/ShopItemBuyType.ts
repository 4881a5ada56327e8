/**
 * Kinds of purchase limits for items, from the column `buyType` in data tables. Only the value for items without a
 * limit is listed here.
 */
export enum ShopItemBuyType {
  NO_LIMIT = 3,
}
