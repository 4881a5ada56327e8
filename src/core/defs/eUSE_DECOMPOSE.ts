/** Whether the player uses items (`use`) or sells them (`decompose`) in the dialog that asks for their number. */
export enum eUSE_DECOMPOSE {
  use = 0,
  decompose = 1,
}
