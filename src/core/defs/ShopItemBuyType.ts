/** The period of a purchase limit: the "buyType" column of shop goods. */
export enum ShopItemBuyType {
  NO_LIMIT = 3,
}
