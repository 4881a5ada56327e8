/** How an item is got rid of: the item table's "saleType" column. */
export enum eITEM_SHOW_SALE_TYPE {
  notSell = 0,
  /** Sold for money. */
  direct = 1,
  /** Broken down into materials. */
  decompose = 2,
}
