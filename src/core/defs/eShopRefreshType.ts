/**
 * Whether a shop's items are fixed or random. The values are those of the column `type` in the data table `ShopRef`.
 */
export enum eShopRefreshType {
  /** The shop always sells the same items. */
  Fix = 1,
  /** The shop sells random items. The server replaces them at certain hours, and when the player asks for new ones. */
  Random = 2,
}
