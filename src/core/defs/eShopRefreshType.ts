/** How the items in a shop are chosen: column `type` of the data table `ShopRef`. */
export enum eShopRefreshType {
  /** The shop always sells the same items. */
  Fix = 1,
  /** The server chooses the items by chance: at certain hours, and when the player asks for new ones. */
  Random = 2,
}
