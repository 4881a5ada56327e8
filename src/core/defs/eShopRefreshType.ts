/** Where a shop's goods come from: the shop table's "type" column. */
export enum eShopRefreshType {
  Fix = 1,
  /** Drawn by the server, again at set times and on demand. */
  Random = 2,
}
