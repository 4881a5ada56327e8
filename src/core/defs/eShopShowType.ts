/** How a shop lays out its goods: the shop table's "showType" column. */
export enum eShopShowType {
  Square = 1,
  Linear = 2,
  Package = 3,
}
