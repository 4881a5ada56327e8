/**
 * How the items in a shop are arranged on the screen. The values are those of the column `showType` in the data table
 * `ShopRef`.
 */
export enum eShopShowType {
  /** The items are shown in a grid. */
  Square = 1,
  /** The items are shown in a list. */
  Linear = 2,
  /** The shop sells packs (several items for one price), which are shown in a list. */
  Package = 3,
}
