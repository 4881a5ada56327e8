/**
 * Whether the player can sell an item or take it apart. The values are those of the column `saleType` in the data table
 * `ItemRef`.
 */
export enum eITEM_SHOW_SALE_TYPE {
  notSell = 0,
  /** The player can sell the item. */
  direct = 1,
  /** The player can take the item apart to get materials. */
  decompose = 2,
}
