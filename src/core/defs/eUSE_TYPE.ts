/** Whether and how the player can use an item: column `useType` of the data table `ItemRef`. */
export enum eUSE_TYPE {
  notUse = 0,
  directUse = 1,
  /** The player combines several of these items into another one. */
  compose = 2,
  getItemUse = 3,
}
