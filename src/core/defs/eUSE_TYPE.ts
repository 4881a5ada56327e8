/** Whether and how the player can use an item: column `useType` of the data table `ItemRef`. */
export enum eUSE_TYPE {
  notUse = 0,
  directUse = 1,
  /** Several copies of the item can be combined into another item. */
  compose = 2,
  getItemUse = 3,
}
