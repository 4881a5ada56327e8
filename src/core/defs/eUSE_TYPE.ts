/** What using an item does: the item table's "useType" column. */
export enum eUSE_TYPE {
  notUse = 0,
  directUse = 1,
  compose = 2,
  getItemUse = 3,
}
