/** Mode of the dialog where the player chooses how many copies of an item to use, or to sell (`decompose`). */
export enum eUSE_DECOMPOSE {
  use = 0,
  decompose = 1,
}
