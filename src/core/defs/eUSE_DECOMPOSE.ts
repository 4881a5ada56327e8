/** The mode of the item use dialog. */
export enum eUSE_DECOMPOSE {
  use = 0,
  decompose = 1,
}
