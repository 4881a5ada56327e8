/** Whether the player can sell an item or take it apart: column `saleType` of the data table `ItemRef`. */
export enum eITEM_SHOW_SALE_TYPE {
  notSell = 0,
  /** The player can sell the item. */
  direct = 1,
  /** The player can take the item apart and gets materials. */
  decompose = 2,
}
